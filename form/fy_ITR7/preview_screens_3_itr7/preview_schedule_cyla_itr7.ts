/*
 * Previews Schedule CYLA with the same content as its page.
 */
import { preview } from '../../define';
import schedule from '../one_page_modules_itr7/Schedule_CYLA_itr7';

export default preview('preview_screens_3_itr7/preview_schedule_cyla_itr7', schedule);
