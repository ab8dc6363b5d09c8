import { beforeBrackets, insideBrackets, nameOf, placeAt, split, type Place } from './paths';

/** One column of a table, in the form data and in the JSON: a field, or a nested table with columns of its own. */
export interface Column {
  key: string;
  /** The type of the value in the form data, if the template names one. */
  type?: string;
  /** Where the value is written within the JSON row. */
  place: Place;
  members?: Column[];
}

/**
 * A parsed entry of the mapping template. An entry that writes to several places in the JSON is parsed once for each.
 */
export interface Entry {
  kind: 'value' | 'object' | 'list';
  /** The table whose rows are written. Without a table, the members of an object are fields of the return itself. */
  table?: string;
  /** For a single value: the keys under which the form data may hold it. The first key that has a value is used. */
  keys: string[];
  place: Place;
  /** The type of a single value in the form data, if the template names one. */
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
