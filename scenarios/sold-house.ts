import trust from './cash-payments';
import { paid, type Scenario } from './scenario';

/** A house bought for 30 lakh was sold for 40 lakh, 35 of which were invested in another one (section 11(1A)). */
export default {
  title: 'A trust that put a part of the price of its house into a new one',
  today: trust.today,

  answers: {
    ...trust.answers,
    ScheduleAI_RecptMainObj: null,
    // The gain of 10 lakh, and the part of it that was reinvested: the new house cost 5 lakh more than the old one.
    ScheduleAI_NetConsdrnTrnsfrCapAsst: 1000000,
    CostOfAssetExpUS111A_Capital: 500000,
    Educational_Revenue: null,
    TIAdditions_AmtDsllwblUs111RWS40A3: null,
    TaxPayment: [paid('2023-06-10', '00044', 109200)],
  },

  expected: {
    // A gain of 10 lakh, less 5 lakh reinvested and 15 % set apart, taxed at 30 % with cess.
    PartB_TI_TotalIncome: 350000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 109200,
  },

  mistakes: [],
} satisfies Scenario;
