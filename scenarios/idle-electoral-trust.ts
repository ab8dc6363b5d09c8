import trust from './electoral-trust';
import type { Scenario } from './scenario';

/**
 * The trust of electoral-trust.ts, if it had passed on 96 % of the new contributions: that is too little, because the
 * opening balance counts, too.
 */
export default {
  title: 'An electoral trust that distributed too little',
  today: '2024-09-20',
  answers: { ...trust.answers, VoluntaryContributionDtls_DistributedToParties: 9600000 },

  expected: {
    Section13B_Distributed: 'BROKEN',
    // The trust had to pass on 96,90,000, but passed on only 96,00,000.
    Section13B_ToDistribute: 90000,
    VoluntaryContributionDtls_TotAmtExeUndSec13B: 0,
    VoluntaryContributionDtls_ClosingBalance: 300000,
    PartB_TI2_GrossTotalIncome: 10000000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 3464760,
    TaxPaid_BalTaxPayable: 3464760,
  },
  mistakes: [],
} satisfies Scenario;
