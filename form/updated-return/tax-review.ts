/*
 * Builds the review page from the page of additional tax.
 */
import { preview } from '../define';
import tax from './tax';

export default preview('schedule_1398a_itr7/Preview_PartB_ATI_itr7', tax);
