import { all, any, formula, greater, isFilled, isNo, isYes, note, shownWhen } from '../define';
import { Applies } from '../ticks';
import { TIDeductions } from '../total-income/exempt-fields';
import { UpdatedQuestions } from './fields';
import { PartB_ATI as Part } from './tax-fields';

export const isFiledBefore = isYes(UpdatedQuestions.PreviouslyFiledForThisAY);

/** Only an updated return has this part and Part B-ATI. */
export const isUpdated = isYes(Applies.updated);

/** Line 6 vi of Part B1 after an earlier return. */
export const isAccumulatedBefore = all(isFiledBefore, greater(TIDeductions.AmtFulfilledUs11_2, 0));

/** What only the earlier return can tell: without it nothing can be set against that. */
export const ofEarlierReturn = [Part.LatestTotInc, Part.LastAmtPayable, Part.Refund, Part.TotRefund];
export const isEarlierTold = any(
  isNo(UpdatedQuestions.PreviouslyFiledForThisAY),
  all(...ofEarlierReturn.map(isFilled)),
);

/** Who pays the sum to the rupee, and not to tens as section 288B rounds it, leaves less than this. */
export const ROUNDED_AWAY = 5;

/** An answer that changes after the payment can lower the tax. */
export const paidTooMuch = shownWhen(
  all(isEarlierTold, greater(formula`${Part.TaxUS140B} - ${Part.NetPayable}`, ROUNDED_AWAY)),
  note(
    'More has been paid under section 140B than is due. Check the challans and what has changed since: an updated return brings no refund.',
    'धारा 140ख के अधीन देय से अधिक चुकाया गया है। चालान और उसके बाद के बदलाव देखें: अद्यतन विवरणी से प्रतिदाय नहीं मिलता।',
  ),
);
