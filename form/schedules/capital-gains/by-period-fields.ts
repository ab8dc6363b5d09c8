import { amount, checkLine, entity, type Specs } from '../../define';
import { firstPeriod, laterPeriods, secondPeriod, toBeSplit } from '../../periods';

const accrued = <S extends Specs>(name: string, more: S) =>
  entity(name, `ITRForm7.ScheduleCG.ByPeriod.${name}`, {
    ...firstPeriod,
    Upto15Of9: secondPeriod,
    ...laterPeriods,
    SumOfPeriods: amount('Total', 'योग', { countedBefore: 'STCG15Per_IncOfCurYrAfterSetOff' }),
    ...more,
  });

export const ShortTermUnder15Per = accrued('ShortTermUnder15Per', toBeSplit);
export const ShortTermUnder30Per = accrued('ShortTermUnder30Per', toBeSplit);
export const ShortTermUnderAppRate = accrued('ShortTermUnderAppRate', toBeSplit);
export const ShortTermUnderDTAARate = accrued('ShortTermUnderDTAARate', toBeSplit);
export const LongTermUnder10Per = accrued('LongTermUnder10Per', toBeSplit);
export const LongTermUnder20Per = accrued('LongTermUnder20Per', toBeSplit);
export const LongTermUnderDTAARate = accrued('LongTermUnderDTAARate', toBeSplit);
/**
 * The gain that is split by period here is copied from Schedule VDA. Its key differs from those of the other rates,
 * because scripts expect this one.
 */
export const VDATrnsfGainsUnder30Per = accrued('VDATrnsfGainsUnder30Per', {
  ...toBeSplit,
  Temp_Autopopulate: checkLine({ key: 'VDATrnsfGainsUnder30Per_Temp_VDAGains', silent: true }),
});
