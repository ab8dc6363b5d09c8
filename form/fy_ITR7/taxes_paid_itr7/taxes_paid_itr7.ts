import { page, rowsOnPages, section, to } from '../../define';
import { TaxesPaid, TaxPayment } from './fields';

export default page('taxes_paid_itr7/taxes_paid_itr7', {
  title: ['Taxes paid', 'भुगतान किए गए कर'],
  body: [
    rowsOnPages(['Advance tax and self-assessment tax', 'अग्रिम कर और स्व-निर्धारण कर'], TaxPayment, {
      add: 'add_it_itr7',
      edit: 'edit_it_itr7',
      csv: true,
    }),
    section(
      'Totals',
      'योग',
      TaxesPaid.AdvanceTax,
      TaxesPaid.TDS,
      TaxesPaid.TCS,
      TaxesPaid.SelfAssessmentTax,
      TaxesPaid.TotalTaxesPaid,
    ),
  ],
  leave: { next: to('Return_Summary_ITR7', 'validated'), back: to('edit_contact_ITR7', 'saved') },
});
