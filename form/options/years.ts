import { ASSESSMENT_YEAR, terms, yearSpan, yearsEarlier } from '../../law/year';
import { optionList } from '../define';

/** Dates are stored with the year first. */
export const yearOf = (day: string) => Number(day.slice(0, 4));

/** Options for a range of years, with codes such as "2021-22". */
export const yearsFrom = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, i) => {
    const name = yearSpan(first + i);
    return [name, name, name] as const;
  });

/**
 * Returns the code of an earlier financial year, which is the calendar year in which it begins: yearBefore(1) is "2022"
 * for a return of 2023-24.
 */
export const yearBefore = (count: number) => String(ASSESSMENT_YEAR - 1 - count);
const year = (count: number) => [yearBefore(count), yearsEarlier(count), yearsEarlier(count)] as const;

const RECENT = [5, 4, 3, 2].map(year);
const LAST_YEAR = year(1);

const { yearsOfAccumulation: term } = terms;
/** Earlier years whose accumulated income can still be spent. */
const IN_TIME = Array.from({ length: term - 1 }, (_, i) => year(term - i));

/**
 * Two older years, possible only if a court order prevented the income from being spent. For the later of the two, the
 * order of a tribunal also counts (section 11(2), first proviso).
 */
const BY_COURT_ORDER = [term + 2, term + 1].map(year);

/** Income not yet received can be from any earlier year (Explanation 1 to section 11(1)). */
const NOT_RECEIVED = [['PRIOR', `Before ${yearsEarlier(6)}`, `${yearsEarlier(6)} से पहले`] as const, year(6)];

export const YEARS_OF_ACCUMULATION = optionList('yearsOfAccumulation', [
  ...BY_COURT_ORDER,
  ...IN_TIME,
  LAST_YEAR,
]);
export const YEARS_OF_DEEMED_APPLICATION = optionList('yearsOfDeemedApplication', [
  ...NOT_RECEIVED,
  ...RECENT,
  LAST_YEAR,
]);

/**
 * Years of accumulations that an earlier return taxed. Last year is not among them: its accumulation can be taxed in
 * this return at the earliest.
 */
export const YEARS_OF_ACCUMULATION_TAXED = optionList('yearsOfAccumulationTaxed', [
  ...BY_COURT_ORDER,
  ...IN_TIME,
]);
export const YEARS_OF_DEEMED_APPLICATION_TAXED = optionList('yearsOfDeemedApplicationTaxed', [
  ...NOT_RECEIVED,
  ...RECENT,
]);

/** Financial years from which a tax credit can be brought forward. */
export const YEARS_OF_TAX = optionList(
  'yearsBefore',
  Array.from({ length: 15 }, (_, i) => year(i + 1)),
);
