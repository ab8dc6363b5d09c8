import trust from './sold-house';
import { paid, type Scenario } from './scenario';

/**
 * A house bought for 30 lakh was sold for 40 lakh, all of which went into a new one. That exempts the gain, but no
 * other income.
 */
export default {
  title: 'A trust that exchanged its house, and spent too little of its fees',
  today: trust.today,

  answers: {
    ...trust.answers,
    ScheduleAI_RecptMainObj: 1000000,
    CostOfAssetExpUS111A_Capital: 1000000,
    Educational_Revenue: 600000,
    TaxPayment: [paid('2023-06-10', '00044', 31200)],
  },

  expected: {
    // Gain and fees of 20 lakh, less 10 lakh of gain reinvested, 6 lakh spent and 15 % set apart; taxed at 30 %, with
    // cess
    PartB_TI_TotalIncome: 100000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 31200,
  },

  mistakes: [
    {
      title: 'The price of the new house stands where the gain belongs',
      answers: { CostOfAssetExpUS111A_Capital: 4000000 },
      errors: ['CostOfAssetExpUS111A_Capital'],
    },
  ],
} satisfies Scenario;
