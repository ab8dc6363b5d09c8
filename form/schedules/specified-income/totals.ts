import { all, equal, greater, sum, total } from '../../define';
import { TIAdditions } from '../../total-income/exempt-fields';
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

/** Free treatment or teaching has a line of its own in Part B1, 7 iii. */
export const hasSameBenefitTwice = all(
  greater(TIAdditions.IncChargeableUs12_2, 0),
  equal(TIAdditions.IncChargeableUs12_2, Specified.DeemedIncSec1023COr131C),
);
