// @vitest-environment happy-dom
import { expect, test } from 'vitest';
import type { LineData, StatementData } from '../../../form/define';
import { nilSums, partsOf } from './nil-parts';
import type { Sheet } from '../page/sheet';

/**
 * A line with just the parts that `nilSums` reads, hence the cast.
 */
const line = (key: string, more: Partial<LineData> = {}) =>
  ({ is: 'line', elements: [{ key }], ...more }) as unknown as StatementData['elements'][number];

test('heads of which a taxpayer has none are folded into their sum, unless one is typed', () => {
  const elements = [
    line('rent'),
    line('short'),
    line('long'),
    line('gains', { sum: 'subtotal', parts: 2 }),
    line('heads', { sum: 'total', parts: 4 }),
  ];
  const folded = (values: Record<string, number>, typed?: string) => {
    // Every key is computed except the typed one. A value not given reads as undefined, which
    // counts as nil.
    const sheet = {
      control: (key: string) => ({ computed: key !== typed }),
      read: (key: string) => values[key],
    } as unknown as Sheet;
    const sums = nilSums(elements, sheet);
    return [...partsOf(elements, sums)].map((element) => (element as LineData).elements[0].key);
  };
  // `gains` covers places 1 and 2, but lies within the range 0 to 3 of `heads`, so only `heads`
  // folds.
  expect(folded({ heads: 0 })).toEqual(['rent', 'short', 'long', 'gains']);
  expect(folded({ rent: 5, heads: 5 })).toEqual(['short', 'long']);
  // The parts cancel out, yet neither is nil, so they stay visible.
  expect(folded({ short: 5, long: -5 })).toEqual([]);
  expect(folded({}, 'long')).toEqual([]);
});
