/*
 * Reuses the page for adding such a challan as its edit page.
 */
import { like } from '../define';
import add from './tax-not-claimed';

export default like(add, 'schedule_1398a_itr7/edit_tax_140B2_itr7');
