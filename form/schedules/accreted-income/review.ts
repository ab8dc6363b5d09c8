/*
 * Reuses the accreted income page as a preview; `body` follows the spread so that the computation
 * replaces the page's own body.
 */
import { preview } from '../../define';
import tax from './computation';
import schedule from './page';

export default preview('preview_screens_3_itr7/preview_schedule_115td_itr7', {
  ...schedule,
  body: tax.body,
});
