/*
 * Previews Schedule 112A from its own page, left as it is.
 */
import { preview } from '../../define';
import schedule from './schedule_112A_itr7';

export default preview('schedule_112a_itr7/Schedule_112A_Preview_ITR7', schedule);
