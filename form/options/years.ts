import { ASSESSMENT_YEAR, terms, yearSpan, yearsEarlier } from '../../law/year';
import { optionList } from '../define';

/** The year of a day as it is stored. */
export const yearOf = (day: string) => Number(day.slice(0, 4));

/** Years by the names under which they are filed: "2021-22". */
export const yearsFrom = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, i) => {
    const name = yearSpan(first + i);
    return [name, name, name] as const;
  });

/** A financial year before the one that is returned, by the year in which it begins: "2022" for the last. */
export const yearBefore = (count: number) => String(ASSESSMENT_YEAR - 1 - count);
const year = (count: number) => [yearBefore(count), yearsEarlier(count), yearsEarlier(count)] as const;

const RECENT = [5, 4, 3, 2].map(year);
const LAST_YEAR = year(1);

const { yearsOfAccumulation: term } = terms;
/** What was accumulated before last year and can still be spent. */
const IN_TIME = Array.from({ length: term - 1 }, (_, i) => year(term - i));

/** Older accumulations are open where a court kept them from being spent (section 11(2), first proviso), the later ones also by tribunals. */
const BY_COURT_ORDER = [term + 2, term + 1].map(year);

/** Income that is not received stays open however old it is (Explanation 1 to section 11(1)). */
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

/** What was set apart last year can be taxed again in this return at the earliest. */
export const YEARS_OF_ACCUMULATION_TAXED = optionList('yearsOfAccumulationTaxed', [
  ...BY_COURT_ORDER,
  ...IN_TIME,
]);
export const YEARS_OF_DEEMED_APPLICATION_TAXED = optionList('yearsOfDeemedApplicationTaxed', [
  ...NOT_RECEIVED,
  ...RECENT,
]);

/** The financial years from which tax can still be brought forward. */
export const YEARS_OF_TAX = optionList(
  'yearsBefore',
  Array.from({ length: 15 }, (_, i) => year(i + 1)),
);
