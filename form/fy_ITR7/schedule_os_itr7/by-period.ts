import { amount, checkLine, entity } from '../../define';

/** One kind of income by the time of its receipt: no interest for deferred advance tax runs on it before (section 234C). */
const received = (name: string) =>
  entity(name, `ITRForm7.ScheduleOS.ByPeriod.${name}`, {
    Upto15Of6: amount('Up to 15 June', '15 जून तक'),
    Up16Of6To15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
    Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
    Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
    Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
    SumOfPeriods: amount('Total', 'योग', { json: false }),
    Left: amount('Still to be split', 'बाँटना शेष', { json: false, signed: true, forFilling: true }),
    /** What is to be split over the periods. */
    Temp_Autopopulate: checkLine({ silent: true }),
  });

export const IncFrmLottery = received('IncFrmLottery');
export const IncFrmOnGames = received('IncFrmOnGames');
/** Dividends of line 1a i; section 115BBDA, after which it is named, ended with those of March 2020. */
export const DividendIncUs115BBDA = received('DividendIncUs115BBDA');
export const DividendIncUs115A1ai = received('DividendIncUs115A1ai');
export const DividendIncUs115A1aA = received('DividendIncUs115A1aA');
export const DividendIncUs115AC = received('DividendIncUs115AC');
export const DividendIncUs115AD1iDiv = received('DividendIncUs115AD1iDiv');
export const DividendDTAA = received('DividendDTAA');
