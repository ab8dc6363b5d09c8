/*
 * Builds the review of Schedule DA from its page definition.
 */
import { preview } from '../../define';
import schedule from './taxed-page';

export default preview('IA_DA_schedule_ITR7/preview_schedule_DA_itr7', schedule);
