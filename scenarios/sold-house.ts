import trust from './cash-payments';
import { paid, type Scenario } from './scenario';

/** A house that had cost 30 lakh was sold for 40 lakh, and 35 lakh of that went into another one (section 11(1A)). */
export default {
  title: 'A trust that put a part of the price of its house into a new one',
  today: trust.today,

  answers: {
    ...trust.answers,
    ScheduleAI_RecptMainObj: null,
    // The gain; and what was reinvested beyond the cost of the old house.
    ScheduleAI_NetConsdrnTrnsfrCapAsst: 1000000,
    CostOfAssetExpUS111A_Capital: 500000,
    Educational_Revenue: null,
    TIAdditions_AmtDsllwblUs111RWS40A3: null,
    TaxPayment: [paid('2023-06-10', '00044', 109200)],
  },

  expected: {
    // 10 lakh less 5 lakh less 15 %, at 30 % with cess.
    PartB_TI_TotalIncome: 350000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 109200,
  },

  mistakes: [],
} satisfies Scenario;
