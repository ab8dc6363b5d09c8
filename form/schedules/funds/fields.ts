import { ASSESSMENT_YEAR, days, portions } from '../../../law/year';
import {
  amount,
  choice,
  count,
  date,
  en,
  entity,
  hi,
  optionList,
  table,
  text,
  yesNo,
  type Text,
} from '../../define';
import { yearOf, yearsFrom } from '../../options/years';

const PLACE = 'ITRForm7.ScheduleJ';

const KINDS_OF_CORPUS = optionList('kindsOfCorpus', [
  [
    '1',
    `Donations received from ${en(days.placesAsCorpus)} for the renovation or repair of places notified under section 80G(2)(b)`,
    `धारा 80छ(2)(ख) के अधीन अधिसूचित स्थानों के नवीकरण या मरम्मत के लिए ${hi(days.placesAsCorpus)} से प्राप्त संदान`,
  ],
  [
    '2',
    `Other corpus received from ${en(days.corpusPutBack)}`,
    `${hi(days.corpusPutBack)} से प्राप्त अन्य कॉर्पस`,
  ],
  ['3', 'Any other corpus', 'कोई अन्य कॉर्पस'],
]);

const YEARS_SPENT = optionList('yearsSpent', yearsFrom(yearOf(days.corpusPutBack), ASSESSMENT_YEAR - 1));

/** The clauses of section 11(5). */
const MODES_OF_INVESTMENT = optionList('modesOfInvestment', [
  ['1', 'Small savings of the Central Government (i)', 'केंद्रीय सरकार की लघु बचत (i)'],
  ['2', 'Post Office Savings Bank (ii)', 'डाकघर बचत बैंक (ii)'],
  [
    '3',
    'Scheduled or co-operative bank (iii)',
    'अनुसूचित या सहकारी बैंक (iii)',
    'scheduled bank; co-operative bank; fixed deposit; bank deposit; FD; FDR; अनुसूचित बैंक; सहकारी बैंक; सावधि जमा; एफडी',
  ],
  ['4', 'Unit Trust of India (iv)', 'भारतीय यूनिट ट्रस्ट (iv)'],
  ['5', 'Government securities (v)', 'सरकारी प्रतिभूतियाँ (v)'],
  ['6', 'Debentures guaranteed by a Government (vi)', 'सरकार द्वारा प्रत्याभूत डिबेंचर (vi)'],
  ['7', 'Public sector company (vii)', 'पब्लिक सेक्टर कंपनी (vii)'],
  ['8', 'Industrial finance corporation (viii)', 'औद्योगिक वित्त निगम (viii)'],
  ['9', 'Housing finance company (ix)', 'आवास वित्त कंपनी (ix)'],
  ['10', 'Urban infrastructure finance company (ixa)', 'नगरीय अवसंरचना वित्त कंपनी (ixक)'],
  [
    '11',
    'Immovable property, if used for the objects only as corpus (x)',
    'स्थावर संपत्ति, उद्देश्यों के काम की हो तो केवल कॉर्पस के रूप में (x)',
  ],
  ['12', 'Industrial Development Bank of India (xi)', 'भारतीय औद्योगिक विकास बैंक (xi)'],
  [
    '13',
    'Mutual fund units and other modes of rule 17C (xii)',
    'म्यूचुअल फंड यूनिट और नियम 17ग के अन्य ढंग (xii)',
    'mutual fund; म्यूचुअल फंड',
  ],
]);

const SOURCES_OF_INVESTMENT = optionList('sourcesOfInvestment', [
  ['1', 'Corpus', 'कॉर्पस'],
  ['2', 'Income accumulated under section 11(2)', 'धारा 11(2) के अधीन संचित आय'],
  ['3', `Income accumulated up to ${portions.setApart}%`, `${portions.setApart} % तक संचित आय`],
  ['4', 'Other funds, or not known', 'अन्य निधियाँ, या ज्ञात नहीं', 'other; other funds; अन्य; अन्य निधियाँ'],
]);

const applied = (english: string, hindi: string, [more, inHindi]: Text = ['.', '।']) =>
  amount(english, hindi, {
    help: [
      `Spent, bought or built for the objects${more} No deposits, new or renewed, no asset in place of a sold one. Part A of Schedule A, if the return has it, holds the whole price.`,
      `उद्देश्यों के लिए खर्च, खरीद या निर्माण${inHindi} न नई या नवीकृत जमा, न बेची गई आस्ति के बदले खरीदी गई आस्ति। यदि विवरणी में अनुसूची ए है, तो उसके भाग A में भी पूरा मूल्य आता है।`,
    ],
  });

export const CorpusFunds = table('ScheduleJ_A1Dtls', `${PLACE}.ScheduleJ_A1Dtls`, {
  CorpusDonation: choice('Kind of corpus', 'कॉर्पस का प्रकार', KINDS_OF_CORPUS),
  OpeningBlc: amount(`Balance on ${en(days.yearBegins)}`, `${hi(days.yearBegins)} को शेष`),
  ReceivedCorpus: amount(
    'Received or treated as corpus during the year (also in Schedule VC)',
    'वर्ष में कॉर्पस के रूप में प्राप्त या कॉर्पस मानी गई राशि (अनुसूची वीसी में भी)',
  ),
  AppliedPY: applied(
    'Applied out of corpus during the year (also in Schedule A, if the return has it)',
    'वर्ष में कॉर्पस में से उपयोजित राशि (यदि विवरणी में अनुसूची ए है, तो उसमें भी)',
    [
      ', even if the balance sheet still shows it all. Interest of the corpus is income.',
      ', भले ही तुलनपत्र में निधि पूरी हो। कॉर्पस का ब्याज आय है।',
    ],
  ),
  AmtDepositedBack: amount('Put back into corpus during the year', 'वर्ष में कॉर्पस में वापस डाली गई राशि'),
  AmtInvestedOrDeposited: amount(
    'Of what was put back, again in bank deposits or other modes of section 11(5)',
    'वापस डाली गई राशि में से, बैंक जमा या धारा 11(5) के अन्य ढंगों से फिर विनिहित राशि',
    {
      help: [
        `Only what was applied out of corpus on or after ${en(days.corpusPutBack)} and not claimed as application then. It counts as application of this year (Explanation 4 to section 11(1)).`,
        `केवल वह राशि जो ${hi(days.corpusPutBack)} को या उसके बाद कॉर्पस में से उपयोजित हुई और तब उपयोजन के रूप में जिसका दावा नहीं किया गया। वह इस वर्ष का उपयोजन है (धारा 11(1) का स्पष्टीकरण 4)।`,
      ],
    },
  ),
  FinacialYr: choice('Year in which that was applied', 'वर्ष जिसमें वह उपयोजित हुई थी', YEARS_SPENT),
  ClosingBlc: amount(`Balance on ${en(days.yearEnds)}`, `${hi(days.yearEnds)} को शेष`, { signed: true }),
  Investment_11_5: amount(
    'Of this balance, in bank deposits and other modes of section 11(5), not what was built',
    'इस शेष में से, बैंक जमा और धारा 11(5) के अन्य ढंगों में राशि, निर्माण में लगी नहीं',
  ),
  AmtTaxedInAY: amount(
    'Of what is invested in other modes, taxed in an earlier assessment year',
    'अन्य ढंगों से विनिहित राशि में से, जिस पर किसी पिछले निर्धारण वर्ष में कर लगा',
  ),
  Investment_11_5_Other: amount(
    'Of this balance, invested in other modes',
    'इस शेष में से, अन्य ढंगों से विनिहित राशि',
    { help: ['Not money that is kept in cash: it is not invested.', 'नकद रखी राशि नहीं: वह विनिहित नहीं है।'] },
  ),
});

export const Borrowings = table('ScheduleJ_A2Dtls', `${PLACE}.ScheduleJ_A2Dtls`, {
  OpeningBlc: amount(`Balance on ${en(days.yearBegins)}`, `${hi(days.yearBegins)} को शेष`),
  LoanBorrow: amount('Borrowed during the year', 'वर्ष में लिया गया उधार'),
  AppliedPY: applied(
    'Applied out of borrowed funds during the year',
    'वर्ष में उधार ली गई निधि में से उपयोजित राशि',
  ),
  Repayment: amount('Principal repaid out of income of the year', 'वर्ष की आय में से चुकाया गया मूलधन', {
    help: [
      `Without interest: that belongs in part A of Schedule A, if the return has it. Only what was applied on or after ${en(days.corpusPutBack)} and not claimed as application then. It counts as application of this year (Explanation 4 to section 11(1)).`,
      `ब्याज के बिना: यदि विवरणी में अनुसूची ए है, तो ब्याज उसके भाग A में आता है। केवल वह राशि जो ${hi(days.corpusPutBack)} को या उसके बाद उपयोजित हुई और तब उपयोजन के रूप में जिसका दावा नहीं किया गया। वह इस वर्ष का उपयोजन है (धारा 11(1) का स्पष्टीकरण 4)।`,
    ],
  }),
  FinacialYr: choice('Year in which that was applied', 'वर्ष जिसमें वह उपयोजित हुई थी', YEARS_SPENT),
  RepaymentOfLoanOrBorrow: amount('Principal repaid during the year, in all', 'वर्ष में चुकाया गया कुल मूलधन'),
  ClosingBlc: amount(`Balance on ${en(days.yearEnds)}`, `${hi(days.yearEnds)} को शेष`, { signed: true }),
});

export const ScheduleJUs11_5Dtls = table('ScheduleJUs11_5Dtls', `${PLACE}.ScheduleJUs11_5Dtls`, {
  ModeOfInvestment: choice('Mode of investment', 'विनिधान का ढंग', MODES_OF_INVESTMENT),
  InvestementOutOff: choice('Made out of', 'विनिधान का स्रोत', SOURCES_OF_INVESTMENT),
  AmtOfInvestment: amount('Amount', 'राशि'),
});

const concern = (help?: Text) =>
  text('Name and address of the concern', 'समुत्थान का नाम और पता', { length: 125, help });
const isCompany = (key: string) => yesNo('Is the concern a company?', 'क्या समुत्थान कंपनी है?', { key });
const shares = () => count('Number of shares held', 'धारित शेयरों की संख्या');
const classOfShares = () => text('Class of shares held', 'धारित शेयरों का वर्ग', { length: 50 });
const nominalValue = () =>
  amount('Nominal value of the investment', 'विनिधान का अंकित मूल्य', {
    help: [
      'What was paid for it, of a gift its value then: not the face value of the shares.',
      'जो उसके लिए चुकाया गया, दान का उस समय का मूल्य: शेयरों का अंकित मूल्य नहीं।',
    ],
  });

export const ScheduleJUs13_3Dtls = table('ScheduleJUs13_3Dtls', `${PLACE}.ScheduleJUs13_3Dtls`, {
  NameAndAddress: concern(),
  ConcernIsCompany: isCompany('ConcernIsCompany'),
  NoOfSharesHeld: shares(),
  ClassOfSharesHeld: classOfShares(),
  NominalaValueOfInvestment: nominalValue(),
  IncFromInvestment: amount('Income from the investment', 'विनिधान से आय'),
  PercentOfCapitalConcern: yesNo(
    `Is it more than ${portions.capitalOfConcern}% of the capital of the concern?`,
    `क्या यह समुत्थान की पूंजी के ${portions.capitalOfConcern} % से अधिक है?`,
    { key: 'PercentOfCapitalConcern' },
  ),
});

export const ScheduleJOtherInvstmtsDtls = table(
  'ScheduleJOtherInvstmtsDtls',
  `${PLACE}.ScheduleJOtherInvstmtsDtls`,
  {
    NameAndAddress: concern([
      'If the concern also stands in part C, enter it as there: what was taxed in line 3 of Schedule 115BBI is then not asked for again.',
      'यदि समुत्थान भाग C में भी है, तो उसे वैसे ही लिखें जैसे वहाँ: जिस राशि पर अनुसूची 115खखझ की पंक्ति 3 में कर लगा, उसे फिर नहीं पूछा जाएगा।',
    ]),
    ConcernIsCompany: isCompany('ConcernIsCompany_1'),
    ClassOfSharesHeld: classOfShares(),
    NoOfSharesHeld: shares(),
    NominalaValueOfInvestment: nominalValue(),
  },
);

export const GiftsInKind = table(
  'ScheduleJVoluntaryContributionDtls',
  `${PLACE}.ScheduleJVoluntaryContributionDtls`,
  {
    NameAndAddress: text('Name and address of the donor', 'संदाता का नाम और पता', { length: 125 }),
    ReceivedOn: date('Received on', 'प्राप्ति की तारीख', { json: false }),
    ValueOfContribution: amount('Value of the contribution', 'अंशदान का मूल्य', {
      help: ['Without what was taxed in an earlier year.', 'उस राशि के बिना जिस पर किसी पिछले वर्ष में कर लगा।'],
    }),
    AmountAppliedObj: amount('Applied to the objects', 'उद्देश्यों के लिए उपयोजित मूल्य'),
    AmtInvestedUs11: amount('Invested in the modes of section 11(5)', 'धारा 11(5) के ढंगों से विनिहित राशि'),
    BalIncUs11: amount('Deemed income under section 11(3)', 'धारा 11(3) के अधीन आय मानी गई राशि', {
      help: [
        'Taxed from here: do not enter it again in line 4 of Schedule 115BBI.',
        'इस पर यहीं से कर लगता है: इसे अनुसूची 115खखझ की पंक्ति 4 में फिर न भरें।',
      ],
    }),
  },
);

export const ScheduleJ_A1 = entity('ScheduleJ_A1', `${PLACE}.ScheduleJ_A1`, {
  TotClosingBlc: amount(`Corpus on ${en(days.yearEnds)}`, `${hi(days.yearEnds)} को कॉर्पस`, { signed: true }),
});

export const ScheduleJUs11_5 = entity('ScheduleJUs11_5', `${PLACE}.ScheduleJUs11_5`, {
  TotalInvestmentAmt: amount('Total investments under section 11(5)', 'धारा 11(5) के अधीन कुल विनिधान', {
    rulesUnder: 'ScheduleJUs11_5Dtls_TotalInvestmentAmt',
    countedLast: true,
  }),
});
