import { navigate, url } from '../../brenn-core/platform/router';
import { Control, hasInput } from '../../brenn-core/return/form';
import { prepareRowPage, recordAt } from '../../brenn-core/return/place';
import { currentReturn, state } from '../../brenn-core/return/return-state';
import { unsavedRowsIn } from '../../brenn-core/return/unsaved-rows';
import { touch } from '../../brenn-core/return/touching';
import { service } from '../../brenn-core/service-invoker';
import { formDataService } from '../../brenn-core/services';
import { errorLinkFollowed, pageShown } from '../../brenn-core/pages/page-events';
import { definePageHooks, callOverride, hook } from '../../brenn-core/pages/page-hooks';
import { getPagePath } from '../../brenn-core/pages/page-path';
import { drawn, enter, firstFault, firstInput, focusOn } from './focus';
import type { ReturnPage } from './return-page';
import { inputOf } from './sheet';
import type { Table } from './table';

/** Runs once a page is drawn: sets the focus, reopens unsaved rows and starts the scripts. */
export function startPage(page: ReturnPage, element: HTMLElement) {
  // The user may have left the page already.
  if (!page.isOnView) return;
  definePageHooks();
  arrive(page, element);
  if (!state.validateAllFields) reopenRows(page);
  startScripts(page, element);
}

/** Runs the page's own script and the callbacks for a new page. Errors in them are only logged. */
export function startScripts(page: ReturnPage, element: HTMLElement) {
  const { id, name } = page.definition;
  try {
    service.darkTheme(element);
    void formDataService.loadScript(id, undefined, document, () => {
      if (!page.isOnView) return;
      if (state.validateAllFields) {
        errorLinkFollowed.announce();
        openMistake(page);
      }
      pageShown.announce();
    });
  } catch (error) {
    console.error(error);
  }
  hook('callJSMethods', name);
}

/**
 * Sets the focus to the row or field that the user left last on this page. If there is none, the title gets the focus
 * or, on a page that edits a row, the first field.
 */
function arrive(page: ReturnPage, element: HTMLElement) {
  const { rowOf } = page.definition;
  const asked = page.tables.find(({ name }) => name === page.requestedRow?.table);
  if (asked) return void openAskedRow(asked, page.requestedRow!.index);
  const { row, field = '' } = page.visit;
  const wanted = page.form.controls[field];
  if (wanted && !wanted.notAsked) return void focusOn(() => inputOf(wanted));
  const table = page.tables.find(({ name, notAsked }) => name === row?.table && !notAsked);
  if (table && row) {
    // A negative index stands for a new row, which is now the last one.
    table.reveal(row.index < 0 ? table.value.length - 1 : row.index);
    void (row.index < 0 ? table.focusOnAdd() : table.focusOnRow(row.index));
  } else {
    // A user who comes from the list of mistakes is taken to the field a moment later. Until then no other field may
    // receive his keystrokes, so the title gets the focus.
    const first = rowOf.length > 0 && !state.validateAllFields ? firstInput(element) : undefined;
    enter(first ?? element.querySelector('h1'));
    scrollTo(0, 0);
  }
}

/** Reopens the rows of this page that have unsaved changes, and shows these changes. */
function reopenRows(page: ReturnPage) {
  for (const { page: name, table, index } of unsavedRowsIn(recordAt(currentReturn(), page.sheet.place))) {
    const there = page.tables.find((other) => other.name === table && !other.notAsked);
    if (there && name === page.definition.name) openAskedRow(there, index);
  }
}

/** Opens the row for which another page has sent the user here. */
function openAskedRow(table: Table, index: number) {
  if (index < 0) table.add();
  else table.edit(index);
  // A row editor sets the focus itself, so this is needed only for rows that are typed in the list.
  if (table.isTyped) void table.focusOnRow(index < 0 ? table.value.length - 1 : index);
}

/**
 * Shows the mistake that the user has chosen in the list of mistakes. Scripts may replace the function that opens the
 * row of a mistake.
 */
function openMistake(page: ReturnPage) {
  const { invalidEntityName, invalidEntityIndex, errIsOfAnother } = state;
  const table = page.tables.find(({ name }) => name === invalidEntityName);
  const here = url.peek();
  state.validationFromErrors = true;
  if (table?.element && invalidEntityIndex != null && !errIsOfAnother) {
    state.errRepetitivePlugin = table.element;
    callOverride('openRepetitivePopup', () => showErrors(page));
  } else showErrors(page);
  // If the row has a page of its own, that page opens now and shows the mistake.
  if (url.peek() === here) state.validateAllFields = false;
}

/** Shows all messages of a page that was opened from the error list, and focuses the invalid field. */
export function showErrors(page: ReturnPage) {
  const { invalidEntityName, invalidEntityIndex, invalidInnerRows, errPath, errText, errWarning } = state;
  Object.assign(state, { invalidEntityName: undefined, invalidEntityIndex: undefined });
  const table = page.tables.find(({ name }) => name === invalidEntityName);
  const entry = table?.entry;
  // This flag tells scripts that the row is not edited in a list or editor, but on a page of its own.
  if (invalidEntityName && (!entry || entry.by === 'pages')) state.formData.ITRsRepetative_isPageLevel = true;
  const row =
    table && invalidEntityIndex != null && !state.errIsOfAnother
      ? { table: table.name, index: invalidEntityIndex }
      : undefined;
  if (row && entry?.by === 'pages') {
    // The row has a page of its own, which will show the error.
    prepareRowPage(row.table, row.index);
    return navigate(getPagePath(entry.edit), true);
  }
  state.invalidInnerRows = [];
  page.isMending.value = true;
  const cure = page.form.controls[errPath];
  if (state.errIsOfAnother && cure)
    page.followedMessage.value = {
      field: errPath,
      value: JSON.stringify(cure.value),
      text: errText,
      warning: errWarning,
    };
  if (!row || entry?.by === 'list') {
    // In a long list only the rows on view have controls, so the row of the mistake is shown first.
    if (row) table?.reveal(row.index);
    page.submitted.value = true;
    page.markFormGroupTouchedForm();
  }
  void showField(page, [...(row ? [row] : []), ...invalidInnerRows], errPath);
}

/** Whether an element is on the page. An empty place for messages does not count. */
const isShown = (element?: HTMLElement | null) =>
  !!element?.isConnected && !(element.matches('.field-messages') && !element.textContent);

/** The input that a warning is about, if the warning is shown elsewhere on the page and is about one input only. */
function meantBy({ field, warnings }: Control, page: ReturnPage) {
  if (hasInput(field) || field.apart || !warnings?.isWarning) return undefined;
  const typed = (field.at ?? [])
    .map((key) => page.form.controls[key])
    .filter((member) => member instanceof Control)
    .filter(({ notAsked, computed }) => !notAsked && !computed);
  return typed.length === 1 ? typed[0] : undefined;
}

const isFar = (one: HTMLElement, other: HTMLElement) =>
  Math.abs(one.getBoundingClientRect().top - other.getBoundingClientRect().top) > innerHeight / 3;

/**
 * Opens the rows that contain a field, and focuses the field. If the field is not on the page, the first invalid field
 * is focused.
 */
async function showField(page: ReturnPage, rows: { table: string; index: number }[], key: string) {
  let row;
  for (const { table: name, index } of rows) {
    const table = page.tables.findLast((table) => table.name === name);
    if (!table?.editor.peek()) table?.edit(index);
    const editor = table?.editor.peek();
    if (editor) editor.isMending = true;
    await drawn();
    editor?.sheet.all.forEach(touch);
    row = table?.at(index);
  }
  const control = row?.controls[key] ?? page.form.controls[key];
  if (control instanceof Control) control.markAsTouched();
  await drawn();
  state.errPath = '';
  const { errIsOfAnother: isOfAnother, errText: text, errWarning: warning } = state;
  const meant = control instanceof Control ? meantBy(control, page) : undefined;
  const place = () => {
    if (control instanceof Control)
      return (meant && inputOf(meant)) ?? page.sheet.mendedAt(control) ?? control.nativeElement;
    return isOfAnother ? inputOf(control) : firstFault(page.form.all);
  };
  if (!isShown(place())) page.unshownFault.value = state.errText;
  Object.assign(state, { errText: '', errIsOfAnother: false });
  await focusOn(() => (page.unshownFault.value ? document.getElementById('unshown-fault') : place()));
  const told = control instanceof Control && control.nativeElement;
  if (meant?.nativeElement && told && isFar(meant.nativeElement, told))
    page.followedMessage.value = {
      field: meant.field.key,
      value: JSON.stringify(meant.value),
      text,
      warning,
    };
}
