/*
 * Keeps the schedule page's title and settings but shows the add page's body.
 */
import { preview } from '../../define';
import tax from '../schedule_115td/add_schedule_115td';
import schedule from '../schedule_115td/schedule_115td_itr7';

export default preview('preview_screens_3_itr7/preview_schedule_115td_itr7', {
  ...schedule,
  body: tax.body,
});
