import trust from './spent-abroad';
import type { Scenario } from './scenario';

/** The trust of spent-abroad.ts with 95 lakh spent in India: the ten lakh for Nepal are taxed all the same. */
export default {
  title: 'A trust that spent more than its income, a part of it abroad',
  today: trust.today,
  answers: { ...trust.answers, Educational_Revenue: 10500000 },

  expected: {
    TIDeductions_AmtAccumulatedForCharitable: 0,
    PartB_TI_TotalIncome: 1000000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 312000,
  },

  mistakes: [],
} satisfies Scenario;
