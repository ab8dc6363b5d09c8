import { sum, total } from '../../define';
import { ScheduleI } from '../accumulated-income/fields';
import { GiftsInKind } from '../funds/fields';
import { Schedule115BBI as Specified } from './fields';

/** Accumulated income and gifts in kind that were neither applied nor invested as section 11(3) requires. */
export const deemedIncome = total(sum(ScheduleI.AmountDeemedUs11), sum(GiftsInKind.BalIncUs11));

/** Lines 1 to 4. The amounts of the other two lines are already part of the income of the year. */
export const besideIncomeOfYear = total(
  Specified.DeemedIncSec1023COr113,
  Specified.DeemedIncSec111B,
  Specified.DeemedIncSec1023COr131C,
  Specified.DeemedIncSec1023COr131D,
);

/** Income of the year that is in lines 3 and 4 instead of Schedule AI. */
export const leftOutOfScheduleAI = total(
  Specified.DeemedIncSec1023COr131C,
  Specified.DeemedIncSec1023COr131D,
);
