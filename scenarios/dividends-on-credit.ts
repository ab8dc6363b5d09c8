import { body } from './professional-association';
import type { Scenario } from './scenario';

/** Only the interest of the loan comes off the dividends. What is left of them bears at most 15 % surcharge. */
export default {
  title: 'A body with crores of interest, and of dividends on shares bought with a loan',
  today: '2024-07-10',
  answers: {
    ...body,
    FilingStatus_SecExemptionClaimed: '42',
    Incomes_other: true,
    IncOthThanOwnRaceHorse_InterestDeposits: 30000000,
    IncOthThanOwnRaceHorse_DividendOthThan22e: 10000000,
    DividendIncUs115BBDA_Upto15Of6: 10000000,
    Deductions_UsrIntExp57: 2000000,
  },

  comes: {
    PartB_TI2_GrossTotalIncome: 38000000,
    // 1,12,500 and 30 % of 3,70,00,000
    TaxPayableOnTI_TaxPayableOnTotInc: 11212500,
    // 80 of 380 lakh are dividends: 15 % of 23,60,526, and 25 % of the rest
    ComputationOfTaxLiability_Surcharge15ofSI_temp: 354079,
    ComputationOfTaxLiability_SurchargeOnTaxPayable: 2212993,
  },

  mistakes: [],
} satisfies Scenario;
