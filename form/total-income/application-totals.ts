/** What became of the income to be applied: what line 6 of Part B1, its checks and Schedule 115BBI reckon with. */
import { portions } from '../../law/year';
import {
  all,
  compute,
  dueDate,
  formula,
  higherOf,
  ifElse,
  isFiledLate,
  isFilled,
  isYes,
  lowerOf,
  notBelowZero,
  notEqual,
  percentOf,
  rounded,
  rules,
  total,
} from '../define';
import {
  ApplicationOutSideIndia,
  ApplicationOutSideIndiaNotObtained,
  BorrowedFund,
  TotalB,
} from '../schedules/application/fields';
import { FilingQuestions } from '../general/fields';
import { Applies, isSection11 } from '../ticks';
import { PartB_TI, TIAdditions, TIDeductions } from './exempt-fields';
import { FILING_SECTION } from '../options/sections';

/** What may be set apart for no purpose in particular (section 11(1)(a)). */
export const freelySetApart = rounded(percentOf(portions.setApart, PartB_TI.IncToBeApplied));

/** Spent, but no application (section 11(1), Explanation 3). */
export const disallowedPayments = total(
  TIAdditions.AmtDsllwblUs111RWS40AIA,
  TIAdditions.AmtDsllwblUs111RWS40A3,
);

/** At the rate of section 115BBI; whose exemption is lost for the year pays normal rates on it. */
export const isSpendingAbroadTaxed = all(isYes(Applies.exemptIncome), isSection11);

/** Spent outside India without approval, as far as it came out of the income of the year. */
export const spentAbroad = ifElse(
  isSpendingAbroadTaxed,
  lowerOf(ApplicationOutSideIndiaNotObtained.Total, PartB_TI.IncToBeApplied),
  0,
);

/** What lines 6 i to iv leave, disallowed payments with it. What was spent abroad is taxed in Schedule 115BBI. */
export const notApplied = notBelowZero(
  formula`${PartB_TI.IncToBeApplied} - ${total(
    TIDeductions.AmtAppliedtForCharitablePurpose,
    TIDeductions.AmtAppForCharitablePurposeRepayment,
    TIDeductions.AmtAppliedSpecifiedMode,
    TIDeductions.AmtDeemedForCharitable,
    spentAbroad,
  )} + ${disallowedPayments}`,
);

/** Given away or spent without counting as applied, such as the corpus of another trust. What was spent abroad is left out above. */
export const givenAway = formula`${TotalB.Total} - ${ApplicationOutSideIndia.Total} - ${ApplicationOutSideIndiaNotObtained.Total}`;
/** Money that is spent can't be accumulated. */
const spentOtherwise = formula`${disallowedPayments} + ${givenAway}`;

/** Forms 9A and 10 are in time until then (Circular 6 of 2023). */
export const formsAreDue = dueDate;

/** Section 13(9) asks trusts, not institutions, for a return that is in time or condoned. */
export const isTooLateForForm10 = all(
  isSection11,
  isFiledLate,
  notEqual(FilingQuestions.IncomeTaxSec, FILING_SECTION.condoned),
);

export const accumulationRules = rules(
  compute(TIDeductions.LastDayOfForm10, formsAreDue),
  compute(
    TIDeductions.MostSetApart,
    lowerOf(freelySetApart, notBelowZero(formula`${notApplied} - ${TIDeductions.AmtFulfilledUs11_2}`)),
  ),
  compute(TIDeductions.MostAccumulated, notBelowZero(formula`${notApplied} - ${spentOtherwise}`)),
  compute(
    TIDeductions.BeyondFreePart,
    notBelowZero(formula`${notApplied} - ${higherOf(freelySetApart, spentOtherwise)}`),
  ),
  compute(
    TIDeductions.LeftForForm10,
    notBelowZero(
      formula`${notApplied} - ${higherOf(TIDeductions.MostSetApart, spentOtherwise)} - ${TIDeductions.AmtFulfilledUs11_2}`,
    ),
  ),
);

/** Until somebody says how much of it was capital expenditure, all of it may be. */
export const capitalPart = ({ Capital, Total }: typeof BorrowedFund) =>
  ifElse(isFilled(Capital), Capital, Total);

/** Neither applied, nor accumulated as the Act allows. */
export const unapplied = notBelowZero(
  formula`${PartB_TI.IncToBeApplied} - ${TIDeductions.TotalDeductions} - ${spentAbroad}`,
);

/** Of it, what is still there: section 115BBI taxes only that (its Explanation, clause (a)). The rest bears the normal rates. */
export const accumulatedInExcess = notBelowZero(formula`${unapplied} - (${givenAway})`);
