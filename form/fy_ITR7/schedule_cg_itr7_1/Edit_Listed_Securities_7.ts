/*
 * Builds the edit page from the add page under its own path.
 */
import { like } from '../../define';
import add from './Sch_CG_Listed_Securities_7';

export default like(add, 'schedule_cg_itr7_1/Edit_Listed_Securities_7');
