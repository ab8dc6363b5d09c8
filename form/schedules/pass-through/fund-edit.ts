/*
 * Reuses the entry page of a trust or fund under the path for editing.
 */
import { like } from '../../define';
import add from './fund';

export default like(add, 'schedule_pti_itr7/edit_pti_itr7');
