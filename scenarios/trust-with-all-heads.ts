import { allHeads } from './all-heads';
import trust from './charitable-trust';
import type { Scenario } from './scenario';

/** What a trust earns beside its objects is taxed under its heads; 40,000 of the other income were not applied. */
export default {
  title: 'A charitable trust with taxable income of every head',
  today: trust.today,
  answers: { ...trust.answers, ...allHeads },

  comes: {
    // Without the gift of 60,000, which a registered trust may take (section 56(2)(x), proviso)
    PartB_TI_TotIncNotPart7And11Abv: 1720000,
    PartB_TI_TotalIncome: 1760000,
    PartB_TI_IncChargeableTaxSplRates: 670000,
    // 1,12,500 and 30 % of 50,000; 2,29,000 as in all-heads.ts; 30 % of 40,000
    TaxPayableOnTI_TaxPayableOnTotInc: 368500,
    // With 30,000 of surcharge
    ComputationOfTaxLiability_GrossTaxLiability: 414440,
  },

  mistakes: [],
} satisfies Scenario;
