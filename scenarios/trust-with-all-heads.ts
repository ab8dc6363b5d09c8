import { allHeads } from './all-heads';
import trust from './charitable-trust';
import { row, type Scenario } from './scenario';

/**
 * Income of a trust that is unrelated to its objects is taxed under the usual heads; 40,000 of its other income were
 * not applied.
 */
export default {
  title: 'A charitable trust with taxable income of every head',
  today: trust.today,
  answers: {
    ...trust.answers,
    ...allHeads,
    Schedule112ADtls: [
      row('Schedule112ADtls', { ShareOnOrBefore: 'N', TotSaleValue_1: 300000, CostOfAcquisition: 100000 }),
    ],
    LongTermUnder20Per_Upto15Of6: 400000,
    LongTermUnder10Per_Upto15Of6: 200000,
  },

  expected: {
    // The income of all-heads.ts, but without the gift of 60,000, which is exempt for a registered trust (section
    // 56(2)(x), proviso), and with a gain of 2,00,000 on shares instead of a loss of 80,000.
    PartB_TI_TotIncNotPart7And11Abv: 2000000,
    PartB_TI_TotalIncome: 2040000,
    PartB_TI_IncChargeableTaxSplRates: 950000,
    // At normal rates: 1,12,500 on the first 10 lakh, and 30 % of the other 50,000. At special rates: 2,29,000 as in
    // all-heads.ts, and 26,000 more because the gains are higher. Then 30 % of the 40,000 that were not applied.
    TaxPayableOnTI_TaxPayableOnTotInc: 394500,
    // The surcharge of 30,000 on unexplained cash is included.
    ComputationOfTaxLiability_GrossTaxLiability: 441480,
  },

  mistakes: [],
} satisfies Scenario;
