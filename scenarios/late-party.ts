import party from './political-party';
import type { Scenario } from './scenario';

/** The party of political-party.ts, if it had filed only in December: it loses the exemption. */
export default {
  title: 'A political party that filed late',
  today: '2024-12-05',
  answers: {
    ...party.answers,
    IncomeTaxSec: '12',
    FilingStatus_ReceiptNo: null,
    FilingStatus_OrigRetFiledDate: null,
  },

  expected: {
    Section13A_Report: 'KEPT',
    Section13A_Return: 'BROKEN',
    Section13A_Taxed: 5000000,
    PartB_TI2_ExemptionUs13_A: 0,
    PartB_TI2_GrossTotalIncome: 5000000,
    // 1,12,500 on the first 10 lakh, and 30 % of the other 40,00,000, and 4 % cess
    ComputationOfTaxLiability_GrossTaxLiability: 1365000,
    IntrstPay_LateFilingFee234F: 5000,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 1589078,
    TaxPaid_BalTaxPayable: 1589080,
  },
  mistakes: [],
} satisfies Scenario;
