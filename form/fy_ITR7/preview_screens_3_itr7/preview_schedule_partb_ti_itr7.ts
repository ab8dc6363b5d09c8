/*
 * Previews Part B-TI by passing on its page without changes.
 */
import { preview } from '../../define';
import part from '../ti_tti_itr7/partb_ti_itr7';

export default preview('preview_screens_3_itr7/preview_schedule_partb_ti_itr7', part);
