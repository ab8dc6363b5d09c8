/*
 * Builds a preview from the definition of the personal information page, under its own path.
 */
import { preview } from '../../define';
import particulars from './personal_info_139_8a_itr7';

export default preview('schedule_1398a_itr7/preview_pl_139_8a_itr7', particulars);
