/*
 * Builds the preview of Schedule 115BBI from the page definition in './page'.
 */
import { preview } from '../../define';
import schedule from './page';

export default preview('new_schedules_itr7/preview_schedule_115BBI_itr7', schedule);
