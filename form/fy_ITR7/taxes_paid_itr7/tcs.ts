import { amount, choice, oneOf, table, text, type OptionList } from '../../define';
import { PAN, TAN } from '../../formats';

const PLACE = 'ITRForm7.ScheduleTCS';

const TCSCREDIT_NAME: OptionList = {
  name: 'tcscredit-name-11',
  options: [
    ['S', 'Self', 'स्वयं'],
    ['O', 'Other person', 'अन्य व्यक्ति'],
  ],
};

const DEDUCTED_YR: OptionList = {
  name: 'deducted-yr-11',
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

export const TCSSalaryDtls = table('TCSSalaryDtls', `${PLACE}.TCSSalaryDtls`, {
  TCSCreditName: oneOf(
    'TCS credit relating to self / other person',
    'स्वयं का या अन्य व्यक्ति का टीसीएस क्रेडिट',
    TCSCREDIT_NAME,
    { key: 'TCSCreditName' },
  ),
  PANofOtherPerson: text('PAN of other person', 'अन्य व्यक्ति का पैन', { format: PAN }),
  TANOfDeductor: text('TAN of the collector', 'संग्रहकर्ता का टैन', { format: TAN }),
  DeductedYr: choice(
    'Unclaimed TCS brought forward: financial year in which collected',
    'आगे लाया गया टीसीएस जिसका दावा नहीं हुआ: वित्तीय वर्ष जिसमें संगृहीत हुआ',
    DEDUCTED_YR,
  ),
  BroughtFwdTCSAmt: amount(
    'Unclaimed TCS brought forward: amount',
    'आगे लाया गया टीसीएस जिसका दावा नहीं हुआ: राशि',
  ),
  TaxCollectedOwnHands: amount(
    'TCS of the financial year 2023-24: collected in own hands',
    'वित्तीय वर्ष 2023-24 में स्वयं के हाथों में संगृहीत टीसीएस',
  ),
  TaxCollectedOwnHandsSec5A: amount(
    'TCS of the financial year 2023-24: collected in the hands of other person',
    'वित्तीय वर्ष 2023-24 में अन्य व्यक्ति के हाथों में संगृहीत टीसीएस',
  ),
  TaxClaimedOwnHands: amount(
    'TCS credit claimed this year: in own hands',
    'इस वर्ष टीसीएस क्रेडिट का दावा: स्वयं के हाथों में',
  ),
  TCS: amount('Claimed in the hands of other person: TCS', 'अन्य व्यक्ति के हाथों में दावा: टीसीएस'),
  PANOfBuyerTenant: text('Claimed in the hands of other person: PAN', 'अन्य व्यक्ति के हाथों में दावा: पैन', {
    format: PAN,
  }),
  CarryFwdTCS: amount('TCS credit carried forward', 'अग्रनीत टीसीएस क्रेडिट'),
});
