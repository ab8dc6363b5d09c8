/*
 * Reuses the page for adding a former shareholder under the path for editing one, so both keep the
 * same fields.
 */
import { like } from '../../define';
import add from './during-year';

export default like(add, 'la_et_sh_itr7/Edit_details_any_time_sh');
