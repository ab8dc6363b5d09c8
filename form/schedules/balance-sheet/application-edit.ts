/*
 * Offers the page for application of funds under its edit path, too.
 */
import { like } from '../../define';
import add from './application';

export default like(add, 'schedule_bs_itr7/Edit_App_of_Funds_BS_ITR7');
