import { isRecord, type Json } from './values';

/** Lists that are filed behind the rows of another one: the place of each in the return JSON, and that of the other. */
export type JoinedLists = Record<string, string>;

const parentOf = (json: Json, path: string[]) =>
  path.slice(0, -1).reduce<unknown>((at, name) => isRecord(at) && at[name], json);

/** What the program keeps as several lists becomes the one that the form has. */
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
