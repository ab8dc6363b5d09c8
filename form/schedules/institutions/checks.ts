/*
 * Supplies the comparison check that the page of Schedule IE-4 shows.
 */
import { checks, comparedApart } from '../../define';

export const comparedChecks = checks({ ScheduleIE_IV_Temp_InVC: comparedApart });
