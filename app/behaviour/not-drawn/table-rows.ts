/**
 * The numbers and buttons of rows in tables that a script has added. The tables of pages update theirs as they are
 * rendered.
 */
import { guarded } from '../../../engine/members';
import { write } from '../../brenn-core/return/place';
import { rowsOf, state } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { isDrawnByPage } from '../../return-page/page/element-models';
import { all, entityOf, inside, setDisabled, setShown, setText, TABLE } from '../elements';
import { KeltoUtills } from '../live';
import { editHandler, isMaxCountExceed, paginationHandler, removeHandler, romanize } from '../tables';
import { scriptTable } from './script-table';
import { addAriaLabelToCheckbox } from './labels';

/** Wraps a function for tables that a script has added; tables of pages are skipped. */
const ofScripts = <A extends unknown[]>(work: (table: Element, ...more: A) => void) =>
  guarded(undefined, (table: Element, ...more: A) => void (isDrawnByPage(table) || work(table, ...more)));

const naming = (attribute: string, value: string | null | undefined) =>
  value ? all(`[${attribute}="${CSS.escape(value)}"]`).filter((element) => !isDrawnByPage(element)) : [];

/** The number of a row in the style of its table: 4, D, d, IV or iv. */
function serial(number: number, style: string) {
  if (style === 'numbers') return number;
  if (style === 'caps-roman') return romanize(number);
  if (style.includes('-roman')) return romanize(number).toLowerCase();
  const beforeFirst = { caps: '@', small: '`' }[style] ?? '\0';
  return String.fromCharCode(beforeFirst.charCodeAt(0) + number);
}

/** Numbers the rows. If the number is a field, it is also stored in the return. */
export const updateSerialNo = ofScripts((table) => {
  const numbers = scriptTable(table)!.rows.map((row) =>
    inside(row, '.vesk_serialnumber').filter((number) => number.closest('.veskselectedelm') === row),
  );
  const [field] = numbers.flat();
  if (!field) return;
  const style = table.getAttribute('serial-num-format') ?? 'numbers';
  const start = Number(table.getAttribute('start_from') ?? 1);
  numbers.forEach((ofRow, i) => ofRow.forEach((shown) => setText(shown, String(serial(start + i, style)))));
  const key = field.getAttribute('formcontrolname');
  const entity = entityOf(field);
  const records = rowsOf(state.localFormData, entity);
  // Only rows in the working copy are changed. If there are none, the table shows the saved rows, which have to stay as
  // they are.
  if (key && records.length > 0)
    write({ [entity]: records.map((record, i) => ({ ...record, [key]: serial(start + i, style) })) });
});

/** Disables the Add buttons of a full table. After a deletion, the first visible button receives the focus. */
export const toggleNgAddButton = ofScripts((table, enable: boolean, id?: string, isDeletion = false) => {
  const bound = table.getAttribute('ang_add');
  const [own] = bound ? naming('myid', bound) : naming('mappedrepetitve', id);
  const isFull = isMaxCountExceed(table);
  const ways = naming('update-page-data', id).filter(
    (way) => !way.matches('.vesk_editrepetitive, .editButton'),
  );
  const others = ways.length > 0 ? ways : all('.addDetailsButton').filter((button) => !isDrawnByPage(button));
  const buttons = own ? [own] : others;
  if (!own || isFull || enable) setDisabled(buttons, isFull);
  if (!isDeletion || buttons[0]?.closest('.grayOn')) return;
  inside(buttons[0]?.parentElement, 'button')
    .find((button) => button.checkVisibility())
    ?.focus();
});

/** Disables the delete button of the last remaining row in tables that must keep one row. */
export const disableEnableAgDelete = ofScripts((table) => {
  const buttons = inside(table, '.vesk_repetative_delete');
  if (table.classList.contains('disaleagdelete')) setDisabled(buttons, buttons.length === 1);
});

/** Enables the Edit button if exactly one row is selected, and the Delete button if at least one is. */
export const disableEnableButtons = ofScripts((table, id: string) => {
  const ticks = '.veskselectedelm [type="checkbox"]:checked:not([formcontrolname], .secondarycheckbox)';
  const { length } = inside(table, ticks);
  setDisabled(naming('editrepetitive', id), length !== 1);
  setDisabled(naming('removerepetitive', id), length === 0);
});

/** Unticks the select-all box, and disables it if the table has no rows. */
export const disableRepAllCheck = ofScripts((table) => {
  table.removeAttribute('select-all-checked');
  const boxes = inside(table, '.vesk_repChkAll') as HTMLInputElement[];
  for (const box of boxes) box.checked = false;
  setDisabled(boxes, inside(table, '.veskselectedelm').length === 0);
});

/** Binds the buttons of the rows to their functions. A delete button with its own dialog is bound elsewhere. */
export const assignFunctons = ofScripts((table) => {
  const actions: Record<string, (control: Element) => void> = {
    '.vesk_repetative_delete:not([data-target])': removeHandler,
    '.vesk_repetative_edit:not(.without_handler)': editHandler,
    '.vesk_repetative_prev': (control) => paginationHandler(control, 'prev'),
    '.vesk_repetative_next': (control) => paginationHandler(control, 'next'),
  };
  for (const [selector, act] of Object.entries(actions))
    for (const control of inside(table, selector)) control.onclick = () => act(control);
});

/** Labels the Add button by whether the table has rows, and shows or hides the parts that depend on that. */
export const addAnotherButtForRepetative = ofScripts((table) => {
  const hasRows = KeltoUtills.repitativeCount(entityOf(table)) > 0;
  for (const way of naming('update-page-data', table.id))
    setText(way, t(hasRows ? 'Add Another' : 'Add Details'));
  setShown('.vesk_hideif_repsize_zero', hasRows);
  setShown('.vesk_showif_repsize_zero', !hasRows);
});

/** Shows the current page of rows, its number, and the number of pages. */
export const updatePaginationInfo = ofScripts((table) => scriptTable(table)!.turn(0));

const setUp = ofScripts((table) => {
  updateSerialNo(table);
  assignFunctons(table);
  disableEnableAgDelete(table);
  inside(table, '.veskselectedelm').forEach(addAriaLabelToCheckbox);
});

/** Runs when a row was added to the tables of an entity. */
export const ngAddHandler = (entity: string) =>
  naming('entityname', entity)
    .filter((table) => table.matches(TABLE))
    .forEach(setUp);

/** Sets up all tables that scripts have added to the page. */
export const callJSMethods = (_page?: string) => all(TABLE).forEach(setUp);
export const startHyperLoop = () => callJSMethods();
