/*
 * Gives the page for adding listed securities a second path, for editing.
 */
import { like } from '../../define';
import add from './listed-securities';

export default like(add, 'schedule_cg_itr7_1/Edit_Listed_Securities_7');
