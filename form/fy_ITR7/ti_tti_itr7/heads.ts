/** Income under the heads as each form of Part B-TI takes it over: before losses, which are set off in a line of their own. */
import { all, any, equal, total, type Field } from '../../define';
import { ScheduleVDA } from '../Scheduele_VDA_itr7/vda';
import { BusinessIncOthThanSpec } from '../schedule_bp_itr7/bp';
import { SpecBusinessInc, SpecifiedInc } from '../schedule_bp_itr7/speculative-specified';
import { LongTermCapGain, ShortTermCapGain } from '../schedule_cg_itr7_2/deemed-pass-through';
import { ScheduleHP } from '../schedule_hp_itr7/hp';
import { IncOthThanOwnRaceHorse, ScheduleOS } from '../schedule_os_itr7/os';
import {
  BusProfExclSpecProf,
  LTCG10Per,
  LTCG20Per,
  LTCGDTAARate,
  SpecifiedBusIncome,
  SpeculationIncome,
  STCG15Per,
  STCG30Per,
  STCGAppRate,
  STCGDTAARate,
  TotalLossSetOff,
} from '../one_page_modules_itr7/cyla';

/** The whole head, virtual digital assets included. */
export const businessIncome = total(
  BusProfExclSpecProf.IncOfCurYrUnderThatHead,
  SpeculationIncome.IncOfCurYrUnderThatHead,
  SpecifiedBusIncome.IncOfCurYrUnderThatHead,
  ScheduleVDA.TotalVDAOfBP,
);

export const shortTermGains = total(
  STCG15Per.IncOfCurYrUnderThatHead,
  STCG30Per.IncOfCurYrUnderThatHead,
  STCGAppRate.IncOfCurYrUnderThatHead,
  STCGDTAARate.IncOfCurYrUnderThatHead,
);

export const longTermGains = total(
  LTCG10Per.IncOfCurYrUnderThatHead,
  LTCG20Per.IncOfCurYrUnderThatHead,
  LTCGDTAARate.IncOfCurYrUnderThatHead,
);

/** What the schedule of each head comes to, below zero for a loss. */
const results = {
  HP: [ScheduleHP.IncChargeableFrmHP],
  BP: [
    BusinessIncOthThanSpec.NetIncome,
    SpecBusinessInc.AdjustedPLFrmSpecuBus,
    SpecifiedInc.NetIncome,
    ScheduleVDA.TotalVDAOfBP,
  ],
  CG: [ShortTermCapGain.TotalSTCG, LongTermCapGain.TotalLTCG, ScheduleVDA.TotalVDAOfCG],
  OS: [IncOthThanOwnRaceHorse.BalanceNoRaceHorse, ScheduleOS.IncChargeableFrmOthSrc],
};

/** Whether the head that a field names has neither income nor loss. */
export const isEmptyHead = (head: Field) =>
  any(
    ...Object.entries(results).map(([code, amounts]) =>
      all(equal(head, code), ...amounts.map((amount) => equal(amount, 0))),
    ),
  );

export const lossesSetOff = total(
  TotalLossSetOff.HPlossCurYrSetoff,
  TotalLossSetOff.BusLossSetoff,
  TotalLossSetOff.OthSrcLossNoRaceHorseSetoff,
);
