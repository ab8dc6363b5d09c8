/*
 * Reuses the sale page under the path for editing an existing row.
 */
import { like } from '../../define';
import add from './sale';

export default like(add, 'schedule_112a_itr7/edit_schedule_112A_itr7');
