import { amount, checkLine, entity, type Specs } from '../../define';

const periods = {
  Upto15Of6: amount('Up to 15 June', '15 जून तक'),
  Upto15Of9: amount('16 June to 15 September', '16 जून से 15 सितंबर'),
  Up16Of9To15Of12: amount('16 September to 15 December', '16 सितंबर से 15 दिसंबर'),
  Up16Of12To15Of3: amount('16 December to 15 March', '16 दिसंबर से 15 मार्च'),
  Up16Of3To31Of3: amount('16 to 31 March', '16 से 31 मार्च'),
  SumOfPeriods: amount('Total', 'योग'),
};

/** Gains of one rate by the time at which they arose: no interest for deferred advance tax runs on them before (section 234C). */
const accrued = <S extends Specs>(name: string, more: S) =>
  entity(name, `ITRForm7.ScheduleCG.ByPeriod.${name}`, { ...periods, ...more });

const toBeSplit = {
  Left: amount('Still to be split', 'बाँटना शेष', { json: false, signed: true, forFilling: true }),
  /** What is to be split over the periods. */
  Temp_Autopopulate: checkLine({ silent: true }),
};

export const ShortTermUnder15Per = accrued('ShortTermUnder15Per', toBeSplit);
export const ShortTermUnder30Per = accrued('ShortTermUnder30Per', toBeSplit);
export const ShortTermUnderAppRate = accrued('ShortTermUnderAppRate', toBeSplit);
export const ShortTermUnderDTAARate = accrued('ShortTermUnderDTAARate', toBeSplit);
export const LongTermUnder10Per = accrued('LongTermUnder10Per', toBeSplit);
export const LongTermUnder20Per = accrued('LongTermUnder20Per', toBeSplit);
export const LongTermUnderDTAARate = accrued('LongTermUnderDTAARate', toBeSplit);
export const VDATrnsfGainsUnder30Per = accrued('VDATrnsfGainsUnder30Per', {});
