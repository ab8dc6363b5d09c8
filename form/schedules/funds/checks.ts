import { checks, silent } from '../../define';

/** Lines of the schedule for what other schedules say, too: their rules stand in form/asked-twice/funds.ts. */
export const comparedChecks = checks({
  ScheduleJ_A2Dtls_Temp_InBalanceSheet: silent,
  ScheduleJ_A1Dtls_Temp_115BBI_val: silent,
  ScheduleJ_Temp_InPartA: silent,
  ScheduleJ_Temp_FirmInPartA: silent,
});
