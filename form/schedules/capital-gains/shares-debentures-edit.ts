/*
 * Derives the edit page from the add page, under its own name.
 */
import { like } from '../../define';
import add from './shares-debentures';

export default like(add, 'schedule_cg_itr7_1/Edit_Shares_Or_Debentures_7');
