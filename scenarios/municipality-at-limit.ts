import town from './municipality';
import type { Scenario } from './scenario';

/** Marginal relief: tax and surcharge may not grow by more than the 50,000 by which the income exceeds 1 crore. */
export default {
  title: 'A municipality that earned a little more than 1 crore',
  today: town.today,
  answers: { ...town.answers, BusinessIncOthThanSpec_ProfBfrTaxPL: 10050000 },

  expected: {
    PartB_TI2_GrossTotalIncome: 10050000,
    // Tax and surcharge are at most 30,00,000 + 50,000. Without the relief they would be 30,15,000 and 12 % surcharge.
    ComputationOfTaxLiability_TotalSurcharge: 35000,
    ComputationOfTaxLiability_GrossTaxLiability: 3172000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 3172000,
    Refund_RefundDue: 3816800,
  },

  mistakes: [],
} satisfies Scenario;
