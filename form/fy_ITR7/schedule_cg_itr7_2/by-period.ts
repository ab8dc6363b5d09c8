import { amount, entity } from '../../define';

const PLACE = 'ITRForm7.ScheduleCG.ByPeriod';

export const ShortTermUnder15Per = entity('ShortTermUnder15Per', `${PLACE}.ShortTermUnder15Per`, {
  Upto15Of6: amount(
    'Short-term capital gains taxable at 15% (5 vi of Schedule CYLA): up to 15 June',
    '15 % पर कर योग्य अल्पकालिक पूंजी अभिलाभ (अनुसूची सीवाईएलए की पंक्ति 5 vi): 15 जून तक',
  ),
  Upto15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  Temp_Autopopulate: amount('Gain to be spread (not printed)', 'अवधियों में बाँटा जाने वाला अभिलाभ'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
});

export const ShortTermUnder30Per = entity('ShortTermUnder30Per', `${PLACE}.ShortTermUnder30Per`, {
  Upto15Of6: amount(
    'Short-term capital gains taxable at 30% (5 vii of Schedule CYLA): up to 15 June',
    '30 % पर कर योग्य अल्पकालिक पूंजी अभिलाभ (अनुसूची सीवाईएलए की पंक्ति 5 vii): 15 जून तक',
  ),
  Upto15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  Temp_Autopopulate: amount('Gain to be spread (not printed)', 'अवधियों में बाँटा जाने वाला अभिलाभ'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
});

export const ShortTermUnderAppRate = entity('ShortTermUnderAppRate', `${PLACE}.ShortTermUnderAppRate`, {
  Upto15Of6: amount(
    'Short-term capital gains taxable at applicable rates (5 viii of Schedule CYLA): up to 15 June',
    'लागू दरों पर कर योग्य अल्पकालिक पूंजी अभिलाभ (अनुसूची सीवाईएलए की पंक्ति 5 viii): 15 जून तक',
  ),
  Upto15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  Temp_Autopopulate: amount('Gain to be spread (not printed)', 'अवधियों में बाँटा जाने वाला अभिलाभ'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
});

export const ShortTermUnderDTAARate = entity('ShortTermUnderDTAARate', `${PLACE}.ShortTermUnderDTAARate`, {
  Upto15Of6: amount(
    'Short-term capital gains taxable at treaty rates (5 ix of Schedule CYLA): up to 15 June',
    'संधि की दरों पर कर योग्य अल्पकालिक पूंजी अभिलाभ (अनुसूची सीवाईएलए की पंक्ति 5 ix): 15 जून तक',
  ),
  Upto15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  Temp_Autopopulate: amount('Gain to be spread (not printed)', 'अवधियों में बाँटा जाने वाला अभिलाभ'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
});

export const LongTermUnder10Per = entity('LongTermUnder10Per', `${PLACE}.LongTermUnder10Per`, {
  Upto15Of6: amount(
    'Long-term capital gains taxable at 10% (5 x of Schedule CYLA): up to 15 June',
    '10 % पर कर योग्य दीर्घकालिक पूंजी अभिलाभ (अनुसूची सीवाईएलए की पंक्ति 5 x): 15 जून तक',
  ),
  Upto15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  Temp_Autopopulate: amount('Gain to be spread (not printed)', 'अवधियों में बाँटा जाने वाला अभिलाभ'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
});

export const LongTermUnder20Per = entity('LongTermUnder20Per', `${PLACE}.LongTermUnder20Per`, {
  Upto15Of6: amount(
    'Long-term capital gains taxable at 20% (5 xi of Schedule CYLA): up to 15 June',
    '20 % पर कर योग्य दीर्घकालिक पूंजी अभिलाभ (अनुसूची सीवाईएलए की पंक्ति 5 xi): 15 जून तक',
  ),
  Upto15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  Temp_Autopopulate: amount('Gain to be spread (not printed)', 'अवधियों में बाँटा जाने वाला अभिलाभ'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
});

export const LongTermUnderDTAARate = entity('LongTermUnderDTAARate', `${PLACE}.LongTermUnderDTAARate`, {
  Upto15Of6: amount(
    'Long-term capital gains taxable at treaty rates (5 xii of Schedule CYLA): up to 15 June',
    'संधि की दरों पर कर योग्य दीर्घकालिक पूंजी अभिलाभ (अनुसूची सीवाईएलए की पंक्ति 5 xii): 15 जून तक',
  ),
  Upto15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  Temp_Autopopulate: amount('Gain to be spread (not printed)', 'अवधियों में बाँटा जाने वाला अभिलाभ'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
});

export const VDATrnsfGainsUnder30Per = entity('VDATrnsfGainsUnder30Per', `${PLACE}.VDATrnsfGainsUnder30Per`, {
  Upto15Of6: amount(
    'Capital gains on transfer of virtual digital assets taxable at 30% (Schedule VDA): up to 15 June',
    'आभासी डिजिटल आस्तियों के अंतरण पर 30 % पर कर योग्य पूंजी अभिलाभ (अनुसूची वीडीए): 15 जून तक',
  ),
  Upto15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
});
