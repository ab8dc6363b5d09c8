import { days } from '../../../law/year';
import { all, atMost, greater, less, not, sum, total, type Text } from '../../define';
import { Prefilled } from '../../tables/prefill';
import { TaxPayment1, TaxPayment2 } from '../../updated-return/tax-fields';
import { Applicable_139_8A } from '../../updated-return/fields';
import { isUpdated } from '../../updated-return/shared';
import { isFiledBefore } from '../../updated-return/shared';
import { TaxesPaid, TaxPayment } from './fields';
import { Collectors } from './tcs-fields';
import { Deductors, Payers, TDSOthThanSalaryDtls3, TDSOthThanSalaryDtls4 } from './tds-fields';

/** No earlier return can have claimed it, also none that answered a notice: it may be the tax on the updated one. */
export const isOfUpdatedReturn = all(
  isUpdated,
  greater(TaxPayment.DateDep, days.lastForLateAndRevised),
  not(all(isFiledBefore, atMost(TaxPayment.DateDep, Applicable_139_8A.OrigRetFiledDate))),
);

/** Also what is credited to another person or in another year. */
export const deducted = total(
  ...[Deductors, Payers].flatMap((row) => [sum(row.TaxDeductedOwnHands), sum(row.TaxDeductedTDS)]),
  sum(TDSOthThanSalaryDtls3.TaxDeductedOwnHands),
  sum(TDSOthThanSalaryDtls4.TaxDeductedTDS),
);

export const collected = total(
  sum(Collectors.TaxCollectedOwnHands),
  sum(Collectors.TaxCollectedOwnHandsSec5A),
);

const ofAnotherYear: Text = [
  'Tax of another year or on accreted income does not belong here.',
  'किसी अन्य वर्ष का या अनुवृद्ध आय का कर यहाँ नहीं भरा जाता।',
];
/** Section 155(20) */
const ofEarlierReturn: Text = [
  'Tax on income of an earlier return is claimed by Form 71.',
  'पिछली विवरणी की आय के कर का दावा प्रपत्र 71 से होता है।',
];

/** The portal knows of these taxes: what is not entered here is lost, or was mistyped. */
export const prefilledTaxes = (
  [
    [
      TaxesPaid.TotalTaxesPaid,
      Prefilled.Challans,
      total(sum(TaxPayment.Amt), sum(TaxPayment1.Amt), sum(TaxPayment2.Amt)),
      ['paid by challans', 'चालानों से चुकाया गया कर'],
      ofAnotherYear,
    ],
    [
      TaxesPaid.TDS,
      Prefilled.Deducted,
      deducted,
      ['deducted at source', 'स्रोत पर काटा गया कर'],
      ofEarlierReturn,
    ],
    [
      TaxesPaid.TCS,
      Prefilled.Collected,
      collected,
      ['collected at source', 'स्रोत पर संगृहीत कर'],
      ofAnotherYear,
    ],
  ] as const
).map(([line, known, entered, how, notHere]) => ({
  line,
  known,
  how,
  notHere,
  isLess: less(entered, known),
}));
