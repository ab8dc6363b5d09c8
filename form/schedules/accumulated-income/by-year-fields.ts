import { ASSESSMENT_YEAR, yearSpan } from '../../../law/year';
import { infoOf, amount, type Entity, type Field } from '../../define';

/** The first assessment year that has a column of its own for the amounts taxed in it. */
export const FIRST = 2020;
const YEARS = Array.from({ length: ASSESSMENT_YEAR - FIRST }, (_, i) => FIRST + i);
const nameOf = (year: number) => `AssYr${yearSpan(year).slice(2).replace('-', '_')}`;

/** Returns the columns that Schedules IA and DA share, and their total. */
export const taxedIn = () => {
  const columns: object = Object.fromEntries(
    YEARS.map((year) => [nameOf(year), amount(`AY ${yearSpan(year)}`, `निर्धारण वर्ष ${yearSpan(year)}`)]),
  );
  return { ...columns, Total: amount('Total', 'योग') };
};

/** Schedule DA also has a column for all years before the first one. */
export const beforeThat = {
  PriorAssYr: amount(`Before AY ${yearSpan(FIRST)}`, `निर्धारण वर्ष ${yearSpan(FIRST)} से पहले`),
};

/** Returns the columns of a table with their assessment years, oldest first. */
export function columnsByYear(table: Entity): { year: number; amount: Field }[] {
  const { fields } = infoOf(table);
  const names = ['PriorAssYr', ...YEARS.map(nameOf)];
  return names.flatMap((name, i) =>
    fields.flatMap((amount) => (amount.name === name ? { year: FIRST - 1 + i, amount } : [])),
  );
}
