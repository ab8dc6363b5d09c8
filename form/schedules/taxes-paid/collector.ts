import {
  any,
  equal,
  greater,
  isFilled,
  not,
  notEqual,
  openWhen,
  page,
  replacedBy,
  section,
  shownWhen,
} from '../../define';
import { Collectors } from './tcs-fields';
import { collectorChecks } from './tcs-rules';
import { deductorChecks } from './tds-rules';
import { CREDIT } from '../../options/tax-credits';

const isOfOther = equal(Collectors.TCSCreditName, CREDIT.ofAnother);
const isOwn = notEqual(Collectors.TCSCreditName, CREDIT.ofAnother);
const ofThisYear = [Collectors.TaxCollectedOwnHands, Collectors.TaxCollectedOwnHandsSec5A];
const isOfThisYear = any(...ofThisYear.map((amount) => greater(amount, 0)));
/**
 * Whether the row has tax of an earlier year. Both fields are checked, because an imported row may have the amount
 * without the year.
 */
const isOfEarlierYear = any(isFilled(Collectors.DeductedYr), greater(Collectors.BroughtFwdTCSAmt, 0));

export default page('taxes_paid_itr7/add_tcs_itr7', {
  title: ['Tax collected at source', 'स्रोत पर संगृहीत कर'],
  edit: 'taxes_paid_itr7/edit_tcs_itr7',
  row: Collectors,
  body: [
    section(
      'Certificate',
      'प्रमाणपत्र',
      { ...Collectors.TCSCreditName, countedLast: false },
      shownWhen(isOfOther, Collectors.PANofOtherPerson),
      Collectors.TANOfDeductor,
      replacedBy(
        ofThisYear,
        openWhen(any(not(isOfThisYear), isOfEarlierYear), Collectors.DeductedYr, Collectors.BroughtFwdTCSAmt),
      ),
      shownWhen(isOwn, Collectors.TaxCollectedOwnHands),
      shownWhen(isOfOther, Collectors.TaxCollectedOwnHandsSec5A),
    ),
    section(
      'Claimed in this return',
      'इस विवरणी में दावा',
      Collectors.TaxClaimedOwnHands,
      shownWhen(isOwn, Collectors.TCS),
      shownWhen(greater(Collectors.TCS, 0), Collectors.PANOfBuyerTenant),
      Collectors.CarryFwdTCS,
      // The page also has the checks for tax deducted, because scripts expect their controls. They never fail for a row
      // of tax collected.
      deductorChecks.TDSOthThanSalaryDtls_Temp_OthersClaimedTDS2,
      collectorChecks.TCSSalaryDtls_Temp_Sum_5_6,
      collectorChecks.TCSSalaryDtls_Temp_Sum_5_6ii,
      deductorChecks.TDSOthThanSalaryDtls_Temp_SelfClaimedTDS2,
      collectorChecks.TDSOthThanSalaryDtls_Temp_AmtCarriedFwd,
    ),
  ],
});
