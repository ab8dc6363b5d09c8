/** Rows that appear in more than one table: merged with the rows of other entities, or copied to another table. */
import type { FormData, Row } from '../../../engine/context';
import { guarded, heard } from '../../../engine/members';
import { currentRows } from '../../brenn-core/return/place';
import { rowsOf, state } from '../../brenn-core/return/return-state';
import { setRows } from '../../return-page/page/element-models';
import { all, entityOf, inside } from '../elements';

/** Renames the keys of a row for another entity: `From_Name` becomes `To_Name`. */
const renamed = (row: Row, from: string, to: string): Row =>
  Object.fromEntries(
    Object.entries(row).map(([key, value]) => [
      key.startsWith(`${from}_`) ? to + key.slice(from.length) : key,
      value,
    ]),
  );

/** The key that notes the entity from which a merged row came. */
const ORIGIN = '_ent';

/**
 * Adds the rows of other entities to the tables that also show these rows. Tables that were merged before are skipped.
 */
export const mergeEntityData = guarded(undefined, () => {
  for (const table of all('[replica_ents][entityname]:not([merged="true"])')) {
    const entity = entityOf(table);
    const others = table.getAttribute('replica_ents')!.split(',');
    const rows = others
      .map((item) => item.trim().split('.')[0])
      .flatMap((other) =>
        rowsOf(state.localFormData, other).map((row) => ({
          ...renamed(row, other, entity),
          [ORIGIN]: other,
        })),
      );
    if (rows.length > 0) setRows(entity, [...rowsOf(state.localFormData, entity), ...rows]);
    table.setAttribute('merged', 'true');
  }
});

/** Separates the rows of merged tables again, by the entities from which they came. */
export const modifyReplicaData = heard((entities: string[]): FormData => {
  const separated: Record<string, Row[]> = {};
  for (const entity of entities)
    for (const row of rowsOf(state.localFormData, entity)) {
      const { [ORIGIN]: origin = entity, ...record } = row;
      (separated[String(origin)] ??= []).push(renamed(record, entity, String(origin)));
    }
  return separated;
});

export const seperateEntityData = guarded(undefined, () => {
  const tables = inside(all('[page_formname]')[0], '[replica_ents]');
  const naming = (table: Element) =>
    table.matches('tbody') ? inside(table, '[entityname][name]')[0] : table;
  return tables.length > 0 ? modifyReplicaData(tables.map(naming).map(entityOf)) : undefined;
});

/**
 * Applies the change of a row to a second table that repeats some of its fields. A negative index adds a row; without a
 * record, the row is removed.
 */
export function modifyRepArrayData(
  mirror: string,
  record: Row | null | undefined,
  index: number,
  _unused: unknown,
  columns: Record<string, string>,
  isMirrored: boolean,
) {
  const rows = currentRows(mirror);
  if (rows.length === 0 || !isMirrored) return;
  const mapped = Object.entries(columns);
  const isGiven = !!record && Object.keys(record).length > 0;
  const taken = Object.fromEntries(mapped.map(([from, to]) => [to, record?.[from]]));
  const row = rows[index];
  if (index < 0 && isGiven && mapped.length > 0) {
    const empty = Object.fromEntries(Object.keys(rows[0]).map((key) => [key, '']));
    setRows(mirror, [...rows, { ...empty, ...taken }]);
  } else if (row && isGiven) setRows(mirror, rows.with(index, { ...row, ...taken }));
  else if (row && mapped.some(([, to]) => to in row)) setRows(mirror, rows.toSpliced(index, 1));
}
