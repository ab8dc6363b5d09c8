import trust from './charitable-trust';
import { row, type Scenario } from './scenario';

const generalFund = row('OtherReserveAmount', { Nature: 'General fund', Amount: 900000 });
const deficit = row('OtherReserveAmount', { Nature: 'Deficit of the year', Amount: -100000 });

/**
 * The trust of charitable-trust.ts sells books and honey in town. This business doesn't serve its objects, so its
 * profit is taxed (section 11(4A)); all other income stays exempt.
 */
export default {
  title: 'A trust with a shop',
  today: '2024-07-10',

  answers: {
    ...trust.answers,
    Incomes_business: true,
    // A trustee signs the return, not a representative.
    AsseseeRepFlg: 'N',

    NatureOfBusiness: [
      row('NatureOfBusiness', { Code: '09028', TradeName1: 'Shanti Books' }),
      row('NatureOfBusiness', { Code: '01006' }),
    ],
    ScheduleOA_NumberOfBranches: 1,
    MethodOfAcct: '1',
    ChangeInAcctMethFlg: 'N',
    MethodOfValClgStk_ValFinishedGoods: '2',
    ChngStockValMetFlg: 'N',
    MethodOfValClgStk_EffectOnPL: 6000,

    BusinessIncOthThanSpec_ProfBfrTaxPL: 500000,
    BusinessIncOthThanSpec_PLUs35AD: 80000,
    IncRecCredPLOthHeadDtls_OtherThanDividend: 20000,
    BusinessIncOthThanSpec_DepreciationDebited: 30000,
    BusinessIncOthThanSpec_DepreciationAllowed: 26000,
    BusinessIncOthThanSpec_DisallowedUs40A: 15000,
    BusinessIncOthThanSpec_DisallowedUs43B: 24000,
    SpecifiedInc_DeductionUs35AD: 30000,
    DedUs35ADSubSec5Dtls: [row('DedUs35ADSubSec5Dtls', { DedUs35ADSubSec5: 'ag' })],

    ScheduleJ_A1Dtls: [
      row('ScheduleJ_A1Dtls', { CorpusDonation: '3', OpeningBlc: 5000000, Investment_11_5: 5000000 }),
    ],
    ScheduleJUs11_5Dtls: [
      row('ScheduleJUs11_5Dtls', { ModeOfInvestment: '3', InvestementOutOff: '1', AmtOfInvestment: 5000000 }),
    ],
    // The loans were taken for the shop. So their repayment does not count as application of income.
    ScheduleJ_A2Dtls: [row('ScheduleJ_A2Dtls', { OpeningBlc: 600000, RepaymentOfLoanOrBorrow: 100000 })],
    CorpOthThan_Purchase: 1200000,
    CorpOthThan_Depreciation: 120000,

    OwnFund_OtherCorpus: 6080000,
    OwnFund_BalDeemedInc: 240000,
    OtherReserveAmount: [generalFund, deficit],
    LongTermBorrowings_SecuredLoan: 400000,
    LongTermBorrowings_UnSecuredLoan: 100000,
    FixedAsset_NetBlock: 1380000,
    ApplicationOfFunds_Investments: 5000000,
    CurrentAssetsLoanAdv_LoansAndAdvances: 100000,
    // The total differs by ten rupees because of rounding.
    CurrentAssets_TotCurrAssets: 1340010,
    CurrentAssetsLoanAdv_CurrentLiabilities: 250000,
    CurrentAssetsLoanAdv_Provisions: 50000,
    ApplicationOfFunds_ExpenditureNotWrittenOff: 100000,
    ApplicationOfFunds_InvestmentUS11_5: 7000000,
  },

  expected: {
    IncUnHeadBPFlag: 'Y',
    itr7_schedule_wizard_oaFlg: true,
    // Profit of 5,00,000, less 80,000 from a business with a deduction under section 35AD and 20,000 of other income.
    // Then depreciation: the 30,000 of the accounts are added, and the allowed 26,000 deducted.
    BusinessIncOthThanSpec_AfterDepreciation: 404000,
    // Expenses of 15,000 and 24,000 that can't be deducted, and 6,000 because the new valuation of the stock is higher
    BusinessIncOthThanSpec_TotAdditions: 45000,
    BusinessIncOthThanSpec_NetIncome: 449000,
    SpecifiedInc_NetIncome: 50000,
    ScheduleBP_IncomeOfHead: 499000,
    // Of its own income of 16,00,000 the trust could set apart 2,40,000, and spent 13,20,000. The remaining 40,000 are
    // taxed in addition to the profit of the shop.
    PartB_TI_TotalIncome: 539000,

    // 50,00,000 of invested corpus, and assets bought for 12,00,000 less depreciation of 1,20,000
    CorpOthThan_ClosingBalance: 6080000,
    // Corpus of 60,80,000, 2,40,000 set apart, and the general fund of 9,00,000, less the deficit of 1,00,000
    OwnFund_TotalFund: 7120000,
    SourcesOfFund_TotSourceFund: 7620000,
    CurrentAssetsLoanAdv_NetCurrAssets: 1140010,
    ApplicationOfFunds_TotalAssets: 7820010,
    ApplicationOfFunds_TotalApplicationOfFunds: 7620010,
    Agreement_Difference: -10,
    ComparedCorpus_Difference: 0,
    verification_assesseeVerName: 'Meera Joshi',
    verification_assesseeVerPAN: 'AAAPJ1234F',
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 25542,
    Refund_RefundDue: 19460,
  },

  mistakes: [
    {
      title: 'Interest and rent in the accounts of the shop stand nowhere else',
      answers: {
        BusinessIncOthThanSpec_ProfBfrTaxPL: 645000,
        IncRecCredPLOthHeadDtls_HouseProperty: 60000,
        IncRecCredPLOthHeadDtls_OtherThanDividend: 105000,
      },
      errors: [],
      warnings: ['ScheduleAI_Rent', 'ScheduleAI_InterestIncome'],
    },
    {
      title: 'The balance sheet is eleven rupees out, and claims more in safe investments than it has',
      answers: {
        OtherReserveAmount: [generalFund, { ...deficit, OtherReserveAmount_Amount: -100001 }],
        ApplicationOfFunds_InvestmentUS11_5: 7820011,
      },
      errors: ['TempEntityPDM2_Temp7', 'ApplicationOfFunds_Temp_ApplicationOfFundsUS11_5'],
    },
    {
      title: 'A part of the corpus stands among the reserves',
      answers: {
        OwnFund_OtherCorpus: 5080000,
        OtherReserveAmount: [{ ...generalFund, OtherReserveAmount_Amount: 1900000 }, deficit],
      },
      errors: ['OtherCorpusReceived_Temp_BS_A1b_return_null'],
    },
    {
      title: 'The corpus stands in the balance sheet alone',
      answers: { ScheduleJ_A1Dtls: [], CorpOthThan_Purchase: null, CorpOthThan_Depreciation: null },
      errors: ['ScheduleJ_A1_Temp_InBalanceSheet'],
    },
    {
      title: 'Loans stand in the balance sheet alone',
      answers: { ScheduleJ_A2Dtls: [] },
      errors: [],
      warnings: ['ScheduleJ_A2Dtls_Temp_InBalanceSheet'],
    },
    {
      title: 'Schedule OA denies the business that Schedule BP computes',
      answers: { IncUnHeadBPFlag: 'N' },
      errors: ['IncUnHeadBPFlag'],
    },
    {
      title: 'Nobody says what the business is, nor how its accounts are kept',
      answers: {
        NatureOfBusiness: [],
        MethodOfAcct: null,
        ChangeInAcctMethFlg: null,
        ChngStockValMetFlg: null,
      },
      errors: ['IncUnHeadBPFlag', 'MethodOfAcct', 'ChangeInAcctMethFlg', 'ChngStockValMetFlg'],
    },
    {
      title: 'The specified business has no clause',
      answers: { DedUs35ADSubSec5Dtls: [] },
      errors: ['SpecifiedInc_DeductionUs35AD'],
    },
  ],
} satisfies Scenario;
