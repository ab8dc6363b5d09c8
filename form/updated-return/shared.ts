import { all, any, formula, greater, isFilled, isNo, isYes, note, shownWhen } from '../define';
import { Applies } from '../ticks';
import { TIDeductions } from '../total-income/exempt-fields';
import { UpdatedQuestions } from './fields';
import { PartB_ATI as Part } from './tax-fields';

export const isFiledBefore = isYes(UpdatedQuestions.PreviouslyFiledForThisAY);

/** Only an updated return has this part and Part B-ATI. */
export const isUpdated = isYes(Applies.updated);

/** Form 10 was already used in the earlier return, and line 6 vi of Part B1 has an amount. */
export const isAccumulatedBefore = all(isFiledBefore, greater(TIDeductions.AmtFulfilledUs11_2, 0));

/** Amounts of the earlier return. Without them, nothing can be set off. */
export const ofEarlierReturn = [Part.LatestTotInc, Part.LastAmtPayable, Part.Refund, Part.TotRefund];
export const isEarlierTold = any(
  isNo(UpdatedQuestions.PreviouslyFiledForThisAY),
  all(...ofEarlierReturn.map(isFilled)),
);

/** The largest rest after a payment of the exact sum, which section 288B rounds to ten rupees. */
export const ROUNDED_AWAY = 5;

/** Answers that are changed after the payment can reduce the tax. */
export const paidTooMuch = shownWhen(
  all(isEarlierTold, greater(formula`${Part.TaxUS140B} - ${Part.NetPayable}`, ROUNDED_AWAY)),
  note(
    'More has been paid under section 140B than is due. Check the challans and what has changed since: an updated return brings no refund.',
    'धारा 140ख के अधीन देय से अधिक चुकाया गया है। चालान और उसके बाद के बदलाव देखें: अद्यतन विवरणी से प्रतिदाय नहीं मिलता।',
  ),
);
