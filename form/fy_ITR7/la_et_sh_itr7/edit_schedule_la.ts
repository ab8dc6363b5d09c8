/*
 * Derives the edit page from the add page, under another path.
 */
import { like } from '../../define';
import add from './add_schedule_la_itr7';

export default like(add, 'la_et_sh_itr7/edit_schedule_la');
