import { body } from './professional-association';
import { paid, type Scenario } from './scenario';

/** A payment after the due date does not reduce the interest for filing late (section 234A(1)). */
export default {
  title: 'A body that paid most of its tax, and filed, after the due date',
  today: '2024-12-05',
  answers: {
    ...body,
    IncomeTaxSec: '12',
    FilingStatus_SecExemptionClaimed: '42',
    Incomes_other: true,
    IncOthThanOwnRaceHorse_InterestDeposits: 650000,
    TaxPayment: [paid('2024-07-10', '00127', 10000), paid('2024-08-20', '00128', 60000)],
  },

  expected: {
    // 12,500 on the first 5 lakh, and 20 % of the other 1,50,000, and cess
    ComputationOfTaxLiability_NetTaxLiability: 44200,
    // 1 % a month from August to December on the 34,200 that were unpaid on 31 July
    IntrstPay_IntrstPayUs234A: 1710,
    // Interest for late instalments: 3 % of 6,600, 19,800 and 33,100, missing in June, September and December, and 1 %
    // of 44,200, missing in March
    IntrstPay_IntrstPayUs234C: 2227,
    // 1 % a month from April to July on 44,200. The first payment covers interest of 3,995 and 6,005 of the tax, so for
    // August interest is due only on the remaining 38,100.
    IntrstPay_IntrstPayUs234B: 2149,
    IntrstPay_LateFilingFee234F: 5000,
    Refund_RefundDue: 14710,
  },

  mistakes: [],
} satisfies Scenario;
