/*
 * Lets the Schedule FSI page serve as its own preview.
 */
import { preview } from '../../define';
import schedule from '../schedule_fsi_itr7/schedule_FSI_itr7';

export default preview('preview_screens_3_itr7/preview_schedule_fsi_itr7', schedule);
