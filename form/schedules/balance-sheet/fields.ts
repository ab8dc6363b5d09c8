import { days } from '../../../law/year';
import { amount, en, entity, hi, table, text, tick, yesNo } from '../../define';

const PLACE = 'ITRForm7.PartABS';

export const OwnFund = entity('OwnFund', `${PLACE}.OwnFund`, {
  Corpus80G: amount(
    'Corpus for places notified under section 80G(2)(b)',
    'धारा 80छ(2)(ख) के अधीन अधिसूचित स्थानों के लिए कॉर्पस',
  ),
  OtherCorpus: amount('Other corpus', 'अन्य कॉर्पस'),
  BalDeemedInc: amount(
    'Income accumulated, set apart or deemed to be applied',
    'संचित, अलग रखी गई या उपयोजित मानी गई आय',
    {
      help: [
        'What is still unspent of it, if the balance sheet shows that apart from the general fund or surplus',
        'उसका अब तक अव्ययित भाग, यदि तुलनपत्र उसे सामान्य निधि या अधिशेष से अलग दिखाता है',
      ],
    },
  ),
  TotalOtherReserve: amount('Other reserves', 'अन्य आरक्षितियाँ'),
  TotalFund: amount('Own funds', 'स्वयं की निधियाँ'),
});

export const OtherReserveAmount = table('OtherReserveAmount', `${PLACE}.OtherReserveAmount`, {
  Nature: text('Nature', 'प्रकृति', { length: 125 }),
  Amount: amount('Amount', 'राशि', { signed: true }),
});

export const LongTermBorrowings = entity('LongTermBorrowings', `${PLACE}.LongTermBorrowings`, {
  SecuredLoan: amount('Secured loans', 'प्रतिभूत ऋण'),
  UnSecuredLoan: amount('Unsecured loans', 'अप्रतिभूत ऋण'),
  TotalLoanFund: amount('Long-term borrowings', 'दीर्घकालिक उधार'),
});

export const SourcesOfFund = entity('SourcesOfFund', `${PLACE}.SourcesOfFund`, {
  TotSourceFund: amount('Sources of funds', 'निधियों के स्रोत', { countedLast: true }),
});

export const FixedAsset = entity('FixedAsset', `${PLACE}.FixedAsset`, {
  NetBlock: amount('Fixed assets after depreciation', 'अवक्षयण के बाद स्थिर आस्तियाँ', {
    help: ['With capital work in progress', 'चालू पूंजीगत कार्य सहित'],
  }),
});

export const ApplicationOfFunds = entity('ApplicationOfFunds', `${PLACE}.ApplicationOfFunds`, {
  Investments: amount('Investments', 'विनिधान', { help: ['With long-term deposits', 'दीर्घकालिक जमा सहित'] }),
  TotalAssets: amount('All these assets, before liabilities', 'दायित्व घटाने से पूर्व ये सभी आस्तियाँ'),
  InvestmentUS11_5: amount(
    'Of them, in the forms and modes of section 11(5)',
    'उनमें से, धारा 11(5) के रूपों और ढंगों में',
    {
      help: ['Immovable property and deposits with banks count too', 'स्थावर संपत्ति और बैंकों में जमा भी इसमें आते हैं'],
    },
  ),
  ExpenditureNotWrittenOff: amount('Expenditure not written off', 'अपलिखित न किया गया व्यय'),
  DeferredTaxAsset: amount('Deferred tax asset', 'आस्थगित कर आस्ति'),
  OtherAssets: amount('Anything else', 'कुछ और'),
  TotalOther: amount('Other application of funds', 'निधियों का अन्य उपयोजन'),
  TotalApplicationOfFunds: amount('Application of funds', 'निधियों का उपयोजन'),
});

export const CurrentAssets = entity('CurrentAssets', `${PLACE}.CurrentAssets`, {
  TotCurrAssets: amount('Current assets', 'चालू आस्तियाँ', {
    help: ['Stock, receivables, cash and bank balances', 'स्टॉक, प्राप्य राशियाँ, नकद और बैंक शेष'],
  }),
});

export const CurrentAssetsLoanAdv = entity('CurrentAssetsLoanAdv', `${PLACE}.CurrentAssetsLoanAdv`, {
  LoansAndAdvances: amount('Loans and advances given', 'दिए गए ऋण और अग्रिम'),
  Total: amount('Current assets, loans and advances', 'चालू आस्तियाँ, ऋण और अग्रिम'),
  CurrentLiabilities: amount('Current liabilities', 'चालू दायित्व', {
    help: [
      'Unpaid bills (if in A of Schedule A, also in its E), unspent grants (this year’s also in Schedule VC), deposits of residents, tenants or students, short-term loans (if a registered or approved body spent them, also in Schedule J, A2).',
      'बकाया बिल (अनुसूची ए के A में हों, तो उसके E में भी), अव्ययित अनुदान (इस वर्ष के अनुसूची वीसी में भी), निवासियों, किराएदारों या विद्यार्थियों की जमा, अल्पकालिक ऋण (पंजीकृत या अनुमोदित निकाय ने खर्च किया हो, तो अनुसूची जे के A2 में भी)।',
    ],
  }),
  Provisions: amount('Provisions', 'प्रावधान', {
    help: ['Such as for gratuity or doubtful debts', 'जैसे उपदान (ग्रेच्युटी) या संदिग्ध ऋणों के लिए'],
  }),
  NetCurrAssets: amount('Net current assets', 'शुद्ध चालू आस्तियाँ'),
});

/** What the program compares, and the form does not print. */
export const Agreement = entity('Agreement', false, {
  Difference: amount('Difference', 'अंतर'),
  IsNothingLeft: tick(
    `There was nothing left on ${en(days.yearEnds)}: the organisation had ended`,
    `${hi(days.yearEnds)} को कुछ शेष नहीं था: संगठन समाप्त हो चुका था`,
    { forFilling: true },
  ),
  IsTaxedAtEnd: yesNo(
    'Did anybody but registered or approved bodies get assets of the organisation?',
    'क्या संगठन की कोई आस्ति पंजीकृत या अनुमोदित निकायों से भिन्न किसी को मिली?',
    {
      help: [
        'Creditors and buyers do not count. Answer Yes, too, after a merger with a body of other objects. Schedule 115TD then taxes the assets.',
        'लेनदार और क्रेता नहीं गिने जाते। भिन्न उद्देश्यों वाले निकाय में विलयन पर भी "हाँ" चुनें। तब अनुसूची 115नघ में आस्तियों पर कर लगता है।',
      ],
      forFilling: true,
    },
  ),
});

const compared = (name: string) =>
  entity(name, false, {
    BalanceSheet: amount('Balance sheet', 'तुलनपत्र'),
    ScheduleR: amount('Schedule R', 'अनुसूची आर'),
    Difference: amount('Difference', 'अंतर'),
  });
export const ComparedPlaces = compared('ComparedPlaces');
export const ComparedCorpus = compared('ComparedCorpus');
