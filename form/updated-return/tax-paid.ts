import { page, section } from '../define';
import { TaxPayment1 } from './tax-fields';

/** The page on which a challan is edited. New challans are entered here, too. */
export default page('schedule_1398a_itr7/edit_tax_140B_itr7', {
  title: ['Tax paid on the updated return', 'अद्यतन विवरणी पर चुकाया गया कर'],
  row: TaxPayment1,
  body: [section('Challan', 'चालान', TaxPayment1)],
});
