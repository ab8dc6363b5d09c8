import club, { house } from './surveyors-club';
import { row, type Answers, type Scenario } from './scenario';

/** Income of every head, 17,80,000 in all: 11,10,000 are taxed by slabs, the rest at special rates. */
export const allHeads: Answers = {
  Incomes_house: true,
  Incomes_business: true,
  Incomes_gains: true,
  Incomes_other: true,
  itr7_schedule_wizard_VDAFlg: true,

  PropertyDetails: [house],

  NatureOfBusiness: club.answers.NatureOfBusiness,
  MethodOfAcct: '1',
  ChangeInAcctMethFlg: 'N',
  BusinessIncOthThanSpec_ProfBfrTaxPL: 500000,
  BusinessIncOthThanSpec_NetPLFromSpecBus: 100000,
  BusinessIncOthThanSpec_DisallowedUs36: 10000,
  BusinessIncOthThanSpec_InterestToSmallEnterprises: 20000,
  BusinessIncOthThanSpec_NotInAccounts: 40000,
  BusinessIncOthThanSpec_NowAllowedUs40: 25000,
  BusinessIncOthThanSpec_OtherDeductions: 45000,

  EquityMFonSTT: [
    row('EquityMFonSTT', { SectionCode: '1A', FullConsideration: 100000, AquisitCost: 150000 }),
  ],
  SaleOnOtherAssets_FullValueConsdOthThanUnqshr: 200000,
  SaleOnOtherAssets_AquisitCost: 120000,
  Schedule112ADtls: [
    row('Schedule112ADtls', { ShareOnOrBefore: 'N', TotSaleValue_1: 300000, CostOfAcquisition: 380000 }),
  ],
  SaleofAssetNA_FullValueConsdRecvUnqshr: 1000000,
  SaleofAssetNA_FairMrktValueUnqshr: 1000000,
  SaleofAssetNA_AquisitCost: 600000,
  ShortTermUnderAppRate_Upto15Of6: 30000,
  LongTermUnder20Per_Upto15Of6: 320000,
  ScheduleVDADtls: [
    row('ScheduleVDADtls', {
      HeadOfIncome: 'CG',
      DateOfAcq: '2022-04-04',
      DateOfTransfer: '2023-06-10',
      CostOfAcquisition: 300000,
      Consideration: 400000,
    }),
  ],

  IncOthThanOwnRaceHorse_InterestDeposits: 100000,
  IncOthThanOwnRaceHorse_MoneyWithoutConsid: 60000,
  IncOthThanOwnRaceHorse_CashCredits68: 200000,
  IncOthThanOwnRaceHorse_WinningsOnlineGames: 50000,
  IncFrmOnGames_Upto15Of6: 50000,
};

/** Unexplained cash is taxed at 60 %. The surcharge on this tax is 25 % at any total income (section 115BBE). */
export default {
  title: 'A club with income of every head, and cash that it cannot explain',
  today: '2024-07-10',

  answers: {
    ...club.answers,
    IncOthThanOwnRaceHorse_WinningsLottery: null,
    IncFrmLottery_Upto15Of6: null,
    LongTermUnder10Per_Upto15Of6: null,
    ...allHeads,
    TaxPayment: [
      row('TaxPayment', { BSRCode: '0004329', DateDep: '2023-06-10', SrlNoOfChaln: '00045', Amt: 420680 }),
    ],
  },

  expected: {
    // Rent of 6,00,000 less 30 %
    HP_IncOfCurYrUnderThatHead: 420000,
    // Additions of 70,000 to the profit and deductions of 70,000 cancel out.
    BusProfExclSpecProf_IncOfCurYrUnderThatHead: 400000,
    SpeculationIncome_IncOfCurYrUnderThatHead: 100000,
    // Short term: 80,000 less the loss of 50,000 from shares. Long term: 4,00,000 less the loss of 80,000 from older
    // shares
    STCGAppRate_IncOfCurYrUnderThatHead: 30000,
    LTCG20Per_IncOfCurYrUnderThatHead: 320000,
    ScheduleOS_IncChargeableFrmOthSrc: 410000,
    PartB_TI2_GrossTotalIncome: 1780000,
    // 1,12,500 on the first 10 lakh, and 30 % of the other 1,10,000
    TaxPayableOnTI_TaxAtNormalRates: 145500,
    // 20 % of long-term gains of 3,20,000, 30 % of 1,50,000 from tokens and online games, and 60 % of unexplained cash
    // of 2,00,000
    TaxPayableOnTI_TaxAtSpecialRates: 229000,
    ComputationOfTaxLiability_TotalSurcharge: 30000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 420680,
    TaxPaid_BalTaxPayable: 0,
  },

  mistakes: [
    {
      title: 'More gains are taken off the profit than all sales brought in',
      answers: {
        FilingStatus_SecExemptionClaimed: 'NONE',
        BusinessIncOthThanSpec_ProfBfrTaxPL: 2200001,
        IncRecCredPLOthHeadDtls_CapitalGains: 1600001,
        IncRecCredPLOthHeadDtls_Us115BBH: 100001,
      },
      errors: [],
      warnings: ['IncRecCredPLOthHeadDtls_CapitalGains', 'IncRecCredPLOthHeadDtls_Us115BBH'],
    },
  ],
} satisfies Scenario;
