/*
 * Builds the edit page from the add page's title and body.
 */
import { page } from '../../define';
import add, { electoralTrust } from './add_schedule_et_itr7';

export default page('la_et_sh_itr7/edit_schedule_et_itr7', { title: add.title, body: electoralTrust() });
