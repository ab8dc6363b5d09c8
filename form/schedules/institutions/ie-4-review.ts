/*
 * Makes the review of Schedule IE-4 from its page definition.
 */
import { preview } from '../../define';
import schedule from './ie-4-page';

export default preview('preview_screens_2_itr7/preview_schedule_ie4_itr7', schedule);
