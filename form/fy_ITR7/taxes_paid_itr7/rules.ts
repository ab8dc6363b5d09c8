import { days } from '../../../law/year';
import {
  atLeast,
  check,
  compute,
  en,
  formula,
  hi,
  isFilled,
  less,
  rules,
  sum,
  sumBetween,
  total,
} from '../../define';
import { challanRules } from './challan';
import { CertificatesByKind, ScheduleTDS3, TaxesPaid, TaxPayment } from './fields';
import { TCSSalaryDtls } from './tcs';
import {
  TDS3onOthThanSalDtls,
  TDSOthThanSalaryDtls,
  TDSOthThanSalaryDtls2,
  TDSOthThanSalaryDtls4,
  TDSOthThanSalaryDtls5,
} from './tds';

export default rules(
  ...challanRules(TaxPayment),
  check(TaxPayment.DateDep, {
    when: isFilled(TaxPayment.DateDep),
    brokenWhen: less(TaxPayment.DateDep, days.yearBegins),
    says: [
      `Tax for this return is paid from ${en(days.yearBegins)}. An earlier challan belongs to an earlier year.`,
      `इस विवरणी का कर ${hi(days.yearBegins)} से चुकाया जाता है। इससे पहले का चालान पिछले वर्ष का है।`,
    ],
  }),

  // What is paid by the last day of the year is advance tax (section 211), later it is self-assessment tax (140A).
  compute(
    TaxesPaid.AdvanceTax,
    sumBetween(TaxPayment.Amt, TaxPayment.DateDep, days.yearBegins, days.yearEnds),
  ),
  compute(
    TaxesPaid.SelfAssessmentTax,
    sum(TaxPayment.Amt, atLeast(TaxPayment.DateDep, days.assessmentBegins)),
  ),
  // Only what is claimed in own hands is paid for this return (section 199).
  compute(
    CertificatesByKind.claimed,
    total(
      sum(TDSOthThanSalaryDtls2.TaxClaimedOwnHands),
      sum(TDSOthThanSalaryDtls4.TaxClaimedOwnHands),
      sum(TDSOthThanSalaryDtls5.TaxClaimedOwnHands),
    ),
  ),
  compute(ScheduleTDS3.TotalTDS3OnOthThanSal, sum(TDS3onOthThanSalDtls.TaxClaimedOwnHands)),
  compute(
    TaxesPaid.TDS,
    formula`${sum(TDSOthThanSalaryDtls.TaxClaimedOwnHands)} + ${CertificatesByKind.claimed} + ${ScheduleTDS3.TotalTDS3OnOthThanSal}`,
  ),
  compute(TaxesPaid.TCS, sum(TCSSalaryDtls.TaxClaimedOwnHands)),
);
