import { getNumber, percent, sumOf } from '../numbers';

/** A tax rate on the income above a limit, up to the limit of the next slab. Income up to the first limit is free. */
export interface Slab {
  above: number;
  percent: number;
}

/** The tax on an income whose highest part is in the given slab. */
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
