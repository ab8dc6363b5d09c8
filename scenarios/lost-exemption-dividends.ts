import trust from './answered-notice';
import type { Scenario } from './scenario';

/**
 * The trust of answered-notice.ts with 4 crore of income, a quarter of it dividends. Expenditure is deducted from all
 * income in proportion.
 */
export default {
  title: 'A trust that lost its exemption, with dividends',
  today: trust.today,
  answers: {
    ...trust.answers,
    ScheduleAI_RecptMainObj: 30000000,
    ScheduleAI_DividendIncome: 10000000,
    Educational_Revenue: 10000000,
    PartB_TI3_TotExpIncrdInInd: 10000000,
  },

  expected: {
    PartB_TI3_TotIncome: 30000000,
    // 1,12,500 on the first 10 lakh, and 30 % of the other 2,90,00,000
    TaxPayableOnTI_TaxPayableOnTotInc: 8812500,
    // A quarter of the tax is on dividends of 75,00,000, with 15 % surcharge; the rest has 25 %.
    ComputationOfTaxLiability_Surcharge15ofSI_temp: 330469,
    ComputationOfTaxLiability_SurchargeOnTaxPayable: 1652344,
    ComputationOfTaxLiability_NetTaxLiability: 11227126,
  },

  mistakes: [
    {
      title: 'More is deducted than was spent by Schedule A, and more than depreciation explains',
      answers: { PartB_TI3_TotExpIncrdInInd: 10500001, ExpToBeDisallowed_ApplicationOfInc: 500000 },
      errors: [],
      warnings: ['PartB_TI3_Temp1_TotExpIncrdInInd'],
    },
  ],
} satisfies Scenario;
