/*
 * Derives the edit page from the add page, under its own name.
 */
import { like } from '../../define';
import add from './slump-sale';

export default like(add, 'schedule_cg_itr7/Schedule_CG_Slump_Sale_Edit_7');
