/*
 * Builds the review of Schedule ET from the details page.
 */
import { preview } from '../../define';
import details from './conditions';

export default preview('preview_screens_1_itr7/preview_schedule_et_itr7', details);
