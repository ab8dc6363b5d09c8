/*
 * Exports the preview of the lost-exemption page, under the path which that page names as its
 * review.
 */
import { preview } from '../define';
import part from './lost-exemption';

export default preview('new_schedules_itr7/preview_sch_partb_ti3_itr7', part);
