/** Income under the heads as each form of Part B-TI takes it over: before losses, which are set off in a line of their own. */
import { total } from '../../define';
import { ScheduleVDA } from '../Scheduele_VDA_itr7/vda';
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

export const lossesSetOff = total(
  TotalLossSetOff.HPlossCurYrSetoff,
  TotalLossSetOff.BusLossSetoff,
  TotalLossSetOff.OthSrcLossNoRaceHorseSetoff,
);
