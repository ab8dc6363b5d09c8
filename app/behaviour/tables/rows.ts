import type { Row } from '../../../engine/context';
import { rowOf, rowsOfTable, setRows, tableNamed, tableOf } from '../../return-page/find';
import { updateCurrencyFormat } from '../amounts';
import { entityOf, inside, keyOf, setText, TABLE } from '../elements';
import { addAnotherButtForRepetative } from './data';
import { getAgArrayIndex } from './failing-row';
import { disableOptionSelected } from './options';
import { disableEnableAgDelete } from './ticks';

/** Opens the row of a control for a change. */
export function editHandler(control: Element) {
  tableOf(control)?.edit(getAgArrayIndex(control));
}

/** Deletes the row of a control. */
export function removeHandler(control: Element) {
  const index = getAgArrayIndex(control);
  const table = tableOf(control);
  if (table) return table.remove(rowOf(control)?.index ?? index);
  const element = control.closest(TABLE);
  if (element && index >= 0) setRows(entityOf(element), rowsOfTable(entityOf(element)).toSpliced(index, 1));
}

/** Deletes the ticked rows of a table that is named by its id. */
export function removeAllSelected(tableId: string) {
  const element = document.getElementById(tableId);
  if (!element) return;
  const ticked = new Set(
    inside(element, '.veskselectedelm [type="checkbox"]:checked:not([formcontrolname])').map(getAgArrayIndex),
  );
  const entity = entityOf(element);
  setRows(
    entity,
    rowsOfTable(entity).filter((_, index) => !ticked.has(index)),
  );
}

/** Deletes all rows of the tables that are named by their ids. */
export function removeAllRT(tableIds: string) {
  for (const id of tableIds.split(',')) {
    const element = document.getElementById(id.trim());
    if (element) setRows(entityOf(element), []);
  }
}

/** Turns the part of a table that is on view. */
export function paginationHandler(control: Element, way: 'prev' | 'next') {
  const parts = tableOf(control)?.parts;
  parts?.turnTo(parts.current.value + (way === 'next' ? 1 : -1));
}

/** Gives a table of the page other rows. */
export const setDataAngRepetative = (entity: string, rows: Row[]) => setRows(entity, rows);

/** Rows as markup after the pattern of one. What the data hold stays text. */
export function appendTableData(rows: Row[], pattern: string, isTableBody = false): string {
  const holder = document.createElement(isTableBody ? 'tbody' : 'div');
  return rows
    .map((row, i) => {
      holder.innerHTML = pattern;
      for (const element of inside(holder, '[entityname][name], [entityname][valpr]')) {
        const value = row[keyOf(element)];
        setText(element, String(updateCurrencyFormat(element, value) ?? ''));
      }
      inside(holder, '.vesk_serialnumber').forEach((element) => setText(element, String(i + 1)));
      return holder.innerHTML;
    })
    .join('');
}

/** Whether a table holds as many rows as it may. */
export function isMaxCountExceed(table: Element): boolean {
  const most = table.getAttribute('maxcount');
  return most !== null && rowsOfTable(entityOf(table)).length >= Number(most);
}

/** A new row is drawn: what depends on the other rows follows. */
export function ngAddHandler(entity: string) {
  const element = tableNamed(entity)?.element;
  if (!element) return;
  disableOptionSelected(element);
  disableEnableAgDelete(element);
  addAnotherButtForRepetative(element);
}
