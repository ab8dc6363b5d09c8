/*
 * Checks two lookup tables against each other, so that an error whose cure lies elsewhere leads to
 * the right field. Each entry of the map goes through both: the first table turns the check into a
 * place, and the second turns that place into its pages. A last test asks only the second table,
 * about a total.
 */
import { expect, test } from 'vitest';
import { files } from './prepare';

/** For errors that are corrected on another page: the page and field to which the list of errors links. */
const cures = {
  ScheduleJ_A1Dtls_Temp_115BBI_val: ['Schedule_115BBI_itr7', 'Schedule115BBI_DeemedIncSec1023COr131D'],
  PartB_TI_Temp2_VcCorpusSec11: ['schedule_j_itr7', 'ScheduleJ_A1Dtls'],
  TIDeductions_Temp_A1_sch_A: ['schedule_A_itr7', 'TotalA_Total'],
  ExemptionUs11_13Dtl_TempTotalGrossAnnualReceipts: ['parta_general2_itr7', 'AggAnnualRecptsofInst'],
  PartB_TI3_Temp_TotIncome: ['parta_general2_itr7', 'SubClauseiiSec12AViolateFlag'],
  PartB_TI_Temp3_TotalTI: ['Schedule_115BBI_itr7', 'Schedule115BBI_IncAccumulated15Per'],
  ScheduleBP_Temp_InScheduleAI: ['select_schedule_7', 'Incomes_business'],
  TempEntityPDM2_Temp1: ['Sources_of_Funds_BS_ITR7', 'Agreement_IsNothingLeft'],
  PartB_TI_Temp_8a_toi: ['part_a_general1_itr7', 'FilingStatus_SecExemptionClaimed'],
  TaxRelief_TempVFSection90: ['part_a_general1_itr7', 'ClaimUS9090A91Flg'],
  ScheduleOS_TempForExem23A23FB_IncChargeableFrmOthSrc: ['schedule_ie_2_itr7', 'OSIncome'],
  // Errors that are corrected in rows link to the table.
  PartB_ATI_Temp_WholeTaxes: ['taxes_paid_itr7', 'TDSOthThanSalaryDtls'],
  TIDeductions_Temp_AmtAppForCharitablePurposeRepayment: ['schedule_j_itr7', 'ScheduleJ_A2Dtls'],
  Temp_FSI_FSI_Data_Check: ['schedule_FSI_itr7', 'ScheduleFSIDtls'],
  NRIDTAADtlsSchOS_Temp_486: ['Add_Income_Special_OS_ITR7', 'NRIDTAADtlsSchOS'],
};

test.each(Object.entries(cures))('%s is mended on its own page', (check, [page, place]) => {
  expect(files['json/cures.json'][check]).toBe(place);
  // Only the first page in the list counts here, so a place that stands on further pages still
  // passes.
  expect(files['json/entity_pages.json'][place][0]).toBe(page);
});

test.each([['ScheduleJUs11_5_TotalInvestmentAmt', 'schedule_j_itr7']])(
  'what is wrong with the total %s leads to its table',
  (total, page) => {
    // Stricter than the test above: the list must hold this page and no other, so a second page
    // for the total would fail.
    expect(files['json/entity_pages.json'][total]).toEqual([page]);
  },
);
