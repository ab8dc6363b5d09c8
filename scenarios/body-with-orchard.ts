import { body } from './professional-association';
import { paid, type Scenario } from './scenario';

/** Agricultural income is exempt, but raises the rate on the interest, because it is counted first in the slabs. */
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
    // The tax on 12,40,000, interest and harvest together, is 1,84,500. The rebate is the tax on 2,90,000, the harvest
    // of 40,000 and the exempt 2,50,000 together: 2,000.
    TaxPayableOnTI_TaxAtNormalRates: 184500,
    TaxPayableOnTI_RebateOnAgricultureInc: 2000,
    // The tax of 1,82,500 with cess. By the slabs of the new regime it would be 96,000 with cess.
    TaxPayableOnTI_ByRatesTaken: 189800,
    TaxPayableOnTI_ByLowerRates: 99840,
    ComputationOfTaxLiability_GrossTaxLiability: 189800,
    // 29,800 were not paid in advance: interest for March, and for the four months from April
    IntrstPay_IntrstPayUs234C: 298,
    IntrstPay_IntrstPayUs234B: 1192,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 191290,
    TaxPaid_BalTaxPayable: 31290,
  },

  mistakes: [],
} satisfies Scenario;
