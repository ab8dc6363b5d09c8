import {
  any,
  atLeast,
  compute,
  greater,
  less,
  required,
  rules,
  sum,
  sumBetween,
  total,
  warn,
} from '../../define';
import { days_2024 } from '../../constants_2024';
import { TaxesPaid, TaxPayment } from './fields';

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

  // Tax paid by the last day of the year is advance tax, later it is self-assessment tax.
  compute(
    TaxesPaid.AdvanceTax,
    sumBetween(TaxPayment.Amt, TaxPayment.DateDep, days_2024.yearBegins, days_2024.yearEnds),
  ),
  compute(
    TaxesPaid.SelfAssessmentTax,
    sum(TaxPayment.Amt, atLeast(TaxPayment.DateDep, days_2024.assessmentBegins)),
  ),
  compute(
    TaxesPaid.TotalTaxesPaid,
    total(TaxesPaid.AdvanceTax, TaxesPaid.TDS, TaxesPaid.TCS, TaxesPaid.SelfAssessmentTax),
  ),
);
