/*
 * Builds the edit page for deemed gains from the add page; its path must match the edit entry in
 * deemed.ts.
 */
import { like } from '../../define';
import add from './deemed-page';

export default like(add, 'schedule_cg_itr7_2/edit_cg_amnt_demd_page_7');
