/*
 * Derives the edit page from the add page, so both stay alike.
 */
import { like } from '../../define';
import add from './add_schedule_115td';

export default like(add, 'schedule_115td/edit_schedule_115td');
