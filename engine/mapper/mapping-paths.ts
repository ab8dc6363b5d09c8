import { guarded } from '../members';
import type { RuleMetadata } from '../rule-data';
import type { Template } from './json-writer';
import {
  beforeBrackets,
  getMultipleSources,
  insideBrackets,
  split,
  unwrap,
  withoutDirectives,
} from './paths';

/** A part of a path, up to a row, and the index of that row. The part after the last row has null as its index. */
interface IndexEntry {
  path: string;
  index: string | null;
}

const isIndex = (name: string) => /^\d+$/.test(name);

/** Splits a path after each row index: `A.B.3.C` gives `A.B` with index 3, and `C` without one. */
export function getIndexArray(path: string): IndexEntry[] {
  const entries: IndexEntry[] = [];
  let gathered: string[] = [];
  for (const name of path.split('.')) {
    if (!isIndex(name)) gathered.push(name);
    else {
      entries.push({ path: gathered.join('.'), index: name });
      gathered = [];
    }
  }
  return gathered.length > 0 ? [...entries, { path: gathered.join('.'), index: null }] : entries;
}

function placeInRows(keyPath: string, target: string, [entry, ...inner]: IndexEntry[]): string | null {
  if (entry.index === null) return withoutDirectives(target) === entry.path ? keyPath : null;
  if (!target.startsWith(`${entry.path}[`)) return null;
  const row = `${beforeBrackets(keyPath)}.${entry.index}`;
  if (inner.length === 0) return row;
  const keys = split(insideBrackets(keyPath), ',');
  for (const [i, member] of split(insideBrackets(target), ',').entries()) {
    const rest = keys[i] && placeInRows(keys[i], member, inner);
    if (rest) return `${row}.${rest}`;
  }
  return null;
}

/**
 * Converts a JSON path with row indices to the path in the form data. A path that ends at a row gives the path of its
 * table.
 */
export function getArrayMappingPath(
  keyPath: string,
  target: string,
  entries: IndexEntry[],
  _initialPath?: string,
  fieldName?: string,
): string | null {
  if (entries.length === 0) return target === fieldName ? target : '';
  const place = placeInRows(keyPath, target, entries);
  const endsAtRow = entries.at(-1)!.index !== null;
  return place && endsAtRow ? place.slice(0, place.lastIndexOf('.')) : place;
}

/**
 * Converts a JSON path without row indices to the key in the form data. Where the template lists members in braces, the
 * first member of the JSON belongs to the first key, and so on.
 */
function placeOfValue(key: string, target: string, path: string): string | null {
  if (!target.endsWith('}')) return target === path ? key.replace(']', '').replace('[', '.0.') : null;
  const names = split(insideBrackets(target), ',');
  const position = names.findIndex((name) => `${beforeBrackets(target)}.${name}` === path);
  if (position === -1) return null;
  const isTable = key.endsWith(']');
  const member = split(isTable ? insideBrackets(key) : key, ',')[position];
  return isTable ? `${beforeBrackets(key)}.0.${member}` : member;
}

/**
 * Converts a path in the return JSON to the path in the form data. The first template entry that contains the path is
 * used.
 */
function placeOf(template: Template, path: string): string | null {
  const entries = getIndexArray(path);
  for (const [written, value] of Object.entries(unwrap(template))) {
    const key = written.replaceAll('{', '[').replaceAll('}', ']');
    for (const target of getMultipleSources(withoutDirectives(value))) {
      const place =
        entries[0].index === null
          ? placeOfValue(key, target, path)
          : getArrayMappingPath(key, target, entries);
      if (place) return place;
    }
  }
  return null;
}

const placesOfTemplates = new WeakMap<Template, Map<string, string>>();

/**
 * Converts a path in the return JSON to the path in the form data (`Table.1.Table_A`). Results are cached for the first
 * row of a list, since all its rows are mapped alike.
 */
export function getMappingPath(template: Template, path: string, withDirectives = false): string | null {
  const known = placesOfTemplates.get(template) ?? new Map<string, string>();
  placesOfTemplates.set(template, known);
  const rows: string[] = [];
  const inFirstRows = path.replace(/(?<=\.)\d+(?=\.|$)/g, (row) => (rows.push(row), '0'));
  const first = known.get(inFirstRows) ?? placeOf(template, inFirstRows);
  if (first) known.set(inFirstRows, first);
  const place = first && first.replace(/(?<=\.)0(?=\.|$)/g, () => rows.shift() ?? '0');
  return place && !withDirectives ? withoutDirectives(place) : place;
}

/** The fields of the rule metadata that the template writes to the return JSON; tables are not listed. */
export const getUploadFieldsInfoFromTemplate = guarded(
  null,
  (metadata: RuleMetadata, template: Template): Record<string, null> | null => {
    const names = Object.keys(unwrap(template)).flatMap(
      (key) => withoutDirectives(key).match(/[^[\],]+(?=[\],]|$)/g) ?? [],
    );
    return Object.fromEntries(
      names.filter((name) => Object.hasOwn(metadata, name)).map((name) => [name, null]),
    );
  },
);

export type TableChains = Record<string, string[] | null>;
