import { days } from '../../../law/year';
import { all, equal, greater } from '../../define';
import { ApplicationOfFunds } from '../balance-sheet/fields';
import { AccretedIncome } from './fields';

/** The tax is on what there was on the day of the balance sheet, and somebody has filled that in. */
export const isOfBalanceSheet = all(
  equal(AccretedIncome.SpecifiedDateUs115TD, days.yearEnds),
  greater(ApplicationOfFunds.TotalAssets, 0),
);
