import { batch } from '@preact/signals';
import type { FormData } from '../../../engine/context';
import { setAsideOrRestore, NOT_ASKED_KEY, type MovedAnswers } from '../../../engine/not-asked';
import { PROPOSALS } from '../../../engine/proposals';
import { answer, Control } from '../../brenn-core/return/form';
import { isAway, recordAt, rowView, write } from '../../brenn-core/return/place';
import { currentReturn, lookUp, state, workingCopy } from '../../brenn-core/return/return-state';
import { arrange, holds } from '../../brenn-core/return/rules';
import { computeView } from '../../brenn-core/return/schedules';
import { moveRowTo } from './move-row';
import { hasNewAnswers } from './new-answers';
import type { ReturnPage } from './return-page';
import type { Table } from './table';
import { validatePage } from './validate-page';
import { storedText } from './value-text';

/**
 * The maximum number of rounds in which answers, conditions and formulas are updated. Two or three are usual; more than
 * ten mean that they depend on each other in a circle.
 */
const MOST_ROUNDS = 10;

/**
 * Updates a page and the working copy after a change: answers to hidden questions are removed from the return,
 * everything that depends on the change is computed, and all values are shown and validated. The changed keys include
 * the tables whose rows changed.
 */
export function settle(page: ReturnPage, changed: string[], view: FormData) {
  batch(() => {
    page.tables.forEach((table) => table.refresh());
    for (let round = 1; round <= MOST_ROUNDS; round++) {
      for (const sheet of page.sheets) sheet.adapt(view);
      const { setAside, restored } = arrangeAnswers(page, view);
      const keys = [
        ...changed,
        ...setAside,
        ...restored,
        ...fillIn(page),
        ...moveRow(page),
        ...followTick(page),
      ];
      changed = [];
      if (keys.length > 0) {
        compute(view, keys, restored);
        page.tables.forEach((table) => table.refresh());
      }
      showValues(page, view);
      if (keys.length === 0) break;
      if (round === MOST_ROUNDS)
        console.error(`${page.definition.name} does not settle; still changing: ${keys.join(', ')}`);
    }
    validatePage(page, view);
    page.view.value = view;
  });
}

/** Sets aside all answers that are not asked for now, on any page, and restores those that are asked for again. */
function arrangeAnswers(page: ReturnPage, view: FormData): MovedAnswers {
  const arranged = arrangeReturn(view);
  for (const { place: row, members } of page.sheets)
    for (const [key, member] of Object.entries(row ? members : {})) {
      if (member instanceof Control && member.field.computed) continue;
      const place = member instanceof Control ? member.place : (member as Table).around;
      const change = setAsideOrRestore(recordAt(lookUp, place), key, !member.notAsked);
      if (!change) continue;
      write(change, place);
      arranged[member.notAsked ? 'setAside' : 'restored'].push(key);
    }
  return arranged;
}

/**
 * Sets aside the answers that the return does not ask for now, and restores those that it asks for again, in the return
 * and in the working copy.
 */
export function arrangeReturn(view: FormData): MovedAnswers {
  const arranged = arrange(view);
  const keys = [...arranged.setAside, ...arranged.restored];
  if (keys.length > 0) for (const key of [NOT_ASKED_KEY, PROPOSALS, ...keys]) write({ [key]: view[key] });
  return arranged;
}

/** Copies the working copy into the given return, and computes in both what depends on the changed keys. */
export function compute(view: FormData, keys: string[], askedAgain: string[]) {
  Object.assign(view, workingCopy());
  for (const key of computeView(view, keys, askedAgain))
    if (view[key] !== lookUp[key]) write({ [key]: view[key] });
}

/** Sets the initial values of questions that are newly shown, and the texts stored for dates and codes. */
function fillIn({ controls }: ReturnPage): string[] {
  return controls.flatMap((control) => {
    const { field, place, notAsked, isFresh } = control;
    const { key, sameAs, initial = null, computed, shownIn } = field;
    const isAsked = !notAsked && !computed && !sameAs;
    if ((!isAsked && !shownIn) || isAway(lookUp, place)) return [];
    if (isAsked) control.isFresh = false;
    const record = recordAt(lookUp, place);
    const value = record[key] ?? (isAsked && isFresh ? initial : null);
    const values = { [key]: value, ...(shownIn && { [shownIn]: storedText(field, value) }) };
    const changed = Object.keys(values).filter((key) => values[key] !== (record[key] ?? null));
    if (changed.length > 0) write(values, place);
    return changed;
  });
}

/**
 * Moves the page's row to another table if its answers require that. While a nested row is open in an editor, the row
 * is not moved.
 */
function moveRow({ definition, sheet, sheets, visit }: ReturnPage): string[] {
  const { place } = sheet;
  if (!place || sheets.length > 1) return [];
  const view = currentReturn();
  const move = definition.moves.find(
    ({ from, when }) => from === place.table && holds(when, view, rowView(view, place)!, [from]),
  );
  if (!move) return [];
  const changed = moveRowTo(place, move.to, definition);
  if (visit.from?.row) visit.from.row = { table: place.table, index: place.index };
  // Shows the fields of the new table at once, so that the moved answers appear in them.
  sheet.adapt(currentReturn());
  return changed;
}

/**
 * Ticks the schedule of this page if it was not ticked when the page was opened and the user has entered something, and
 * unticks it if he deletes his entries again. Returns the key of the tick if it has changed.
 */
export function followTick({ leftOut, form, submitted, fields, before }: ReturnPage): string[] {
  const { tick, flag = '' } = leftOut ?? {};
  const wasTicked = !!lookUp[flag];
  // Changes left unsaved at an earlier visit do not tick the schedule by themselves: the user must first type something
  // or confirm the page.
  if (!tick || !(wasTicked || form.dirty || submitted.peek())) return [];
  const isTicked = hasNewAnswers(fields, state.localFormData, before);
  if (isTicked === wasTicked) return [];
  write({ [flag]: isTicked || before[flag] });
  return [flag];
}

export function showValues({ controls }: ReturnPage, view: FormData) {
  for (const control of controls) {
    if (isAway(view, control.place)) continue;
    const { key, sameAs = key } = control.field;
    const value = recordAt(view, control.place)[sameAs] ?? null;
    if (!control.notAsked && value !== answer(control)) control.show(value);
  }
}
