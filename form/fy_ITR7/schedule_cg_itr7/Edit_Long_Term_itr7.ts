/*
 * Builds the edit page from the long-term page, under its own path.
 */
import { like } from '../../define';
import add from './Schedule_CG_Long_Term_itr7';

export default like(add, 'schedule_cg_itr7/Edit_Long_Term_itr7');
