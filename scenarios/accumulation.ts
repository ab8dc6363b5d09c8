import trust from './charitable-trust';
import type { Scenario } from './scenario';

/**
 * The trust of charitable-trust.ts with more income than it can spend in the year: it accumulates the rest for a
 * laboratory.
 */
export default {
  title: 'A trust that applied 70 % and accumulated the rest',
  today: '2024-07-10',

  answers: {
    ...trust.answers,
    Local_OtherDonation: 3860000,
    ScheduleAI_RecptMainObj: 12140000,
    ScheduleAI_InterestIncome: null,
    Educational_Revenue: 11200000,
    Educational_Capital: null,
    AmountNotPaidPY_Revenue: null,
    TIDeductions_AmtFulfilledUs11_2: 2400000,
    TIDeductions_IsForm10Furnished: 'Y',
    TIDeductions_DateOfFurnishingForm10: '2024-06-30',
  },

  expected: {
    PartB_TI_IncToBeApplied: 16000000,
    TotalAmt_Total: 11200000,
    // 15 % of the income may be set apart without a purpose. Another 15 % are accumulated with Form 10.
    TIDeductions_AmtAccumulatedForCharitable: 2400000,
    TIDeductions_TotalDeductions: 16000000,
    PartB_TI_TotalIncome: 0,
    // No tax is due, so all advance tax is refunded.
    Refund_RefundDue: 45000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 0,
  },

  mistakes: [
    {
      title: 'The accumulation has no Form 10',
      answers: { TIDeductions_IsForm10Furnished: 'N' },
      errors: ['TIDeductions_Temp1_AmtFulfilledUs11_2'],
    },
  ],
} satisfies Scenario;
