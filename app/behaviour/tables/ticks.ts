import { currentRows, write } from '../../brenn-core/place';
import { pageOnView } from '../../return-page/page-on-view';
import { entityOf, inside, setDisabled, setShown } from '../elements';
import { getAgArrayIndex } from './failing-row';

/** The tick boxes by which rows are chosen, those of other meaning left out. */
const boxesIn = (table: Element) =>
  inside(table, '.veskselectedelm [type="checkbox"]:not(.secondarycheckbox)') as HTMLInputElement[];

/** One ticked row can be edited, any number can be deleted. */
export function disableEnableButtons(table: Element, tableId = table.id) {
  const ticked = boxesIn(table).filter(({ checked }) => checked).length;
  const id = CSS.escape(tableId);
  setDisabled(`[editrepetitive="${id}"]`, ticked !== 1);
  setDisabled(`[removerepetitive="${id}"]`, ticked === 0);
}

const SELECTED = 'select-all-checked';

/** No row is chosen any more through the box for all. */
export function disableRepAllCheck(table: Element) {
  table.removeAttribute(SELECTED);
  for (const box of inside(table, '.vesk_repChkAll') as HTMLInputElement[]) box.checked = false;
}

/** The box for all rows was clicked. */
export function onSelectAll(all: HTMLInputElement) {
  const table = all.closest('[veskcomponent="true"]');
  if (!table) return;
  if (all.checked) table.setAttribute(SELECTED, String(Number(table.getAttribute('current-page') ?? 1)));
  else table.removeAttribute(SELECTED);
  for (const box of boxesIn(table)) {
    box.checked = all.checked;
    box.closest('label')?.setAttribute('aria-checked', String(all.checked));
  }
  disableEnableButtons(table);
}

/** A tick box opens the hidden part of its row; unticked it empties the row. */
export function onReveal(box: HTMLInputElement) {
  const row = box.closest('.veskselectedelm');
  const [part] = inside(row, '.vesk_hidden_row_form');
  if (!row || !part) return;
  setShown(part, box.checked);
  if (box.checked) return;
  for (const field of inside(part, '[entityname][name]') as HTMLInputElement[]) {
    if (field.matches('[type="checkbox"], [type="radio"]')) field.checked = false;
    else field.value = '';
  }
  const table = row.closest('[veskcomponent="true"]')!;
  const entity = entityOf(table);
  const index = getAgArrayIndex(box);
  const rows = currentRows(entity);
  if (rows[index]) write({ [entity]: rows.with(index, {}) });
  setTimeout(() => pageOnView()?.loadPageData());
}

/** The last row of a table that must not be empty cannot be deleted. */
export function disableEnableAgDelete(table: Element) {
  if (!table.classList.contains('disaleagdelete')) return;
  const controls = inside(table, '.vesk_repetative_delete');
  setDisabled(controls, controls.length === 1);
}
