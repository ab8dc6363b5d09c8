/*
 * Gives the page for periods a second address for editing, with the same content.
 */
import { like } from '../../define';
import add from './by-period-page';

export default like(add, 'schedule_cg_itr7_2/edit_accrual_receipt_of_CG_7');
