/*
 * Gives the page for adding other assets a second path, for editing.
 */
import { like } from '../../define';
import add from './other-assets-page';

export default like(add, 'schedule_cg_itr7_1/Sch_CG_Sale_Of_Assets_edt_7');
