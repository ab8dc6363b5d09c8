import { all, any, formula, greater, isFilled, isNo, isYes, note, shownWhen } from '../define';
import { Applies } from '../ticks';
import { TIDeductions } from '../total-income/exempt-fields';
import { UpdatedQuestions } from './fields';
import { PartB_ATI as Part } from './tax-fields';

export const isFiledBefore = isYes(UpdatedQuestions.PreviouslyFiledForThisAY);

/** Whether this is an updated return. Only then are this part of the form and Part B-ATI filled in. */
export const isUpdated = isYes(Applies.updated);

/**
 * Whether there is an earlier return, and line 6 vi of Part B1 names income accumulated with Form 10. Then that form
 * must have been furnished in time.
 */
export const isAccumulatedBefore = all(isFiledBefore, greater(TIDeductions.AmtFulfilledUs11_2, 0));

/** Amounts of the earlier return. The tax that is still due can be computed only when all of them are entered. */
export const ofEarlierReturn = [Part.LatestTotInc, Part.LastAmtPayable, Part.Refund, Part.TotRefund];
export const isEarlierTold = any(
  isNo(UpdatedQuestions.PreviouslyFiledForThisAY),
  all(...ofEarlierReturn.map(isFilled)),
);

/**
 * Section 288B rounds the tax due to ten rupees, so a payment of the exact sum can differ from it by up to 5 rupees.
 */
export const ROUNDED_AWAY = 5;

/** A note that more was paid than is due. This happens if answers that reduce the tax are changed after the payment. */
export const paidTooMuch = shownWhen(
  all(isEarlierTold, greater(formula`${Part.TaxUS140B} - ${Part.NetPayable}`, ROUNDED_AWAY)),
  note(
    'More has been paid under section 140B than is due. Check the challans and what has changed since: an updated return brings no refund.',
    'धारा 140ख के अधीन देय से अधिक चुकाया गया है। चालान और उसके बाद के बदलाव देखें: अद्यतन विवरणी से प्रतिदाय नहीं मिलता।',
  ),
);
