/*
 * Gives the page for bonds a second address for editing, so that a change to the first reaches
 * both.
 */
import { like } from '../../define';
import add from './bonds';

export default like(add, 'schedule_cg_itr7/Edit_Bonds_Debentures_7');
