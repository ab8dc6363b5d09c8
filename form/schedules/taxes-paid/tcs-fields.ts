import { previousYear } from '../../../law/year';
import { amount, choice, oneOf, table, text, type Text } from '../../define';
import { PAN, TAN } from '../../formats';
import { CREDIT, WHOSE_CREDIT } from '../../options/tax-credits';
import { YEARS_OF_TAX } from '../../options/years';

const help: Text = [
  `Enter tax of an earlier year in a row of its own, without tax collected in ${previousYear}.`,
  `किसी पिछले वर्ष का कर अलग पंक्ति में भरें, ${previousYear} में संगृहीत कर के बिना।`,
];

/** Tax collected by a seller or another collector (Form 27D). */
export const Collectors = table('TCSSalaryDtls', 'ITRForm7.ScheduleTCS.TCSSalaryDtls', {
  TCSCreditName: oneOf('In whose name was the tax collected?', 'संगृहीत कर किसके नाम का है?', WHOSE_CREDIT, {
    key: 'TCSCreditName',
    initial: CREDIT.own,
    countedLast: true,
  }),
  PANofOtherPerson: text('PAN of the other person', 'अन्य व्यक्ति का पैन', { format: PAN }),
  TANOfDeductor: text('TAN of the collector', 'संग्रहकर्ता का टैन', { format: TAN }),
  DeductedYr: choice('Year of the tax brought forward', 'आगे लाए गए कर का वर्ष', YEARS_OF_TAX, { help }),
  BroughtFwdTCSAmt: amount('Tax brought forward', 'आगे लाया गया कर', { help }),
  TaxCollectedOwnHands: amount(
    `Collected in ${previousYear} in own hands`,
    `${previousYear} में संगठन के नाम से संगृहीत`,
  ),
  TaxCollectedOwnHandsSec5A: amount("Collected in the other person's hands", 'अन्य व्यक्ति के नाम से संगृहीत'),
  TaxClaimedOwnHands: amount('Claimed in own hands', 'संगठन के नाम से दावा', {
    help: [
      `Claim only tax collected in ${previousYear} on purchases and remittances, or on income of ${previousYear}, taxed or exempt. Take off any other.`,
      `केवल उस कर का दावा करें जो ${previousYear} में क्रय या विदेश भेजी गई राशि पर संगृहीत हुआ, या जो ${previousYear} की कर योग्य या छूट प्राप्त आय पर है। अन्य कर घटा दें।`,
    ],
  }),
  TCS: amount("Claimed in another person's hands: tax", 'अन्य व्यक्ति के नाम से दावा: कर'),
  PANOfBuyerTenant: text("Claimed in another person's hands: PAN", 'अन्य व्यक्ति के नाम से दावा: पैन', {
    format: PAN,
  }),
  CarryFwdTCS: amount('Carried forward', 'आगे ले जाया गया कर'),
});
