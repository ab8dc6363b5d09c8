/** What became of the income to be applied: what line 6 of Part B1, its checks and Schedule 115BBI reckon with. */
import { days, portions } from '../../law/year';
import {
  all,
  any,
  atLeast,
  atMost,
  compute,
  dueDate,
  equal,
  formula,
  greater,
  higherOf,
  ifElse,
  isConfirmed,
  isEmpty,
  isFiledLate,
  isFilled,
  isYes,
  lowerOf,
  not,
  notBelowZero,
  notEqual,
  percentOf,
  rounded,
  rules,
  today,
  total,
} from '../define';
import { holdsForAmount } from '../common-rules';
import {
  AmountNotPaidPY,
  AmountPaidPY,
  ApplicationOutSideIndia,
  ApplicationOutSideIndiaNotObtained,
  BorrowedFund,
  Corpus,
  CostOfAssetExpUS111A,
  DonationOtherThanTrust,
  DonationToAnyPerson,
  TotalA,
  TotalB,
} from '../schedules/application/fields';
import { FilingQuestions, OrgFirmInfo } from '../general/fields';
import { isInA } from '../schedules/application/shared';
import { hasLoanAsIncome, ScheduleAI } from '../schedules/aggregate-income/fields';
import { Agreement } from '../schedules/balance-sheet/fields';
import { Applies, isSection11 } from '../ticks';
import { PartB_TI, TIAdditions, TIDeductions } from './exempt-fields';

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
  holdsForAmount(TIDeductions.AmtFulfilledUs11_2, TIDeductions.BeyondFreePart, { ends: 0 }),
  holdsForAmount(TIDeductions.IsRestTaxed, TIDeductions.LeftForForm10),
);

/** Until somebody says how much of it was capital expenditure, all of it may be. */
export const capitalPart = ({ Capital, Total }: typeof BorrowedFund) =>
  ifElse(isFilled(Capital), Capital, Total);

/** Bought on a loan, but entered with the own money and the instalments alone. */
export const isLoanBeyondBought = greater(capitalPart(BorrowedFund), TotalA.Capital);
/** The same where corpus paid for a part of it. */
export const lacksBoughtOnLoan = all(
  greater(capitalPart(BorrowedFund), 0),
  greater(total(capitalPart(BorrowedFund), Corpus.Capital), TotalA.Capital),
);

/** This year's unpaid bills come off, and nobody has said whether last year's were paid. Who began this year has none. */
export const lacksOldBills = all(
  greater(AmountNotPaidPY.Total, 0),
  isEmpty(AmountPaidPY.Revenue),
  isEmpty(AmountPaidPY.Capital),
  not(atLeast(OrgFirmInfo.DateOFFormOrIncorp, days.yearBegins)),
);

const isRestTaxed = all(greater(TIDeductions.AmtFulfilledUs11_2, 0), isYes(TIDeductions.IsRestTaxed));

/** A gift that comes off, perhaps without having counted. Where part A holds it among other spending, a 0 says so. */
export const mayLackGift = ({ Revenue, Capital, Total }: typeof DonationOtherThanTrust) =>
  all(greater(Total, 0), any(isEmpty(Revenue), isEmpty(Capital)), not(any(isInA(Total), isRestTaxed)));
/** Gifts that never count, and what is easily entered there alone. */
const uncountedGifts = [DonationOtherThanTrust, DonationToAnyPerson];

/** What was sold may have been replaced: then its gain counts as applied. A 0 says that it was not. */
export const mayHaveNewAsset = all(
  greater(ScheduleAI.NetConsdrnTrnsfrCapAsst, 0),
  isEmpty(CostOfAssetExpUS111A.Capital),
);

/** No spending out of earlier money mends that: Schedule A may hold less than was repaid. */
export const repaysBeyondIncome = greater(
  total(TIDeductions.AmtAppForCharitablePurposeRepayment, TIDeductions.AmtAppliedSpecifiedMode),
  PartB_TI.IncToBeApplied,
);

/** Who accumulates nothing under Form 10 says so by a 0. */
export const isForm10Refused = all(
  isFilled(TIDeductions.AmtFulfilledUs11_2),
  equal(TIDeductions.AmtFulfilledUs11_2, 0),
);

/** Until then Schedule A is taken for forgotten where it shows nothing spent. */
export const isSpendingTold = any(greater(TotalA.Total, 0), isConfirmed('schedule_A_itr7'));

/** Income of the year is left, and neither it nor its application is to be corrected first. */
const isIncomeLeft = all(
  isYes(Applies.exemptIncome),
  greater(TIDeductions.LeftForForm10, 0),
  // What a body had left as it ended was handed on, and is not spent later.
  not(isYes(Agreement.IsNothingLeft)),
  isSpendingTold,
  not(any(lacksBoughtOnLoan, hasLoanAsIncome, mayHaveNewAsset, ...uncountedGifts.map(mayLackGift))),
);
export const areFormsInTime = atMost(today, formsAreDue);
/** Section 13(9) asks trusts, not institutions, for a return that is in time or condoned. */
export const isTooLateForForm10 = all(isSection11, isFiledLate, notEqual(FilingQuestions.IncomeTaxSec, '20'));

/** Form 10 can name more than line 6 vi holds: it may also have been furnished before. */
const isRoomInForm10 = all(isIncomeLeft, not(lacksOldBills), not(isTooLateForForm10));
export const namesPartInForm10 = all(isRoomInForm10, greater(TIDeductions.AmtFulfilledUs11_2, 0));
const isForm10Done = any(isForm10Refused, isRestTaxed);
export const isForm10Open = all(isRoomInForm10, not(isForm10Done));

/** Also for those who have refused it: there may be more to save by now. Old bills change the amount alone. */
export const canForm10Help = all(isIncomeLeft, areFormsInTime);
/** An updated return can't lower the tax. */
export const canForm9AHelp = all(isIncomeLeft, isTooLateForForm10, not(isYes(Applies.updated)));

/** Neither applied, nor accumulated as the Act allows. */
export const unapplied = notBelowZero(
  formula`${PartB_TI.IncToBeApplied} - ${TIDeductions.TotalDeductions} - ${spentAbroad}`,
);

/** Of it, what is still there: section 115BBI taxes only that (its Explanation, clause (a)). The rest bears the normal rates. */
export const accumulatedInExcess = notBelowZero(formula`${unapplied} - (${givenAway})`);
