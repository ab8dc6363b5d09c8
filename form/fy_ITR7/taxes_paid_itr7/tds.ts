import { amount, choice, oneOf, table, text, type OptionList } from '../../define';
import { AADHAAR, PAN, TAN } from '../../formats';

const PLACE = 'ITRForm7.ScheduleTDS';

const TDSCREDIT_NAME: OptionList = {
  name: 'tdscredit-name-10',
  options: [
    ['S', 'Self', 'स्वयं'],
    ['O', 'Other person', 'अन्य व्यक्ति'],
  ],
};

const DEDUCTED_YR: OptionList = {
  name: 'deducted-yr-10',
  options: [
    ['2022', '2022-23', '2022-23'],
    ['2021', '2021-22', '2021-22'],
    ['2020', '2020-21', '2020-21'],
    ['2019', '2019-20', '2019-20'],
    ['2018', '2018-19', '2018-19'],
    ['2017', '2017-18', '2017-18'],
    ['2016', '2016-17', '2016-17'],
    ['2015', '2015-16', '2015-16'],
    ['2014', '2014-15', '2014-15'],
    ['2013', '2013-14', '2013-14'],
    ['2012', '2012-13', '2012-13'],
    ['2011', '2011-12', '2011-12'],
    ['2010', '2010-11', '2010-11'],
    ['2009', '2009-10', '2009-10'],
    ['2008', '2008-09', '2008-09'],
  ],
};

const HEAD_OF_INCOME: OptionList = {
  name: 'head-of-income-10',
  options: [
    ['HP', 'Income from house property', 'गृह संपत्ति से आय'],
    ['BP', 'Income from business or profession', 'कारबार या वृत्ति से आय'],
    ['CG', 'Capital gains', 'पूंजी अभिलाभ'],
    ['OS', 'Income from other sources', 'अन्य स्रोतों से आय'],
    ['EI', 'Exempt income', 'छूट प्राप्त आय'],
    [
      'NA',
      'Not applicable (tax deducted under section 194N only)',
      'लागू नहीं (केवल धारा 194ढ के अधीन काटा गया कर)',
    ],
  ],
};

const HEAD_OF_INCOME_2: OptionList = {
  name: 'head-of-income-2-10',
  options: [
    ['HP', 'Income from house property', 'गृह संपत्ति से आय'],
    ['BP', 'Income from business or profession', 'कारबार या वृत्ति से आय'],
    ['CG', 'Capital gains', 'पूंजी अभिलाभ'],
    ['OS', 'Income from other sources', 'अन्य स्रोतों से आय'],
    ['EI', 'Exempt income', 'छूट प्राप्त आय'],
  ],
};

export const TDSOthThanSalaryDtls = table('TDSOthThanSalaryDtls', `${PLACE}.TDSOthThanSalaryDtls`, {
  TDSCreditName: oneOf(
    'TDS credit relating to self / other person',
    'स्वयं का या अन्य व्यक्ति का टीडीएस क्रेडिट',
    TDSCREDIT_NAME,
    { key: 'TDSCreditName' },
  ),
  PANofOtherPerson: text('PAN of other person', 'अन्य व्यक्ति का पैन', { format: PAN }),
  AadhaarOfOtherPerson: text('Aadhaar No. of other person', 'अन्य व्यक्ति की आधार संख्या', { format: AADHAAR }),
  TANOfDeductor: text('TAN of the deductor', 'कटौतीकर्ता का टैन', { format: TAN }),
  DeductedYr: choice(
    'Unclaimed TDS brought forward: financial year in which deducted',
    'आगे लाया गया टीडीएस जिसका दावा नहीं हुआ: वित्तीय वर्ष जिसमें काटा गया',
    DEDUCTED_YR,
  ),
  BroughtFwdTDSAmt: amount(
    'Unclaimed TDS brought forward: amount',
    'आगे लाया गया टीडीएस जिसका दावा नहीं हुआ: राशि',
  ),
  TaxDeductedOwnHands: amount(
    'TDS of the financial year 2023-24: deducted in own hands',
    'वित्तीय वर्ष 2023-24 में स्वयं के हाथों में काटा गया टीडीएस',
  ),
  TaxDeductedIncome: amount(
    'TDS of the financial year 2023-24 deducted in the hands of other person: income',
    'वित्तीय वर्ष 2023-24 में अन्य व्यक्ति के हाथों में काटा गया टीडीएस: आय',
  ),
  TaxDeductedTDS: amount(
    'TDS of the financial year 2023-24 deducted in the hands of other person: TDS',
    'वित्तीय वर्ष 2023-24 में अन्य व्यक्ति के हाथों में काटा गया टीडीएस: राशि',
  ),
  TaxClaimedOwnHands: amount(
    'TDS credit claimed this year: in own hands',
    'इस वर्ष टीडीएस क्रेडिट का दावा: स्वयं के हाथों में',
  ),
  TaxClaimedIncome: amount('Claimed in the hands of other person: income', 'अन्य व्यक्ति के हाथों में दावा: आय'),
  TaxClaimedTDS: amount('Claimed in the hands of other person: TDS', 'अन्य व्यक्ति के हाथों में दावा: टीडीएस'),
  TaxClaimedSpouseOthPrsnPAN: text(
    'Claimed in the hands of other person: PAN',
    'अन्य व्यक्ति के हाथों में दावा: पैन',
    { format: PAN },
  ),
  TaxClaimedSpouseOthPrsnAadhaar: text(
    'Claimed in the hands of other person: Aadhaar No.',
    'अन्य व्यक्ति के हाथों में दावा: आधार संख्या',
    { format: AADHAAR },
  ),
  GrossAmount: amount(
    'Corresponding receipt offered: gross amount',
    'कर के लिए प्रस्तुत तत्संबंधी प्राप्ति: सकल राशि',
  ),
  HeadOfIncome: choice(
    'Corresponding receipt offered: head of income',
    'कर के लिए प्रस्तुत तत्संबंधी प्राप्ति: आय का शीर्ष',
    HEAD_OF_INCOME,
  ),
  AmtCarriedFwd: amount('TDS credit carried forward', 'अग्रनीत टीडीएस क्रेडिट'),
});

export const TDSOthThanSalaryDtls2 = table('TDSOthThanSalaryDtls2', `${PLACE}.TDSOthThanSalaryDtls2`, {
  TANOfDeductor: text('TAN of the deductor', 'कटौतीकर्ता का टैन', { format: TAN }),
  DeductedYr: text('Financial year in which deducted', 'वित्तीय वर्ष जिसमें टीडीएस काटा गया', { length: 125 }),
  BroughtFwdTDSAmt: amount('TDS brought forward', 'आगे लाया गया टीडीएस'),
  TaxClaimedOwnHands: amount(
    'TDS credit claimed this year in own hands',
    'इस वर्ष टीडीएस क्रेडिट का दावा: स्वयं के हाथों में',
  ),
  GrossAmount: amount(
    'Corresponding receipt offered: gross amount',
    'कर के लिए प्रस्तुत तत्संबंधी प्राप्ति: सकल राशि',
  ),
  HeadOfIncome: text(
    'Corresponding receipt offered: head of income',
    'कर के लिए प्रस्तुत तत्संबंधी प्राप्ति: आय का शीर्ष',
    { length: 125 },
  ),
  AmtCarriedFwd: amount('TDS credit carried forward', 'अग्रनीत टीडीएस क्रेडिट'),
});

export const TDSOthThanSalaryDtls3 = table('TDSOthThanSalaryDtls3', `${PLACE}.TDSOthThanSalaryDtls3`, {
  TANOfDeductor: text('TAN of the deductor', 'कटौतीकर्ता का टैन', { format: TAN }),
  TaxDeductedOwnHands: amount(
    'TDS of the financial year 2023-24 deducted in own hands',
    'वित्तीय वर्ष 2023-24 में स्वयं के हाथों में काटा गया टीडीएस',
  ),
  TaxClaimedIncome: amount('Claimed in the hands of other person: income', 'अन्य व्यक्ति के हाथों में दावा: आय'),
  TaxClaimedTDS: amount('Claimed in the hands of other person: TDS', 'अन्य व्यक्ति के हाथों में दावा: टीडीएस'),
  AmtCarriedFwd: amount('TDS credit carried forward', 'अग्रनीत टीडीएस क्रेडिट'),
});

export const TDSOthThanSalaryDtls4 = table('TDSOthThanSalaryDtls4', `${PLACE}.TDSOthThanSalaryDtls4`, {
  PANofOtherPerson: text('PAN of other person', 'अन्य व्यक्ति का पैन', { format: PAN }),
  AadhaarOfOtherPerson: text('Aadhaar No. of other person', 'अन्य व्यक्ति की आधार संख्या', { format: AADHAAR }),
  TANOfDeductor: text('TAN of the deductor', 'कटौतीकर्ता का टैन', { format: TAN }),
  TaxDeductedIncome: amount(
    'Deducted in the hands of other person: income',
    'अन्य व्यक्ति के हाथों में काटा गया टीडीएस: आय',
  ),
  TaxDeductedTDS: amount(
    'Deducted in the hands of other person: TDS',
    'अन्य व्यक्ति के हाथों में काटा गया टीडीएस: राशि',
  ),
  TaxClaimedOwnHands: amount(
    'TDS credit claimed this year in own hands',
    'इस वर्ष टीडीएस क्रेडिट का दावा: स्वयं के हाथों में',
  ),
  GrossAmount: amount(
    'Corresponding receipt offered: gross amount',
    'कर के लिए प्रस्तुत तत्संबंधी प्राप्ति: सकल राशि',
  ),
  HeadOfIncome: text(
    'Corresponding receipt offered: head of income',
    'कर के लिए प्रस्तुत तत्संबंधी प्राप्ति: आय का शीर्ष',
    { length: 125 },
  ),
  AmtCarriedFwd: amount('TDS credit carried forward', 'अग्रनीत टीडीएस क्रेडिट'),
});

export const TDSOthThanSalaryDtls5 = table('TDSOthThanSalaryDtls5', `${PLACE}.TDSOthThanSalaryDtls5`, {
  PANofOtherPerson: text('PAN of other person', 'अन्य व्यक्ति का पैन', { format: PAN }),
  AadhaarOfOtherPerson: text('Aadhaar No. of other person', 'अन्य व्यक्ति की आधार संख्या', { format: AADHAAR }),
  TANOfDeductor: text('TAN of the deductor', 'कटौतीकर्ता का टैन', { format: TAN }),
  DeductedYr: text('Financial year in which deducted', 'वित्तीय वर्ष जिसमें टीडीएस काटा गया', { length: 125 }),
  BroughtFwdTDSAmt: amount('TDS brought forward', 'आगे लाया गया टीडीएस'),
  TaxClaimedOwnHands: amount(
    'TDS credit claimed this year in own hands',
    'इस वर्ष टीडीएस क्रेडिट का दावा: स्वयं के हाथों में',
  ),
  GrossAmount: amount(
    'Corresponding receipt offered: gross amount',
    'कर के लिए प्रस्तुत तत्संबंधी प्राप्ति: सकल राशि',
  ),
  HeadOfIncome: text(
    'Corresponding receipt offered: head of income',
    'कर के लिए प्रस्तुत तत्संबंधी प्राप्ति: आय का शीर्ष',
    { length: 125 },
  ),
  AmtCarriedFwd: amount('TDS credit carried forward', 'अग्रनीत टीडीएस क्रेडिट'),
});

export const TDS3onOthThanSalDtls = table('TDS3onOthThanSalDtls', `${PLACE}.TDS3onOthThanSalDtls`, {
  TDSCreditName: oneOf(
    'TDS credit relating to self / other person',
    'स्वयं का या अन्य व्यक्ति का टीडीएस क्रेडिट',
    TDSCREDIT_NAME,
    { key: 'TDSCreditName', sharesKey: true },
  ),
  PANofOtherPerson: text('PAN of other person', 'अन्य व्यक्ति का पैन', { format: PAN }),
  AadhaarOfOtherPerson: text('Aadhaar No. of other person', 'अन्य व्यक्ति की आधार संख्या', { format: AADHAAR }),
  PANOfBuyerTenant: text('PAN of the buyer, tenant or payer', 'क्रेता, किराएदार या भुगतानकर्ता का पैन', {
    format: PAN,
  }),
  AadhaarOfBuyerTenant: text(
    'Aadhaar No. of the buyer, tenant or payer',
    'क्रेता, किराएदार या भुगतानकर्ता की आधार संख्या',
    { format: AADHAAR },
  ),
  DeductedYr: text(
    'Unclaimed TDS brought forward: financial year in which deducted',
    'आगे लाया गया टीडीएस जिसका दावा नहीं हुआ: वित्तीय वर्ष जिसमें काटा गया',
    { length: 125 },
  ),
  BroughtFwdTDSAmt: amount(
    'Unclaimed TDS brought forward: amount',
    'आगे लाया गया टीडीएस जिसका दावा नहीं हुआ: राशि',
  ),
  TaxDeductedOwnHands: amount(
    'TDS of the financial year 2023-24: deducted in own hands',
    'वित्तीय वर्ष 2023-24 में स्वयं के हाथों में काटा गया टीडीएस',
  ),
  TaxDeductedIncome: amount(
    'Deducted in the hands of other person: income',
    'अन्य व्यक्ति के हाथों में काटा गया टीडीएस: आय',
  ),
  TaxDeductedTDS: amount(
    'Deducted in the hands of other person: TDS',
    'अन्य व्यक्ति के हाथों में काटा गया टीडीएस: राशि',
  ),
  TaxClaimedOwnHands: amount(
    'TDS credit claimed this year: in own hands',
    'इस वर्ष टीडीएस क्रेडिट का दावा: स्वयं के हाथों में',
  ),
  TaxClaimedIncome: amount('Claimed in the hands of other person: income', 'अन्य व्यक्ति के हाथों में दावा: आय'),
  TaxClaimedTDS: amount('Claimed in the hands of other person: TDS', 'अन्य व्यक्ति के हाथों में दावा: टीडीएस'),
  TaxClaimedSpouseOthPrsnPAN: text(
    'Claimed in the hands of other person: PAN',
    'अन्य व्यक्ति के हाथों में दावा: पैन',
    { format: PAN },
  ),
  TaxClaimedSpouseOthPrsnAadhaar: text(
    'Claimed in the hands of other person: Aadhaar No.',
    'अन्य व्यक्ति के हाथों में दावा: आधार संख्या',
    { format: AADHAAR },
  ),
  GrossAmount: amount(
    'Corresponding receipt offered: gross amount',
    'कर के लिए प्रस्तुत तत्संबंधी प्राप्ति: सकल राशि',
  ),
  HeadOfIncome: choice(
    'Corresponding receipt offered: head of income',
    'कर के लिए प्रस्तुत तत्संबंधी प्राप्ति: आय का शीर्ष',
    HEAD_OF_INCOME_2,
  ),
  AmtCarriedFwd: amount('TDS credit carried forward', 'अग्रनीत टीडीएस क्रेडिट'),
});
