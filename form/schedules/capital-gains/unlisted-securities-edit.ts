/*
 * Derives the edit page from the add page, under its own name.
 */
import { like } from '../../define';
import add from './unlisted-securities';

export default like(add, 'schedule_cg_itr7_1/Edit_Sale_Unlistd_Securities_7');
