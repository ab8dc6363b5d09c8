import type { Row } from '../../../engine/context';
import { asAsked } from '../../../engine/not-asked';
import { PROPOSALS, proposalsOf } from '../../../engine/proposals';
import type { TableData } from '../../../form/define';
import { currentRows, write, type Place } from '../../brenn-core/return/place';
import { rowsOf, state } from '../../brenn-core/return/return-state';

type Tables = Record<string, TableData>;

/**
 * A row as another table holds it: what both ask goes along, under the other's keys. The rest is set aside, and is there
 * again should the row come back.
 */
export function asRowOf(tables: Tables, row: Row, from: string, to: string): Row {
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
    moved = { ...moved, ...asAsked(moved, key, false) };
  };
  for (const { key, computed } of fields) {
    if (computed || row[key] === undefined) continue;
    if (isThere(key)) moved[keyThere(key)] = row[key];
    else setAside(key);
  }
  for (const inner of nested) {
    const there = keyThere(inner);
    if (tables[to].nested.includes(there))
      moved[there] = rowsOf(row, inner).map((each) => asRowOf(tables, each, inner, there));
    else setAside(inner);
  }
  return moved;
}

/** Puts the row at a place last into another table. Returns the tables that have changed. */
export function moveRowTo(place: Place, to: string, tables: Tables): string[] {
  const { table: from, index } = place;
  const rows = currentRows(from);
  const others = currentRows(to);
  write({
    [from]: rows.toSpliced(index, 1),
    [to]: [...others, asRowOf(tables, rows[index], from, to)],
  });
  Object.assign(place, { table: to, index: others.length });
  state.localFormData._RT = { RT_EntityName: to, RTIndex: -1 };
  return [from, to];
}
