import { allHeads } from './all-heads';
import trust from './answered-notice';
import type { Scenario } from './scenario';

/** The trust of answered-notice.ts: without the exemption all of its income is taxed, the heads beside it. */
export default {
  title: 'A trust that lost its exemption, with income of every head',
  today: trust.today,
  answers: { ...trust.answers, ...allHeads },

  expected: {
    // Without the gift, which a registered trust may take; beside them 7,00,000 of the trust
    ProfBusGain_TI3_TotIncNotPart7And11Abv: 1720000,
    PartB_TI3_TotIncome: 2420000,
    // 1,12,500 and 30 % of 7,50,000; the rest as in all-heads.ts
    TaxPayableOnTI_TaxAtNormalRates: 337500,
    TaxPayableOnTI_TaxAtSpecialRates: 229000,
    // With 30,000 of surcharge
    ComputationOfTaxLiability_GrossTaxLiability: 620360,
  },

  mistakes: [],
} satisfies Scenario;
