import { amount, count, entity, oneOf, shown, table, text, yesNo, type OptionList } from '../../define';

const PLACE = 'ITRForm7.ScheduleOA';

const METHOD_OF_ACCT: OptionList = {
  name: 'method-of-acct-80',
  options: [
    ['1', 'Mercantile', 'व्यापारिक'],
    ['2', 'Cash', 'नकद'],
  ],
};

const VAL_RAW_MATERIAL: OptionList = {
  name: 'val-raw-material-80',
  options: [
    ['1', 'Cost or market rates, whichever is less', 'लागत या बाज़ार दर, जो भी कम हो'],
    ['2', 'Cost', 'लागत'],
    ['3', 'Market rate', 'बाज़ार दर'],
  ],
};

export const NatureOfBusiness = table('NatureOfBusiness', `${PLACE}.NatureOfBusiness`, {
  Code: text('Code of the nature of business (list below)', 'कारबार की प्रकृति का कोड', { length: 125 }),
  DispCode: shown('Code'),
  TradeName1: text(
    'Trade name of the proprietorship or business, if any',
    'एकल स्वामित्व या कारबार का व्यापार नाम, यदि कोई हो',
    { length: 125 },
  ),
});

export const Questions = entity('', PLACE, {
  IncUnHeadBPFlag: yesNo(
    'Do you have any income under the head business and profession?',
    'क्या कारबार या वृत्ति के शीर्ष के अधीन संगठन की कोई आय है?',
  ),
  MethodOfAcct: oneOf(
    'Method of accounting employed in the previous year',
    'पूर्ववर्ष में अपनाई गई लेखा पद्धति',
    METHOD_OF_ACCT,
  ),
  ChangeInAcctMethFlg: yesNo(
    'Is there any change in method of accounting?',
    'क्या लेखा पद्धति में कोई परिवर्तन हुआ है?',
  ),
  ChngStockValMetFlg: yesNo(
    'Is there any change in stock valuation method?',
    'क्या स्टॉक के मूल्यांकन की पद्धति में कोई परिवर्तन हुआ है?',
  ),
});

export const ScheduleOA = entity('ScheduleOA', PLACE, {
  NumberOfBranches: count('Number of branches', 'शाखाओं की संख्या'),
  ProfDeviatDueAcctMeth: amount(
    'Effect on the profit because of deviation, if any, from the income computation and disclosure standards notified under section 145(2)',
    'धारा 145(2) के अधीन अधिसूचित आय संगणना और प्रकटीकरण मानकों से विचलन, यदि कोई हो, के कारण लाभ पर प्रभाव',
    { signed: true },
  ),
});

export const MethodOfValClgStk = entity('MethodOfValClgStk', `${PLACE}.MethodOfValClgStk`, {
  ValRawMaterial: oneOf(
    'Method of valuation of closing stock: raw material',
    'अंतिम स्टॉक के मूल्यांकन की पद्धति: कच्चा माल',
    VAL_RAW_MATERIAL,
  ),
  ValFinishedGoods: oneOf(
    'The same: finished goods',
    'अंतिम स्टॉक के मूल्यांकन की पद्धति: तैयार माल',
    VAL_RAW_MATERIAL,
  ),
  EffectOnPL: amount(
    'Effect on the profit or loss because of deviation, if any, from the method of valuation prescribed under section 145A',
    'धारा 145क के अधीन विहित मूल्यांकन पद्धति से विचलन, यदि कोई हो, के कारण लाभ या हानि पर प्रभाव',
    { signed: true },
  ),
});
