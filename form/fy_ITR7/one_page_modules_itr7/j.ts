/*
 * Declares the fields of Schedule J: movements of corpus and of loans, investments by mode,
 * holdings in concerns, and contributions received. The details are tables with a row per item,
 * while two small entities hold the totals for corpus and for investments. The option lists at the
 * top give the codes the tables accept, and one list of years serves both corpus and loans.
 * Nothing is computed here, so the relations between amounts are found only in the labels.
 */
import {
  amount,
  choice,
  count,
  entity,
  oneOf,
  part,
  table,
  text,
  yesNo,
  type OptionList,
} from '../../define';

/**
 * Prefix of each place below: `${PLACE}.ScheduleJ_A1` becomes 'ITRForm7.ScheduleJ.ScheduleJ_A1'. A
 * change here moves the whole schedule at once.
 */
const PLACE = 'ITRForm7.ScheduleJ';

/**
 * The kinds don't overlap: a donation of May 2021 for the repair of a notified place is '1', not
 * '2', because '2' takes only other corpus. Whatever fits neither, such as corpus received before
 * April 2020, is '3'.
 */
const CORPUS_DONATION: OptionList = {
  name: 'corpus-donation-30',
  options: [
    [
      '1',
      'Donations received on or after 01.04.2020 for the renovation or repair of places notified under section 80G(2)(b)',
      'धारा 80छ(2)(ख) के अधीन अधिसूचित स्थानों के नवीकरण या मरम्मत के लिए 1 अप्रैल 2020 को या उसके बाद प्राप्त संदान',
    ],
    ['2', 'Other corpus received on or after 01.04.2021', '1 अप्रैल 2021 को या उसके बाद प्राप्त अन्य कॉर्पस'],
    ['3', 'Corpus other than these two', 'पहले दो प्रकारों से भिन्न कॉर्पस'],
  ],
};

const FINACIAL_YR: OptionList = {
  name: 'finacial-yr-30',
  options: [
    ['2021-22', '2021-22', '2021-22'],
    ['2022-23', '2022-23', '2022-23'],
    ['2023-24', '2023-24', '2023-24'],
  ],
};

/**
 * The codes run on without a gap, but the clauses don't: clause (ixa) takes code '10', so from
 * there on the code is one ahead of its clause. Clause (x) is '11' and clause (xii) is '13'. Don't
 * work out one from the other.
 */
const MODE_OF_INVESTMENT: OptionList = {
  name: 'mode-of-investment-30',
  options: [
    [
      '1',
      'Savings certificates and small savings securities of the Central Government, clause (i)',
      'केंद्रीय सरकार के बचत पत्र और लघु बचत प्रतिभूतियाँ, खंड (i)',
    ],
    ['2', 'Post Office Savings Bank account, clause (ii)', 'डाकघर बचत बैंक खाता, खंड (ii)'],
    [
      '3',
      'Account with a scheduled bank or co-operative bank, clause (iii)',
      'अनुसूचित बैंक या सहकारी बैंक में खाता, खंड (iii)',
    ],
    ['4', 'Units of the Unit Trust of India, clause (iv)', 'भारतीय यूनिट ट्रस्ट की यूनिटें, खंड (iv)'],
    [
      '5',
      'Security of the Central or a State Government, clause (v)',
      'केंद्रीय सरकार या राज्य सरकार की प्रतिभूति, खंड (v)',
    ],
    [
      '6',
      'Debentures guaranteed by the Central or a State Government, clause (vi)',
      'केंद्रीय सरकार या राज्य सरकार द्वारा प्रत्याभूत डिबेंचर, खंड (vi)',
    ],
    [
      '7',
      'Investment or deposit in a public sector company, clause (vii)',
      'पब्लिक सेक्टर कंपनी में विनिधान या जमा, खंड (vii)',
    ],
    [
      '8',
      'Deposits with or bonds of a financial corporation for industrial development, clause (viii)',
      'औद्योगिक विकास के लिए वित्तीय निगम में जमा या उसके बंधपत्र, खंड (viii)',
    ],
    [
      '9',
      'Deposits with or bonds of a public company for housing finance, clause (ix)',
      'आवास वित्त की पब्लिक कंपनी में जमा या उसके बंधपत्र, खंड (ix)',
    ],
    [
      '10',
      'Deposits with or bonds of a public company for urban infrastructure finance, clause (ixa)',
      'नगरीय अवसंरचना वित्त की पब्लिक कंपनी में जमा या उसके बंधपत्र, खंड (ixक)',
    ],
    ['11', 'Immovable property, clause (x)', 'स्थावर संपत्ति, खंड (x)'],
    [
      '12',
      'Deposits with the Industrial Development Bank of India, clause (xi)',
      'भारतीय औद्योगिक विकास बैंक में जमा, खंड (xi)',
    ],
    ['13', 'Other mode prescribed in rule 17C, clause (xii)', 'नियम 17ग में विहित अन्य ढंग, खंड (xii)'],
  ],
};

/**
 * These codes are independent of those in CORPUS_DONATION: '1' means corpus of whatever kind here,
 * but one particular kind of donation there.
 */
const INVESTEMENT_OUT_OFF: OptionList = {
  name: 'investement-out-off-30',
  options: [
    ['1', 'Corpus', 'कॉर्पस'],
    [
      '2',
      'Income accumulated under section 11(2) or the third proviso to section 10(23C)',
      'धारा 11(2) या धारा 10(23ग) के तीसरे परंतुक के अधीन संचित आय',
    ],
    ['3', 'Income accumulated up to 15 %', '15 % तक संचित आय'],
    ['4', 'Other funds', 'अन्य निधियाँ'],
  ],
};

/**
 * Some amounts are parts of others and must not be added to them. AmtInvestedOrDeposited is part
 * of AmtDepositedBack, and FinacialYr tells when that part was first applied. The closing balance
 * splits by mode: of 1,000, say 700 in Investment_11_5 and 300 in Investment_11_5_Other.
 * AmtTaxedInAY is then a part of the 300, although it is declared before that field.
 */
export const ScheduleJ_A1Dtls = table('ScheduleJ_A1Dtls', `${PLACE}.ScheduleJ_A1Dtls`, {
  CorpusDonation: oneOf('Corpus', 'कॉर्पस', CORPUS_DONATION),
  OpeningBlc: amount('Opening balance on 01.04.2023', '1 अप्रैल 2023 को आरंभिक शेष'),
  ReceivedCorpus: amount(
    'Received or treated as corpus during the year',
    'वर्ष में कॉर्पस के रूप में प्राप्त या कॉर्पस मानी गई राशि',
  ),
  AppliedPY: amount('Applied out of corpus during the year', 'वर्ष में कॉर्पस में से उपयोजित राशि'),
  AmtDepositedBack: amount(
    'Amount put back into corpus during the year, in all',
    'वर्ष में कॉर्पस में वापस डाली गई कुल राशि',
  ),
  AmtInvestedOrDeposited: amount(
    'Of this, invested or deposited back in the modes of section 11(5) which was earlier applied out of corpus and not claimed as application',
    'इसमें से, धारा 11(5) के ढंगों से फिर विनिहित या जमा राशि, जो पहले कॉर्पस में से उपयोजित हुई और उपयोजन के रूप में जिसका दावा नहीं किया गया',
  ),
  FinacialYr: oneOf(
    'Financial year in which it was earlier applied',
    'वित्तीय वर्ष जिसमें राशि पहले उपयोजित हुई',
    FINACIAL_YR,
  ),
  ClosingBlc: amount('Closing balance', 'अंतिम शेष'),
  Investment_11_5: amount(
    'Of the closing balance, invested in the modes of section 11(5)',
    'अंतिम शेष में से, धारा 11(5) के ढंगों से विनिहित राशि',
  ),
  AmtTaxedInAY: amount(
    'Of the amount in other modes, already taxed in an earlier assessment year',
    'अन्य ढंगों से विनिहित राशि में से, राशि जिस पर किसी पिछले निर्धारण वर्ष में कर लगा',
  ),
  Investment_11_5_Other: amount(
    'Of the closing balance, invested in modes other than those of section 11(5)',
    'अंतिम शेष में से, धारा 11(5) से भिन्न ढंगों से विनिहित राशि',
  ),
});

/**
 * Repayment covers only what was repaid out of income for a sum applied earlier and not claimed
 * then, while RepaymentOfLoanOrBorrow is the total for the year. With 500 repaid in all and 200 of
 * it of that kind, the fields hold 200 and 500, not 200 and 300. FinacialYr belongs to the 200.
 */
export const ScheduleJ_A2Dtls = table('ScheduleJ_A2Dtls', `${PLACE}.ScheduleJ_A2Dtls`, {
  OpeningBlc: amount(
    'Opening balance of loans and borrowings on 01.04.2023',
    '1 अप्रैल 2023 को ऋण और उधार का आरंभिक शेष',
  ),
  LoanBorrow: amount('Loans and borrowings taken during the year', 'वर्ष में लिए गए ऋण और उधार'),
  AppliedPY: amount(
    'Applied out of loans and borrowings during the year',
    'वर्ष में ऋण और उधार में से उपयोजित राशि',
  ),
  Repayment: amount(
    'Repaid during the year out of income, of an amount earlier applied and not claimed as application',
    'वर्ष में आय में से प्रतिसंदाय की गई राशि, जो पहले उपयोजित हुई और उपयोजन के रूप में जिसका दावा नहीं किया गया',
  ),
  FinacialYr: oneOf(
    'Financial year in which it was earlier applied',
    'वित्तीय वर्ष जिसमें राशि पहले उपयोजित हुई',
    FINACIAL_YR,
  ),
  RepaymentOfLoanOrBorrow: amount(
    'Total repayment of loans and borrowings during the year',
    'वर्ष में ऋण और उधार का कुल प्रतिसंदाय',
  ),
  ClosingBlc: amount('Closing balance', 'अंतिम शेष'),
});

/**
 * Each row joins one mode with one source of funds. A deposit paid partly from corpus and partly
 * from other funds therefore needs two rows, with the amount divided between them.
 */
export const ScheduleJUs11_5Dtls = table('ScheduleJUs11_5Dtls', `${PLACE}.ScheduleJUs11_5Dtls`, {
  ModeOfInvestment: choice(
    'Mode of investment under section 11(5)',
    'धारा 11(5) के अधीन विनिधान का ढंग',
    MODE_OF_INVESTMENT,
  ),
  InvestementOutOff: choice('Investment made out of', 'विनिधान का स्रोत', INVESTEMENT_OUT_OFF),
  AmtOfInvestment: amount('Amount of investment', 'विनिधान की राशि'),
});

/**
 * The 5 % question asks whether the holding exceeds the limit, so 5,000 out of a capital of
 * 100,000 is still a no and 5,001 is a yes. Both yes/no fields are given their keys explicitly.
 */
export const ScheduleJUs13_3Dtls = table('ScheduleJUs13_3Dtls', `${PLACE}.ScheduleJUs13_3Dtls`, {
  NameAndAddress: text('Name and address of the concern', 'समुत्थान का नाम और पता', { length: 125 }),
  ConcernIsCompany: yesNo('Is the concern a company?', 'क्या समुत्थान कंपनी है?', { key: 'ConcernIsCompany' }),
  NoOfSharesHeld: count('Number of shares held', 'धारित शेयरों की संख्या'),
  ClassOfSharesHeld: amount('Class of shares held', 'धारित शेयरों का वर्ग'),
  NominalaValueOfInvestment: amount('Nominal value of the investment', 'विनिधान का अंकित मूल्य'),
  IncFromInvestment: amount('Income from the investment', 'विनिधान से आय'),
  PercentOfCapitalConcern: yesNo(
    'Does the investment exceed 5 % of the capital of the concern?',
    'क्या विनिधान समुत्थान की पूंजी के 5 % से अधिक है?',
    { key: 'PercentOfCapitalConcern' },
  ),
});

/**
 * Repeats several columns of ScheduleJUs13_3Dtls at a place of its own. The company question sits
 * inside a part, so code reaches it as ConcernIsCompany._1 while its key is 'ConcernIsCompany_1'.
 * That keeps it distinct from the key 'ConcernIsCompany' in the other table.
 */
export const ScheduleJOtherInvstmtsDtls = table(
  'ScheduleJOtherInvstmtsDtls',
  `${PLACE}.ScheduleJOtherInvstmtsDtls`,
  {
    NameAndAddress: text('Name and address of the concern', 'समुत्थान का नाम और पता', { length: 125 }),
    ClassOfSharesHeld: amount('Class of shares held', 'धारित शेयरों का वर्ग'),
    NoOfSharesHeld: count('Number of shares held', 'धारित शेयरों की संख्या'),
    NominalaValueOfInvestment: amount('Nominal value of the investment', 'विनिधान का अंकित मूल्य'),
    ConcernIsCompany: part({
      _1: yesNo('Is the concern a company?', 'क्या समुत्थान कंपनी है?', { key: 'ConcernIsCompany_1' }),
    }),
  },
);

/**
 * One row for each donor's contribution. AmtInvestedUs11 is a share of ValueOfContribution and not
 * a further sum, and BalIncUs11 is the amount that counts as income, so it is the one that bears
 * on tax.
 */
export const ScheduleJVoluntaryContributionDtls = table(
  'ScheduleJVoluntaryContributionDtls',
  `${PLACE}.ScheduleJVoluntaryContributionDtls`,
  {
    NameAndAddress: text('Name and address of the donor', 'संदाता का नाम और पता', { length: 125 }),
    ValueOfContribution: amount('Value of the contribution or donation', 'अंशदान या संदान का मूल्य'),
    AmountAppliedObj: amount('Value applied towards the objects', 'उद्देश्यों के लिए उपयोजित मूल्य'),
    AmtInvestedUs11: amount(
      'Of the contribution, invested in the modes of section 11(5)',
      'अंशदान में से, धारा 11(5) के ढंगों से विनिहित राशि',
    ),
    BalIncUs11: amount(
      'Balance to be treated as income under section 11(3)',
      'धारा 11(3) के अधीन आय मानी जाने वाली शेष राशि',
    ),
  },
);

/**
 * Covers the closing balances of corpus only; the closing balances of loans in ScheduleJ_A2Dtls
 * use the same field name but are no part of it.
 */
export const ScheduleJ_A1 = entity('ScheduleJ_A1', `${PLACE}.ScheduleJ_A1`, {
  TotClosingBlc: amount('Total closing balance of corpus', 'कॉर्पस का कुल अंतिम शेष'),
});

/**
 * Total for the investments listed by mode. Holdings in ScheduleJUs13_3Dtls and
 * ScheduleJOtherInvstmtsDtls are recorded apart from it.
 */
export const ScheduleJUs11_5 = entity('ScheduleJUs11_5', `${PLACE}.ScheduleJUs11_5`, {
  TotalInvestmentAmt: amount('Total', 'योग'),
});
