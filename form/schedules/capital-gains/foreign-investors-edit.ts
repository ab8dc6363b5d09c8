/*
 * Builds the edit page for securities of foreign institutional investors from the add page, under
 * its edit path.
 */
import { like } from '../../define';
import add from './foreign-investors';

export default like(add, 'schedule_cg_itr7_1/Edit_Securities_By_FII_7');
