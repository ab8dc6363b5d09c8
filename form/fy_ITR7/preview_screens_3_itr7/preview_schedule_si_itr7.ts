/*
 * Gives Schedule SI a preview made from its existing page.
 */
import { preview } from '../../define';
import schedule from '../one_page_modules1_itr7/schedule_si_itr7';

export default preview('preview_screens_3_itr7/preview_schedule_si_itr7', schedule);
