/*
 * Derives the preview from the schedule page, so its content is defined once.
 */
import { preview } from '../../define';
import schedule from './page';

export default preview('Scheduele_VDA_itr7/Preview_Schedule_VDA_ITR7', schedule);
