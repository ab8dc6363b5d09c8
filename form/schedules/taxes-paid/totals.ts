import { days } from '../../../law/year';
import { all, amount, atMost, entity, formula, greater, not, notBelowZero, sum, total } from '../../define';
import { Prefilled } from '../../tables/prefill';
import { TaxPayment1, TaxPayment2 } from '../../updated-return/tax-fields';
import { Applicable_139_8A } from '../../updated-return/fields';
import { isUpdated } from '../../updated-return/shared';
import { isFiledBefore } from '../../updated-return/shared';
import { TaxesPaid, TaxPayment } from './fields';
import { Collectors } from './tcs-fields';
import { Deductors, Payers, TDSOthThanSalaryDtls3, TDSOthThanSalaryDtls4 } from './tds-fields';

/**
 * Whether a payment may be the tax on this updated return. It was made so late that no earlier return can have claimed
 * it, not even one filed after a notice.
 */
export const isOfUpdatedReturn = all(
  isUpdated,
  greater(TaxPayment.DateDep, days.lastForLateAndRevised),
  not(all(isFiledBefore, atMost(TaxPayment.DateDep, Applicable_139_8A.OrigRetFiledDate))),
);

/** All tax deducted during the year, even if another person or a later return claims it. */
export const deducted = total(
  ...[Deductors, Payers].flatMap((row) => [sum(row.TaxDeductedOwnHands), sum(row.TaxDeductedTDS)]),
  sum(TDSOthThanSalaryDtls3.TaxDeductedOwnHands),
  sum(TDSOthThanSalaryDtls4.TaxDeductedTDS),
);

export const collected = total(
  sum(Collectors.TaxCollectedOwnHands),
  sum(Collectors.TaxCollectedOwnHandsSec5A),
);

export const NotEntered = entity('TaxesNotEntered', false, {
  Challans: amount('Taxes paid that are not entered', 'भुगतान किए गए कर जो भरे नहीं गए'),
  Deducted: amount('Tax deducted that is not entered', 'काटा गया कर जो भरा नहीं गया'),
  Collected: amount('Tax collected that is not entered', 'संगृहीत कर जो भरा नहीं गया'),
});

/** Taxes in the pre-filled data of the portal. If they are missing in the return, their credit is lost. */
export const prefilledTaxes = (
  [
    [
      TaxesPaid.TotalTaxesPaid,
      Prefilled.Challans,
      NotEntered.Challans,
      total(sum(TaxPayment.Amt), sum(TaxPayment1.Amt), sum(TaxPayment2.Amt)),
      ['paid by challans', 'चालानों से चुकाए गए कर'],
      [
        'Was it paid for another year, or on accreted income?',
        'क्या वह किसी अन्य वर्ष के लिए या अनुवृद्ध आय पर चुकाया गया?',
      ],
    ],
    [
      TaxesPaid.TDS,
      Prefilled.Deducted,
      NotEntered.Deducted,
      deducted,
      ['deducted at source', 'स्रोत पर काटे गए कर'],
      // Tax that was deducted late is claimed for the earlier return by Form 71 (section 155(20)).
      [
        'Does it belong to an earlier return (Form 71), or to somebody else?',
        'क्या वह पिछली विवरणी का (प्रपत्र 71) या किसी और का है?',
      ],
    ],
    [
      TaxesPaid.TCS,
      Prefilled.Collected,
      NotEntered.Collected,
      collected,
      ['collected at source', 'स्रोत पर संगृहीत कर'],
      [
        'Is it on income of another year, or somebody else’s?',
        'क्या वह किसी अन्य वर्ष की आय पर या किसी और का है?',
      ],
    ],
  ] as const
).map(([line, known, missing, entered, how, mayBelongElsewhere]) => ({
  line,
  missing,
  difference: notBelowZero(formula`${known} - (${entered})`),
  how,
  mayBelongElsewhere,
}));
