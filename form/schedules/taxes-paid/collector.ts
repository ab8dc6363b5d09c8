import {
  any,
  equal,
  greater,
  isFilled,
  not,
  notEqual,
  openWhen,
  page,
  section,
  shownWhen,
} from '../../define';
import { TCSSalaryDtls as Row } from './tcs-fields';
import { collectorChecks } from './tcs-rules';
import { deductorChecks } from './tds-rules';

const isOfOther = equal(Row.TCSCreditName, 'O');
const isOwn = notEqual(Row.TCSCreditName, 'O');
const isOfThisYear = any(greater(Row.TaxCollectedOwnHands, 0), greater(Row.TaxCollectedOwnHandsSec5A, 0));
/** Certificates from a file may have both in one row. */
const isOfEarlierYear = any(isFilled(Row.DeductedYr), greater(Row.BroughtFwdTCSAmt, 0));

export default page('taxes_paid_itr7/add_tcs_itr7', {
  title: ['Tax collected at source', 'स्रोत पर संगृहीत कर'],
  edit: 'taxes_paid_itr7/edit_tcs_itr7',
  row: Row,
  body: [
    section(
      'Certificate',
      'प्रमाणपत्र',
      Row.TCSCreditName,
      shownWhen(isOfOther, Row.PANofOtherPerson),
      Row.TANOfDeductor,
      openWhen(any(not(isOfThisYear), isOfEarlierYear), Row.DeductedYr, Row.BroughtFwdTCSAmt),
      shownWhen(isOwn, Row.TaxCollectedOwnHands),
      shownWhen(isOfOther, Row.TaxCollectedOwnHandsSec5A),
    ),
    section(
      'Claimed in this return',
      'इस विवरणी में दावा',
      Row.TaxClaimedOwnHands,
      shownWhen(isOwn, Row.TCS),
      shownWhen(greater(Row.TCS, 0), Row.PANOfBuyerTenant),
      Row.CarryFwdTCS,
      // Those of tax deducted have their line here too; over a row of tax collected they have nothing to say.
      deductorChecks.TDSOthThanSalaryDtls_Temp_OthersClaimedTDS2,
      collectorChecks.TCSSalaryDtls_Temp_Sum_5_6,
      collectorChecks.TCSSalaryDtls_Temp_Sum_5_6ii,
      deductorChecks.TDSOthThanSalaryDtls_Temp_SelfClaimedTDS2,
      collectorChecks.TDSOthThanSalaryDtls_Temp_AmtCarriedFwd,
    ),
  ],
});
