/*
 * Holds a sample return as plain data: the answers, the figures that must come out of them, and
 * variations with the errors or warnings that they must raise. The answers start from those of
 * `late`, but take the tax payments of `trust`; keys after the spread win. The amounts form a
 * chain: 8,96,820 and additional tax of 2,24,205 make 11,21,025, rounded to 11,21,030, which
 * TaxPayment1 pays in full, so that nothing remains due. A change to one figure has to be carried
 * through to that payment. A variation names only the answers it changes, but gives a table whole,
 * including rows that stay.
 */
import trust from './accumulation';
import late from './late-form-10';
import { paid, row, type Scenario } from './scenario';

/**
 * Shared by the payments in several tables. It has no amount, so each use adds Amt, and a DateDep
 * after the spread replaces this one. The variation with one challan in both tables spreads it
 * unchanged, so that code, date and serial number agree. The date also carries the expected
 * interest under section 234B: April 2024 to June 2025 are 15 months, at 1 % of 7,49,700, or 7,497
 * each, which makes 1,12,455. A payment in July would add a sixteenth month.
 */
const challan = { BSRCode: '0004329', DateDep: '2025-06-14', SrlNoOfChaln: '00412' };

/**
 * After its advance tax was refunded, the trust found that Form 10 had never been furnished. It paid the tax in June
 * and signs in July, so no interest under section 234B is due for July.
 */
export default {
  title: 'An updated return in the first year, after a refund',
  today: '2025-07-15',

  answers: {
    ...late.answers,
    TaxPayment: trust.answers.TaxPayment,
    IncomeTaxSec: '21',
    PreviouslyFiledForThisAY: 'Y',
    PreviouslyFiledForThisAY_139_8A: '1',
    Applicable_139_8A_ITRForm: 'ITR7',
    Applicable_139_8A_AcknowledgementNo: '123456789100724',
    Applicable_139_8A_OrigRetFiledDate: '2024-07-10',
    LaidOutIn_139_8A: 'Y',
    UpdatingInc: [row('UpdatingInc', { ReasonsForUpdatingIncome: '2' })],
    UnabsorbedDepreciation: 'N',
    HeadOfInc_IncomeFromOS: 2400000,
    PartB_ATI_LatestTotInc: 0,
    PartB_ATI_LastAmtPayable: 0,
    PartB_ATI_Refund: 45000,
    // The refund includes interest under section 244A.
    PartB_ATI_TotRefund: 45900,
    TaxPayment1: [row('TaxPayment1', { ...challan, Amt: 1121030 })],
  },

  expected: {
    UpdatedReturnDuringPeriod: '1',
    PartB_ATI_UpdatedTotInc: 2400000,
    ComputationOfTaxLiability_GrossTaxLiability: 748800,
    // No interest for filing late, because the first return was in time. 1 % for each of the 15 months from April 2024,
    // on the unpaid tax: 7,48,800, less advance tax of 45,000, plus the refund of 45,900.
    IntrstPay_IntrstPayUs234A: 0,
    IntrstPay_IntrstPayUs234B: 112455,
    // Interest for late instalments: 3 % of 1,12,300, 2,91,900 and 5,16,600, missing in June, September and December,
    // and 1 % of 7,03,800, missing in March
    IntrstPay_IntrstPayUs234C: 34662,
    PartB_ATI_FeeIncUS234F: 0,
    // Tax of 7,48,800, interest of 1,12,455 and 34,662, less advance tax of 45,000
    PartB_ATI_AmtPayable: 850920,
    PartB_ATI_AggrLiabilityRefund: 896820,
    PartB_ATI_AggrLiabilityNoRefund: 0,
    // 25 % additional tax
    PartB_ATI_AddtnlIncTax: 224205,
    // The sum of 11,21,025 is rounded to ten rupees.
    PartB_ATI_NetPayable: 1121030,
    PartB_ATI_TaxDue10_11: 0,
  },

  mistakes: [
    {
      title: 'The earlier return had asked for more tax',
      answers: { PartB_ATI_LastAmtPayable: 900000, PartB_ATI_Refund: 0, PartB_ATI_TotRefund: 0 },
      errors: ['PartB_ATI_Temp_NetPayable'],
    },
    {
      title: 'The balance of the earlier return stands in line 5 and, paid since, among the taxes paid',
      answers: {
        TaxPayment: [...trust.answers.TaxPayment, paid('2024-08-02', '00127', 116230)],
        PartB_ATI_LastAmtPayable: 116230,
        PartB_ATI_Refund: 0,
        PartB_ATI_TotRefund: 0,
      },
      errors: [],
      warnings: ['PartB_ATI_LastAmtPayable'],
    },
    {
      title: 'Tax on an assessment, paid in two parts, stands in line 8 and among the taxes paid',
      answers: {
        TaxPayment: [
          ...trust.answers.TaxPayment,
          paid('2024-07-08', '00126', 20000),
          paid('2024-12-02', '00127', 60000),
          paid('2024-12-12', '00128', 48750),
        ],
        PartB_ATI_RegAssessementTAX: 108750,
      },
      errors: [],
      warnings: ['PartB_ATI_RegAssessementTAX'],
    },
    {
      title: 'The balance, paid with interest',
      answers: {
        TaxPayment: [...trust.answers.TaxPayment, paid('2024-08-02', '00127', 117400)],
        PartB_ATI_LastAmtPayable: 116230,
        PartB_ATI_Refund: 0,
        PartB_ATI_TotRefund: 0,
      },
      errors: [],
      warnings: ['PartB_ATI_LastAmtPayable'],
    },
    {
      title: 'The return brings a refund',
      answers: {
        TaxPayment: [row('TaxPayment', { ...challan, DateDep: '2023-06-10', Amt: 900000 })],
        PartB_ATI_Refund: 0,
        PartB_ATI_TotRefund: 0,
        PartB_ATI_HadRefund: 'N',
      },
      errors: ['PartB_ATI_Temp_NetPayable'],
    },
    {
      title: 'The refund has long been paid out, and is taken for nil',
      answers: { PartB_ATI_Refund: 0, PartB_ATI_TotRefund: 0 },
      errors: ['PartB_ATI_HadRefund'],
    },
    {
      title: 'There was one, as is now answered',
      answers: { PartB_ATI_Refund: 0, PartB_ATI_TotRefund: 0, PartB_ATI_HadRefund: 'Y' },
      errors: ['PartB_ATI_Refund'],
    },
    {
      title: 'Its refund is entered without the interest',
      answers: { PartB_ATI_TotRefund: 45000 },
      errors: [],
      warnings: ['PartB_ATI_TotRefund'],
    },
    {
      title: 'It was paid out long ago, and is taken for nil',
      answers: { PartB_ATI_TotRefund: 0 },
      errors: [],
      warnings: ['PartB_ATI_TotRefund'],
    },
    {
      title: 'The lines on the earlier return are still empty: nobody is told that this one cannot be filed',
      answers: {
        TaxPayment: [row('TaxPayment', { ...challan, DateDep: '2023-06-10', Amt: 900000 })],
        PartB_ATI_LatestTotInc: null,
        PartB_ATI_LastAmtPayable: null,
        PartB_ATI_Refund: null,
        PartB_ATI_TotRefund: null,
      },
      errors: [
        'PartB_ATI_LatestTotInc',
        'PartB_ATI_LastAmtPayable',
        'PartB_ATI_Refund',
        'PartB_ATI_TotRefund',
      ],
    },
    {
      title: 'Form 10 was furnished in time, but for less',
      answers: {
        TIDeductions_AmtFulfilledUs11_2: 1000000,
        TIDeductions_IsForm10Furnished: 'Y',
        TIDeductions_DateOfFurnishingForm10: '2024-06-30',
        PartB_ATI_InForm10: 900000,
      },
      errors: ['TIDeductions_AmtFulfilledUs11_2'],
    },
    {
      title: 'Its tax was paid as the balance of an ordinary return',
      answers: {
        TaxPayment: [...trust.answers.TaxPayment, row('TaxPayment', { ...challan, Amt: 1121030 })],
        TaxPayment1: [],
      },
      errors: ['PartB_ATI_Temp_NetPayable'],
      warnings: ['TaxPayment_DateDep'],
    },
    {
      title: 'The tax is not paid, and no reason is given',
      answers: { TaxPayment1: [], UpdatingInc: [] },
      errors: ['PartB_ATI_Temp_TaxDue10_11', 'UpdatingInc_Checkboxtemp'],
    },
    {
      title: 'The same challan stands in both tables',
      answers: { TaxPayment2: [row('TaxPayment2', { ...challan, Amt: 1121030 })] },
      errors: ['TaxPayment1_SrlNoOfChaln', 'TaxPayment2_SrlNoOfChaln'],
    },
    {
      title: 'Tax on the updated return was paid before it was due, and that of an earlier year is listed',
      answers: {
        TaxPayment1: [row('TaxPayment1', { ...challan, DateDep: '2023-06-14', Amt: 1121030 })],
        TaxPayment2: [row('TaxPayment2', { ...challan, DateDep: '2023-03-31', Amt: 500 })],
      },
      errors: ['TaxPayment1_DateDep', 'TaxPayment2_DateDep', 'PartB_ATI_Temp_TaxDue10_11'],
    },
    {
      title: 'Updated before, by a return that was late, and "not filed" as a reason',
      answers: {
        LaidOutIn_139_8A: 'N',
        Applicable_139_8A_OrigRetFiledDate: '2024-12-01',
        UpdatingInc: [row('UpdatingInc', { ReasonsForUpdatingIncome: '1' })],
        PartB_ATI_TotRefund: 1000000,
      },
      errors: [
        'Applicable_139_8A_OrigRetFiledDate',
        'Applicable_139_8A_tempUpdatinginc',
        'LaidOutIn_139_8A',
        'PartB_ATI_Temp_TaxDue10_11',
      ],
    },
  ],
} satisfies Scenario;
