import { amount, entity } from '../../define';
import { firstPeriod, laterPeriods, secondPeriod, toBeSplit } from '../../periods';

const received = (name: string) =>
  entity(name, `ITRForm7.ScheduleOS.ByPeriod.${name}`, {
    ...firstPeriod,
    Up16Of6To15Of9: secondPeriod,
    ...laterPeriods,
    SumOfPeriods: amount('Total', 'योग', { json: false }),
    ...toBeSplit,
  });

export const IncFrmLottery = received('IncFrmLottery');
export const IncFrmOnGames = received('IncFrmOnGames');
/**
 * Dividends of line 1a i. The key is named after section 115BBDA, which does not apply to dividends after March 2020.
 */
export const DividendIncUs115BBDA = received('DividendIncUs115BBDA');
export const DividendIncUs115A1ai = received('DividendIncUs115A1ai');
export const DividendIncUs115A1aA = received('DividendIncUs115A1aA');
export const DividendIncUs115AC = received('DividendIncUs115AC');
export const DividendIncUs115AD1iDiv = received('DividendIncUs115AD1iDiv');
export const DividendDTAA = received('DividendDTAA');
