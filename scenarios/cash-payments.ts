import trust from './charitable-trust';
import type { Scenario } from './scenario';

/**
 * Like charitable-trust.ts, but with a part of the bills paid in cash. That part does not count as application of
 * income (section 40A(3)).
 */
export default {
  title: 'A trust that paid ten lakh in cash',
  today: trust.today,

  answers: {
    ...trust.answers,
    ScheduleAI_RecptMainObj: 10000000,
    ScheduleAI_InterestIncome: null,
    Local_OtherDonation: null,
    Educational_Revenue: 9500000,
    Educational_Capital: null,
    AmountNotPaidPY_Revenue: null,
    TIAdditions_AmtDsllwblUs111RWS40A3: 1000000,
  },

  expected: {
    // 95 lakh were spent, 10 of them in cash: 85 lakh count as applied, and the remaining 15 % may be set apart free
    // of tax.
    TIDeductions_AmtAccumulatedForCharitable: 1500000,
    PartB_TI_TotalIncome: 0,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 0,
  },

  mistakes: [
    {
      title: 'Money that was spent is accumulated: of the 15 lakh that count as not applied only 5 are left',
      answers: {
        TIDeductions_AmtAccumulatedForCharitable: 0,
        TIDeductions_AmtFulfilledUs11_2: 600000,
        TIDeductions_IsForm10Furnished: 'Y',
        TIDeductions_DateOfFurnishingForm10: '2024-06-30',
      },
      errors: ['TIDeductions_Temp10_AmtFulfilledUs11_2'],
    },
  ],
} satisfies Scenario;
