/*
 * Declares the balance sheet fields: own fund and borrowings as sources, and fixed assets,
 * investments, current assets and other items as application. Detail fields feed subtotals, and
 * these feed one total for each side. In a balance sheet the two totals must agree, but nothing
 * here enforces it.
 */
import { amount, entity, table, text } from '../../define';

const PLACE = 'ITRForm7.PartABS';

/**
 * Signed because a deficit counts as a negative reserve: a general reserve of 500 and a deficit of
 * -200 come to 300.
 */
export const OtherReserveAmount = table('OtherReserveAmount', `${PLACE}.OtherReserveAmount`, {
  Nature: text(
    'Nature of the reserve (general reserve, surplus or deficit of the income and expenditure account, earmarked fund …)',
    'आरक्षिति की प्रकृति (सामान्य आरक्षिति, आय और व्यय लेखे का अधिशेष या घाटा, विनिर्दिष्ट प्रयोजन की निधि …)',
    { length: 125 },
  ),
  Amount: amount('Amount', 'राशि', { signed: true }),
});

/**
 * `TotalOtherReserve` stands for the sum of the reserve rows. Together with both corpus lines and
 * the accumulated income it makes up `TotalFund`; adding the rows again would count them twice.
 */
export const OwnFund = entity('OwnFund', `${PLACE}.OwnFund`, {
  Corpus80G: amount(
    'Own fund: corpus of donations received for the renovation or repair of places notified under section 80G(2)(b)',
    'स्वयं की निधि: धारा 80छ(2)(ख) के अधीन अधिसूचित स्थानों के नवीकरण या मरम्मत के लिए प्राप्त संदानों का कॉर्पस',
  ),
  OtherCorpus: amount('Own fund: other corpus', 'स्वयं की निधि: अन्य कॉर्पस'),
  BalDeemedInc: amount(
    'Own fund: balance of income accumulated, set apart or deemed to be applied',
    'स्वयं की निधि: संचित, अलग रखी गई या उपयोजित मानी गई आय का शेष',
  ),
  TotalOtherReserve: amount('Total of the other reserves', 'अन्य आरक्षितियों का योग'),
  TotalFund: amount('Total own fund', 'स्वयं की निधि का योग'),
});

export const LongTermBorrowings = entity('LongTermBorrowings', `${PLACE}.LongTermBorrowings`, {
  SecuredLoan: amount('Long-term borrowings: secured loans', 'दीर्घकालिक उधार: प्रतिभूत ऋण'),
  UnSecuredLoan: amount('Long-term borrowings: unsecured loans', 'दीर्घकालिक उधार: अप्रतिभूत ऋण'),
  TotalLoanFund: amount('Total loan funds', 'कुल ऋण निधि'),
});

export const SourcesOfFund = entity('SourcesOfFund', `${PLACE}.SourcesOfFund`, {
  TotSourceFund: amount('Sources of funds, total', 'निधियों के स्रोत: योग'),
});

export const FixedAsset = entity('FixedAsset', `${PLACE}.FixedAsset`, {
  NetBlock: amount(
    'Fixed assets: net block, with capital work in progress',
    'स्थिर आस्तियाँ: शुद्ध ब्लॉक, चालू पूंजीगत कार्य सहित',
  ),
});

/**
 * `InvestmentUS11_5` is a part of `TotalAssets`, not an addition to it. `TotalOther` covers the
 * three lines before it, such as 10 + 5 + 20 = 35, and its English label relies on that order.
 */
export const ApplicationOfFunds = entity('ApplicationOfFunds', `${PLACE}.ApplicationOfFunds`, {
  Investments: amount('Investments, with long-term deposits', 'विनिधान, दीर्घकालिक जमा सहित'),
  TotalAssets: amount(
    'Total of fixed assets, investments, current assets, loans and advances',
    'स्थिर आस्तियों, विनिधानों, चालू आस्तियों, ऋणों और अग्रिमों का योग',
  ),
  InvestmentUS11_5: amount(
    'Of this: invested or deposited in the forms and modes of section 11(5)',
    'स्थिर आस्तियों, विनिधानों, चालू आस्तियों, ऋणों और अग्रिमों में से: धारा 11(5) के रूपों और ढंगों से विनिहित या जमा राशि',
  ),
  ExpenditureNotWrittenOff: amount(
    'Expenditure not written off or adjusted',
    'अपलिखित या समायोजित न किया गया व्यय',
  ),
  DeferredTaxAsset: amount('Deferred tax asset', 'आस्थगित कर आस्ति'),
  OtherAssets: amount('Any other application of funds', 'निधियों का कोई अन्य उपयोजन'),
  TotalOther: amount('Total of these three', 'अपलिखित न किए गए व्यय, आस्थगित कर आस्ति और अन्य उपयोजन का योग'),
  TotalApplicationOfFunds: amount('Application of funds, total', 'निधियों का उपयोजन: योग'),
});

/**
 * Current assets of 500 and loans given of 100 make a `Total` of 600; liabilities of 150 and
 * provisions of 50 leave net current assets of 400.
 */
export const CurrentAssetsLoanAdv = entity('CurrentAssetsLoanAdv', `${PLACE}.CurrentAssetsLoanAdv`, {
  LoansAndAdvances: amount('Loans and advances given', 'दिए गए ऋण और अग्रिम'),
  Total: amount('Total current assets, loans and advances', 'चालू आस्तियों, ऋणों और अग्रिमों का योग'),
  CurrentLiabilities: amount('Current liabilities, with short-term loans', 'चालू दायित्व, अल्पकालिक ऋण सहित'),
  Provisions: amount('Provisions', 'प्रावधान'),
  NetCurrAssets: amount('Net current assets', 'शुद्ध चालू आस्तियाँ'),
});

/**
 * Supplies the current assets that go into `Total` above, before loans and advances are added.
 */
export const CurrentAssets = entity('CurrentAssets', `${PLACE}.CurrentAssets`, {
  TotCurrAssets: amount(
    'Total current assets (stock, receivables, cash and bank balances, other)',
    'कुल चालू आस्तियाँ (स्टॉक, प्राप्य राशियाँ, नकद और बैंक शेष, अन्य)',
  ),
});
