/*
 * Offers the page for receipts by period under its edit address, modelled on the add page.
 */
import { like } from '../../define';
import add from './receipts-page';

export default like(add, 'schedule_os_itr7/edit_info_receipt_OS_ITR7');
