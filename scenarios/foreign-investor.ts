/*
 * Describes a non-resident body whose only income is gains on securities, with the tax expected on
 * them. Short-term gains on shares, 2,00,000, are reduced by the loss of 30,000 on other
 * securities to 1,70,000; long-term gains come to 6,90,000. The quarterly answers must add up to
 * these two sums. The tax is 25,500 and 59,000, together 84,500, and 87,880 with 4 % cess. The
 * last mistake changes nothing but the residential status, which makes the entries under section
 * 115AD wrong.
 */
import foreign from './foreign-body';
import { body } from './professional-association';
import { row, type Scenario } from './scenario';

/**
 * The figures go by position: sale price, cost, market value, and expenses, which are 0 if left
 * out. The three sales below cover the cases of the cost. Bharat Steel takes the market value:
 * 30,00,000 - 22,00,000 - 10,000 = 7,90,000. Ganga Textiles keeps its cost of 6,00,000, as the
 * market value counts only up to the price of 5,00,000, and loses 1,00,000. Deccan Power's cost
 * rises to its price of 9,00,000, which leaves 0.
 */
const sale = (
  ShareUnitName: string,
  [FullValueConsid, CostOfAcquisition, TotMarketValue, ExpOnTransfer = 0]: number[],
) =>
  row('ProvisoSec115ADDtls', {
    ShareUnitName,
    FullValueConsid,
    CostOfAcquisition,
    TotMarketValue,
    ExpOnTransfer,
  });
const shares = row('EquityMFonSTT', {
  SectionCode: '5ADiiP',
  FullConsideration: 1000000,
  AquisitCost: 800000,
});

/** The body of foreign-body.ts, registered as a foreign institutional investor: section 115AD taxes its gains. */
export default {
  title: 'A foreign investor with shares from before 2018',
  today: '2024-07-10',

  answers: {
    ...body,
    AssesseeName_SurNameOrOrgName: 'Indo-German Water Commission',
    OrgFirmInfo_PAN: 'AABAI4321D',
    FilingStatus_SecExemptionClaimed: '42',
    FilingStatus_ResidentialStatus: 'NRI',
    JurisdictionResPrevYrDtls: foreign.answers.JurisdictionResPrevYrDtls,
    Incomes_gains: true,

    EquityMFonSTT: [shares],
    NRISecur115AD_FullValueConsdOthThanUnqshr: 400000,
    NRISecur115AD_AquisitCost: 450000,
    NRISecur115AD_LossSec94of7Or94of8: 20000,
    ProvisoSec115ADDtls: [
      sale('Bharat Steel', [3000000, 800000, 2200000, 10000]),
      sale('Ganga Textiles', [500000, 600000, 700000]),
      sale('Deccan Power', [900000, 400000, 1200000]),
    ],
    ShortTermUnder15Per_Up16Of12To15Of3: 170000,
    LongTermUnder10Per_Up16Of12To15Of3: 690000,
  },

  expected: {
    // The market value of 31 January 2018 may raise the cost up to the sale price, but not create a loss.
    ProvisoSec115ADDtls: [790000, -100000, 0].map((Balance) => row('ProvisoSec115ADDtls', { Balance })),
    ProvisoSec115AD_BalanceCG: 690000,
    NRISecur115AD_CapgainonAssets: -30000,
    InStcg15Per_IncomeAfterSetOff: 170000,
    ScheduleCG_TotalGains: 860000,
    PartB_TI2_GrossTotalIncome: 860000,
    // 15 % of the short-term gain of 1,70,000, and 10 % of the long-term gains above 1,00,000
    TaxPayableOnTI_TaxAtSpecialRates: 84500,
    ComputationOfTaxLiability_GrossTaxLiability: 87880,
  },

  mistakes: [
    {
      title: 'Unlisted shares and bonds stand where residents enter them, at twice the rate',
      answers: {
        SaleofAssetNA_FullValueConsdRecvUnqshr: 500000,
        SaleofAssetNA_FairMrktValueUnqshr: 500000,
        SaleofAssetNA_AquisitCost: 500000,
        SaleofBondsDebntr_FullConsideration: 300000,
        SaleofBondsDebntr_AquisitCost: 300000,
      },
      errors: [],
      warnings: ['SaleofAssetNA_FullValueConsdRecvUnqshr', 'SaleofBondsDebntr_FullConsideration'],
    },
    {
      title: 'A resident is no foreign investor',
      answers: { FilingStatus_ResidentialStatus: 'RES' },
      errors: [
        'EquityMFonSTT_SectionCode',
        'NRISecur115AD_AquisitCost',
        'NRISecur115AD_FullValueConsdOthThanUnqshr',
        'ProvisoSec115AD_BalanceCG',
      ],
    },
  ],
} satisfies Scenario;
