/*
 * Derives the edit page from the add page under its own path.
 */
import { like } from '../../define';
import add from './Add_house_property_ITR7';

export default like(add, 'schedule_hp_itr7/edit_house_property_itr7');
