/*
 * Builds the edit page for equity shares from the add page, under the path which that page names
 * in its edit entry.
 */
import { like } from '../../define';
import add from './equity-shares';

export default like(add, 'schedule_cg_itr7/edit_details_equity_share_itr7');
