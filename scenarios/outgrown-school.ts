import { row, type Scenario } from './scenario';
import schools from './small-schools';

const [school] = schools.answers.ScheduleIEIVDtls;

/** The receipts exceed the limit of section 10(23C)(iiiad), but Schedule IE-4 is still filled in. */
export default {
  title: 'A school that became too large for its exemption',
  today: '2024-07-10',

  answers: {
    ...schools.answers,
    ReturnFurnishedSec: '4C',
    FilingStatus_SecExemptionClaimed: 'NONE',
    Local_OtherDonation: null,
    ScheduleIEIVDtls: [
      {
        ...school,
        ScheduleIEIVDtls_GrossAnnualReceipts: 53000000,
        ScheduleIEIVDtls_AmountAppliedObj: 50600000,
      },
    ],
    NatureOfBusiness: [row('NatureOfBusiness', { Code: '17001', TradeName1: 'Shanti School' })],
    MethodOfAcct: '1',
    ChangeInAcctMethFlg: 'N',
    // The cost of a new laboratory is capital expenditure, and not deducted from the profit.
    BusinessIncOthThanSpec_ProfBfrTaxPL: 3400000,
    IncOthThanOwnRaceHorse_InterestDeposits: 10000,
  },

  expected: {
    Incomes_business: true,
    PartB_TI2_GrossTotalIncome: 3410000,
    // 1,12,500 on the first 10 lakh, and 30 % of the other 24,10,000, with the cess
    ComputationOfTaxLiability_NetTaxLiability: 868920,
    // 1 % for each of the four months from April to July, on the unpaid 8,23,900
    IntrstPay_IntrstPayUs234B: 32956,
    // Interest for late instalments: 3 % of 1,30,300, 3,46,000 and 6,06,600, missing in June, September and December,
    // and 1 % of 8,23,900, missing in March
    IntrstPay_IntrstPayUs234C: 40726,
    TaxPaid_BalTaxPayable: 897600,
  },

  mistakes: [
    {
      title: 'It enters its interest alone',
      answers: { NatureOfBusiness: null, BusinessIncOthThanSpec_ProfBfrTaxPL: null },
      errors: ['IncUnHeadBPFlag', 'BusinessIncOthThanSpec_ProfBfrTaxPL'],
      warnings: ['PartB_TI_Temp_section2'],
    },
    {
      title: 'The same without Schedule BP',
      answers: {
        Incomes_business: false,
        NatureOfBusiness: null,
        MethodOfAcct: null,
        ChangeInAcctMethFlg: null,
        BusinessIncOthThanSpec_ProfBfrTaxPL: null,
      },
      errors: [],
      warnings: ['PartB_TI_Temp_section2'],
    },
  ],
} satisfies Scenario;
