/*
 * Declares what Schedule J asks about corpus, loans, investments and gifts in kind, along with two
 * totals. It holds no calculations, only fields, their labels and the help that says which amount
 * belongs where. Dates and percentages in the texts come from the law of the year, so they change
 * along with it. The small functions in the middle make the fields that both tables of concerns
 * need. chapter.ts takes every export as an entity, so these functions and the list of years must
 * stay unexported.
 */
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
import { KINDS_OF_CORPUS, MODES_OF_INVESTMENT, SOURCES_OF_INVESTMENT } from '../../options/investments';

/**
 * Every path below starts with this, so the tables and totals stay under one node of the return.
 */
const PLACE = 'ITRForm7.ScheduleJ';

/**
 * Years in which corpus or loans can have been spent that are now put back or repaid. An
 * assessment year deals with the financial year before it, so subtracting 1 makes the year of this
 * return the last choice: corpus spent and put back within the same year can be entered, too.
 */
const YEARS_SPENT = optionList('yearsSpent', yearsFrom(yearOf(days.corpusPutBack), ASSESSMENT_YEAR - 1));

/**
 * Several amounts are parts of others, which the labels say but this declaration does not enforce.
 * AmtInvestedOrDeposited is part of AmtDepositedBack, both investment fields are parts of
 * ClosingBlc, and AmtTaxedInAY is part of Investment_11_5_Other. If 100 is put back and 80 of it
 * goes into a bank deposit, the first two are 100 and 80. Only the closing balance is signed, so
 * it can show that more was spent than was there: 150 applied out of 100 leaves -50. FinacialYr
 * refers to the earlier spending, not to the year of putting back.
 */
export const CorpusFunds = table('ScheduleJ_A1Dtls', `${PLACE}.ScheduleJ_A1Dtls`, {
  CorpusDonation: choice('Kind of corpus', 'कॉर्पस का प्रकार', KINDS_OF_CORPUS),
  OpeningBlc: amount(`Balance on ${en(days.yearBegins)}`, `${hi(days.yearBegins)} को शेष`),
  ReceivedCorpus: amount(
    'Donations received or treated as corpus during the year (also in Schedule VC)',
    'वर्ष में कॉर्पस के रूप में प्राप्त या कॉर्पस माने गए संदान (अनुसूची वीसी में भी)',
  ),
  AppliedPY: amount(
    'Applied out of corpus during the year (also in Schedule A, if the return has it)',
    'वर्ष में कॉर्पस में से उपयोजित राशि (यदि विवरणी में अनुसूची ए है, तो उसमें भी)',
    {
      help: [
        'Enter here what was spent out of the corpus this year, such as on a building, and in part A of Schedule A everything spent on it this year. A new deposit is not spending. The spending belongs here even if the balance sheet still shows the whole corpus. A renewed deposit is not spending either, nor is what replaces a sold asset. Interest on the corpus is income, not corpus. Research associations under section 10(21) need no Schedule A.',
        'कॉर्पस से इस वर्ष जो खर्च हुआ, जैसे भवन पर, उसे यहाँ भरें, और उस पर इस वर्ष का पूरा खर्च अनुसूची ए के भाग A में भी। नई जमा खर्च नहीं है। तुलनपत्र में कॉर्पस पूरा दिखता हो, तो भी यह खर्च यहाँ आता है। नवीकृत जमा भी खर्च नहीं है, न बेची गई आस्ति के बदले खरीदी गई आस्ति। कॉर्पस का ब्याज आय है, कॉर्पस नहीं। धारा 10(21) के अनुसंधान संगमों को अनुसूची ए की आवश्यकता नहीं होती।',
      ],
    },
  ),
  AmtDepositedBack: amount('Put back into corpus during the year', 'वर्ष में कॉर्पस में वापस डाली गई राशि'),
  AmtInvestedOrDeposited: amount(
    'Of what was put back, again in bank deposits or other modes of section 11(5)',
    'वापस डाली गई राशि में से, बैंक जमा या धारा 11(5) के अन्य ढंगों से फिर विनिहित राशि',
    {
      help: [
        `Enter corpus that you spent on the objects since ${en(days.corpusPutBack)} and have now put back into a deposit out of this year’s income. It counts as application of this year. Leave out what was claimed as application when it was spent (Explanation 4 to section 11(1)).`,
        `कॉर्पस की वह राशि भरें जो ${hi(days.corpusPutBack)} को या उसके बाद उद्देश्यों पर खर्च हुई और अब इस वर्ष की आय में से फिर जमा की गई। वह इस वर्ष का उपयोजन है। खर्च होने पर उपयोजन के रूप में जिसका दावा किया गया, उसे न भरें (धारा 11(1) का स्पष्टीकरण 4)।`,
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
    {
      help: [
        'Neither cash in hand nor mutual fund units belong here.',
        'न म्यूचुअल फंड यूनिटें यहाँ आती हैं, न नकद रखी राशि।',
      ],
    },
  ),
});

/**
 * Two fields hold repaid principal, and they differ in scope. Repayment takes only what this
 * year's income repaid of loans spent since the date in its help, as that counts as application;
 * RepaymentOfLoanOrBorrow takes all of it. If 40 is repaid on such a loan and 60 on an older one,
 * they are 40 and 100. The closing balance is signed, as for corpus, but there is no breakdown by
 * investment.
 */
export const Borrowings = table('ScheduleJ_A2Dtls', `${PLACE}.ScheduleJ_A2Dtls`, {
  OpeningBlc: amount(`Balance on ${en(days.yearBegins)}`, `${hi(days.yearBegins)} को शेष`),
  LoanBorrow: amount('Borrowed during the year', 'वर्ष में लिया गया उधार'),
  AppliedPY: amount(
    'Applied out of borrowed funds during the year',
    'वर्ष में उधार ली गई निधि में से उपयोजित राशि',
    {
      help: [
        'Enter here what was spent out of loans this year, such as on a building or bus, and in part A of Schedule A everything spent on it this year. Deposits are not spending. Neither a new nor a renewed deposit counts, nor does what replaces a sold asset. Research associations under section 10(21) need no Schedule A.',
        'ऋण से इस वर्ष जो खर्च हुआ, जैसे भवन या बस पर, उसे यहाँ भरें, और उस पर इस वर्ष का पूरा खर्च अनुसूची ए के भाग A में भी। जमा राशि खर्च नहीं है। न नई या नवीकृत जमा गिनी जाती है, न बेची गई आस्ति के बदले खरीदी गई आस्ति। धारा 10(21) के अनुसंधान संगमों को अनुसूची ए की आवश्यकता नहीं होती।',
      ],
    },
  ),
  Repayment: amount('Principal repaid out of income of the year', 'वर्ष की आय में से चुकाया गया मूलधन', {
    help: [
      `Enter here the principal that this year’s income repaid of loans spent since ${en(days.corpusPutBack)}, but the interest in part A of Schedule A. This principal counts as application, too. Leave out what was claimed as application when the loan was spent (Explanation 4 to section 11(1)). Repayments of what was spent earlier belong only in the line for all principal repaid. Research associations under section 10(21) need no Schedule A.`,
      `${hi(days.corpusPutBack)} को या उसके बाद खर्च हुए ऋण का जो मूलधन इस वर्ष की आय में से चुकाया गया, उसे यहाँ भरें, पर ब्याज अनुसूची ए के भाग A में। यह मूलधन भी उपयोजन में गिना जाता है। ऋण खर्च होने पर उपयोजन के रूप में जिसका दावा किया गया, उसे न भरें (धारा 11(1) का स्पष्टीकरण 4)। इससे पहले खर्च हुए ऋण का चुकाया गया मूलधन केवल कुल मूलधन की पंक्ति में आता है। धारा 10(21) के अनुसंधान संगमों को अनुसूची ए की आवश्यकता नहीं होती।`,
    ],
  }),
  FinacialYr: choice('Year in which that was applied', 'वर्ष जिसमें वह उपयोजित हुई थी', YEARS_SPENT),
  RepaymentOfLoanOrBorrow: amount('Principal repaid during the year, in all', 'वर्ष में चुकाया गया कुल मूलधन'),
  ClosingBlc: amount(`Balance on ${en(days.yearEnds)}`, `${hi(days.yearEnds)} को शेष`, { signed: true }),
});

/**
 * Mode and source belong to the row, so investments in one mode out of two sources take two rows.
 * Their total stands in ScheduleJUs11_5.
 */
export const ScheduleJUs11_5Dtls = table('ScheduleJUs11_5Dtls', `${PLACE}.ScheduleJUs11_5Dtls`, {
  ModeOfInvestment: choice('Mode of investment', 'विनिधान का ढंग', MODES_OF_INVESTMENT),
  InvestementOutOff: choice('Made out of', 'विनिधान का स्रोत', SOURCES_OF_INVESTMENT),
  AmtOfInvestment: amount('Amount', 'राशि'),
});

/**
 * Used by both tables of concerns, so a name that fits into one also fits into the other. Only the
 * table of other investments passes a help text.
 */
const concern = (help?: Text) =>
  text('Name and address of the concern', 'समुत्थान का नाम और पता', { length: 125, help });
/**
 * The key is passed in because the question stands in two tables, and each use needs a key of its
 * own: the second one adds _1.
 */
const isCompany = (key: string) => yesNo('Is the concern a company?', 'क्या समुत्थान कंपनी है?', { key });
/**
 * A function rather than a constant, like its neighbours, so that each table gets a field object
 * of its own instead of sharing one.
 */
const shares = () => count('Number of shares held', 'धारित शेयरों की संख्या');
const classOfShares = () => text('Class of shares held', 'धारित शेयरों का वर्ग', { length: 50 });
/**
 * The label alone could mislead, so the help asks for the cost: 100 shares with a face value of
 * 10, bought at 25 each, are entered as 2,500 and not as 1,000.
 */
const nominalValue = () =>
  amount('Nominal value of the investment', 'विनिधान का अंकित मूल्य', {
    help: [
      'Enter what was paid for it, not the face value of the shares. For a gift, enter what it was worth when it was received.',
      'वह राशि भरें जो इसके लिए चुकाई गई, शेयरों का अंकित मूल्य नहीं। संदान में मिला हो, तो मिलने के समय का मूल्य भरें।',
    ],
  });

/**
 * Unlike the table of other investments, this one asks for the income and whether the holding
 * exceeds a share of the concern's capital. The limit comes from portions, and the answer is yes
 * or no, so the percentage itself is not recorded.
 */
export const ScheduleJUs13_3Dtls = table('ScheduleJUs13_3Dtls', `${PLACE}.ScheduleJUs13_3Dtls`, {
  NameAndAddress: concern(),
  ConcernIsCompany: isCompany('ConcernIsCompany'),
  NoOfSharesHeld: shares(),
  ClassOfSharesHeld: classOfShares(),
  NominalaValueOfInvestment: nominalValue(),
  IncFromInvestment: amount('Income from the investment', 'विनिधान से आय'),
  PercentOfCapitalConcern: yesNo(
    `Is the investment more than ${portions.capitalOfConcern}% of the capital of the concern?`,
    `क्या विनिधान समुत्थान की पूंजी के ${portions.capitalOfConcern} % से अधिक है?`,
    { key: 'PercentOfCapitalConcern' },
  ),
});

/**
 * The name is what links a concern here to the same one in part C. The help therefore asks for the
 * same spelling, as a different one would bring up the question about the amount already taxed
 * again.
 */
export const ScheduleJOtherInvstmtsDtls = table(
  'ScheduleJOtherInvstmtsDtls',
  `${PLACE}.ScheduleJOtherInvstmtsDtls`,
  {
    NameAndAddress: concern([
      'If the concern also stands in part C, write it here in the same way. Then you are not asked again for what line 3 of Schedule 115BBI taxed.',
      'यदि समुत्थान भाग C में भी है, तो उसे यहाँ वैसे ही लिखें। तब आपसे वह राशि फिर नहीं पूछी जाएगी जिस पर अनुसूची 115खखझ की पंक्ति 3 में कर लगा।',
    ]),
    ConcernIsCompany: isCompany('ConcernIsCompany_1'),
    ClassOfSharesHeld: classOfShares(),
    NoOfSharesHeld: shares(),
    NominalaValueOfInvestment: nominalValue(),
  },
);

/**
 * Follows each gift in kind from its value to what was applied, what was invested and what is
 * deemed income. The last amount is taxed from this table, so entering it in Schedule 115BBI as
 * well would count it twice. ReceivedOn has no name in the return, as json is false.
 */
export const GiftsInKind = table(
  'ScheduleJVoluntaryContributionDtls',
  `${PLACE}.ScheduleJVoluntaryContributionDtls`,
  {
    NameAndAddress: text('Name and address of the donor', 'संदाता का नाम और पता', { length: 125 }),
    ReceivedOn: date('Received on', 'प्राप्ति की तारीख', { json: false }),
    ValueOfContribution: amount('Value of the contribution', 'अंशदान का मूल्य', {
      help: ['Leave out what was taxed in an earlier year.', 'जिस राशि पर किसी पिछले वर्ष में कर लगा, उसे न भरें।'],
    }),
    AmountAppliedObj: amount('Applied to the objects', 'उद्देश्यों के लिए उपयोजित मूल्य'),
    AmtInvestedUs11: amount('Invested in the modes of section 11(5)', 'धारा 11(5) के ढंगों से विनिहित राशि'),
    BalIncUs11: amount('Deemed income under section 11(3)', 'धारा 11(3) के अधीन आय मानी गई राशि', {
      help: [
        'This amount is taxed from here, so do not enter it again in line 4 of Schedule 115BBI.',
        'इस राशि पर यहीं से कर लगता है, इसलिए इसे अनुसूची 115खखझ की पंक्ति 4 में फिर न भरें।',
      ],
    }),
  },
);

/**
 * Has to be signed because the balances in the rows are: 500 in one kind of corpus and -600 in
 * another come to -100.
 */
export const ScheduleJ_A1 = entity('ScheduleJ_A1', `${PLACE}.ScheduleJ_A1`, {
  TotClosingBlc: amount(`Corpus on ${en(days.yearEnds)}`, `${hi(days.yearEnds)} को कॉर्पस`, { signed: true }),
});

/**
 * Total of the rows in ScheduleJUs11_5Dtls. Its rules go under a name that starts with that table,
 * not with this entity, so renaming the table affects this string too.
 */
export const ScheduleJUs11_5 = entity('ScheduleJUs11_5', `${PLACE}.ScheduleJUs11_5`, {
  TotalInvestmentAmt: amount('Total investments under section 11(5)', 'धारा 11(5) के अधीन कुल विनिधान', {
    rulesUnder: 'ScheduleJUs11_5Dtls_TotalInvestmentAmt',
    countedLast: true,
  }),
});
