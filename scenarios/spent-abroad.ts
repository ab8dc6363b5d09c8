import trust from './cash-payments';
import { paid, type Scenario } from './scenario';

/** The trust gave ten lakh to a school in Nepal without the approval that section 11(1)(c) requires. */
export default {
  title: 'A trust that spent income outside India without approval',
  today: trust.today,

  answers: {
    ...trust.answers,
    Educational_Revenue: 9000000,
    ApplicationOutSideIndiaNotObtained_Revenue: 1000000,
    TIAdditions_AmtDsllwblUs111RWS40A3: null,
    TaxPayment: [paid('2023-06-10', '00044', 312000)],
  },

  expected: {
    TotalAmt_Total: 8000000,
    // The ten lakh spent abroad can't be set apart. So of 1 crore, less 80 lakh spent in India and these 10 lakh, the
    // remaining 10 lakh are set apart.
    TIDeductions_AmtAccumulatedForCharitable: 1000000,
    Schedule115BBI_IncSec111C: 1000000,
    Schedule115BBI_IncAccumulated15Per: 0,
    PartB_TI_TotalIncome: 1000000,
    // 30 % of the ten lakh spent abroad, and 4 % cess
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 312000,
    TaxPaid_BalTaxPayable: 0,
  },

  mistakes: [],
} satisfies Scenario;
