/** Income under the heads as each form of Part B-TI takes it over: before losses, which are set off in a line of their own. */
import { about, all, any, equal, hasEntriesIn, isYes, not, total, type Field } from '../../define';
import { Incomes } from '../../schedules';
import { FilingStatus } from '../general1_itr7/fields';
import { Section13A } from '../la_et_sh_itr7/la';
import { ScheduleWizard } from '../schedule_wizard_itr7/fields';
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

/** Nothing is exempt without a claim, or once a party has broken a condition of section 13A. */
export const isAllTaxed = any(
  equal(FilingStatus.SecExemptionClaimed, 'NONE'),
  ...about(Section13A).fields.map((condition) => equal(condition, 'BROKEN')),
);

/** By head: the schedules that ask for its income, its own first, and what they come to, below zero for a loss. */
const heads = {
  HP: { schedules: [Incomes.house], results: [ScheduleHP.IncChargeableFrmHP] },
  BP: {
    schedules: [Incomes.business, ScheduleWizard.VDAFlg],
    results: [
      BusinessIncOthThanSpec.NetIncome,
      SpecBusinessInc.AdjustedPLFrmSpecuBus,
      SpecifiedInc.NetIncome,
      ScheduleVDA.TotalVDAOfBP,
    ],
  },
  CG: {
    schedules: [Incomes.gains, ScheduleWizard.VDAFlg],
    results: [ShortTermCapGain.TotalSTCG, LongTermCapGain.TotalLTCG, ScheduleVDA.TotalVDAOfCG],
  },
  OS: {
    schedules: [Incomes.other],
    results: [IncOthThanOwnRaceHorse.BalanceNoRaceHorse, ScheduleOS.IncChargeableFrmOthSrc],
  },
};

/**
 * Whether a field names a head that is taxed, but of which the return has nothing. Who claims an exemption ticks the schedules
 * of what is taxed all the same. Income may come to nothing there, as a gain does that went into bonds.
 */
export const isMissingHead = (head: Field) =>
  any(
    ...Object.entries(heads).map(([code, { schedules, results }]) =>
      all(
        equal(head, code),
        any(isAllTaxed, isYes(schedules[0])),
        ...results.map((amount) => equal(amount, 0)),
        ...schedules.map((schedule) => not(hasEntriesIn(schedule))),
      ),
    ),
  );

export const lossesSetOff = total(
  TotalLossSetOff.HPlossCurYrSetoff,
  TotalLossSetOff.BusLossSetoff,
  TotalLossSetOff.OthSrcLossNoRaceHorseSetoff,
);
