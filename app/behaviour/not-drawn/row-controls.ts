/** Event handlers for the Add buttons, tick boxes and drop-downs of tables that a script has added. */
import { guarded } from '../../../engine/members';
import { setOpen } from '../../brenn-core/dialogs/dialog';
import { state } from '../../brenn-core/return/return-state';
import { onView } from '../../brenn-core/pages/on-view';
import { callACallbackFunction } from '../../brenn-core/pages/page-hooks';
import { isDrawnByPage, rowsOfTable, setRows } from '../../return-page/page/element-models';
import type { PageHook } from '../../return-page/page/page-on-view';
import { all, entityOf, inside, setShown, setText, TABLE } from '../elements';
import { clearADropdownValue, patchValueToForm } from '../form-controls';
import { searching } from '../page-life';
import {
  focusFirstElementForModal,
  isMaxCountExceed,
  paginationHandler,
  updateTriggerKeyuup,
} from '../tables';
import { placeOf } from './script-table';
import { renderDropdownSearch, setFirstOption } from './fields';
import { disableEnableButtons, updatePaginationInfo, updateSerialNo } from './table-rows';
import { disableOptionSelected, modaldisableOptionSelected } from './used-options';

const SEARCHED_AFTER = 300;

/**
 * Wraps an event handler so that it also receives the table of the control: the one whose id the control names, or the
 * one around the control. Tables of pages are skipped, since they have their own handlers.
 */
const inTable = <E extends HTMLElement>(work: (control: E, table: HTMLElement) => void) =>
  guarded(undefined, (control: E) => {
    const id = control.getAttribute('mappedrepetitve');
    const table = id ? document.getElementById(id) : control.closest<HTMLElement>(TABLE);
    if (table && !isDrawnByPage(table)) work(control, table);
  });

/** Opens the pop-up of a table for a new row. */
export const enterRow = inTable((button, table) => {
  callACallbackFunction(table.getAttribute('before_add'), table);
  (onView.markFormGroupUnTouched as PageHook | undefined)?.markFormGroupUnTouchedCaller?.();
  const name = button.getAttribute('data-target') ?? button.getAttribute('modalid');
  const [popUp] = all(name && `#${name.replace(/^#/, '')}`);
  if (!popUp) return;
  const rows = state.localFormData[table.getAttribute('formarrayname') ?? ''];
  if (Array.isArray(rows))
    inside(popUp, '.vesk_serialnumber').forEach((number) => setText(number, String(rows.length + 1)));
  setFirstOption(popUp);
  callACallbackFunction(table.getAttribute('before_add_callback'), table);
  popUp.removeAttribute('editindex');
  if (button.classList.contains('no-modal-show')) {
    popUp.setAttribute('pagelevel_modal', 'true');
    popUp.style.display = 'block';
  } else {
    // The pop-up must stay open when the user presses Escape or clicks beside it.
    popUp.setAttribute('closedby', 'none');
    setOpen(popUp, true);
  }
  modaldisableOptionSelected(popUp, table);
  inside(popUp, '.modal-body').forEach((body) => (body.scrollTop = 0));
  popUp.setAttribute('mappedrepetitve_modal', table.id);
  focusFirstElementForModal(popUp);
});

/** Runs on a click of an Add button inside a table, after a script has inserted the new row. */
export const onRowAdded = inTable((button, table) => {
  if (button.classList.contains('with-delete')) setShown(button, false);
  if (isMaxCountExceed(table)) setShown(inside(table, '.vesk_repetative_add'), false);
  updateSerialNo(table);
  disableOptionSelected(table);
  setFirstOption();
  setTimeout(() => searching.enableDropdownSearch && renderDropdownSearch(table), SEARCHED_AFTER);
});

/** Runs on a click of the select-all box: ticks or unticks the rows on all pages of a table. */
export const tickAll = inTable((all: HTMLInputElement, table) => {
  if (all.checked) table.setAttribute('select-all-checked', table.getAttribute('current-page') ?? '1');
  else table.removeAttribute('select-all-checked');
  const boxes = inside(table, '[type="checkbox"]:not(.secondarycheckbox)') as HTMLInputElement[];
  for (const box of boxes) {
    box.checked = all.checked;
    box.closest('label')?.setAttribute('aria-checked', String(all.checked));
    if (box.hasAttribute('formcontrolname')) patchValueToForm(box);
  }
  disableEnableButtons(table, table.id);
});

/** Runs on a click of the previous or next button of a pagination bar. */
export const turnPage = inTable((button) =>
  paginationHandler(button, button.matches('.veskRepPageIncr') ? 'next' : 'prev'),
);
export const onPageSizeChange = inTable((_sizes, table) => updatePaginationInfo(table));

/**
 * Runs on a click of the tick box in a row: shows the hidden part of the row, or hides that part and empties the row.
 */
export const revealPart = inTable((box: HTMLInputElement, table) => {
  const part = inside(box.closest('.veskselectedelm'), '.vesk_hidden_row_form');
  if (part.length === 0 || part[0].contains(box)) return;
  setShown(part, box.checked);
  if (box.checked) return part.forEach(({ style }) => (style.display = 'block'));
  for (const field of inside(part, '[entityname][name]') as HTMLInputElement[])
    if (field.matches('[type="checkbox"], [type="radio"]')) field.checked = false;
    else field.value = '';
  const { index } = placeOf(box)!;
  const rows = rowsOfTable(entityOf(table));
  if (rows[index]) setRows(entityOf(table), rows.with(index, {}));
  setTimeout(updateTriggerKeyuup, 0, table);
});

/**
 * Runs when an option is chosen in a row: disables that option in all other rows. The choice of “WDV” also resets the
 * drop-downs in the same row that depend on it.
 */
export const onChoiceInRow = inTable((dropdown: HTMLSelectElement, table) => {
  const id = dropdown.getAttribute('myid');
  if (id && dropdown.value.toLowerCase() === 'wdv') {
    const row = dropdown.closest('.veskselectedelm');
    for (const other of inside(row, `[disableOptionSelected_dependancy="${CSS.escape(id)}"]`)) {
      clearADropdownValue(other);
      patchValueToForm(other);
    }
  }
  disableOptionSelected(table);
});
