/** What the law fixes for assessment year 2024-25 and formulas read by key. */
export const constants_2024 = {
  ITR7Constant_slab250000: 250000,
  ITR7Constant_slab500000: 500000,
  ITR7Constant_slab1000000: 1000000,
  ITR_AllConstants_ITR1_financialYearStartDate: '01/04/2023',
  ITR_AllConstants_ITR_financialYearEndDate: '31/03/2024',
};

/** The days between which things happen that belong to the return, as dates are stored. */
export const days_2024 = {
  /** The previous year, whose income is returned. */
  yearBegins: '2023-04-01',
  yearEnds: '2024-03-31',
  assessmentBegins: '2024-04-01',
  /** Section 139(4) and (5). */
  lastForLateAndRevised: '2024-12-31',
  /** Section 139(8A). */
  lastForUpdated: '2029-03-31',
};
