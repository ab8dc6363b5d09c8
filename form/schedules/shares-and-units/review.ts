/*
 * Builds the preview of Schedule 112A from the page definition in './page'.
 */
import { preview } from '../../define';
import schedule from './page';

export default preview('schedule_112a_itr7/Schedule_112A_Preview_ITR7', schedule);
