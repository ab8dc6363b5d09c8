import { equal, greater, notEqual, openWhen, section, shownWhen, type Elements } from '../../define';
import type { Payers, Deductors } from './tds-fields';
import { isExemptInDoubt } from './certified-checks';

/** What a certificate of tax deducted asks, whoever has deducted it. */
export function certificate(
  row: typeof Deductors | typeof Payers,
  deductor: Elements,
  checks: Elements = [],
) {
  const isOwn = notEqual(row.TDSCreditName, 'O');
  const isOfOther = equal(row.TDSCreditName, 'O');
  return [
    section(
      'Certificate',
      'प्रमाणपत्र',
      row.TDSCreditName,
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
      openWhen(greater(row.TaxClaimedOwnHands, 0), row.GrossAmount, row.HeadOfIncome),
      shownWhen(isExemptInDoubt(row), row.IsExemptItself),
      row.AmtCarriedFwd,
      shownWhen(greater(row.AmtCarriedFwd, 0), row.IsRestOfAnotherYear),
      ...checks,
    ),
  ];
}
