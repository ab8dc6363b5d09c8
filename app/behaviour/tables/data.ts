import type { FormData, Row } from '../../../engine/context';
import { guarded } from '../../../engine/members';
import { callACallbackFunction } from '../../brenn-core/page-hooks';
import { currentRows, recordAt } from '../../brenn-core/place';
import { currentReturn, rowsOf, state } from '../../brenn-core/return-state';
import { t } from '../../brenn-core/translate';
import { rowOf, setRows } from '../../return-page/find';
import { all, entityOf, inside, keyOf, setShown, setText, type Target } from '../elements';
import { getFormData, KeltoUtills } from '../live';

const listed = (text: string | null) => text?.split(',').filter(Boolean) ?? [];

/** What a row of a table holds already can be chosen in no other. */
export const disableDropdownValues = guarded(undefined, (entity: string) => {
  const rows = currentRows(entity);
  if (rows.length === 0) return;
  const dropdowns = all(`select.disableOptionSelected[entityname="${CSS.escape(entity)}"]`);
  for (const dropdown of dropdowns as HTMLSelectElement[]) {
    const free = listed(dropdown.getAttribute('ignorelist'));
    if (dropdown.classList.contains('ignorecurrentvalue')) free.push(dropdown.value);
    const used = new Set(rows.map((row) => String(row[keyOf(dropdown)])));
    for (const option of dropdown.options)
      if (used.has(option.value) && !free.includes(option.value)) option.disabled = true;
    callACallbackFunction(dropdown.getAttribute('callback'), dropdown);
  }
});

/** The rows that hold data in a field that counts; all of them, when one cannot be read. */
export function filterEachArray(rows: Row[] = [], zeroCounts = 'false', skipped: string[] = []): Row[] {
  const hasData = (row: Row) =>
    Object.keys(row).some(
      (key) => !skipped.includes(key) && KeltoUtills.hasFieldValue(key, row, zeroCounts === 'true'),
    );
  try {
    return rows.filter(hasData);
  } catch (error) {
    console.error(error);
    return rows;
  }
}

/** Drops the empty rows of the tables that want it. A table that nobody has touched stays out of the working copy. */
export const filterEmptyRows = guarded(
  undefined,
  () => {
    const skipped: string[] = [];
    for (const table of all('[filter-empty-rows="true"][entityname]')) {
      skipped.push(...inside(table, '[formcontrolname][default-value]').map(keyOf));
      const entity = entityOf(table);
      if (!(entity in state.localFormData)) continue;
      const rows = rowsOf(state.localFormData, entity);
      const filled = filterEachArray(rows, table.getAttribute('iszerovalue') ?? 'false', skipped);
      if (filled.length < rows.length) setRows(entity, filled);
    }
  },
  'error occured in filterEmptyRows: ',
);

/** The value of a column in one row, as the user sees it. */
export const getData = (table: string, index: number, key: string) =>
  recordAt(currentReturn(), { table, index })[key] ?? null;

/** The stored value of the control of a date, in the row where it stands. */
export const getRepDatePickrData = guarded(null, (target: Target, key: string, otherwise?: unknown) => {
  const [element] = all(target);
  if (!element) return otherwise;
  const place = rowOf(element);
  return place ? (recordAt(currentReturn(), place)[key] ?? null) : getFormData(key);
});

/** The label of the button that leads to a new row, and what is there only with rows or only without. */
export const addAnotherButtForRepetative = guarded(undefined, (target: Target) => {
  const [table] = all(target);
  if (!table) return;
  const hasRows = KeltoUtills.repitativeCount(entityOf(table)) > 0;
  for (const button of all(`[update-page-data="${CSS.escape(table.id)}"]`))
    setText(button, t(hasRows ? 'Add Another' : 'Add Details'));
  setShown('.vesk_hideif_repsize_zero', hasRows);
  setShown('.vesk_showif_repsize_zero', !hasRows);
});

/** The row of one entity as a row of another: its keys change, its answers do not. */
const renamed = (row: Row, from: string, to: string): Row =>
  Object.fromEntries(
    Object.entries(row).map(([key, value]) => [
      key.startsWith(`${from}_`) ? to + key.slice(from.length) : key,
      value,
    ]),
  );

/** Which entity a merged row came from. */
const ORIGIN = '_ent';

/** Shows the rows of other entities in the tables that stand for them too, once. */
export const mergeEntityData = guarded(undefined, () => {
  for (const table of all('[replica_ents][entityname]:not([merged="true"])')) {
    const entity = entityOf(table);
    const others = listed(table.getAttribute('replica_ents')).map((item) => item.trim().split('.')[0]);
    const rows = others.flatMap((other) =>
      rowsOf(state.localFormData, other).map((row) => ({ ...renamed(row, other, entity), [ORIGIN]: other })),
    );
    if (rows.length > 0) setRows(entity, [...rowsOf(state.localFormData, entity), ...rows]);
    table.setAttribute('merged', 'true');
  }
});

/** Gives the rows of merged tables back to the entities that they came from. */
export function modifyReplicaData(entities: string[]): FormData {
  const separated: Record<string, Row[]> = {};
  for (const entity of entities)
    for (const row of rowsOf(state.localFormData, entity)) {
      const { [ORIGIN]: origin = entity, ...record } = row;
      (separated[String(origin)] ??= []).push(renamed(record, entity, String(origin)));
    }
  return separated;
}

export const seperateEntityData = guarded(undefined, () => {
  const tables = inside(all('[page_formname]')[0], '[replica_ents]');
  if (tables.length === 0) return;
  const entities = tables.map((table) =>
    entityOf(table.tagName === 'TBODY' ? inside(table, '[entityname][name]')[0] : table),
  );
  return modifyReplicaData(entities);
});
