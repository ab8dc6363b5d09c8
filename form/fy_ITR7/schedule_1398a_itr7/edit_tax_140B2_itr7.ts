/*
 * Builds the edit page from the add page's definition, under its own path.
 */
import { like } from '../../define';
import add from './add_tax_140B2_itr7';

export default like(add, 'schedule_1398a_itr7/edit_tax_140B2_itr7');
