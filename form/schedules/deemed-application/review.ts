/*
 * Builds the review of Schedule D from its page definition.
 */
import { preview } from '../../define';
import schedule from './page';

export default preview('schedule_d_itr7/preview_schedule_D_itr7', schedule);
