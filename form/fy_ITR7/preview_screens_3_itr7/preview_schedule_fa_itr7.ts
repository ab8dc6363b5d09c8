/*
 * Builds the preview of Schedule FA from its unaltered page.
 */
import { preview } from '../../define';
import schedule from '../schedule_fa_itr7/Schedule_FA_itr7';

export default preview('preview_screens_3_itr7/preview_schedule_fa_itr7', schedule);
