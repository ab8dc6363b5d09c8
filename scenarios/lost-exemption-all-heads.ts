import { allHeads } from './all-heads';
import trust from './answered-notice';
import type { Scenario } from './scenario';

/**
 * The trust of answered-notice.ts has lost its exemption, so its income as a trust and the income under all other
 * heads are taxed.
 */
export default {
  title: 'A trust that lost its exemption, with income of every head',
  today: trust.today,
  answers: { ...trust.answers, ...allHeads },

  expected: {
    // Income from the other heads, without the gift, which is exempt for a registered trust. The total also includes
    // 7,00,000 that are income of the trust.
    ProfBusGain_TI3_TotIncNotPart7And11Abv: 1720000,
    PartB_TI3_TotIncome: 2420000,
    // 1,12,500 on the first 10 lakh, and 30 % of the other 7,50,000. The tax at special rates is the same as in
    // all-heads.ts.
    TaxPayableOnTI_TaxAtNormalRates: 337500,
    TaxPayableOnTI_TaxAtSpecialRates: 229000,
    // The surcharge of 30,000 on unexplained cash is included.
    ComputationOfTaxLiability_GrossTaxLiability: 620360,
  },

  mistakes: [],
} satisfies Scenario;
