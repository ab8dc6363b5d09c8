import { days } from '../../../law/year';
import { all, greater, not, atMost } from '../../define';
import { Applicable_139_8A } from '../../updated-return/fields';
import { isUpdated } from '../../updated-return/totals';
import { isFiledBefore } from '../../updated-return/totals';
import { TaxPayment } from './fields';

/** No earlier return can have claimed it, also none that answered a notice: it may be the tax on the updated one. */
export const isOfUpdatedReturn = all(
  isUpdated,
  greater(TaxPayment.DateDep, days.lastForLateAndRevised),
  not(all(isFiledBefore, atMost(TaxPayment.DateDep, Applicable_139_8A.OrigRetFiledDate))),
);
