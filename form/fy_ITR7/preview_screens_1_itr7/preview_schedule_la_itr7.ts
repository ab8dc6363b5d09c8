/*
 * Previews Schedule LA from its add page, with nothing altered.
 */
import { preview } from '../../define';
import details from '../la_et_sh_itr7/add_schedule_la_itr7';

export default preview('preview_screens_1_itr7/preview_schedule_la_itr7', details);
