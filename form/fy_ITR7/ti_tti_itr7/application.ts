/** What became of the income to be applied: what line 6 of Part B1, its checks and Schedule 115BBI reckon with. */
import { portions } from '../../../law/year';
import {
  all,
  atMost,
  dueDate,
  formula,
  greater,
  higherOf,
  ifElse,
  isYes,
  lowerOf,
  notBelowZero,
  percentOf,
  rounded,
  today,
  total,
} from '../../define';
import { ApplicationOutSideIndiaNotObtained } from '../new_schedules_itr7/a';
import { Applies, mustSpendInIndia } from '../../schedules';
import { PartB_TI, TIAdditions, TIDeductions } from './ti-1';

/** What may be set apart for no purpose in particular (section 11(1)(a)). */
export const freelySetApart = rounded(percentOf(portions.setApart, PartB_TI.IncToBeApplied));

/** Spent, but no application (section 11(1), Explanation 3). */
export const disallowedPayments = total(
  TIAdditions.AmtDsllwblUs111RWS40AIA,
  TIAdditions.AmtDsllwblUs111RWS40A3,
);

/** At the rate of section 115BBI; whose exemption is lost for the year pays normal rates on it. */
export const isSpendingAbroadTaxed = all(isYes(Applies.exemptIncome), mustSpendInIndia);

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

/** What of that Form 10 can keep free of tax: money that is spent can't be accumulated. */
export const leftForForm10 = notBelowZero(
  formula`${notApplied} - ${higherOf(TIDeductions.AmtAccumulatedForCharitable, disallowedPayments)}`,
);

/** Forms 9A and 10 are in time until then (Circular 6 of 2023). */
export const formsAreDue = dueDate;

/** Form 10 can still keep income free of tax. */
export const isForm10Open = all(
  isYes(Applies.exemptIncome),
  greater(leftForForm10, TIDeductions.AmtFulfilledUs11_2),
  atMost(today, formsAreDue),
);

/** Neither applied, nor accumulated as the Act allows. */
export const unapplied = notBelowZero(
  formula`${PartB_TI.IncToBeApplied} - ${TIDeductions.TotalDeductions} - ${spentAbroad}`,
);
