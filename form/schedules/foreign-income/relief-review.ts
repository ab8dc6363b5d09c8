/*
 * Builds the preview of Schedule TR from its page definition, without a layout of its own.
 */
import { preview } from '../../define';
import schedule from './relief-page';

export default preview('preview_screens_3_itr7/preview_schedule_tr_itr7', schedule);
