/** What the program does by itself on certain elements, wherever a page has them. */
import { callACallbackFunction } from '../brenn-core/page-hooks';
import { onHideBSCollapse, onShowBSCollapse } from './cards';
import { all, inside, setShown, setText } from './elements';
import { setAnInputValue } from './form-controls';
import { radioButtonBasedHideAndShow, setAnchorToggle } from './form-parts';
import { takeISINName } from './isin';
import { hidePopovers } from './popovers';
import { onPercentageTyped, onRefundChoice } from './schedule-pages';
import * as sections from './sections';
import { onYearChange } from './switches';
import { onAddedInTable } from './tables/add-buttons';
import { onRowChoice } from './tables/options';
import { onReveal, onSelectAll } from './tables/ticks';

type Handler = (element: never, event: Event) => void;

const PENDING = 'currentRemoveRef';

/** A delete control asks by the dialog that it names; without one it deletes at once. */
export function askToDelete(control: HTMLElement) {
  all(`.${PENDING}`).forEach(({ classList }) => classList.remove(PENDING));
  control.classList.add(PENDING);
  const [question] = all(control.getAttribute('data-target'));
  if (question) (question as HTMLDialogElement).showModal();
  else deletePending();
}

/** The user has confirmed a deletion: the control that asked for it says what goes. */
export function deletePending(confirmed?: Element) {
  confirmed?.closest('dialog')?.close();
  const [control] = all(`.${PENDING}`);
  if (!control) return;
  const said = (name: string) => control.getAttribute(name);
  const isA = (name: string) => control.classList.contains(name);
  const ticked = said('removerepetitive');
  control.classList.remove(PENDING);
  if (isA('vesk_repetative_delete')) callACallbackFunction('removeHandler', control);
  else if (ticked !== null && ticked !== 'false') callACallbackFunction('removeAllSelected', ticked);
  else if (isA('vesk_form_delete_btn')) sections.deleteForm(control);
  else if (isA('cond_drop_delete_btn')) sections.deleteCondDiv(control);
  else if (said('remove_all')) callACallbackFunction('removeAllRT', said('remove_all'));
  else callACallbackFunction(said('callback'), control);
}

/** Shows the items of a dialog that hold the typed text. */
export function searchItems(box: HTMLInputElement) {
  const wanted = box.value.trim() && box.value.toLowerCase();
  for (const item of inside(box.closest('.modal'), '.accordion1'))
    setShown(item, !wanted || (item.textContent ?? '').trim().toLowerCase().includes(wanted));
}

/** How many characters were left when the key went down. */
export function countRemaining(field: HTMLInputElement) {
  const left = Math.max(0, field.maxLength) - field.value.length;
  const place = field.closest('.veskselectedelm') ?? field.closest('.vesk_remaining_characters_div');
  const counter = inside(place, '.vesk_remaining_char_count')[0];
  if (counter && left >= 0) setText(counter, String(left));
}

/** A radio button that stands for two hidden fields. A click by a script changes nothing. */
export function takeDuplicateRadio(radio: HTMLInputElement, event: Event) {
  if (!event.isTrusted) return event.preventDefault();
  const place = radio.closest('.duplicate_radio_handler_div');
  setAnInputValue(inside(place, '.duplicate_radio_actualfield'), radio.value);
  setAnInputValue(inside(place, '.duplicate_radio_dispfield'), radio.getAttribute('dispval'));
}

const foldCard = (card: HTMLDetailsElement) => (card.open ? onShowBSCollapse(card) : onHideBSCollapse(card));

/** By event and selector. A table instead of listeners on elements: it also serves what is drawn later. */
const handlers: Record<string, Record<string, Handler>> = {
  click: {
    '*': (element: Element) => hidePopovers(element),
    '.vesk_form_delete_btn, .cond_drop_delete_btn': askToDelete,
    '.vesk_confirm_delete_btn': deletePending,
    '.showLink[toggle_div_myid], .hideLink[toggle_div_myid]': (link: Element) => setAnchorToggle(link),
    '.duplicate_radio_handler_div [type="radio"]': takeDuplicateRadio,
    'summary .deleteButton, summary .editButton': (_: Element, event: Event) => event.preventDefault(),
    '.vesk_form_add_btn': sections.addRecord,
    '.vesk_form_edit_btn': sections.editRecord,
    '.vesk_form_save_btn': sections.saveRecord,
    '.vesk_form_cancel_btn': sections.cancelRecord,
    '.vesk_selected_div [type="checkbox"]': sections.selectRecord,
    '.cond_drop_add_dtls_btn': sections.addKind,
    '.cond_drop_edit_btn': sections.editKind,
    '.cond_drop_save_btn': sections.saveKind,
    '.cond_drop_cancel_btn': sections.cancelKind,
    '.vesk_repetative_add': onAddedInTable,
    '.vesk_repChkAll': onSelectAll,
    '.veskselectedelm:has(.vesk_hidden_row_form) [type="checkbox"]:not(.vesk_hidden_row_form *)': onReveal,
  },
  change: {
    '.vesk_radio_action_div [type="radio"]': radioButtonBasedHideAndShow,
    '.vesk_conditional_section select': sections.condtnlDropdownChange,
    '.cond_dropdown': sections.onCondDropdownChange,
    '.ISINDDShareName': takeISINName,
    '.refund_choice': onRefundChoice,
    '.yearDropdown': onYearChange,
    '.veskselectedelm select': onRowChoice,
  },
  input: { '.percentageqiv': onPercentageTyped },
  keyup: { '.modal [type="search"]': searchItems },
  keydown: {
    '.vesk_remaining_characters_div [maxlength]': countRemaining,
  },
  toggle: { 'details.card': foldCard },
};

/** Binds all of them once, for the whole run. */
export function bindHandlers(root: Document) {
  for (const [event, bySelector] of Object.entries(handlers))
    root.addEventListener(
      event,
      (happened) => {
        for (const [selector, handler] of Object.entries(bySelector)) {
          const element = (happened.target as Element | null)?.closest?.(selector);
          if (element) handler(element as never, happened);
        }
      },
      // Folding a section does not bubble.
      event === 'toggle',
    );
}
