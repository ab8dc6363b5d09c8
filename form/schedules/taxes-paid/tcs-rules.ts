/*
 * Validates and computes the rows for tax collected at source. The rules settle whose credit a row
 * is, demand the fields that follow from that answer, propose a claim and compute what is left
 * over. The checks compare the claim with the credit and warn when the left-over amount is above
 * zero. Most of the logic is borrowed from the rules for deducted tax, so a change to those
 * helpers also changes this table.
 */
import {
  checks,
  compute,
  equal,
  formula,
  greater,
  notBelowZero,
  notEqual,
  required,
  rules,
  rupees,
  total,
  warns,
  type Text,
} from '../../define';
import { isPanOfAnother } from '../../common-rules';
import { Collectors } from './tcs-fields';
import { claimsAll, claimsMore, hasTax, whoseCredit } from './tds-rules';
import { CREDIT } from '../../options/tax-credits';

/**
 * Passed to claimsMore explicitly, because the default wording there speaks of tax deducted, not
 * collected.
 */
const MORE_THAN_THERE_IS: Text = [
  'More tax is claimed than was collected and brought forward. Correct the amount that differs from the certificate.',
  'संगृहीत और आगे लाए गए कर से अधिक का दावा है। जो राशि प्रमाणपत्र से नहीं मिलती, उसे सुधारें।',
];

/**
 * The first two checks have opposite conditions, so a row is measured against one limit. For own
 * credit, claims of 400 and 250 against 100 brought forward and 500 collected give 650 > 600 and
 * fail. For another person's credit, TCS is left out of the claim and the Sec5A amount replaces
 * the own one.
 */
export const collectorChecks = checks(
  {
    TCSSalaryDtls_Temp_Sum_5_6: claimsMore(
      notEqual(Collectors.TCSCreditName, CREDIT.ofAnother),
      [Collectors.TaxClaimedOwnHands, Collectors.TCS],
      [Collectors.BroughtFwdTCSAmt, Collectors.TaxCollectedOwnHands],
      MORE_THAN_THERE_IS,
    ),
    TCSSalaryDtls_Temp_Sum_5_6ii: claimsMore(
      equal(Collectors.TCSCreditName, CREDIT.ofAnother),
      [Collectors.TaxClaimedOwnHands],
      [Collectors.BroughtFwdTCSAmt, Collectors.TaxCollectedOwnHandsSec5A],
      MORE_THAN_THERE_IS,
    ),
    TDSOthThanSalaryDtls_Temp_AmtCarriedFwd: warns(greater(Collectors.CarryFwdTCS, 0), [
      `${rupees(Collectors.CarryFwdTCS)} of this tax is not claimed. On a purchase or remittance it is credited only in the year of collection: claim it here, or it is lost. Is it on income of another year instead?`,
      `इस कर में से ${rupees(Collectors.CarryFwdTCS)} का दावा नहीं है। क्रय या विदेश भेजी गई राशि पर लगे कर का क्रेडिट केवल उसी वर्ष मिलता है जिसमें वह संगृहीत हुआ: उसका दावा यहीं करें, नहीं तो क्रेडिट नहीं मिलेगा। या क्या यह किसी अन्य वर्ष की आय पर कर है?`,
    ]),
  },
  Collectors,
);

/**
 * All three amounts are added whatever TCSCreditName says. The proposed claim and the
 * carried-forward amount both use this list, so that they agree.
 */
const credit = [
  Collectors.BroughtFwdTCSAmt,
  Collectors.TaxCollectedOwnHands,
  Collectors.TaxCollectedOwnHandsSec5A,
];

/**
 * The proposed claim already leaves out TCS, and the carry-forward subtracts both claims. With 500
 * collected and TCS of 50, the proposal is 450 and nothing remains; if the claim is lowered to
 * 300, 150 is carried forward.
 */
export default rules(
  whoseCredit(Collectors.TCSCreditName, Collectors.PANofOtherPerson),
  required(Collectors.PANofOtherPerson, { when: equal(Collectors.TCSCreditName, CREDIT.ofAnother) }),
  isPanOfAnother(Collectors.PANofOtherPerson),
  required(Collectors.TANOfDeductor),
  hasTax(
    Collectors.TCSCreditName,
    { S: Collectors.TaxCollectedOwnHands, O: Collectors.TaxCollectedOwnHandsSec5A },
    Collectors.BroughtFwdTCSAmt,
  ),
  required(Collectors.DeductedYr, { when: greater(Collectors.BroughtFwdTCSAmt, 0) }),
  required(Collectors.PANOfBuyerTenant, { when: greater(Collectors.TCS, 0) }),
  isPanOfAnother(Collectors.PANOfBuyerTenant),
  claimsAll(Collectors.TaxClaimedOwnHands, credit, Collectors.TCS),
  // Rule 37-I(2): tax that is not claimed now can be claimed in the year in which its income is taxed.
  compute(
    Collectors.CarryFwdTCS,
    notBelowZero(formula`${total(...credit)} - ${total(Collectors.TaxClaimedOwnHands, Collectors.TCS)}`),
  ),
);
