import { expect, test } from 'vitest';
import { getNumber, percent, round, roundDown, roundUp, sumOf } from './numbers';

test.each([
  ['1,25,000.50', 125000.5],
  ['₹ 500', 500],
  ['-12', -12],
  ['12-3', 0],
  ['select', 0],
  ['1e5', 0],
  [null, 0],
  [true, 0],
  [NaN, 0],
])('%j reads as the number %d', (value, number) => expect(getNumber(value)).toBe(number));

test('sums are exact to the paisa, however many and however large the amounts', () => {
  expect(sumOf([100.1, 200.2])).toBe(300.3);
  expect(sumOf(Array(10000).fill(0.1))).toBe(1000);
  expect(sumOf([9999999999999.99, 0.01, -1.25])).toBe(9999999999998.75);
  expect(sumOf([1e-7, -1.5])).toBe(-1.4999999);
  expect(sumOf([3.1, 0.18])).toBe(3.28);
  expect(percent(100.1, 5)).toBe(5.005);
  expect(round(percent(1.1, 1250))).toBe(14);
});

test.each([
  [0.29, 2, 0.29],
  [1234.56, -1, 1230],
  [-125, -1, -120],
  [5, -1, 0],
  [9.99, undefined, 9],
  [-0.5, 0, 0],
])('%d cut at precision %s gives %d', (number, precision, result) =>
  expect(roundDown(number, precision)).toBe(result),
);

test.each([
  [2.5, 0, 3],
  [-1.5, 0, -1],
  [1.25, 2, 1.25],
  [1.231, 2, 1.24],
  [0.061, 2, 0.07],
  [1.999, 2, 2],
  [3.276, 2, 3.28],
  [0.0001, 2, 0.01],
  [101, -2, 200],
  [100, -2, 100],
  [5, -1, 10],
  [0, -1, 0],
  [-125, -1, -130],
])('%d raised at precision %d gives %d', (number, precision, result) =>
  expect(roundUp(number, precision)).toBe(result),
);
