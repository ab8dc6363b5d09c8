import { isRecord, type Json } from './values';

/** Lists that are appended to another list in the return JSON: path of the list → path of the other list. */
export type JoinedLists = Record<string, string>;

const parentOf = (json: Json, path: string[]) =>
  path.slice(0, -1).reduce<unknown>((at, name) => isRecord(at) && at[name], json);

/** Appends lists to others in the return JSON: the program asks for them separately, but the form has only one list. */
export function joinLists(json: Json, joined: JoinedLists = {}): Json {
  for (const [from, to] of Object.entries(joined)) {
    const [path, target] = [from.split('.'), to.split('.').at(-1)!];
    const parent = parentOf(json, path);
    const rows = isRecord(parent) && parent[path.at(-1)!];
    if (!isRecord(parent) || !Array.isArray(rows)) continue;
    parent[target] = [...((parent[target] as unknown[]) ?? []), ...rows];
    delete parent[path.at(-1)!];
  }
  return json;
}
