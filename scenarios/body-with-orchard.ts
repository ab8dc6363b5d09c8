import { body } from './professional-association';
import { paid, type Scenario } from './scenario';

/** The harvest bears no tax, but lifts the rate of the interest: it fills the part of the slabs that is free. */
export default {
  title: 'A body with interest and an orchard that paid 84 % in advance',
  today: '2024-07-10',

  answers: {
    ...body,
    AssesseeName_SurNameOrOrgName: 'Konkan Fruit Commission',
    OrgFirmInfo_PAN: 'AABAK4321D',
    FilingStatus_SecExemptionClaimed: '42',
    Incomes_other: true,
    IncOthThanOwnRaceHorse_InterestDeposits: 1200000,
    PartB_TI2_NetAgricultureIncomeOrOtherIncomeForRate: 40000,
    TaxPayment: [paid('2023-06-10', '00127', 160000)],
  },

  expected: {
    PartB_TI2_GrossTotalIncome: 1200000,
    // On 12,40,000 1,84,500; on 40,000 and the free 2,50,000 it would be 2,000.
    TaxPayableOnTI_TaxAtNormalRates: 184500,
    TaxPayableOnTI_RebateOnAgricultureInc: 2000,
    // 1,82,500 with the cess, and by the new slabs 96,000
    TaxPayableOnTI_ByRatesTaken: 189800,
    TaxPayableOnTI_ByLowerRates: 99840,
    ComputationOfTaxLiability_GrossTaxLiability: 189800,
    // 29,800 lack: for March alone, and for the four months from April
    IntrstPay_IntrstPayUs234C: 298,
    IntrstPay_IntrstPayUs234B: 1192,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 191290,
    TaxPaid_BalTaxPayable: 31290,
  },

  mistakes: [],
} satisfies Scenario;
