import { body } from './professional-association';
import { paid, type Scenario } from './scenario';

/** Only interest on the loan may be deducted from dividends; the surcharge on the tax on dividends is at most 15 %. */
export default {
  title: 'A body with crores of interest, and of dividends on shares bought with a loan',
  today: '2024-07-10',
  answers: {
    ...body,
    FilingStatus_SecExemptionClaimed: '42',
    Incomes_other: true,
    IncOthThanOwnRaceHorse_InterestDeposits: 30000000,
    IncOthThanOwnRaceHorse_DividendOthThan22e: 10000000,
    DividendIncUs115BBDA_Up16Of3To31Of3: 10000000,
    Deductions_UsrIntExp57: 2000000,
    TaxPayment: [paid('2024-03-28', '00127', 14330755)],
  },

  expected: {
    PartB_TI2_GrossTotalIncome: 38000000,
    // 1,12,500 on the first 10 lakh, and 30 % of the other 3,70,00,000
    TaxPayableOnTI_TaxPayableOnTotInc: 11212500,
    // 80 of 380 lakh are dividends, so 15 % surcharge applies to 23,60,526 of the tax, and 25 % to the rest.
    ComputationOfTaxLiability_Surcharge15ofSI_temp: 354079,
    ComputationOfTaxLiability_SurchargeOnTaxPayable: 2212993,
    ComputationOfTaxLiability_NetTaxLiability: 14330755,
    // Only the tax on the interest, 1,14,56,250, was due in instalments. Late were 17,18,400 in June, 51,55,300 in
    // September and 85,92,100 in December, at 3 % each, and 1,14,56,200 in March, at 1 %.
    IntrstPay_IntrstPayUs234C: 578536,
  },

  mistakes: [],
} satisfies Scenario;
