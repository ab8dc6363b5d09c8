/*
 * Reuses the page for adding a year-end shareholder under the path for editing one, so both keep
 * the same fields.
 */
import { like } from '../../define';
import add from './at-year-end';

export default like(add, 'la_et_sh_itr7/Edit_details_previous_year_sh');
