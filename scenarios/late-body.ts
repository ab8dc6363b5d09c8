import { body } from './professional-association';
import { row, type Scenario } from './scenario';

/** What it paid three weeks after the due date changes nothing in the interest for lateness (section 234A(1)). */
export default {
  title: 'A body that paid and filed after the due date',
  today: '2024-12-05',
  answers: {
    ...body,
    IncomeTaxSec: '12',
    FilingStatus_SecExemptionClaimed: '42',
    Incomes_other: true,
    IncOthThanOwnRaceHorse_InterestDeposits: 650000,
    TaxPayment: [
      row('TaxPayment', { BSRCode: '0004329', DateDep: '2024-08-20', SrlNoOfChaln: '00127', Amt: 60000 }),
    ],
  },

  comes: {
    // 12,500 + 20 % of 1,50,000, and cess
    ComputationOfTaxLiability_NetTaxLiability: 44200,
    // August to December on all of it
    IntrstPay_IntrstPayUs234A: 2210,
    // April to August; the payment covered tax, interest and fee
    IntrstPay_IntrstPayUs234B: 2210,
    // 3 % of 6,600, 19,800 and 33,100, and 1 % of 44,200
    IntrstPay_IntrstPayUs234C: 2227,
    IntrstPay_LateFilingFee234F: 5000,
    Refund_RefundDue: 4150,
  },

  mistakes: [],
} satisfies Scenario;
