/*
 * Builds the page for editing a holding from the shared builder.
 */
import { holding } from './unlisted-shares';

export default holding('edit_unlisted_equity_itr7', 'text_11091');
