import {
  checks,
  compute,
  equal,
  formula,
  greater,
  isRepeated,
  notBelowZero,
  notEqual,
  required,
  rules,
  total,
  warn,
  warns,
  type Text,
} from '../../define';
import { isPanOfAnother } from '../../common-rules';
import { TCSSalaryDtls as Collected } from './tcs-fields';
import { claimsAll, claimsMore, hasTax, NOT_ALL_IS_CLAIMED, whoseCredit } from './tds-rules';

const MORE_THAN_THERE_IS: Text = [
  'More tax is claimed than was collected and brought forward. Correct the amount claimed.',
  'संगृहीत और आगे लाए गए कर से अधिक का दावा है। दावे की राशि सुधारें।',
];

export const collectorChecks = checks(
  {
    TCSSalaryDtls_Temp_Sum_5_6: claimsMore(
      notEqual(Collected.TCSCreditName, 'O'),
      [Collected.TaxClaimedOwnHands, Collected.TCS],
      [Collected.BroughtFwdTCSAmt, Collected.TaxCollectedOwnHands],
      MORE_THAN_THERE_IS,
    ),
    TCSSalaryDtls_Temp_Sum_5_6ii: claimsMore(
      equal(Collected.TCSCreditName, 'O'),
      [Collected.TaxClaimedOwnHands],
      [Collected.BroughtFwdTCSAmt, Collected.TaxCollectedOwnHandsSec5A],
      MORE_THAN_THERE_IS,
    ),
    TDSOthThanSalaryDtls_Temp_AmtCarriedFwd: warns(greater(Collected.CarryFwdTCS, 0), NOT_ALL_IS_CLAIMED),
  },
  Collected,
);

const credit = [
  Collected.BroughtFwdTCSAmt,
  Collected.TaxCollectedOwnHands,
  Collected.TaxCollectedOwnHandsSec5A,
];

export default rules(
  whoseCredit(Collected.TCSCreditName, Collected.PANofOtherPerson),
  required(Collected.PANofOtherPerson, { when: equal(Collected.TCSCreditName, 'O') }),
  isPanOfAnother(Collected.PANofOtherPerson),
  required(Collected.TANOfDeductor),
  warn(Collected.TANOfDeductor, {
    brokenWhen: isRepeated(
      Collected,
      Collected.TANOfDeductor,
      Collected.DeductedYr,
      Collected.BroughtFwdTCSAmt,
      Collected.TaxCollectedOwnHands,
      Collected.TaxCollectedOwnHandsSec5A,
      Collected.TaxClaimedOwnHands,
      Collected.TCS,
    ),
    says: [
      'Another row has the same collector, year and amounts. Check that no tax is entered twice.',
      'एक अन्य पंक्ति में भी यही संग्रहकर्ता, वर्ष और राशियाँ हैं। देखें कि कोई कर दो बार तो नहीं भरा गया।',
    ],
  }),
  hasTax(
    Collected.TCSCreditName,
    { S: Collected.TaxCollectedOwnHands, O: Collected.TaxCollectedOwnHandsSec5A },
    Collected.BroughtFwdTCSAmt,
  ),
  required(Collected.DeductedYr, { when: greater(Collected.BroughtFwdTCSAmt, 0) }),
  required(Collected.PANOfBuyerTenant, { when: greater(Collected.TCS, 0) }),
  isPanOfAnother(Collected.PANOfBuyerTenant),
  claimsAll(Collected.TaxClaimedOwnHands, credit, Collected.TCS),
  // Rule 37-I(2): what is not claimed now can be claimed in the year of its income.
  compute(
    Collected.CarryFwdTCS,
    notBelowZero(formula`${total(...credit)} - ${total(Collected.TaxClaimedOwnHands, Collected.TCS)}`),
  ),
);
