/*
 * Builds the edit page from the add page under its own path.
 */
import { like } from '../../define';
import add from './cg_amnt_deemed_add_page_7';

export default like(add, 'schedule_cg_itr7_2/edit_cg_amnt_demd_page_7');
