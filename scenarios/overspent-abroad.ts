import trust from './spent-abroad';
import type { Scenario } from './scenario';

/** The trust of spent-abroad.ts, if it had spent 95 lakh in India: the ten lakh spent in Nepal are still taxed. */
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
