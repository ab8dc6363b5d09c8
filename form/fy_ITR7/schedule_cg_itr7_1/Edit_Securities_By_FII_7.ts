/*
 * Builds the edit page from the add page under its own path.
 */
import { like } from '../../define';
import add from './Sch_CG_Securities_By_FII_7';

export default like(add, 'schedule_cg_itr7_1/Edit_Securities_By_FII_7');
