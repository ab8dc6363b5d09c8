/** Event handlers for markup that a script has added. */
import { guarded } from '../../../engine/members';
import { refundBank } from '../../brenn-core/gateway/bank-accounts';
import { setOpen } from '../../brenn-core/dialogs/dialog';
import { callACallbackFunction } from '../../brenn-core/pages/page-hooks';
import { controlOf, isDrawnByPage, rowsOfTable, setRows } from '../../return-page/page/element-models';
import { all, inside, setShown, setText, textOf } from '../elements';
import { patchValueToForm, setAnInputValue, setFieldValue, valueOf } from '../form-controls';
import { removeAllRT, removeAllSelected, removeHandler } from '../tables';
import { placeOf } from './script-table';
import { takeISINName } from './isin';
import { condtnlDropdownChange, radioButtonBasedHideAndShow, setAnchorToggle } from './opened-parts';
import * as rowControls from './row-controls';
import * as sections from './sections';
import { onYearChange } from './switches';

/** Handlers by event and selector. They run for every matching element, even if it is added to the page later. */
export type Handlers = Record<string, Record<string, (element: never, event: Event) => void>>;

const PENDING = 'currentRemoveRef';

/** Asks for confirmation in the dialog that a delete button names, or deletes at once if there is none. */
export function askToDelete(control: HTMLElement) {
  all(`.${PENDING}`).forEach(({ classList }) => classList.remove(PENDING));
  control.classList.add(PENDING);
  const [question] = all(control.getAttribute('data-target'));
  if (question) setOpen(question, true);
  else deletePending();
}

/** Runs when the user has confirmed a deletion. The attributes of the delete button say what is deleted. */
export function deletePending(confirmed?: Element) {
  const question = confirmed?.closest<HTMLElement>('dialog, .modal');
  if (question) setOpen(question, false);
  const [control] = all(`.${PENDING}`);
  if (!control) return;
  const said = (name: string) => control.getAttribute(name);
  const isA = (name: string) => control.classList.contains(name);
  const ticked = said('removerepetitive');
  control.classList.remove(PENDING);
  if (isA('vesk_repetative_delete')) removeHandler(control);
  else if (ticked !== null && ticked !== 'false') removeAllSelected(ticked);
  else if (isA('vesk_form_delete_btn')) sections.deleteForm(control);
  else if (isA('cond_drop_delete_btn')) sections.deleteCondDiv(control);
  else if (said('remove_all')) removeAllRT(said('remove_all')!);
  else callACallbackFunction(said('callback'), control);
}

/** Shows the items of a dialog that contain the typed text, in any letter case. Blanks alone show all items. */
export function searchItems(box: HTMLInputElement) {
  const typed = box.value.trim() && box.value.toLowerCase();
  for (const item of inside(box.closest('.modal'), '.accordion1'))
    setShown(item, textOf(item).toLowerCase().includes(typed));
}

const IN_VIEW_AFTER = 500;

/**
 * Runs when the calendar of a script has closed: screen readers are given the date, and the field is scrolled into
 * view.
 */
function onCalendarClosed(picker: Element) {
  const endAnnouncements = () => all('.date-aria-announcement').forEach((element) => element.remove());
  const [field] = inside(picker, '.datepciker_src') as HTMLInputElement[];
  for (const name of ['role', 'aria-label', 'aria-description', 'readonly']) field.removeAttribute(name);
  endAnnouncements();
  const label = document.getElementById(field.getAttribute('aria-vesklabelid') ?? '');
  if (field.value) field.setAttribute('aria-description', `${textOf(label)} ${field.value}`);
  setTimeout(() => field.setAttribute('role', 'textbox'));
  setTimeout(() => {
    const { top, bottom } = picker.getBoundingClientRect();
    if (top < 0 || bottom > innerHeight)
      picker.scrollIntoView({ behavior: 'smooth', block: 'center', inline: 'center' });
    endAnnouncements();
  }, IN_VIEW_AFTER);
}

/**
 * Copies the answer of a radio button to two hidden fields: its value to one, its text to the other. Clicks by scripts
 * are ignored.
 */
export function takeDuplicateRadio(radio: HTMLInputElement, event: Event) {
  if (!event.isTrusted) return event.preventDefault();
  const place = radio.closest('.duplicate_radio_handler_div');
  setAnInputValue(inside(place, '.duplicate_radio_actualfield'), radio.value);
  setAnInputValue(inside(place, '.duplicate_radio_dispfield'), radio.getAttribute('dispval'));
}

/** Tells the portal which account the user has chosen for the refund. */
export const onRefundChoice = guarded(
  undefined,
  (control: Element) => {
    const place = placeOf(control);
    if (!place) return;
    const rows = rowsOfTable(place.table);
    const account = { ...rows[place.index] };
    refundBank(account);
    setRows(place.table, rows.with(place.index, account));
  },
  'unable to send refund req::: ',
);

/** Matches percentages from 1 to 119 without a leading zero. */
const PERCENTAGE = /^([1-9]\d?|1[01]\d)\b/;

export function onPercentageTyped(field: Element) {
  if (!PERCENTAGE.test(String(valueOf(field) ?? ''))) setFieldValue(field, null);
}

export function countLeft(field: HTMLInputElement) {
  const left = field.maxLength - field.value.length;
  const place = field.closest('.veskselectedelm') ?? field.closest('.vesk_remaining_characters_div');
  if (left >= 0 && !isDrawnByPage(field))
    inside(place, '.vesk_remaining_char_count').forEach((count) => setText(count, String(left)));
}

/** Stores what the user enters in a field that a script has added. Changes by scripts are not stored. */
function takeAnswer(field: HTMLElement, event: Event) {
  if (event.isTrusted && !controlOf(field)) patchValueToForm(field);
}

export const handlers: Handlers = {
  click: {
    '.vesk_form_delete_btn, .cond_drop_delete_btn, .vesk_repetative_delete[data-target]': askToDelete,
    '.vesk_confirm_delete_btn': deletePending,
    '.showLink[toggle_div_myid], .hideLink[toggle_div_myid]': (link: Element) => setAnchorToggle(link),
    '.duplicate_radio_handler_div [type="radio"]': takeDuplicateRadio,
    '.vesk_form_add_btn': sections.addRecord,
    '.vesk_form_edit_btn': sections.editRecord,
    '.vesk_form_save_btn': sections.saveRecord,
    '.vesk_form_cancel_btn': sections.cancelRecord,
    '.vesk_selected_div [type="checkbox"]': sections.selectRecord,
    '.cond_drop_add_dtls_btn': sections.addKind,
    '.cond_drop_edit_btn': sections.editKind,
    '.cond_drop_save_btn': sections.saveKind,
    '.cond_drop_cancel_btn': sections.cancelKind,
    '[mappedrepetitve]': rowControls.enterRow,
    '.vesk_repetative_add': rowControls.onRowAdded,
    '.vesk_repChkAll': rowControls.tickAll,
    '.veskRepPageDecr, .veskRepPageIncr': rowControls.turnPage,
    '.veskselectedelm [type="checkbox"]': rowControls.revealPart,
  },
  change: {
    ':is(input, select, textarea)[formcontrolname]': takeAnswer,
    '.vesk_radio_action_div [type="radio"]': radioButtonBasedHideAndShow,
    '.vesk_conditional_section select': condtnlDropdownChange,
    '.cond_dropdown': sections.onCondDropdownChange,
    '.ISINDDShareName': takeISINName,
    '.refund_choice': onRefundChoice,
    '.yearDropdown': onYearChange,
    '.veskselectedelm select': rowControls.onChoiceInRow,
    '.rep-page-select': rowControls.onPageSizeChange,
  },
  input: {
    '.percentageqiv': onPercentageTyped,
    '.vesk_remaining_characters_div [maxlength], .veskselectedelm [maxlength]': countLeft,
  },
  hide: { '[veskcomponent]:has(.datepciker_src)': onCalendarClosed },
  keyup: { '.modal [type="search"]': searchItems },
};
