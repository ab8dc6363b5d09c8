/*
 * Builds the edit page from the page for bonds and debentures, under its own path.
 */
import { like } from '../../define';
import add from './Schedule_CG_Bonds_Debentures_7';

export default like(add, 'schedule_cg_itr7/Edit_Bonds_Debentures_7');
