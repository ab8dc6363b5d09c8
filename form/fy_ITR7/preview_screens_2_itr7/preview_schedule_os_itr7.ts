import { preview } from '../../define';
import { specialRates } from '../schedule_os_itr7/Add_Income_Special_OS_ITR7';
import schedule, { netIncome } from '../schedule_os_itr7/Schedule_OS_ITR7';
import { normalIncome } from '../schedule_os_itr7/add_income_normal_OS_ITR7';
import { allReceipts } from '../schedule_os_itr7/receipts';

/** All pages of the schedule as one. */
export default preview('preview_screens_2_itr7/preview_schedule_os_itr7', {
  ...schedule,
  body: [...normalIncome, ...specialRates, netIncome, allReceipts],
});
