/*
 * Previews Schedule EC straight from the page that defines it.
 */
import { preview } from '../../define';
import schedule from '../one_page_modules_itr7/schedule_ec_itr7';

export default preview('preview_screens_2_itr7/preview_schedule_ec_itr7', schedule);
