import { amount, entity, yesNo } from '../../define';

const PLACE = 'ITRForm7.ScheduleIE1';

export const ScheduleIE_I = entity('ScheduleIE_I', `${PLACE}.ScheduleIE_I`, {
  TotRcptVoluntaryContr: amount(
    'Total receipts including any voluntary contribution',
    'स्वैच्छिक अंशदान सहित कुल प्राप्तियाँ',
  ),
  AppIncTwrdsObjInstn: amount(
    'Application of income towards the objects of the institution',
    'संस्था के उद्देश्यों के लिए आय का उपयोजन',
  ),
  AccmltnOfInc: amount('Accumulation of income', 'आय का संचय'),
});

export const ScheduleIE_II = entity('ScheduleIE_II', 'ITRForm7.ScheduleIE2.ScheduleIE_II', {
  TotRcptVoluntaryContr: amount(
    'Total receipts including any voluntary contribution',
    'स्वैच्छिक अंशदान सहित कुल प्राप्तियाँ',
  ),
  AppIncTwrdsObjInstn: amount(
    'Application of income towards the objects of the institution',
    'संस्था के उद्देश्यों के लिए आय का उपयोजन',
  ),
  AccmltnOfInc: amount('Accumulation of income', 'आय का संचय'),
});

export const Questions = entity('', 'ITRForm7.ScheduleIE2', {
  AnyIncomeTaxable: yesNo('Do you have any income which is taxable?', 'क्या संगठन की कोई कर योग्य आय है?'),
  HPIncome: yesNo('Income from house property (fill Schedule HP)', 'गृह संपत्ति से आय (अनुसूची एचपी भरें)'),
  BPIncome: yesNo(
    'Profits and gains of business or profession (fill Schedule BP)',
    'कारबार या वृत्ति के लाभ और अभिलाभ (अनुसूची बीपी भरें)',
  ),
  CGIncome: yesNo('Capital gains (fill Schedule CG)', 'पूंजी अभिलाभ (अनुसूची सीजी भरें)'),
  OSIncome: yesNo('Income from other sources (fill Schedule OS)', 'अन्य स्रोतों से आय (अनुसूची ओएस भरें)'),
});
