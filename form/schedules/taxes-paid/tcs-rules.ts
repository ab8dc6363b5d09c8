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

const MORE_THAN_THERE_IS: Text = [
  'More tax is claimed than was collected and brought forward. Correct the amount claimed.',
  'संगृहीत और आगे लाए गए कर से अधिक का दावा है। दावे की राशि सुधारें।',
];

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
      `${rupees(Collectors.CarryFwdTCS)} of this tax is not claimed. Does it belong to another year, such as tax on an advance that is income of next year? If not, it is lost unless it is claimed here, too.`,
      `इस कर में से ${rupees(Collectors.CarryFwdTCS)} का दावा नहीं है। क्या यह किसी अन्य वर्ष का कर है, जैसे उस अग्रिम पर जो अगले वर्ष की आय है? यदि नहीं, तो यहाँ दावे के बिना इसका क्रेडिट नहीं मिलता।`,
    ]),
  },
  Collectors,
);

const credit = [
  Collectors.BroughtFwdTCSAmt,
  Collectors.TaxCollectedOwnHands,
  Collectors.TaxCollectedOwnHandsSec5A,
];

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
