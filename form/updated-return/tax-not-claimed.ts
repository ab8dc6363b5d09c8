/*
 * Defines the page that adds one challan to table 15, and names the separate page that edits it.
 */
import { page, section } from '../define';
import { TaxPayment2 } from './tax-fields';

export default page('schedule_1398a_itr7/add_tax_140B2_itr7', {
  title: ['Challan that the earlier return did not claim', 'चालान जिसका दावा पिछली विवरणी में नहीं था'],
  edit: 'schedule_1398a_itr7/edit_tax_140B2_itr7',
  row: TaxPayment2,
  body: [section('Challan', 'चालान', TaxPayment2)],
});
