import party from './political-party';
import { row, type Scenario } from './scenario';

const sale = (
  HeadOfIncome: 'BP' | 'CG',
  [DateOfAcq, DateOfTransfer]: [string, string],
  [CostOfAcquisition, Consideration]: [number, number],
) => row('ScheduleVDADtls', { HeadOfIncome, DateOfAcq, DateOfTransfer, CostOfAcquisition, Consideration });

/** Section 13A exempts the capital gains of a party, but not its profit from trading. */
export default {
  title: 'A political party that holds tokens and trades in others',
  today: '2024-12-05',

  answers: {
    ...party.answers,
    itr7_schedule_wizard_VDAFlg: true,
    ScheduleVDADtls: [
      sale('CG', ['2021-04-02', '2023-07-10'], [400000, 650000]),
      sale('CG', ['2021-11-09', '2024-03-20'], [900000, 300000]),
      sale('BP', ['2023-08-01', '2023-08-01'], [0, 120000]),
      sale('BP', ['2023-08-02', '2024-01-15'], [500000, 390000]),
    ],
  },

  expected: {
    // The second and the fourth sale brought losses of 6,00,000 and 1,10,000. These can't be set off, so they count as
    // 0.
    ScheduleVDADtls: [250000, 0, 120000, 0].map((Income) => row('ScheduleVDADtls', { Income })),
    ScheduleVDA_TotalVDAOfCG: 250000,
    ScheduleVDA_TotalVDAOfBP: 120000,
    PartB_TI2_ExemptionUs13_A: 5250000,
    PartB_TI2_GrossTotalIncome: 120000,
    // 30 % of the trading profit of 1,20,000, and 4 % cess
    ComputationOfTaxLiability_GrossTaxLiability: 37440,
    ComputationOfTaxLiability_AggregateTaxInterestLiability: 42692,
    TaxPaid_BalTaxPayable: 42690,
  },

  mistakes: [
    {
      title: 'A token sold before it was bought, and another after the year',
      answers: {
        ScheduleVDADtls: [
          sale('CG', ['2023-07-11', '2023-07-10'], [1, 1]),
          sale('CG', ['2023-07-11', '2024-04-01'], [1, 1]),
        ],
      },
      errors: ['ScheduleVDADtls_DateOfAcq', 'ScheduleVDADtls_DateOfTransfer'],
    },
    {
      title: 'What it cost is not known',
      answers: {
        ScheduleVDADtls: [
          { ...sale('CG', ['2023-05-01', '2023-07-10'], [0, 1]), ScheduleVDADtls_CostOfAcquisition: null },
        ],
      },
      errors: ['ScheduleVDADtls_CostOfAcquisition'],
    },
  ],
} satisfies Scenario;
