/*
 * Checks how gains are split over the five periods and how losses are taken from the earliest
 * ones. Each case names sales by day, the gain that is left and the expected periods.
 */
import { expect, test } from 'vitest';
import { createTaxHelpers } from '../helpers';
import { returnOf } from '../test-return';

const tax = createTaxHelpers(returnOf({}));

test.each([
  [
    'the last day of a period counts to it',
    { '2023-06-15': 5, '2023-06-16': 7, '2024-03-31': 9 },
    21,
    [5, 7, , , 9],
  ],
  [
    'a loss of another rate takes the earliest gain first',
    { '2023-06-01': 50, '2023-12-01': 30 },
    20,
    [, , 20],
  ],
  [
    'so does a loss among the sales',
    { '2023-06-01': 50, '2023-12-01': 30, '2024-01-10': -20 },
    60,
    [30, , 30],
  ],
  ['what has no date stays open', { '2023-10-01': 50 }, 80, [, , 50]],
  [
    'so does a transfer of an earlier year that is taxed in this one',
    { '2022-01-01': 8, '2023-10-01': 50 },
    58,
    [, , 50],
  ],
  ['nothing is left', { '2023-06-01': 50 }, 0, []],
])('%s', (_, sales, left, expected) => {
  const rows = Object.entries(sales).map(([day, gain]) => ({ day, gain }));
  const periods = tax.gainsByPeriod(rows, left);
  // Holes and missing ends of the expected lists read as undefined and become null here, so short
  // lists still compare with all five periods.
  expect(periods).toEqual(Array.from({ length: 5 }, (_, i) => expected[i] ?? null));
});
