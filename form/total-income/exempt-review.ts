/*
 * Passes the page built in `exempt` to `preview`, under that page's `review` path.
 */
import { preview } from '../define';
import part from './exempt';

export default preview('preview_screens_3_itr7/preview_schedule_partb_ti_itr7', part);
