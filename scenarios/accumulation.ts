import trust from './charitable-trust';
import type { Scenario } from './scenario';

/** The trust of charitable-trust.ts in a better year: it cannot spend all at once, and saves for a laboratory. */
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
    // 15 % need no purpose; the other 15 % stand in Form 10.
    TIDeductions_AmtAccumulatedForCharitable: 2400000,
    TIDeductions_TotalDeductions: 16000000,
    PartB_TI_TotalIncome: 0,
    // All of the advance tax comes back.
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
