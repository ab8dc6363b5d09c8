/*
 * Turns the page of Schedule IE 4 into its preview as is.
 */
import { preview } from '../../define';
import schedule from '../one_page_modules1_itr7/schedule_ie_4_itr7';

export default preview('preview_screens_2_itr7/preview_schedule_ie4_itr7', schedule);
