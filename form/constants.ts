import { ASSESSMENT_YEAR, costInflation, days, firstIndexedYear, rates, yearSpan } from '../law/year';

const dayFirst = (day: string) => day.split('-').reverse().join('/');
const indexKey = (year: number) => `CG_LandORBuilding_Land_Buildng_FY_${yearSpan(year).replace('-', '_')}`;

/** Constants of the year, which formulas read by their keys. */
export const constants = {
  ...Object.fromEntries(costInflation.map((index, i) => [indexKey(firstIndexedYear + i), index])),
  ...Object.fromEntries(rates.slabs.map(({ above }) => [`ITR7Constant_slab${above}`, above])),
  ITR_AllConstants_ITR1_financialYearStartDate: dayFirst(days.yearBegins),
  ITR_AllConstants_ITR_financialYearEndDate: dayFirst(days.yearEnds),
  /** The first day on which only an updated return can be filed, and no late or revised one. */
  ITR_AllConstants_dueDateFor_139_8A: `01-01-${ASSESSMENT_YEAR + 1}`,
  ...Object.fromEntries(
    rates.instalments.map(({ by }, i) => [`LiabilityIntrest_Quarter${i + 1}EndDate234C`, dayFirst(by)]),
  ),
};
