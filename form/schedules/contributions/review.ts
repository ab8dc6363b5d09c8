/*
 * Derives the preview of voluntary contributions from the page itself.
 */
import { preview } from '../../define';
import schedule from './page';

export default preview('preview_screens_1_itr7/preview_schedule_vc_itr7', schedule);
