/*
 * Builds the edit page for income at normal rates from the add page, with a body that links to the
 * edit page for receipts.
 */
import { variantOf } from '../../define';
import add, { normalRates } from './normal-rates';

export default variantOf(add, 'schedule_os_itr7/Edit_income_normal_OS_ITR7', {
  body: normalRates('edit_info_receipt_OS_ITR7'),
});
