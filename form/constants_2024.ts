/** What the law fixes for assessment year 2024-25 and formulas read by key. */
export const constants_2024 = {
  ITR7Constant_slab250000: 250000,
  ITR7Constant_slab500000: 500000,
  ITR7Constant_slab1000000: 1000000,
  ITR_AllConstants_ITR1_financialYearStartDate: '01/04/2023',
  ITR_AllConstants_ITR_financialYearEndDate: '31/03/2024',
};
