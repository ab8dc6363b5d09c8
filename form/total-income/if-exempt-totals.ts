/** What Part B1 would come to, were the exemption not lost: who can still save it should know what that is worth. */
import {
  all,
  amount,
  answerTo,
  any,
  compute,
  entity,
  formula,
  higherOf,
  ifElse,
  isYes,
  lowerOf,
  nearestTen,
  not,
  notBelowZero,
  percentOf,
  rounded,
  rules,
  sum,
  total,
  type Field,
} from '../define';
import { portions } from '../../law/year';
import { AuditQuestions } from '../general/audit-fields';
import { ScheduleAI } from '../schedules/aggregate-income/fields';
import { ApplicationOutSideIndiaNotObtained, TotalAmt } from '../schedules/application/fields';
import { AnonymousDonations, Foreign, Local, ScheduleVC } from '../schedules/contributions/fields';
import { Borrowings, CorpusFunds } from '../schedules/funds/fields';
import { Applies, isSection11 } from '../ticks';
import { givenAway, isTooLateForForm10 } from './application-totals';
import { TIAdditions, TIDeductions, PartB_TI } from './exempt-fields';
import { Additions, Disallowed, Heads, PartB_TI3 as Part } from './lost-exemption-fields';

/**
 * Holds the steps of the estimate, which the rules below fill only while `canBeExempt` holds.
 * `notApplied` has to be signed: when more was spent than had to be, its negative value makes up
 * for disallowed payments in the total.
 */
export const IfExempt = entity('IfExempt', false, {
  toBeApplied: amount('Income to be applied', 'उपयोजित की जाने वाली आय'),
  spentAbroad: amount('Spent outside India without approval', 'अनुमोदन के बिना भारत के बाहर खर्च'),
  disallowed: amount('Disallowed payments', 'अननुज्ञात भुगतान'),
  notApplied: amount(
    'Not applied, less what may be set apart',
    'उपयोजित न हुई आय, अलग रखी जा सकने वाली राशि के बिना',
    {
      signed: true,
    },
  ),
  specified: amount('Specified income', 'विनिर्दिष्ट आय'),
  totalIncome: amount('Total income', 'कुल आय'),
});

/**
 * Both kinds of corpus, from local and from foreign donors. They are taken out of the
 * contributions before anything has to be applied.
 */
const corpus = [Local, Foreign].flatMap((from) => [
  from.CorpusFundDonationUS80G2b,
  from.CorpusFundDonationOther80G2b,
]);

/** Part B1 begins with what Part B3 has. */
const disallowed = (inB1: Field, ...inB3: Field[]) =>
  formula`(${answerTo(inB1)} || ${total(...inB3.map(answerTo))})`;

const spent = total(
  TotalAmt.Total,
  sum(Borrowings.Repayment),
  sum(CorpusFunds.AmtInvestedOrDeposited),
  answerTo(TIDeductions.AmtDeemedForCharitable),
);
/**
 * An amount under Form 10 counts only while the form can still be in time. With 1,000 to be
 * applied, 700 spent and 200 in the form, 100 are left, but 300 once it is too late.
 */
const inForm10 = ifElse(isTooLateForForm10, 0, answerTo(TIDeductions.AmtFulfilledUs11_2));
/**
 * Not raised to nil, so that spending beyond the income can still cover disallowed payments.
 */
const left = formula`${IfExempt.toBeApplied} - ${spent} - ${inForm10}`;

/** Of what costs the exemption, only a late audit report can be mended. */
export const canBeExempt = all(
  isYes(Applies.lostExemption),
  isYes(AuditQuestions.SubClauseiiSec12AViolateFlag),
  not(
    any(
      isYes(AuditQuestions.Clause15Sec2ProvisioFlag),
      isYes(AuditQuestions.SubClauseiSec12AViolateFlag),
      isYes(AuditQuestions.SubSec1Sec12AViolateFlag),
    ),
  ),
);

/**
 * The rules build on each other, from `toBeApplied` down to `totalIncome`. The share set apart may
 * also cover disallowed payments: if it is at most 150, with 100 left and 50 disallowed, all 150
 * are set apart. `notApplied` is then -50, and together with the 50 it comes to nil in the total.
 * Spending abroad is a lower limit there, since the share cannot cover it.
 */
export default rules(
  compute(
    IfExempt.toBeApplied,
    notBelowZero(
      formula`${notBelowZero(
        formula`${ScheduleVC.TotalContribution} - ${total(...corpus)} - ${AnonymousDonations.AnonymousDonations115BBC}`,
      )} + ${ScheduleAI.TotalofAggregateIncomes} - ${answerTo(PartB_TI.AmtEligibleUS111C)}`,
    ),
    { when: canBeExempt },
  ),
  compute(
    IfExempt.spentAbroad,
    ifElse(isSection11, lowerOf(ApplicationOutSideIndiaNotObtained.Total, IfExempt.toBeApplied), 0),
    { when: canBeExempt },
  ),
  compute(
    IfExempt.disallowed,
    total(
      disallowed(TIAdditions.AmtDsllwblUs111RWS40AIA, Disallowed.AmtDisallowableUExp_ia),
      disallowed(
        TIAdditions.AmtDsllwblUs111RWS40A3,
        Disallowed.AmtDisallowableUSExp_3,
        Disallowed.AmtDisallowableUSExp_3A,
      ),
    ),
    { when: canBeExempt },
  ),
  compute(
    IfExempt.notApplied,
    formula`${left} - ${lowerOf(
      rounded(percentOf(portions.setApart, IfExempt.toBeApplied)),
      notBelowZero(formula`${left} - ${IfExempt.spentAbroad} + ${IfExempt.disallowed}`),
    )}`,
    { when: canBeExempt },
  ),
  compute(
    IfExempt.specified,
    total(
      Additions.IncChargblUs115BBI,
      IfExempt.spentAbroad,
      notBelowZero(
        formula`${notBelowZero(formula`${IfExempt.notApplied} - ${IfExempt.spentAbroad}`)} - (${givenAway})`,
      ),
    ),
    { when: canBeExempt },
  ),
  compute(
    IfExempt.totalIncome,
    nearestTen(
      formula`${total(
        higherOf(IfExempt.spentAbroad, total(IfExempt.notApplied, IfExempt.disallowed)),
        AnonymousDonations.AnonymousDonations115BBC,
        Additions.TotAdditions,
        Part.IncChargeableUs11_4,
        Heads.TotIncNotPart7And11Abv,
      )} - ${Part.LossesOfCurrYr}`,
    ),
    { when: canBeExempt },
  ),
);
