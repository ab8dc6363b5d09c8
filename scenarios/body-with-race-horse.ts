import { body } from './professional-association';
import { row, type Scenario } from './scenario';

/** The notification under section 10(42) names none of this income, so all of it is taxed. */
export default {
  title: 'A body with dividends, a prize and a race horse',
  today: '2024-07-10',

  answers: {
    ...body,
    AssesseeName_SurNameOrOrgName: 'Deccan River Commission',
    OrgFirmInfo_PAN: 'AABAR4321D',
    FilingStatus_SecExemptionClaimed: '42',

    IncOthThanOwnRaceHorse_DividendOthThan22e: 800000,
    IncOthThanOwnRaceHorse_InterestSavings: 40000,
    IncOthThanOwnRaceHorse_InterestDeposits: 360000,
    IncOthThanOwnRaceHorse_IntrstFrmIncmTaxRefund: 12000,
    IncOthThanOwnRaceHorse_RentFromMachPlantBldgs: 150000,
    OthersIncDtlOS: [row('OthersIncDtlOS', { OthNatOfInc: 'Commission on insurance', OthAmount: 25000 })],
    IncOthThanOwnRaceHorse_WinningsLottery: 200000,
    Deductions_Expenses: 18000,
    Deductions_Depreciation: 60000,
    Deductions_UsrIntExp57: 210000,
    IncOthThanOwnRaceHorse_AmtNotDeductibleUs58: 5000,
    IncFromOwnHorse_Receipts: 300000,
    IncFromOwnHorse_DeductSec57: 220000,
    DividendIncUs115BBDA_Up16Of6To15Of9: 500000,
    DividendIncUs115BBDA_Up16Of3To31Of3: 300000,
    IncFrmLottery_Up16Of9To15Of12: 200000,
  },

  expected: {
    // Dividends of 8,00,000, interest of 4,12,000, rent for machinery of 1,50,000 and commission of 25,000
    IncOthThanOwnRaceHorse_GrossIncChrgblTaxAtAppRate: 1387000,
    // The body paid interest of 2,10,000, but can deduct no more than a fifth of its dividends of 8,00,000.
    Deductions_IntExp57: 160000,
    Deductions_TotDeductions: 238000,
    IncOthThanOwnRaceHorse_BalanceNoRaceHorse: 1154000,
    ScheduleOS_TotOthSrcNoRaceHorse: 1354000,
    IncFromOwnHorse_BalanceOwnRaceHorse: 80000,
    ScheduleOS_IncChargeableFrmOthSrc: 1434000,
    PartB_TI2_GrossTotalIncome: 1434000,
    // On the income of 12,34,000: 1,12,500 on the first 10 lakh, and 30 % of the other 2,34,000. On the prize: 30 %.
    TaxPayableOnTI_TaxAtNormalRates: 182700,
    TaxPayableOnTI_TaxAtSpecialRates: 60000,
    // None of the tax of 2,52,408 (with cess) was paid in advance. Interest for the four late instalments: 1,134 +
    // 3,405 + 5,679 + 2,524. Then 1 % for each of the four months from April.
    IntrstPay_IntrstPayUs234C: 12742,
    IntrstPay_IntrstPayUs234B: 10096,
    TaxPaid_BalTaxPayable: 275250,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 275246,
  },

  mistakes: [
    {
      title: 'Interest against dividends that are not there, and a prize of which a part has no day',
      answers: {
        IncOthThanOwnRaceHorse_DividendOthThan22e: null,
        DividendIncUs115BBDA_Up16Of6To15Of9: null,
        DividendIncUs115BBDA_Up16Of3To31Of3: null,
        IncFrmLottery_Up16Of9To15Of12: 150000,
      },
      errors: ['Deductions_Temp_IntExp57', 'IncFrmLottery_Temp_SumOfAllQuaters'],
    },
    {
      title: 'Depreciation without rent, a gift that is too small to be taxed, and an income without a name',
      answers: {
        IncOthThanOwnRaceHorse_RentFromMachPlantBldgs: null,
        IncOthThanOwnRaceHorse_MoneyWithoutConsid: 50000,
        OthersIncDtlOS: [row('OthersIncDtlOS', { OthAmount: 25000 })],
      },
      errors: [
        'Deductions_Depreciation',
        'IncOthThanOwnRaceHorse_MoneyWithoutConsid',
        'OthersIncDtlOS_OthNatOfInc',
      ],
    },
    {
      // The income without the dividends is 5,87,000, so one rupee of these expenses must belong to the dividends.
      title: 'Expenses that only dividends can have had',
      answers: { Deductions_Expenses: 587001 },
      errors: [],
      warnings: ['Deductions_Expenses'],
    },
  ],
} satisfies Scenario;
