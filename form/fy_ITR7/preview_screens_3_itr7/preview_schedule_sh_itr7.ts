/*
 * Previews Schedule SH, following its page in content and order.
 */
import { preview } from '../../define';
import schedule from '../la_et_sh_itr7/schedule_sh_itr7';

export default preview('preview_screens_3_itr7/preview_schedule_sh_itr7', schedule);
