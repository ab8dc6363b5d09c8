/*
 * Marks four checks of Schedule J as compared apart, without a condition here.
 */
import { checks, comparedApart } from '../../define';

export const comparedChecks = checks({
  ScheduleJ_A2Dtls_Temp_InBalanceSheet: comparedApart,
  ScheduleJ_A1Dtls_Temp_115BBI_val: comparedApart,
  ScheduleJ_Temp_InPartA: comparedApart,
  ScheduleJ_Temp_FirmInPartA: comparedApart,
});
