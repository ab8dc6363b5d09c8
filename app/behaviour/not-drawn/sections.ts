/** Parts of a page that are edited in place. They have a single record, or one for each option of a drop-down. */
import { guarded } from '../../../engine/members';
import { callACallbackFunction } from '../../brenn-core/pages/page-hooks';
import { currentRows } from '../../brenn-core/return/place';
import { state } from '../../brenn-core/return/return-state';
import { updateCurrencyFormat } from '../amounts';
import {
  entityOf,
  fieldNamed,
  inside,
  keyOf,
  outsideTables,
  setDisabled,
  setShown,
  setText,
  tablesIn,
  type Target,
} from '../elements';
import { setADropdownValue } from '../form-controls';
import {
  clearDivContent,
  clearFormElements,
  setDataToForm,
  setFormElements,
  validateFormDiv,
} from '../form-parts';
import { getFormData } from '../live';
import { triggerValidationRect } from '../run-time';
import { cancelRepetitive, reloadRepetativeTemp, saveRepetitve } from '../tables';

const first = (part: Target, selector: string) => inside(part, selector)[0] as HTMLElement | undefined;

/** Calls the function that an attribute of the control names. An error in that function does not stop the caller. */
const hook = guarded(undefined, (control: Element, name: string) =>
  callACallbackFunction(control.getAttribute(name), control),
);

const IS_EMPTY = 'is_displayform_empty';
const isSaved = (display?: Element) => display?.getAttribute(IS_EMPTY) === 'false';

const boundTables = (part: Target) =>
  tablesIn(part)
    .filter((table) => table.hasAttribute('ang_add'))
    .map(entityOf);

/** A part in which a record is edited, and the part that shows the saved record. */
interface Edited {
  editor?: Element;
  display?: Element;
}

/** Shows the saved answers in the labels and tables of a part. */
function showRecord(display: Target) {
  for (const label of outsideTables(display, '.interpolation[entityname][name]'))
    setText(label, String(updateCurrencyFormat(label, getFormData(keyOf(label))) ?? ''));
  for (const table of tablesIn(display)) reloadRepetativeTemp(table, currentRows(entityOf(table)));
}

/** Saves the answers of an editor as its record, unless one of them is wrong. */
function keep({ editor, display }: Edited): boolean {
  if (!editor || !validateFormDiv(editor)) return false;
  setDivContent(editor);
  showRecord(display);
  setShown(display, true);
  display?.setAttribute(IS_EMPTY, 'false');
  return true;
}

/** Resets an editor to its saved record, or empties it if there is none. */
const giveUp = ({ editor, display }: Edited) =>
  isSaved(display) ? setDataToForm(editor) : clearFormElements(editor);

function emptyDisplay({ display }: Edited) {
  clearDivContent(display);
  display?.setAttribute(IS_EMPTY, 'true');
  setShown(display, false);
}

/** The parts of the single-record section around a control. */
function sectionOf(control: Element) {
  const section = control.closest('.vesk_form_component');
  return {
    section,
    editor: first(section, '.vesk_add_form'),
    display: first(section, '.vesk_display_form'),
    empty: first(section, '.vesk_add_details_div'),
  };
}

/** Stores the current content of the editor, so that cancelling can restore it. */
function beginEdit(editor: Target) {
  setFormElements(editor);
  boundTables(editor).forEach(saveRepetitve);
}

export function addRecord(control: Element) {
  const { editor, display, empty } = sectionOf(control);
  hook(control, 'before_add');
  beginEdit(editor);
  clearFormElements(editor);
  setShown(editor, true);
  setShown([display, empty].filter(Boolean) as Element[], false);
}

export function editRecord(control: Element) {
  const { editor, display } = sectionOf(control);
  hook(control, 'before_edit');
  setShown(display, false);
  beginEdit(editor);
  setShown(editor, true);
  hook(control, 'after_edit');
}

/** Enables the Edit button if exactly one record is selected, and the Delete button if at least one is. */
export function selectRecord(box: Element) {
  const { section } = sectionOf(box);
  const ticked = inside(section, '.vesk_selected_div [type="checkbox"]').filter((box) =>
    box.matches(':checked'),
  );
  setDisabled(inside(section, '.vesk_form_edit_btn'), ticked.length !== 1);
  setDisabled(inside(section, '.vesk_form_delete_btn'), ticked.length === 0);
}

/** Stores the answers of an editor as its saved record, so that a later cancel can restore them. */
export const setDivContent = setFormElements;

export function saveRecord(control: Element) {
  const { section, editor, display } = sectionOf(control);
  if (!keep({ editor, display })) return;
  setShown(editor, false);
  boundTables(editor).forEach(saveRepetitve);
  if (display && !first(display, '.vesk_selected_div [type="checkbox"]'))
    setDisabled(inside(section, '.vesk_form_edit_btn, .vesk_form_delete_btn'), false);
  hook(control, 'after_save');
}

export function cancelRecord(control: Element) {
  const { editor, display, empty } = sectionOf(control);
  setShown(editor, false);
  giveUp({ editor, display });
  setShown(isSaved(display) ? display : empty, true);
  boundTables(editor).forEach(guarded(undefined, cancelRepetitive));
  hook(control, 'callback');
}

export const deleteForm = guarded(undefined, (control: Element) => {
  const { editor, display, empty } = sectionOf(control);
  clearDivContent(editor);
  emptyDisplay({ display });
  setShown(empty, true);
});

/**
 * Opens the section with the field that the user has chosen in the list of errors. The choice is then forgotten, so
 * that the section opens only once.
 */
export function triggerRectForFormDivs() {
  const field = state.errPath && fieldNamed(state.errPath);
  const { section, editor, display } = field ? sectionOf(field) : {};
  if (!section) return;
  state.errPath = '';
  const isEmpty = display?.getAttribute(IS_EMPTY) === 'true';
  const opener = first(section, isEmpty ? '.vesk_form_add_btn' : '.vesk_form_edit_btn');
  if (opener) opener.click();
  else {
    setShown(display, false);
    setShown(editor, true);
  }
  triggerValidationRect();
}

/**
 * Returns the parts of the section around a control. The section can have one record for each option of its drop-down;
 * `kind` is the option to which the control belongs.
 */
function scheduleOf(control: Element) {
  const section = control.closest('.cond_schedule');
  const dropdown = first(section, '.cond_dropdown') as HTMLSelectElement | undefined;
  const kind = control.closest('[dropdown_val]')?.getAttribute('dropdown_val') ?? dropdown?.value ?? '';
  const ofKind = (name: string) => first(section, `.${name}[dropdown_val="${CSS.escape(kind)}"]`);
  return {
    kind,
    dropdown,
    form: first(section, '.cond_drop_add_form_div'),
    addButton: first(section, '.cond_drop_add_dtls_btn'),
    editor: ofKind('cond_drop_add_data_div'),
    display: ofKind('cond_drop_display_div'),
  };
}

export const isChosen = (value: string) => value !== '' && value !== 'select';

export const onCondDropdownChange = guarded(undefined, (dropdown: HTMLSelectElement) => {
  for (const part of inside(dropdown.closest('.cond_schedule'), '.cond_drop_add_data_div'))
    setShown(part, isChosen(dropdown.value) && part.getAttribute('dropdown_val') === dropdown.value);
});

/** Enables the Add button while the drop-down still has an option without a record (options with one are disabled). */
export const enableDisbleCondAddDtls = guarded(
  undefined,
  (dropdown: HTMLSelectElement, addButton: HTMLElement) => {
    const left = Array.from(dropdown.options).some(({ value, disabled }) => isChosen(value) && !disabled);
    setDisabled(addButton, !left);
  },
);

type Schedule = ReturnType<typeof scheduleOf>;

/** Hides the form and resets its drop-down, so that the user can add a record for another option. */
function closeKind({ dropdown, addButton, form }: Schedule) {
  setShown(form, false);
  if (!dropdown) return;
  setADropdownValue(dropdown, null);
  if (addButton) enableDisbleCondAddDtls(dropdown, addButton);
}

const setKindFree = ({ dropdown, kind }: Schedule, free: boolean) => {
  for (const option of dropdown?.options ?? []) if (option.value === kind) option.disabled = !free;
};

export const addKind = guarded(undefined, (control: Element) => {
  const { form, dropdown } = scheduleOf(control);
  if (!form) return;
  setShown(form, true);
  setADropdownValue(dropdown, null);
  setDisabled(control, true);
});

export const saveKind = guarded(undefined, (control: Element) => {
  const schedule = scheduleOf(control);
  if (!keep(schedule)) return;
  setKindFree(schedule, false);
  closeKind(schedule);
});

export const cancelKind = guarded(undefined, (control: Element) => {
  const schedule = scheduleOf(control);
  giveUp(schedule);
  closeKind(schedule);
});

export const editKind = guarded(undefined, (control: Element) => {
  const { form, addButton, dropdown, kind, editor } = scheduleOf(control);
  if (!editor) return;
  setShown(form, true);
  setDisabled(addButton, true);
  setADropdownValue(dropdown, kind);
  beginEdit(editor);
});

export const deleteCondDiv = guarded(undefined, (control: Element) => {
  const schedule = scheduleOf(control);
  const { dropdown, addButton, editor } = schedule;
  clearFormElements(editor);
  setKindFree(schedule, true);
  if (dropdown && addButton) enableDisbleCondAddDtls(dropdown, addButton);
  emptyDisplay(schedule);
  hook(control, 'after_delete');
  hook(control, 'before_delete');
});
