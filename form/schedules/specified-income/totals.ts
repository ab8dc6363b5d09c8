import { sum, total } from '../../define';
import { ScheduleI } from '../accumulated-income/fields';
import { GiftsInKind } from '../funds/fields';
import { Schedule115BBI as Specified } from './fields';

/** What was accumulated, or given in kind, and neither applied nor invested as section 11(3) asks. */
export const deemedIncome = total(sum(ScheduleI.AmountDeemedUs11), sum(GiftsInKind.BalIncUs11));

/** Lines 1 to 4. The other two stand among the income of the year already. */
export const besideIncomeOfYear = total(
  Specified.DeemedIncSec1023COr113,
  Specified.DeemedIncSec111B,
  Specified.DeemedIncSec1023COr131C,
  Specified.DeemedIncSec1023COr131D,
);

/** Income of the year that lines 3 and 4 hold in place of Schedule AI. */
export const leftOutOfScheduleAI = total(
  Specified.DeemedIncSec1023COr131C,
  Specified.DeemedIncSec1023COr131D,
);
