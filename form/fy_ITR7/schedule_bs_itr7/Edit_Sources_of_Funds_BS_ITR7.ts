/*
 * Builds the edit page from the page for sources of funds, under its own path.
 */
import { like } from '../../define';
import add from './Sources_of_Funds_BS_ITR7';

export default like(add, 'schedule_bs_itr7/Edit_Sources_of_Funds_BS_ITR7');
