import { ASSESSMENT_YEAR, days, dueDates, limits, rates } from '../../law/year';
import type { ReturnContext } from '../context';
import { getNumber, percent, sumOf } from '../numbers';

const ofTheYear = { ...rates, ...limits, dueDates, lastDayOfAdvanceTax: days.yearEnds };
export type Rates = typeof ofTheYear;

/** What the law fixes for the year of the open return. */
export function ratesOf({ formData }: ReturnContext): Rates {
  const year = formData.ITR_Form_Ass_Year || ASSESSMENT_YEAR;
  if (Number(year) !== ASSESSMENT_YEAR)
    throw new Error(`There are no tax rates for assessment year ${year}.`);
  return ofTheYear;
}

/** On what exceeds each limit its rate is paid; nothing up to the first. */
export interface Slab {
  above: number;
  percent: number;
}

/** The tax on an income that reaches into a slab. */
export function taxInSlab(income: number, slab: Slab, slabs: Slab[]): number {
  const below = slabs.slice(0, slabs.indexOf(slab));
  return sumOf([
    percent(income - slab.above, slab.percent),
    ...below.map(({ above, percent: rate }, i) => percent(slabs[i + 1].above - above, rate)),
  ]);
}

export function taxBySlabs(income: unknown, slabs: Slab[]): number {
  const amount = getNumber(income);
  const slab = slabs.findLast(({ above }) => amount > above);
  return slab ? taxInSlab(amount, slab, slabs) : 0;
}

/** Interest is charged on whole hundreds (rule 119A). */
export const wholeHundreds = (amount: number) => Math.max(0, Math.floor(amount / 100) * 100);
