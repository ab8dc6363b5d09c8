import { optionList } from '../define';

/** Financial years by the year in which they begin. */
const IN_FIVE_YEARS = [
  ['2018', '2018-19', '2018-19'],
  ['2019', '2019-20', '2019-20'],
  ['2020', '2020-21', '2020-21'],
  ['2021', '2021-22', '2021-22'],
] as const;
const LAST_YEAR = ['2022', '2022-23', '2022-23'] as const;

/** Older accumulations are open only where a court kept them from being spent (section 11(2), first proviso). */
const BY_COURT_ORDER = [
  ['2016', '2016-17', '2016-17'],
  ['2017', '2017-18', '2017-18'],
] as const;

/** Income that is not received stays open however old it is (Explanation 1 to section 11(1)). */
const NOT_RECEIVED = [
  ['PRIOR', 'Before 2017-18', '2017-18 से पहले'],
  ['2017', '2017-18', '2017-18'],
] as const;

export const YEARS_OF_ACCUMULATION = optionList('yearsOfAccumulation', [
  ...BY_COURT_ORDER,
  ...IN_FIVE_YEARS,
  LAST_YEAR,
]);
export const YEARS_OF_DEEMED_APPLICATION = optionList('yearsOfDeemedApplication', [
  ...NOT_RECEIVED,
  ...IN_FIVE_YEARS,
  LAST_YEAR,
]);

/** What was set apart in 2022-23 can be taxed again in this return at the earliest. */
export const YEARS_OF_ACCUMULATION_TAXED = optionList('yearsOfAccumulationTaxed', [
  ...BY_COURT_ORDER,
  ...IN_FIVE_YEARS,
]);
export const YEARS_OF_DEEMED_APPLICATION_TAXED = optionList('yearsOfDeemedApplicationTaxed', [
  ...NOT_RECEIVED,
  ...IN_FIVE_YEARS,
]);
