import { body } from './professional-association';
import { row, type Scenario } from './scenario';

/**
 * The gain on the machine is within the tax-free slab. So the loss on listed shares is set off against the gain on the
 * older shares, which is taxed at 20 % (section 70(2)).
 */
export default {
  title: 'A club that sold a machine and old shares, and lost as much on listed ones',
  today: '2024-07-10',

  answers: {
    ...body,
    FilingStatus_SecExemptionClaimed: '42',
    Incomes_gains: true,
    EquityMFonSTT: [
      row('EquityMFonSTT', { SectionCode: '1A', FullConsideration: 100000, AquisitCost: 400000 }),
    ],
    SaleOnOtherAssets_FullValueConsdOthThanUnqshr: 350000,
    SaleOnOtherAssets_AquisitCost: 100000,
    SaleofAssetNA_FullValueConsdRecvUnqshr: 1000000,
    SaleofAssetNA_FairMrktValueUnqshr: 1000000,
    SaleofAssetNA_AquisitCost: 700000,
    ShortTermUnderAppRate_Upto15Of6: 250000,
  },

  expected: {
    InLtcg20Per_StclSetoff15Per: 300000,
    PartB_TI2_GrossTotalIncome: 250000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 0,
  },

  mistakes: [],
} satisfies Scenario;
