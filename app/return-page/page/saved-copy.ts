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
 * The working copy as it is saved. Changes to a row that is being edited are included only if the user confirms the
 * page and the list of the row is not hidden. Otherwise the return keeps the old row, and the changes are stored
 * separately.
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

/**
 * Whether the page's row was changed only by a script. Such changes are saved even if the user does not confirm the
 * page.
 */
function isRowOfScript({ sheet: { place }, dirty, _RTEditData: before, fields }: ReturnPage) {
  if (!place || dirty) return false;
  const row = recordAt(lookUp, place);
  return hasNewAnswers(fields, row, before) || hasNewAnswers(fields, before, row);
}

/** Removes the page's row from the working copy, and stores the user's changes to it separately. */
function layRowAside(page: ReturnPage, place: Place) {
  const { definition, _RTEntityName, _RTIndex: index } = page;
  const table = _RTEntityName!;
  const row = recordAt(lookUp, place);
  const isTyped = page.dirty && (index >= 0 || page.isAnswered(place.table, row));
  // The answers may have moved the row to another table. The changes are stored for its old table; the row moves again
  // when the user continues them.
  const typed = place.table === table ? row : asRowOf(definition, row, place.table, table);
  state.localFormData = page.setAside();
  if (isTyped) keepUnsavedRow({ table, index }, index < 0, { page: definition.name, typed });
}

/** Removes the page's row from the copy if it is new and has no answers. */
function withoutEmptyRow(page: ReturnPage, copy: FormData): FormData {
  const { place } = page.sheet;
  if (!place || page._RTIndex >= 0 || page.isAnswered(place.table, recordAt(copy, place))) return copy;
  return { ...copy, [place.table]: rowsOf(copy, place.table).slice(0, -1) };
}
