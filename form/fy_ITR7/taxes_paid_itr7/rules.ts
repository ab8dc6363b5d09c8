import { call, column, compute, required, rules, total, warn, less, greater, any } from '../../define';
import { days_2024 } from '../../constants_2024';
import { TaxesPaid, TaxPayment } from './fields';

/** Tax paid by the last day of the financial year is advance tax, later it is self-assessment tax. */
const paidBetween = (first: string, last: string) =>
  call(
    'KeltoUtills.arraySumByDate',
    'TaxPayment',
    column(TaxPayment.Amt),
    column(TaxPayment.DateDep),
    'yyyy-mm-dd',
    first,
    last,
    'dd/mm/yyyy',
    'dd/mm/yyyy',
  );

export default rules(
  required(TaxPayment.BSRCode),
  required(TaxPayment.DateDep),
  required(TaxPayment.SrlNoOfChaln),
  required(TaxPayment.Amt),
  warn(TaxPayment.DateDep, {
    brokenWhen: any(
      less(TaxPayment.DateDep, days_2024.yearBegins),
      greater(TaxPayment.DateDep, days_2024.lastForLateAndRevised),
    ),
    says: [
      'This date lies outside the time in which tax for 2024-25 is usually paid.',
      'यह तारीख उस अवधि से बाहर है जिसमें 2024-25 का कर सामान्यतः चुकाया जाता है।',
    ],
  }),

  compute(TaxesPaid.AdvanceTax, paidBetween('01/04/2023', '31/03/2024')),
  compute(TaxesPaid.SelfAssessmentTax, paidBetween('01/04/2024', '31/12/2099')),
  compute(
    TaxesPaid.TotalTaxesPaid,
    total(TaxesPaid.AdvanceTax, TaxesPaid.TDS, TaxesPaid.TCS, TaxesPaid.SelfAssessmentTax),
  ),
);
