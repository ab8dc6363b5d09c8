/** Rows of tables that a script has brought: their numbers and buttons. The tables of pages see to theirs as they are drawn. */
import { guarded } from '../../../engine/members';
import { write } from '../../brenn-core/return/place';
import { rowsOf, state } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { isKept } from '../../return-page/page/find';
import { all, entityOf, inside, setDisabled, setShown, setText, TABLE } from '../elements';
import { KeltoUtills } from '../live';
import { editHandler, isMaxCountExceed, paginationHandler, removeHandler, romanize } from '../tables';
import { scriptTable } from './script-table';
import { addAriaLabelToCheckbox } from './labels';

/** What a table of a script wants done; a table that a page keeps is left alone. */
const ofScripts = <A extends unknown[]>(work: (table: Element, ...more: A) => void) =>
  guarded(undefined, (table: Element, ...more: A) => void (isKept(table) || work(table, ...more)));

const naming = (attribute: string, value: string | null | undefined) =>
  value ? all(`[${attribute}="${CSS.escape(value)}"]`).filter((element) => !isKept(element)) : [];

/** How a table writes the number of a row. */
function serial(number: number, style: string) {
  if (style === 'numbers') return number;
  if (style === 'caps-roman') return romanize(number);
  if (style.includes('-roman')) return romanize(number).toLowerCase();
  const beforeFirst = { caps: '@', small: '`' }[style] ?? '\0';
  return String.fromCharCode(beforeFirst.charCodeAt(0) + number);
}

/** Numbers the rows; where the number is a field of theirs, the return holds it too. */
export const updateSerialNo = ofScripts((table) => {
  const [field] = inside(table, '.vesk_serialnumber');
  if (!field) return;
  const style = table.getAttribute('serial-num-format') ?? 'numbers';
  const start = Number(table.getAttribute('start_from') ?? 1);
  inside(table, '.veskselectedelm').forEach((row, i) =>
    inside(row, '.vesk_serialnumber').forEach((shown) => setText(shown, String(serial(start + i, style)))),
  );
  const key = field.getAttribute('formcontrolname');
  const entity = entityOf(field);
  const records = rowsOf(state.localFormData, entity);
  // Without any the saved rows are the ones that count.
  if (key && records.length > 0)
    write({ [entity]: records.map((record, i) => ({ ...record, [key]: serial(start + i, style) })) });
});

/** A full table takes no more rows; after a deletion the focus goes to its buttons. */
export const toggleNgAddButton = ofScripts((table, enable: boolean, id?: string, isDeletion = false) => {
  const bound = table.getAttribute('ang_add');
  const [own] = bound ? naming('myid', bound) : naming('mappedrepetitve', id);
  const isFull = isMaxCountExceed(table);
  const ways = naming('update-page-data', id).filter(
    (way) => !way.matches('.vesk_editrepetitive, .editButton'),
  );
  const others = ways.length > 0 ? ways : all('.addDetailsButton').filter((button) => !isKept(button));
  const buttons = own ? [own] : others;
  if (!own || isFull || enable) setDisabled(buttons, isFull);
  if (!isDeletion || buttons[0]?.closest('.grayOn')) return;
  inside(buttons[0]?.parentElement, 'button')
    .find((button) => button.checkVisibility())
    ?.focus();
});

/** The only row that is left of some tables cannot be deleted. */
export const disableEnableAgDelete = ofScripts((table) => {
  const buttons = inside(table, '.vesk_repetative_delete');
  if (table.classList.contains('disaleagdelete')) setDisabled(buttons, buttons.length === 1);
});

/** One ticked row can be edited, several can only be deleted. */
export const disableEnableButtons = ofScripts((table, id: string) => {
  const ticks = '.veskselectedelm [type="checkbox"]:checked:not([formcontrolname], .secondarycheckbox)';
  const { length } = inside(table, ticks);
  setDisabled(naming('editrepetitive', id), length !== 1);
  setDisabled(naming('removerepetitive', id), length === 0);
});

/** The box that ticks all rows begins anew. */
export const disableRepAllCheck = ofScripts((table) => {
  table.removeAttribute('select-all-checked');
  const boxes = inside(table, '.vesk_repChkAll') as HTMLInputElement[];
  for (const box of boxes) box.checked = false;
  setDisabled(boxes, inside(table, '.veskselectedelm').length === 0);
});

/** Has the buttons of the rows do what they are there for; one with a dialog of its own asks there. */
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

/** The way to a new row says whether it is the first, and so do the parts around it. */
export const addAnotherButtForRepetative = ofScripts((table) => {
  const hasRows = KeltoUtills.repitativeCount(entityOf(table)) > 0;
  for (const way of naming('update-page-data', table.id))
    setText(way, t(hasRows ? 'Add Another' : 'Add Details'));
  setShown('.vesk_hideif_repsize_zero', hasRows);
  setShown('.vesk_showif_repsize_zero', !hasRows);
});

/** Shows the page of rows to which a table was turned, and which of how many that is. */
export const updatePaginationInfo = ofScripts((table) => scriptTable(table)!.turn(0));

const setUp = ofScripts((table) => {
  updateSerialNo(table);
  assignFunctons(table);
  disableEnableAgDelete(table);
  inside(table, '.veskselectedelm').forEach(addAriaLabelToCheckbox);
});

/** A row was added to the tables of an entity. */
export const ngAddHandler = (entity: string) =>
  naming('entityname', entity)
    .filter((table) => table.matches(TABLE))
    .forEach(setUp);

/** A script has brought its markup, or a page is made that may have some: its tables are set up like those of pages. */
export const callJSMethods = (_page?: string) => all(TABLE).forEach(setUp);
export const startHyperLoop = () => callJSMethods();
