/*
 * Reuses the page for adding a house under the key for editing one.
 */
import { like } from '../../define';
import add from './property';

export default like(add, 'schedule_hp_itr7/edit_house_property_itr7');
