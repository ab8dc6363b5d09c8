/*
 * Reuses the pass-through page under the path that its `edit` option names.
 */
import { like } from '../../define';
import add from './pass-through';

export default like(add, 'schedule_cg_itr7_2/Edit_CGpasthroughincome_7');
