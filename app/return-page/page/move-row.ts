import type { Row } from '../../../engine/context';
import { setAsideOrRestore, NOT_ASKED_KEY } from '../../../engine/not-asked';
import { getNumber, sumOf } from '../../../engine/numbers';
import { PROPOSALS, proposalsOf } from '../../../engine/proposals';
import type { PageData } from '../../../form/define';
import { currentRows, write, type Place } from '../../brenn-core/return/place';
import { rowsOf, state } from '../../brenn-core/return/return-state';

type Tables = Pick<PageData, 'tables' | 'inParts'>;

/**
 * Converts an amount that one table asks for as a whole and the other in parts. Parts that were set aside are restored
 * if they still add up to the whole; otherwise the whole becomes a single part.
 */
function wholeOrParts({ tables, inParts }: Tables, row: Row, moved: Row, from: string, to: string): Row {
  if (!inParts) return {};
  const { whole, rows, part } = inParts;
  const total = (parts: Row[]) => sumOf(parts.map((each) => getNumber(each[part])));
  if (tables[from].nested.includes(rows)) return { [whole]: total(rowsOf(row, rows)) || null };
  if (!tables[to].nested.includes(rows)) return {};
  const aside = (moved[NOT_ASKED_KEY] ?? {}) as Row;
  const kept = rowsOf(aside, rows);
  const amount = getNumber(row[whole]);
  const parts = amount > 0 ? [{ [part]: amount }] : [];
  return {
    [rows]: total(kept) === amount ? kept : parts,
    [NOT_ASKED_KEY]: { ...aside, [whole]: null, [rows]: null },
  };
}

/**
 * Converts a row for another table: answers that both tables ask for get the keys of the other table. All others are
 * set aside, and are restored if the row moves back.
 */
export function asRowOf(page: Tables, row: Row, from: string, to: string): Row {
  const { tables } = page;
  const keyThere = (key: string) => (key.startsWith(`${from}_`) ? to + key.slice(from.length) : key);
  const { fields, nested } = tables[from];
  const typedThere = new Set(tables[to].fields.flatMap(({ key, computed }) => (computed ? [] : [key])));
  const isThere = (key: string) => typedThere.has(keyThere(key));
  const proposals = Object.entries(proposalsOf(row)).map(([key, value]) => [
    isThere(key) ? keyThere(key) : key,
    value,
  ]);
  let moved: Row = { notAsked: row.notAsked, [PROPOSALS]: Object.fromEntries(proposals) };
  const setAside = (key: string) => {
    moved[key] = row[key];
    moved = { ...moved, ...setAsideOrRestore(moved, key, false) };
  };
  for (const { key, computed } of fields) {
    if (computed || row[key] === undefined) continue;
    if (isThere(key)) moved[keyThere(key)] = row[key];
    else setAside(key);
  }
  for (const inner of nested) {
    const there = keyThere(inner);
    if (tables[to].nested.includes(there))
      moved[there] = rowsOf(row, inner).map((each) => asRowOf(page, each, inner, there));
    else setAside(inner);
  }
  return { ...moved, ...wholeOrParts(page, row, moved, from, to) };
}

/** Moves a row to the end of another table. Returns the names of both tables. */
export function moveRowTo(place: Place, to: string, page: Tables): string[] {
  const { table: from, index } = place;
  const rows = currentRows(from);
  const others = currentRows(to);
  write({
    [from]: rows.toSpliced(index, 1),
    [to]: [...others, asRowOf(page, rows[index], from, to)],
  });
  Object.assign(place, { table: to, index: others.length });
  state.localFormData._RT = { RT_EntityName: to, RTIndex: -1 };
  return [from, to];
}
