/*
 * Makes the review of Schedule IE-2 from its page definition.
 */
import { preview } from '../../define';
import schedule from './ie-2-page';

export default preview('preview_screens_2_itr7/preview_schedule_ie2_itr7', schedule);
