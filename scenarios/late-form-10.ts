import accumulation from './accumulation';
import { row, type Scenario } from './scenario';

/** The same year, but the accountant forgot Form 10: what it would have kept free is taxed. */
export default {
  title: 'A trust whose Form 10 came too late',
  today: '2024-07-10',

  answers: {
    ...accumulation.answers,
    TIDeductions_AmtFulfilledUs11_2: null,
    TIDeductions_IsForm10Furnished: null,
    TIDeductions_DateOfFurnishingForm10: null,
    TaxPayment: [
      row('TaxPayment', { BSRCode: '0004329', DateDep: '2023-06-10', SrlNoOfChaln: '00044', Amt: 560000 }),
    ],
  },

  comes: {
    // 1,60,00,000 - 1,12,00,000 - 24,00,000.
    PartB_TI_TotalIncome: 2400000,
    // 12,500 up to 5 lakh, 1,00,000 up to 10 lakh and 30 % of 14 lakh; 4 % cess on it.
    TaxPayableOnTI_TaxAtNormalRates: 532500,
    ComputationOfTaxLiability_GrossTaxLiability: 553800,
    // All was paid in advance with the first instalment.
    IntrstPay_TotalIntrstPay: 0,
    Refund_RefundDue: 6200,
  },

  mistakes: [],
} satisfies Scenario;
