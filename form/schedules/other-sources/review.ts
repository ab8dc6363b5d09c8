/*
 * Assembles a preview from the schedule page's settings, replacing its body with normal-rate,
 * special-rate, net-income and receipt elements, in order.
 */
import { preview } from '../../define';
import { specialRates } from './special-rates';
import schedule, { netIncome } from './page';
import { normalIncome } from './normal-rates';
import { allReceipts } from './receipts';

export default preview('preview_screens_2_itr7/preview_schedule_os_itr7', {
  ...schedule,
  body: [...normalIncome, ...specialRates, netIncome, allReceipts],
});
