/*
 * Builds the preview from the schedule page itself; its path must match the review entry there.
 */
import { preview } from '../../define';
import schedule from './page';

export default preview('preview_screens_3_itr7/preview_schedule_sh_itr7', schedule);
