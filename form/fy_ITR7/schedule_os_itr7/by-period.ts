import { amount, checkLine, entity } from '../../define';

const PLACE = 'ITRForm7.ScheduleOS.ByPeriod';

export const IncFrmLottery = entity('IncFrmLottery', `${PLACE}.IncFrmLottery`, {
  Upto15Of6: amount(
    'Winnings from lotteries, crossword puzzles, races, card games, gambling, betting etc. [2a(i)]: up to 15 June',
    'लॉटरी, वर्ग पहेली, दौड़, ताश के खेल, जुए, दाँव आदि से जीत [2a(i)]: 15 जून तक',
  ),
  Up16Of6To15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
  Temp_Autopopulate: checkLine({ silent: true }),
});

export const IncFrmOnGames = entity('IncFrmOnGames', `${PLACE}.IncFrmOnGames`, {
  Upto15Of6: amount(
    'Winnings from online games [2a(ii)]: up to 15 June',
    'ऑनलाइन खेलों से जीत [2a(ii)]: 15 जून तक',
  ),
  Up16Of6To15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
  Temp_Autopopulate: checkLine({ silent: true }),
});

export const DividendIncUs115BBDA = entity('DividendIncUs115BBDA', `${PLACE}.DividendIncUs115BBDA`, {
  Upto15Of6: amount('Dividend income [1a(i)]: up to 15 June', 'लाभांश आय [1a(i)]: 15 जून तक'),
  Up16Of6To15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
  Temp_Autopopulate: checkLine({ silent: true }),
  Temp_All115BBDA_Compared_WithQuarterlyDetails: checkLine({ silent: true }),
  Temp_115BB_Dtaa: checkLine({ silent: true }),
  Temp_115BBInc_LessDtaa: checkLine({ silent: true }),
  Temp_SumOfAllQuaters_1: checkLine({ silent: true }),
  Temp_115BB_Compared_WithQuarterlyDetails: checkLine({ silent: true }),
});

export const DividendIncUs115A1ai = entity('DividendIncUs115A1ai', `${PLACE}.DividendIncUs115A1ai`, {
  Upto15Of6: amount(
    'Dividend income under section 115A(1)(a)(i) at 20 % (including pass-through income): up to 15 June',
    'धारा 115क(1)(क)(i) के अधीन 20 % पर लाभांश आय (पास-थ्रू आय सहित): 15 जून तक',
  ),
  Up16Of6To15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
  Temp_Autopopulate: checkLine({ silent: true }),
});

export const DividendIncUs115A1aA = entity('DividendIncUs115A1aA', `${PLACE}.DividendIncUs115A1aA`, {
  Upto15Of6: amount(
    'Dividend income under the proviso to section 115A(1)(a)(A) at 10 % (including pass-through income): up to 15 June',
    'धारा 115क(1)(क)(क) के परंतुक के अधीन 10 % पर लाभांश आय (पास-थ्रू आय सहित): 15 जून तक',
  ),
  Up16Of6To15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
  Temp_Autopopulate: checkLine({ silent: true }),
});

export const DividendIncUs115AC = entity('DividendIncUs115AC', `${PLACE}.DividendIncUs115AC`, {
  Upto15Of6: amount(
    'Dividend income under section 115AC at 10 % (including pass-through income): up to 15 June',
    'धारा 115कग के अधीन 10 % पर लाभांश आय (पास-थ्रू आय सहित): 15 जून तक',
  ),
  Up16Of6To15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
  Temp_Autopopulate: checkLine({ silent: true }),
});

export const DividendIncUs115AD1iDiv = entity('DividendIncUs115AD1iDiv', `${PLACE}.DividendIncUs115AD1iDiv`, {
  Upto15Of6: amount(
    'Dividend income of a foreign institutional investor under section 115AD(1)(i) at 20 % (including pass-through income): up to 15 June',
    'विदेशी संस्थागत विनिधानकर्ता की धारा 115कघ(1)(i) के अधीन 20 % पर लाभांश आय (पास-थ्रू आय सहित): 15 जून तक',
  ),
  Up16Of6To15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
  Temp_Autopopulate: checkLine({ silent: true }),
});

export const DividendDTAA = entity('DividendDTAA', `${PLACE}.DividendDTAA`, {
  Upto15Of6: amount(
    'Dividend income taxable at treaty rates: up to 15 June',
    'संधि की दरों पर कर योग्य लाभांश आय: 15 जून तक',
  ),
  Up16Of6To15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  SumOfPeriods: amount('Sum of the five periods (not printed)', 'पाँच अवधियों का योग'),
  Temp_Autopopulate: checkLine({ silent: true }),
});
