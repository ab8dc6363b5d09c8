/** Rows that are kept for a cancel, moved out of the working copy, or mirrored in another table. */
import type { Row } from '../../../engine/context';
import { guarded } from '../../../engine/members';
import { callACallbackFunction } from '../../brenn-core/page-hooks';
import { currentRows } from '../../brenn-core/place';
import { state } from '../../brenn-core/return-state';
import { rowsOfTable, setRows, tableNamed } from '../../return-page/find';
import { entityOf, inside, keyOf, TABLE } from '../elements';
import { pageOnView } from '../../return-page/page-on-view';
import { disableEnableButtons, disableRepAllCheck } from './ticks';

/** Keeps the rows of a table as they are, for the day when the edit around it is cancelled. */
export const saveRepetitve = guarded(
  undefined,
  (entity: string) => {
    state.entsStore[entity] = structuredClone(rowsOfTable(entity));
    const element = tableNamed(entity)?.element;
    if (element) disableRepAllCheck(element);
  },
  'exception in saveRepetitve',
);

/** Brings back the rows that were kept; a table that had none is left with an empty one to begin with. */
export function cancelRepetitive(entity: string) {
  const table = tableNamed(entity);
  if (!table) throw new Error(`The table ${entity} is not on this page.`);
  guarded(
    undefined,
    () => {
      const kept = structuredClone(state.entsStore[entity] ?? []);
      table.replace(kept.length > 0 || !table.isTyped ? kept : [{}]);
      if (!table.element) return;
      disableRepAllCheck(table.element);
      disableEnableButtons(table.element);
    },
    'error in removeAll',
  )();
}

/** Leaves a table with one fresh row. */
export function emptyAngRep(entity: string, table: Element) {
  setRows(entity, []);
  const page = pageOnView() as unknown as Record<string, () => void> | undefined;
  page?.[`add${entity}Fields`]();
  setTimeout(() => callACallbackFunction(table.getAttribute('on_delete'), table));
}

/** Takes the tables and dates of a closed row editor out of the working copy; those that are kept go into the row. */
export function popFrmRepObj(popUp: Element, keep: boolean, record: Row): Row {
  const take = (key: string) => {
    const value = state.localFormData[key];
    const isGiven = Array.isArray(value) ? value.length > 0 : !!value;
    if (keep && isGiven) record[key] = structuredClone(value);
    delete state.localFormData[key];
  };
  guarded(undefined, () => {
    for (const component of inside(popUp, '[veskcomponent="true"]')) {
      const entity = entityOf(component);
      const [source] = inside(component, '.datepciker_src[entityname][name]');
      if (entity && component.matches(TABLE)) take(entity);
      else if (source) take(keyOf(source));
    }
  })();
  return record;
}

/** Keeps a table that repeats fields of another in step with a row that was added, changed or, without a record, removed. */
export function modifyRepArrayData(
  mirror: string,
  record: Row | null | undefined,
  index: number,
  _unused: unknown,
  columns: Record<string, string>,
  isMirrored: boolean,
) {
  const rows = structuredClone(currentRows(mirror));
  if (rows.length === 0 || !isMirrored) return;
  const mapped = Object.entries(columns);
  const isGiven = !!record && Object.keys(record).length > 0;
  const taken = Object.fromEntries(mapped.map(([from, to]) => [to, record?.[from]]));
  const row = rows[index];
  if (index < 0 && isGiven && mapped.length > 0) {
    const empty = Object.fromEntries(Object.keys(rows[0]).map((key) => [key, '']));
    rows.push({ ...empty, ...taken });
  } else if (row && isGiven) Object.assign(row, taken);
  else if (row && mapped.some(([, to]) => to in row)) rows.splice(index, 1);
  setRows(mirror, rows);
}
