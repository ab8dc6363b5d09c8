import { days } from '../../../law/year';
import { all, equal, greater } from '../../define';
import { ApplicationOfFunds } from '../balance-sheet/fields';
import { AccretedIncome } from './fields';

/** Whether the specified date is the date of the balance sheet, and the balance sheet is filled in. */
export const isOfBalanceSheet = all(
  equal(AccretedIncome.SpecifiedDateUs115TD, days.yearEnds),
  greater(ApplicationOfFunds.TotalAssets, 0),
);
