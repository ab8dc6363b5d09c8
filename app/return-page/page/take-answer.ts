import { setAsideOrRestore } from '../../../engine/not-asked';
import { asAnswered, PROPOSALS, proposalsOf } from '../../../engine/proposals';
import type { Control } from '../../brenn-core/return/form';
import { isAway, recordAt, write, type Place } from '../../brenn-core/return/place';
import { currentReturn, lookUp } from '../../brenn-core/return/return-state';
import { isProposedAnswer, propose } from '../../brenn-core/return/rules';
import { isInField } from './focus';
import type { ReturnPage } from './return-page';
import { allOf } from './sheet';

/**
 * Writes an answer into the working copy as soon as it is given. Values that a control only displays are not written.
 */
export function takeAnswer(page: ReturnPage, control: Control, answer: unknown) {
  const { field, place, nativeElement } = control;
  const { key, sameAs = key, computed } = field;
  if (isInField(nativeElement, document.activeElement)) page.answering.value = control;
  const record = recordAt(lookUp, place);
  const owned = control.isTyped && answer !== null ? asAnswered(record, sameAs) : undefined;
  const isOld = !owned && answer === (record[sameAs] ?? null);
  if (!page.isOnView || isOld || computed || isAway(lookUp, place)) return page.settle();
  write({ [key]: answer, [sameAs]: answer, ...owned }, place);
  if (answer === null && isProposedAnswer(sameAs)) declineProposal(sameAs, place);
  page.settle([key, sameAs, ...(answer ? setAsideReplaced(page, key, place) : [])]);
}

/**
 * Remembers the proposal that the user has deleted: the field then stays empty until the proposal changes. An amount
 * needs no such note, since an emptied one is stored as 0.
 */
function declineProposal(key: string, place?: Place) {
  const view = currentReturn();
  propose(view, [key]);
  write({ [PROPOSALS]: proposalsOf(recordAt(view, place)) }, place);
}

/**
 * Sets aside the answers that a new answer replaces; they are restored when their block is shown again. If the return
 * had both when the page was opened, both are kept: the user is only correcting one of them, even if he empties its
 * field first.
 */
function setAsideReplaced({ sheet, before }: ReturnPage, key: string, place?: Place): string[] {
  const old = recordAt(before, place);
  const blocks = allOf(sheet.elements).filter((element) => {
    if (element.is !== 'block' || !element.replacedBy?.includes(key)) return false;
    const inBlock = allOf(element.elements).flatMap((each) => (each.is === 'field' ? each.key : []));
    return ![element.replacedBy, inBlock].every((keys) => keys.some((key) => old[key]));
  });
  return allOf(blocks).flatMap((element) => {
    const change = element.is === 'field' && setAsideOrRestore(recordAt(lookUp, place), element.key, false);
    if (!change) return [];
    write(change, place);
    return element.key;
  });
}
