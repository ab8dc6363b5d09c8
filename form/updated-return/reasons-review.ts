/*
 * Builds the review page from the page of particulars.
 */
import { preview } from '../define';
import particulars from './reasons';

export default preview('schedule_1398a_itr7/preview_pl_139_8a_itr7', particulars);
