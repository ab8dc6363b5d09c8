/*
 * Runs the table functions on small in-memory returns, where `T` is the main table and its cells
 * have keys such as `T_A`. The cases fix where matching is loose or strict, and what empty tables,
 * missing dates and malformed references give.
 */
import { expect, test } from 'vitest';
import type { Row } from '../context';
import { createArrays } from '../helpers';
import { returnOf } from '../test-return';

const cells = (...values: unknown[]): Row[] => values.map((value) => ({ T_A: value }));
const over = (T: unknown, more = {}) => createArrays(returnOf({ T, ...more }));

test('sums of a column', () => {
  expect(over(cells(100.1, 200.2)).sum('#@{T.A}')).toBe(300.3);
  // Text without a number counts as 0 and a comma is dropped, so this is 100 + 0 + 150 + 0.
  expect(over(cells(100, 'abc', '1,50', null)).sum('T.A')).toBe(250);
  expect(over(cells(-1.25)).sum('#@{T.A}')).toBe(-1.25);
  expect(over(undefined).sum('#@{T.A}')).toBe(0);
  // Plain addition would give 0.30000000000000004; rounding to 12 decimals after each row removes
  // the error.
  expect(over(cells(0.1, 0.2)).sumForFloatingValues('#@{T.A}')).toBe(0.3);
  const flags = over([
    { T_A: true, T_B: 1 },
    { T_A: 'true', T_B: 2 },
    { T_A: 'false', T_B: 4 },
  ]);
  expect(flags.sumByFieldValue('#@{T.A}', true, '#@{T.B}')).toBe(3);
});

test('sums and filters by date; a row without a date stands in none', () => {
  const rows = [
    { T_A: '01/04/2024', T_B: 4 },
    { T_A: '31/03/2024', T_B: 2 },
    { T_A: '', T_B: 100 },
    { T_A: '30/03/2024', T_B: 1 },
  ];
  const table = over(rows);
  const question = ['#@{T.A}', '31/03/2024', 'dd/mm/yyyy'] as const;
  // Both sums leave out the given day itself, so its amount 2 is in neither; `filterByDate`
  // includes it.
  expect(table.sumByDate(...question, '#@{T.B}')).toBe(1);
  expect(table.sumByDateReverse(...question, '#@{T.B}')).toBe(4);
  expect(table.filterByDate(...question).map((row) => row.T_B)).toEqual([2, 1]);
  table.sortByDate('#@{T.A}', 'dd/mm/yyyy');
  // The sort changes the caller's array, and the row without a date counts as infinitely late.
  expect(rows.map((row) => row.T_B)).toEqual([1, 2, 4, 100]);
});

test('what a column contains', () => {
  const table = over(cells(5, 'x'));
  expect(table.contains('#@{T.A}', '5')).toBe(true);
  // `containsAny` compares strictly, so the text "5" does not match the number 5, unlike in
  // `contains`.
  expect(table.containsAny('#@{T.A}', '5')).toBe(false);
  expect(table.containsAny('#@{T.A}', ['y', 5])).toBe(true);
  expect(table.containsAll('#@{T.A}', 5)).toBe(false);
  expect(over([]).containsAll('#@{T.A}', 5)).toBe(true);
  expect(over([]).contains('#@{T.A}', 5)).toBe(false);
  expect(table.containsOtherThan('#@{T.A}', ['5'])).toBe(true);
  expect(table.containsOtherThan('#@{T.A}', ['5', 'x'])).toBe(false);
  // Without braces the result is false, even though "x" is another value.
  expect(table.containsOtherThan('T.A', ['5'])).toBe(false);
});

test('the first row with a value decides on its amount', () => {
  const table = over([
    { T_A: 'x', T_B: 0 },
    { T_A: 'x', T_B: 9 },
  ]);
  // The search stops at the first "x", whose amount is 0; the 9 below it is not looked at.
  expect(table.containsInARow('#@{T.A}', 'x', '#@{T.B}')).toBe(false);
  expect(table.containsInARow('#@{T.A}', 'x', '#@{T.B}', 'true')).toBe(true);
  expect(table.containsInARow('#@{T.A}', 'y', '#@{T.B}', 'true')).toBe(false);
});

test('rows found by their values, also in nested tables', () => {
  const table = over([
    { T_A: '1', T_B: 'one', U: [{ U_X: 1, U_Y: 2 }] },
    { T_A: '2', T_B: 'two' },
  ]);
  expect(table.getByFieldValue('#@{T.A}', 2, '#@{T.B}')).toBe('two');
  // The list is matched strictly: the number 1 misses the cell "1", so "2" finds the second row.
  expect(table.getByFieldValues('#@{T.A}', [1, '2'], '#@{T.B}')).toBe('two');
  expect(table.getByFieldValues('#@{T.A}', '2', '#@{T.B}')).toBeNull();
  expect(table.containsFieldValuesInRow('T', 'T.A', 1, 'T.B', 'one')).toBe(true);
  expect(table.containsFieldValuesInRow('T.U', 'U.X', 1, 'U.Y', 3)).toBe(false);
  expect(table.containsFieldValuesInRow('V', 'V.X', 1)).toBeUndefined();
});

test('two tables compared', () => {
  const table = over(cells(1, 2), { U: [{ U_X: '2' }, { U_X: '1' }], V: [{ V_X: 1 }] });
  expect(table.isEqualOfTwoArrayFields('#@{T.A}', '#@{U.X}')).toBe(true);
  expect(table.isEqualOfTwoArrayFields('#@{T.A}', '#@{V.X}')).toBe(false);
  expect(table.isFeildValueIsSame('#@{T.A}', 1, '#@{U.X}', 'U.X')).toBe(true);
  // The value 1 does occur in `V`, but two rows against one already decide the result.
  expect(table.isFeildValueIsSame('#@{T.A}', 1, '#@{V.X}', 'V.X')).toBe(false);
});
