import { all, any, checks, comparedApart, equal, greater } from '../../define';
import { mustApplyIncome } from '../../ticks';
import { ScheduleAI } from '../aggregate-income/fields';
import { OrdinaryBusiness } from './fields';

/**
 * Whether the income of a shop may be entered twice: as income of a trust from its objects, and as a taxed business.
 */
export const isInScheduleAI = all(
  mustApplyIncome,
  greater(ScheduleAI.RecptsIncidentalObj, 0),
  any(
    equal(ScheduleAI.RecptsIncidentalObj, OrdinaryBusiness.ProfBfrTaxPL),
    equal(ScheduleAI.RecptsIncidentalObj, OrdinaryBusiness.NetIncome),
  ),
);

export const sameProfit = checks({
  ScheduleBP_Temp_InScheduleAI: comparedApart,
});
