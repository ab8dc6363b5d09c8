/*
 * Reuses the page for adding a transfer under the editing path.
 */
import { like } from '../../define';
import add from './transfer';

export default like(add, 'Scheduele_VDA_itr7/Edit_details_to_Schedule_VDA_ITR7');
