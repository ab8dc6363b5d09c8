/*
 * Reuses the entry page of Schedule J unchanged as its preview.
 */
import { preview } from '../../define';
import schedule from '../one_page_modules_itr7/schedule_j_itr7';

export default preview('preview_screens_1_itr7/preview_schedule_j_itr7', schedule);
