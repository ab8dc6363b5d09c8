import { days } from '../../../law/year';
import { atLeast, compute, formula, rules, rupees, sum, sumBetween, total, warn } from '../../define';
import { challanRules, isPaidForYear } from './challan-fields';
import { CertificatesByKind, ScheduleTDS3, TaxesPaid, TaxPayment } from './fields';
import { Collectors } from './tcs-fields';
import {
  Payers,
  Deductors,
  TDSOthThanSalaryDtls2,
  TDSOthThanSalaryDtls4,
  TDSOthThanSalaryDtls5,
} from './tds-fields';
import { isOfUpdatedReturn } from './totals';

export default rules(
  ...challanRules(TaxPayment),
  isPaidForYear(TaxPayment),
  warn(TaxPayment.DateDep, {
    brokenWhen: isOfUpdatedReturn,
    says: [
      `Tax for the updated return belongs under section 140B: entered here, these ${rupees(TaxPayment.Amt)} make the additional tax too low. Were they paid for something else, such as a notice of demand?`,
      `अद्यतन विवरणी का कर धारा 140ख के अधीन आता है: इन ${rupees(TaxPayment.Amt)} को यहाँ भरने से अतिरिक्त कर कम निकलता है, जो सही नहीं है। क्या ये किसी और कारण से चुकाए गए, जैसे माँग के नोटिस पर?`,
    ],
  }),

  // Tax paid up to the end of the year is advance tax (section 211), later payments are self-assessment tax (section
  // 140A).
  compute(
    TaxesPaid.AdvanceTax,
    sumBetween(TaxPayment.Amt, TaxPayment.DateDep, days.yearBegins, days.yearEnds),
  ),
  compute(
    TaxesPaid.SelfAssessmentTax,
    sum(TaxPayment.Amt, atLeast(TaxPayment.DateDep, days.assessmentBegins)),
  ),
  // Only tax that the organisation claims for itself counts as paid in this return, not tax that another person claims
  // (section 199).
  compute(
    CertificatesByKind.claimed,
    total(
      sum(TDSOthThanSalaryDtls2.TaxClaimedOwnHands),
      sum(TDSOthThanSalaryDtls4.TaxClaimedOwnHands),
      sum(TDSOthThanSalaryDtls5.TaxClaimedOwnHands),
    ),
  ),
  compute(ScheduleTDS3.TotalTDS3OnOthThanSal, sum(Payers.TaxClaimedOwnHands)),
  compute(
    TaxesPaid.TDS,
    formula`${sum(Deductors.TaxClaimedOwnHands)} + ${CertificatesByKind.claimed} + ${ScheduleTDS3.TotalTDS3OnOthThanSal}`,
  ),
  compute(TaxesPaid.TCS, sum(Collectors.TaxClaimedOwnHands)),
);
