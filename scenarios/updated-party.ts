import party from './late-party';
import { row, type Scenario } from './scenario';

/** The party of political-party.ts, if it had filed no return for two years. */
export default {
  title: 'An updated return in the second year, the first for the year',
  today: '2026-08-10',

  answers: {
    ...party.answers,
    IncomeTaxSec: '21',
    PreviouslyFiledForThisAY: 'N',
    LaidOutIn_139_8A: 'Y',
    UpdatingInc: [row('UpdatingInc', { ReasonsForUpdatingIncome: '1' })],
    UnabsorbedDepreciation: 'Y',
    ReturnFiledEffectFlg: 'Y',
    UnabsorbedDepreciationYearDtls: [row('UnabsorbedDepreciationYearDtls', { AssessmentYear: '2025-26' })],
    HeadOfInc_IncomeFromOS: 5000000,
    TaxPayment1: [
      row('TaxPayment1', { BSRCode: '0510308', DateDep: '2026-08-07', SrlNoOfChaln: '00031', Amt: 3200120 }),
    ],
  },

  expected: {
    UpdatedReturnDuringPeriod: '2',
    ComputationOfTaxLiability_GrossTaxLiability: 1365000,
    // 1 % a month on the tax: for 22 months from the due date, 15 November 2024, and for 29 months from April 2024
    IntrstPay_IntrstPayUs234A: 300300,
    IntrstPay_IntrstPayUs234B: 395850,
    // Interest for late instalments: 3 % of 2,04,700, 6,14,200 and 10,23,700, missing in June, September and December,
    // and 1 % of 13,65,000, missing in March
    IntrstPay_IntrstPayUs234C: 68928,
    PartB_ATI_FeeIncUS234F: 5000,
    PartB_ATI_AggrLiabilityNoRefund: 2135080,
    // 50 % additional tax, which is not due on the late fee
    PartB_ATI_AddtnlIncTax: 1065040,
    PartB_ATI_NetPayable: 3200120,
    PartB_ATI_TaxDue10_11: 0,
  },

  mistakes: [
    {
      title: 'There is nothing but a loss',
      answers: {
        Local_OtherDonation: null,
        ScheduleLA_AggregateVC2000Cash: null,
        ScheduleLA_AggregateVC2000OtherThanCash: null,
        Incomes_other: true,
        itr7_schedule_wizard_cylaFlg: true,
        Deductions_Expenses: 80000,
        IncOthThanOwnRaceHorse_InterestSavings: 30000,
      },
      errors: ['PartB_ATI_UpdatedTotInc'],
    },
    {
      title: 'By April 2027 the additional tax is higher than this form knows',
      answers: { verification_Date: '2027-04-01' },
      errors: [
        'PartB_ATI_Temp_TaxDue10_11',
        'TempField_139_8A_Temp_AddtnlIncTax_25_50',
        // The date of signing is in the future.
        'verification_Date',
      ],
    },
    {
      title: 'A later year is affected, but which?',
      answers: { UnabsorbedDepreciationYearDtls: [] },
      errors: ['RetrntoRedCarriedFL_tempatleastone'],
    },
  ],
} satisfies Scenario;
