import club from './surveyors-club';
import { row, type Scenario } from './scenario';

/**
 * Losses are set off against the income with the highest tax rate first, and against long-term gains under section
 * 112A last (sections 70 and 71).
 */
export default {
  title: 'A club whose losses from shares, land and a house meet small profits',
  today: '2024-07-10',

  answers: {
    ...club.answers,
    BusinessIncOthThanSpec_ProfBfrTaxPL: 150000,
    BusinessIncOthThanSpec_NetPLFromSpecBus: null,
    OSIncome: 'N',
    IncOthThanOwnRaceHorse_InterestDeposits: null,
    IncOthThanOwnRaceHorse_WinningsLottery: null,
    IncFrmLottery_Upto15Of6: null,

    EquityMFonSTT: [
      row('EquityMFonSTT', { SectionCode: '1A', FullConsideration: 100000, AquisitCost: 130000 }),
    ],
    SaleOnOtherAssets_FullValueConsdOthThanUnqshr: 100000,
    SaleOnOtherAssets_AquisitCost: 150000,
    SaleofAssetNA_AquisitCost: 940000,
    LongTermUnder20Per_Upto15Of6: null,
    LongTermUnder10Per_Upto15Of6: 230000,
    TaxPayment: [
      row('TaxPayment', { BSRCode: '0004329', DateDep: '2023-06-10', SrlNoOfChaln: '00046', Amt: 13520 }),
    ],
  },

  expected: {
    // The gain of 60,000 at 20 % absorbs 30,000 of each short-term loss; the gain of 3,00,000 at 10 % absorbs the
    // remaining 20,000.
    InLtcg20Per_StclSetoff15Per: 30000,
    InLtcg20Per_StclSetoffAppRate: 30000,
    InLtcg10Per_StclSetoffAppRate: 20000,
    // At most 2,00,000 of the loss from the house are set off: 1,50,000 against the business, the rest against the
    // shares.
    BusProfExclSpecProf_HPlossCurYrSetoff: 150000,
    LTCG10Per_HPlossCurYrSetoff: 50000,
    PartB_TI2_GrossTotalIncome: 230000,
    // 10 % of the gains above the exempt 1,00,000, with the cess
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 13520,
    TaxPaid_BalTaxPayable: 0,
  },

  mistakes: [
    {
      title: 'Costs without a price, and one that only a non-resident can have',
      answers: {
        SaleOnOtherAssets_FullValueConsdOthThanUnqshr: null,
        SaleofBondsDebntr_AquisitCost: 10000,
        SlumpSaleInStcg_NetWorth: 10000,
        // No error for the price of 0: it means that the asset was given away for nothing.
        Proviso112Applicabledtls_FullConsideration: 0,
        Proviso112Applicabledtls_AquisitCost: 10000,
        NRIOnSec112and115Dtls: [
          row('NRIOnSec112and115Dtls', { Kind: 'US', FullValueConsdRecvUnqshr: 0, AquisitCost: 10000 }),
        ],
        LongTermUnder10Per_Upto15Of6: 90000,
      },
      errors: [
        'SaleOnOtherAssets_FullValueConsdOthThanUnqshr',
        'SaleofBondsDebntr_FullConsideration',
        'SlumpSaleInStcg_FMV11UAEiii',
        'CGPartETemp_temp_B7c',
      ],
    },
  ],
} satisfies Scenario;
