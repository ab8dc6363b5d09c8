/*
 * Builds the preview from the same page definition that serves for entry.
 */
import { preview } from '../../define';
import schedule from './nature-page';

export default preview('preview_screens_2_itr7/preview_schedule_oa_itr7', schedule);
