import trust from './cash-payments';
import type { Scenario } from './scenario';

const accumulated = {
  TIDeductions_AmtFulfilledUs11_2: 3000000,
  TIDeductions_IsForm10Furnished: 'Y',
  TIDeductions_DateOfFurnishingForm10: '2024-10-31',
};
const [audit] = trust.answers.AuditDetails;
const lateAudit = { ...audit, AuditDetails_AuditReportFurnishDate: '2024-10-08' };

/**
 * The trust wanted to accumulate 30 lakh for a laboratory, but filed on 20 December, after the due date, so they are
 * taxed (section 13(9)).
 */
export default {
  title: 'A trust that filed too late to accumulate',
  today: '2024-12-20',

  answers: {
    ...trust.answers,
    IncomeTaxSec: '12',
    ScheduleAI_RecptMainObj: 20000000,
    Educational_Revenue: 14000000,
    TIAdditions_AmtDsllwblUs111RWS40A3: null,
    TaxPayment: null,
  },

  expected: {
    // Income of 2 crore, less 1.4 crore spent and the 15 % that may be set apart
    PartB_TI_TotalIncome: 3000000,
    // 30 % and 4 % cess; then interest for 2 months of delay, 9 months without advance tax, and late instalments; and
    // the late fee.
    ComputationOfTaxLiability_NetTaxLiability: 936000,
    IntrstPay_IntrstPayUs234A: 18720,
    IntrstPay_IntrstPayUs234B: 84240,
    IntrstPay_IntrstPayUs234C: 47268,
    TaxPaid_BalTaxPayable: 1091230,
  },

  mistakes: [
    {
      title: 'It accumulates all the same',
      answers: accumulated,
      errors: ['TIDeductions_AmtFulfilledUs11_2'],
    },
    {
      title: 'The delay was condoned',
      answers: {
        ...accumulated,
        IncomeTaxSec: '20',
        FilingStatus_UniqueNumNoticeUs: 'CIT/2024/118',
        FilingStatus_NoticeDateUnderSec: '2024-12-10',
      },
      errors: [],
    },
    {
      title: 'It revises a return that was late',
      answers: {
        ...accumulated,
        IncomeTaxSec: '17',
        FilingStatus_ReceiptNo: '123456781011224',
        FilingStatus_OrigRetFiledDate: '2024-12-01',
      },
      errors: [],
      warnings: ['TIDeductions_AmtFulfilledUs11_2'],
    },
    {
      title: 'The audit report was furnished a day late',
      answers: { AuditDetails: [lateAudit] },
      errors: [],
      warnings: ['SecPrivisoSec10of23COr130f10Flag'],
    },
  ],
} satisfies Scenario;
