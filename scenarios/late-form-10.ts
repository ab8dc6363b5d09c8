import accumulation from './accumulation';
import { paid, type Scenario } from './scenario';

/** The trust of accumulation.ts, if Form 10 had been forgotten: the accumulated income is taxed. */
export default {
  title: 'A trust whose Form 10 came too late',
  today: '2024-07-10',

  answers: {
    ...accumulation.answers,
    TIDeductions_AmtFulfilledUs11_2: null,
    TIDeductions_IsForm10Furnished: null,
    TIDeductions_DateOfFurnishingForm10: null,
    TaxPayment: [paid('2023-06-10', '00044', 560000)],
  },

  expected: {
    // Income of 1,60,00,000, less 1,12,00,000 spent and the 24,00,000 (15 %) that may be set apart
    PartB_TI_TotalIncome: 2400000,
    // Income accumulated without Form 10 is taxed at 30 % from the first rupee, with 4 % cess.
    TaxPayableOnTI_TaxUs115BBI: 720000,
    ComputationOfTaxLiability_GrossTaxLiability: 748800,
    // 1 % a month from April to July on the unpaid 1,88,800
    IntrstPay_IntrstPayUs234B: 7552,
    // Interest for late instalments: 3 % of the 1,600 missing in December, and 1 % of the 1,88,800 missing in March
    IntrstPay_IntrstPayUs234C: 1936,
    TaxPaid_BalTaxPayable: 198290,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 758288,
  },

  mistakes: [],
} satisfies Scenario;
