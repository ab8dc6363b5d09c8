import { beforeBrackets, insideBrackets, nameOf, placeAt, split, type Place } from './paths';

/** One member of a row on both sides: a field, or a nested table with members of its own. */
export interface Column {
  key: string;
  /** The type of the value in the form data, when the template says one. */
  type?: string;
  /** Where the member stands in the JSON row. */
  place: Place;
  members?: Column[];
}

/** One target of a template entry, taken apart. */
export interface Entry {
  kind: 'value' | 'object' | 'list';
  /** The table that gives the rows; without one, the members of an object are fields of the return itself. */
  table?: string;
  /** Of a single value: all keys that may give it; the first that holds something does. */
  keys: string[];
  place: Place;
  /** The type of a single value in the form data, when the template says one. */
  type?: string;
  members?: Column[];
}

const KINDS: Record<string, Entry['kind']> = { '[': 'list', '{': 'object' };

const columnOf = (key: string, target: string): Column => ({
  key: nameOf(beforeBrackets(key)).name,
  type: nameOf(beforeBrackets(key)).directive?.type,
  place: placeAt(beforeBrackets(target).split('.').filter(Boolean)),
  ...membersOf(insideBrackets(key), target),
});

function membersOf(keys: string | undefined, target: string): { members?: Column[] } {
  const inside = insideBrackets(target);
  if (inside === undefined) return {};
  const targets = split(inside, ',');
  return { members: split(keys, ',').flatMap((key, i) => (targets[i] ? [columnOf(key, targets[i])] : [])) };
}

export function entryOf(key: string, target: string): Entry {
  const start = beforeBrackets(target);
  const isTable = key.includes('[');
  const { name, directive } = nameOf(key);
  return {
    kind: KINDS[target[start.length]] ?? 'value',
    ...(isTable && { table: beforeBrackets(key) }),
    keys: isTable ? [] : split(key, ',').map((one) => nameOf(one).name),
    place: placeAt(start.split('.').filter(Boolean)),
    type: name.includes(',') ? undefined : directive?.type,
    ...membersOf(isTable ? insideBrackets(key) : key, target),
  };
}
