import { guarded, callReplaceable } from '../../../engine/members';
import type { Leaving } from '../../../form/define';
import { saveDraft } from '../../brenn-core/gateway/drafts';
import { navigate, remember, type Visit } from '../../brenn-core/platform/router';
import { confirmPage, restorePages, withdrawPage } from '../../brenn-core/return/confirmed-pages';
import { emptyChapterOf, nearestShownPage } from '../../brenn-core/return/contents';
import { prepareRowPage } from '../../brenn-core/return/place';
import { returnChanged, state } from '../../brenn-core/return/return-state';
import { hasBrokenRow } from '../../brenn-core/return/rules';
import { formDataService } from '../../brenn-core/services';
import { pageIsLeft } from '../../brenn-core/pages/page-events';
import { getPagePath } from '../../brenn-core/pages/page-path';
import { PageRoutes } from '../../brenn-core/pages/page-routes';
import { focusOn } from './focus';
import type { ReturnPage } from './return-page';
import { showFault } from './validate-page';

/** The page that lists the mistakes of the whole return. */
export const MISTAKES = 'error_list_itr7';

/** The events of buttons that end the work on a page: they lead back to the page from which it was opened. */
const ENDS = ['save', 'next', 'cancel', 'back'];

/**
 * The page that follows after a button's event. Scripts may replace `readMetaDataByEvent`; if their function fails or
 * names no page, the original one is used.
 */
const pageByEvent = (page: string, event: string) =>
  guarded('', () => formDataService.readMetaDataByEvent(page, event))() ||
  PageRoutes.prototype.readMetaDataByEvent.call(formDataService, page, event);

/**
 * The page that a button leads to: the one from which this page was opened, or else the next or previous page of the
 * return.
 */
export const destinationOf = ({ from }: Visit, page: string, event: string): NonNullable<Visit['from']> =>
  from && ENDS.includes(event)
    ? from
    : { page: nearestShownPage(pageByEvent(page, event), event === 'back') };

/**
 * Saves this page without validation, and opens another one to edit a row or field there. The buttons of the other page
 * lead back here.
 */
export function openPageFrom(page: ReturnPage, next: string, row?: Visit['row'], field?: string) {
  if (!page.isOnView) return;
  const { name } = page.definition;
  const left = { ...page.visit, row };
  // The page of a row is saved without its row, so the way back leads to the page that opened it.
  const from = page.sheet.place ? destinationOf(page.visit, name, 'cancel') : { ...left, page: name };
  // Remembered, so that the browser's “back” finds the row again.
  remember(left);
  goToPage(page, next, asItStands(page), () => {
    remember({ from, field });
    if (row) prepareRowPage(row.table, row.index);
  });
}

export function leaveByButton(page: ReturnPage, event: string, how: Leaving) {
  if (!page.isOnView) return;
  const { name, leave } = page.definition;
  // The routing data choose the next page by these answers.
  for (const { field, value } of page.sheet.controls) state.pageData[field.name] = value ?? '';
  const exit = leave.find((exit) => exit.event === event);
  for (const [answer, key] of Object.entries(exit?.decides ?? {}))
    state.pageData[answer] = page.sheet.read(key) ?? '';
  const next = destinationOf(page.visit, name, event);
  if (event === 'review') return openPageFrom(page, next.page);
  goToPage(page, next.page, how, () => remember(next));
}

/** Opens the list of mistakes, which checks the return again. */
export function goToMistakes(page: ReturnPage) {
  // If the user has corrected a row that is still open, the row is saved with its page, as if he had confirmed it.
  const hasOpenRow = !!page.sheet.place || page.tables.some(({ editor }) => editor.peek());
  const isMended = page.isMending.peek() && hasOpenRow && page.form.valid;
  goToPage(page, MISTAKES, isMended ? 'validated' : asItStands(page));
}

/** How to leave a page without validating it: a read-only page has nothing to save. */
const asItStands = ({ definition }: ReturnPage): Leaving => (definition.readOnly ? 'unsaved' : 'saved');

/**
 * Goes to another page, given by its name or path. A script may have replaced `navigateToComponent` and may leave the
 * page later, so the callback runs only once the page has been left.
 */
export function goToPage(page: ReturnPage, next: string, how: Leaving, then?: () => void) {
  if (!page.isOnView) return;
  page.onLeaving = { page: next, then };
  callReplaceable(page, 'navigateToComponent', next, how === 'validated', how === 'saved', window.event);
}

/**
 * Saves and leaves a page; all functions that leave a page end up here. Returns false if an error keeps the user on the
 * page.
 */
export function leavePage(page: ReturnPage, next: string, how: Leaving, form = page.form): boolean {
  if (!page.isOnView || (how === 'saved' && hasUnreadable(page))) return false;
  const isConfirmed = how === 'validated';
  if (how !== 'unsaved') {
    page.tables.forEach((table) => table.dropUnanswered());
    followConfirmation(page, isConfirmed);
  }
  if (isConfirmed) {
    page.submitted.value = true;
    // Confirming a row counts as a new answer, even if the row was typed on an earlier visit, so the schedule of the
    // row may have to be ticked now.
    if (page.dirty) page.settle();
    callReplaceable(page.utilService, 'markFormGroupTouchedForm', form);
  }
  if (page.dirty && how !== 'saved') returnChanged();
  pageIsLeft.announce();
  if (isConfirmed && !form.valid) {
    void showFault(page.tables, () => page.controls);
    return false;
  }
  // An autosave may have stored what the user has just discarded, so the draft is saved again without it.
  if (how === 'unsaved') void saveDraft();
  else callReplaceable(page.utilService, 'savePage', {}, isConfirmed);
  state.localFormData = {};
  navigate(getPagePath(next));
  if (page.onLeaving?.page === next) page.onLeaving.then?.();
  return true;
}

/** The first field with text that can't be read, such as half a date. */
export const unreadableOn = ({ controls }: ReturnPage) =>
  controls.find(({ isUnreadable, disabled }) => isUnreadable && !disabled);

/**
 * Whether a field contains text that can't be read. Saving the page would then erase the field's earlier answer, so the
 * user is taken to the field instead.
 */
function hasUnreadable(page: ReturnPage) {
  const unreadable = unreadableOn(page);
  if (unreadable) void focusOn(() => unreadable.nativeElement);
  return !!unreadable;
}

/** Updates the mark by which the table of contents shows that a page is finished: only a valid page has it. */
function followConfirmation({ definition: { name }, form, sheet, dirty }: ReturnPage, isConfirmed: boolean) {
  const isEmpty = !!emptyChapterOf(name);
  // Rows that are edited in an editor or on their own page may come from a file. They were not validated on this page,
  // so this is done here.
  const listed = sheet.tables.filter(({ notAsked, isTyped }) => !notAsked && !isTyped);
  const isDone = form.valid && !hasBrokenRow(listed.map(({ name }) => name));
  if (!isDone || (isEmpty && dirty)) withdrawPage(name);
  // Passing through an empty schedule does not confirm that there is nothing to enter.
  else if (isConfirmed && !isEmpty) confirmPage(name);
  else restorePages((page) => page === name);
}
