/*
 * Reuses the entry page of the party's details under the path for editing.
 */
import { like } from '../../define';
import add from './conditions-page';

export default like(add, 'la_et_sh_itr7/edit_schedule_la');
