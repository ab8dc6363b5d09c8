/** Cost-inflation indices (section 48) from the financial year 2001-02 on. */
const costInflation = [
  100, 105, 109, 113, 117, 122, 129, 137, 148, 167, 184, 200, 220, 240, 254, 264, 272, 280, 289, 301, 317,
  331, 348,
];

const indexKey = (year: number) => `CG_LandORBuilding_Land_Buildng_FY_${year}_${String(year + 1).slice(-2)}`;

/** What the law fixes for assessment year 2024-25 and formulas read by key. */
export const constants_2024 = {
  ...Object.fromEntries(costInflation.map((index, i) => [indexKey(2001 + i), index])),
  ITR7Constant_slab250000: 250000,
  ITR7Constant_slab500000: 500000,
  ITR7Constant_slab1000000: 1000000,
  ITR_AllConstants_ITR1_financialYearStartDate: '01/04/2023',
  ITR_AllConstants_ITR_financialYearEndDate: '31/03/2024',
  /** From this day on an updated return takes the place of a late or revised one. */
  ITR_AllConstants_dueDateFor_139_8A: '01-01-2025',
  LiabilityIntrest_Quarter1EndDate234C: '15/06/2023',
  LiabilityIntrest_Quarter2EndDate234C: '15/09/2023',
  LiabilityIntrest_Quarter3EndDate234C: '15/12/2023',
  LiabilityIntrest_Quarter4EndDate234C: '15/03/2024',
};

/** The days between which things happen that belong to the return, as dates are stored. */
export const days_2024 = {
  /** The previous year, whose income is returned. */
  yearBegins: '2023-04-01',
  yearEnds: '2024-03-31',
  assessmentBegins: '2024-04-01',
  /** The specified date of section 44AB, as extended, and with a report under section 92E. */
  auditReports: '2024-10-07',
  auditReportsUs92E: '2024-10-31',
  /** Schedule FA goes by the calendar year that ended within the previous year. */
  calendarYearEnds: '2023-12-31',
  /** Section 139(4) and (5). */
  lastForLateAndRevised: '2024-12-31',
  /** Section 139(8A). */
  lastForUpdated: '2029-03-31',
};
