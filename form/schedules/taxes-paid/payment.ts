import { links, page, section, shownWhen } from '../../define';
import { TaxesPaid, TaxPayment } from './fields';
import { isOfUpdatedReturn } from './totals';

export default page('taxes_paid_itr7/add_it_itr7', {
  title: ['Tax payment', 'कर भुगतान'],
  edit: 'taxes_paid_itr7/edit_it_itr7',
  row: TaxPayment,
  body: [
    section(
      'Details of the payment',
      'भुगतान के ब्यौरे',
      TaxPayment.BSRCode,
      TaxPayment.DateDep,
      TaxPayment.SrlNoOfChaln,
      TaxPayment.Amt,
      shownWhen(isOfUpdatedReturn, links({ page: 'Schedule_ATI_ITR7' })),
    ),
    section(
      'Taxes paid with this payment',
      'इस भुगतान सहित चुकाए गए कर',
      TaxesPaid.AdvanceTax,
      TaxesPaid.SelfAssessmentTax,
      TaxesPaid.TotalTaxesPaid,
    ),
  ],
});
