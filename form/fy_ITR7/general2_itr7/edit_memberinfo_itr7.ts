/*
 * Derives the member edit page from the add page under its own path.
 */
import { like } from '../../define';
import add from './add_memberinfo_itr7';

export default like(add, 'general2_itr7/edit_memberinfo_itr7');
