/*
 * Takes the Schedule PTI page whole and registers it as preview.
 */
import { preview } from '../../define';
import schedule from '../schedule_pti_itr7/Schedule_PTI_itr7';

export default preview('preview_screens_3_itr7/preview_schedule_pti_itr7', schedule);
