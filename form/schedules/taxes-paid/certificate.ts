/*
 * Holds the parts that the pages for TDS certificates share: the columns of a list, the details of
 * the receipt, and the full form for one certificate. The form follows the row's own
 * TDSCreditName, which decides whether the own fields or those of another person are asked.
 */
import {
  equal,
  greater,
  notEqual,
  openWhen,
  section,
  shownWhen,
  type Elements,
  type Field,
} from '../../define';
import type { Payers, Deductors } from './tds-fields';
import { CREDIT } from '../../options/tax-credits';

/**
 * Names just the four fields that a claim needs, so that different certificate tables can be
 * passed to the helpers below.
 */
export type Claimed = Record<'TaxClaimedOwnHands' | 'GrossAmount' | 'HeadOfIncome' | 'AmtCarriedFwd', Field>;

/**
 * The first column is passed in, because Claimed has no field that identifies the deductor.
 */
export const columnsOf = (from: Field, row: Claimed) => [
  from,
  row.TaxClaimedOwnHands,
  row.GrossAmount,
  row.HeadOfIncome,
  row.AmtCarriedFwd,
];

/** Details of the receipt, shown once tax is claimed. */
export const receiptOf = (row: Claimed, className?: string) => ({
  ...openWhen(greater(row.TaxClaimedOwnHands, 0), row.GrossAmount, row.HeadOfIncome),
  className,
});

/**
 * Asks first what the certificate says, then what is claimed. The caller supplies the fields for
 * the deductor and any checks, which come last in the second section.
 */
export function certificate(
  row: typeof Deductors | typeof Payers,
  deductor: Elements,
  checks: Elements = [],
) {
  const isOwn = notEqual(row.TDSCreditName, CREDIT.ofAnother);
  const isOfOther = equal(row.TDSCreditName, CREDIT.ofAnother);
  // The spread copies TDSCreditName to change one setting here without altering the shared field.
  // The PAN and Aadhaar of the person credited depend on the amount in TaxClaimedTDS alone, not on
  // the kind of credit.
  return [
    section(
      'Certificate',
      'प्रमाणपत्र',
      { ...row.TDSCreditName, countedLast: false },
      shownWhen(isOfOther, row.PANofOtherPerson, row.AadhaarOfOtherPerson),
      ...deductor,
      row.DeductedYr,
      row.BroughtFwdTDSAmt,
      shownWhen(isOwn, row.TaxDeductedOwnHands),
      shownWhen(isOfOther, row.TaxDeductedIncome, row.TaxDeductedTDS),
    ),
    section(
      'Claimed in this return',
      'इस विवरणी में दावा',
      row.TaxClaimedOwnHands,
      shownWhen(isOwn, row.TaxClaimedIncome, row.TaxClaimedTDS),
      shownWhen(
        greater(row.TaxClaimedTDS, 0),
        row.TaxClaimedSpouseOthPrsnPAN,
        row.TaxClaimedSpouseOthPrsnAadhaar,
      ),
      receiptOf(row),
      row.AmtCarriedFwd,
      ...checks,
    ),
  ];
}
