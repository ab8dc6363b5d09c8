import trust, { deposit } from './converted-trust';
import type { Scenario } from './scenario';
import club from './surveyors-club';

/**
 * The Commissioner cancelled the registration, and the trust didn't appeal within 60 days, so it loses the exemption
 * of the whole year (section 12AB(4)).
 */
export default {
  title: 'A trust whose registration was cancelled',
  today: trust.today,

  answers: {
    ...trust.answers,
    FilingStatus_SecExemptionClaimed: 'NONE',
    RegApprUnderITADtls: null,
    ScheduleAI_RecptMainObj: null,
    Incomes_business: true,
    NatureOfBusiness: club.answers.NatureOfBusiness,
    MethodOfAcct: '1',
    ChangeInAcctMethFlg: 'N',
    BusinessIncOthThanSpec_ProfBfrTaxPL: 940000,
    Schedule115TD_Event: 'CANCELLED',
    Schedule115TD_SpecifiedDateUs115TD: '2024-01-10',
    DepositofTaxAccIncDtls: [deposit('2024-04-05', '00127', 5000), deposit('2024-06-20', '00098', 1048320)],
  },

  expected: {
    // The total includes donations of 38,60,000.
    PartB_TI2_GrossTotalIncome: 4800000,
    // 1,12,500 on the first 10 lakh, and 30 % of the other 38,00,000, with the cess
    ComputationOfTaxLiability_GrossTaxLiability: 1302600,
    Schedule115TD_AddIncPay115TDMarginalRate: 1048320,
    // The 14 days for the payment began on 10 March.
    TempSchedule115TD_Temp_115TD_include14days: '2024-03-25',
    // 1 % a month on the full tax from March to June, and on the remaining 36,930 for July. The deposit in April
    // covered only a part of the interest, so it did not reduce the tax.
    Schedule115TD_InterestPayable115TE: 42302,
    Schedule115TD_NetPaybleRefble: 37300,
  },

  mistakes: [
    {
      title: 'Nothing is wrong while an appeal is pending, and with a deposit before the order',
      answers: {
        TempSchedule115TD_Temp_115TD_include14days: null,
        proposals: { TempSchedule115TD_Temp_115TD_include14days: '2024-03-25' },
        DepositofTaxAccIncDtls: [deposit('2024-01-05', '00127', 1048320)],
      },
      errors: [],
    },
    {
      title: 'Interest begins before the tax was due',
      answers: { TempSchedule115TD_Temp_115TD_include14days: '2024-01-10' },
      errors: ['TempSchedule115TD_Temp_115TD_include14days'],
    },
  ],
} satisfies Scenario;
