import type { FormData } from '../../../engine/context';
import { isAway, recordAt, type Place } from '../../brenn-core/return/place';
import { currentReturn, lookUp, rowsOf, state, workingCopy } from '../../brenn-core/return/return-state';
import { reconcileReturn } from '../../brenn-core/return/schedules';
import { keepUnsavedRow } from '../../brenn-core/return/unsaved-rows';
import { asRowOf } from './move-row';
import { hasNewAnswers } from './new-answers';
import type { ReturnPage } from './return-page';
import { arrangeReturn, compute, followTick } from './settle';

/**
 * The working copy as it is saved. A row that its user has changed counts once the page is confirmed, unless its list
 * is hidden; until then the return keeps the row as it was, and the changes are stored apart.
 */
export function savedCopy(page: ReturnPage, isConfirmed: boolean): FormData {
  const open = page.tables.flatMap(({ editor }) => editor.peek() ?? []);
  const editors = isConfirmed ? open.filter(({ place }) => isAway(lookUp, place)) : open;
  const row = isConfirmed || isRowOfScript(page) ? undefined : page.sheet.place;
  if (editors.length === 0 && !row) return withoutEmptyRow(page, workingCopy());
  const typed = state.localFormData;
  state.localFormData = { ...typed };
  try {
    const changed = editors.toReversed().flatMap((editor) => editor.layAside());
    if (row) layRowAside(page, row);
    changed.push(...followTick(page));
    const view = currentReturn();
    compute(view, changed, []);
    const { setAside, restored } = arrangeReturn(view);
    compute(view, [...setAside, ...restored], restored);
    return row ? workingCopy() : withoutEmptyRow(page, workingCopy());
  } finally {
    state.localFormData = typed;
  }
}

/** The return as it would be if the page were saved now; the open return does not change. */
export function returnAsSaved(page: ReturnPage): FormData {
  const copy = page.savedCopy();
  const formData = { ...state.formData, ...copy };
  reconcileReturn(copy, formData);
  return formData;
}

/** Whether only a script has changed the page's row: its answers count without a user who confirms them. */
function isRowOfScript({ sheet: { place }, dirty, _RTEditData: before, fields }: ReturnPage) {
  if (!place || dirty) return false;
  const row = recordAt(lookUp, place);
  return hasNewAnswers(fields, row, before) || hasNewAnswers(fields, before, row);
}

/** Takes the page's row out of the working copy, and stores apart what its user has typed. */
function layRowAside(page: ReturnPage, place: Place) {
  const { definition, _RTEntityName, _RTIndex: index } = page;
  const table = _RTEntityName!;
  const row = recordAt(lookUp, place);
  const isTyped = page.dirty && (index >= 0 || page.isAnswered(place.table, row));
  // Its answers may have moved it to another table, and will do so again.
  const typed = place.table === table ? row : asRowOf(definition, row, place.table, table);
  state.localFormData = page.setAside();
  if (isTyped) keepUnsavedRow({ table, index }, index < 0, { page: definition.name, typed });
}

/** A new row without an answer is left out. */
function withoutEmptyRow(page: ReturnPage, copy: FormData): FormData {
  const { place } = page.sheet;
  if (!place || page._RTIndex >= 0 || page.isAnswered(place.table, recordAt(copy, place))) return copy;
  return { ...copy, [place.table]: rowsOf(copy, place.table).slice(0, -1) };
}
