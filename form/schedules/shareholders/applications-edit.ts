/*
 * Reuses the page for adding an applicant under the path for editing one, so both keep the same
 * fields.
 */
import { like } from '../../define';
import add from './applications';

export default like(add, 'la_et_sh_itr7/Edit_details_money_pending_sh');
