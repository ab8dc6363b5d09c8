import trust from './accumulation';
import type { Scenario } from './scenario';

/**
 * The trust of accumulation.ts, if it had received 30 lakh too late to spend them: with Form 9A it may spend them in
 * the next year.
 */
export default {
  title: 'A trust whose income came too late to be applied',
  today: trust.today,
  answers: {
    ...trust.answers,
    TIDeductions_AmtFulfilledUs11_2: null,
    TIDeductions_IsForm10Furnished: null,
    TIDeductions_DateOfFurnishingForm10: null,
    TIDeductions_AmtDeemedForCharitable: 3000000,
    TIDeductions_ExercisedBfDueDateFlag: 'Y',
    TIDeductions_DateOfFurnishing: '2024-06-30',
  },

  expected: {
    // Income of 1,60,00,000, less 1,12,00,000 spent and 30,00,000 received too late. The remaining 18,00,000 are less
    // than 15 % of the income, so all of them may be set apart.
    TIDeductions_AmtAccumulatedForCharitable: 1800000,
    TIDeductions_TotalDeductions: 16000000,
    PartB_TI_TotalIncome: 0,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 0,
  },

  mistakes: [
    {
      title: 'Form 9A came late: its date is enough',
      answers: { TIDeductions_ExercisedBfDueDateFlag: 'N' },
      errors: [],
    },
    {
      title: 'There was none',
      answers: { TIDeductions_ExercisedBfDueDateFlag: 'N', TIDeductions_DateOfFurnishing: null },
      errors: ['TIDeductions_Temp1_AmtDeemedForCharitable'],
    },
  ],
} satisfies Scenario;
