/** How the income to be applied was used, for line 6 of Part B1, its checks and Schedule 115BBI. */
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

/** The share of income that may be kept without naming a purpose (section 11(1)(a)). */
export const freelySetApart = rounded(percentOf(portions.setApart, PartB_TI.IncToBeApplied));

/** Payments that do not count as application (section 11(1), Explanation 3). */
export const disallowedPayments = total(
  TIAdditions.AmtDsllwblUs111RWS40AIA,
  TIAdditions.AmtDsllwblUs111RWS40A3,
);

/**
 * Whether spending abroad is taxed at the rate of section 115BBI. If the exemption of the year is lost, it is taxed at
 * normal rates.
 */
export const isSpendingAbroadTaxed = all(isYes(Applies.exemptIncome), isSection11);

/** Spending outside India without approval, as far as it was paid from this year's income. */
export const spentAbroad = ifElse(
  isSpendingAbroadTaxed,
  lowerOf(ApplicationOutSideIndiaNotObtained.Total, PartB_TI.IncToBeApplied),
  0,
);

/**
 * Income left after lines 6 i to iv, with disallowed payments added back, since they are not application. Spending
 * abroad is subtracted, since Schedule 115BBI taxes it.
 */
export const notApplied = notBelowZero(
  formula`${PartB_TI.IncToBeApplied} - ${total(
    TIDeductions.AmtAppliedtForCharitablePurpose,
    TIDeductions.AmtAppForCharitablePurposeRepayment,
    TIDeductions.AmtAppliedSpecifiedMode,
    TIDeductions.AmtDeemedForCharitable,
    spentAbroad,
  )} + ${disallowedPayments}`,
);

/**
 * Gifts and spending that do not count as application, such as donations to the corpus of another trust. Spending
 * abroad is not included.
 */
export const givenAway = formula`${TotalB.Total} - ${ApplicationOutSideIndia.Total} - ${ApplicationOutSideIndiaNotObtained.Total}`;
/** Spending that does not count as application. The money is gone, so it can't be accumulated either. */
const spentOtherwise = formula`${disallowedPayments} + ${givenAway}`;

/** The last day for Forms 9A and 10 (Circular 6 of 2023). */
export const formsAreDue = dueDate;

/**
 * Whether the return is too late for Form 10. Section 13(9) requires a return in time, or condonation, of trusts under
 * section 11 only, not of institutions.
 */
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

/** If the capital part is not entered, the whole amount may be capital expenditure. */
export const capitalPart = ({ Capital, Total }: typeof BorrowedFund) =>
  ifElse(isFilled(Capital), Capital, Total);

/** Income that was neither applied nor accumulated as the Act allows. */
export const unapplied = notBelowZero(
  formula`${PartB_TI.IncToBeApplied} - ${TIDeductions.TotalDeductions} - ${spentAbroad}`,
);

/**
 * The part of the unapplied income that the organisation still has: section 115BBI taxes only this (Explanation, clause
 * (a)). The rest is taxed at normal rates.
 */
export const accumulatedInExcess = notBelowZero(formula`${unapplied} - (${givenAway})`);
