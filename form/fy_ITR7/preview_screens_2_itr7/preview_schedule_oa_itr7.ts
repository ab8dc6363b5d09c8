/*
 * Passes the Schedule OA page on unchanged as a preview.
 */
import { preview } from '../../define';
import schedule from '../one_page_modules1_itr7/Schedule_OA_itr7';

export default preview('preview_screens_2_itr7/preview_schedule_oa_itr7', schedule);
