/*
 * Checks the steps that put fields in computing order: finding the names that a formula reads,
 * following them through other fields, sorting, and naming the circles that block sorting. In the
 * maps, each field lists those it needs.
 */
import { expect, test } from 'vitest';
import {
  circlesIn,
  getFieldsInPlaceHolder,
  getInvolvedFields,
  involvedFieldsOf,
  sort,
  type DependencyMap,
} from './dependencies';
import { record } from './fixture';

// Fields that are ready are taken from the end of a stack, so the free fields A and B come out as
// B, A. X, which is no key, is added with no needs.
test.each<[string, DependencyMap, string[], string[]]>([
  ['a chain', { A: ['B'], B: ['C'], C: [] }, ['C', 'B', 'A'], []],
  ['a circle', { A: ['B'], B: ['A'], C: [] }, ['C'], ['A', 'B']],
  ['a field that is no key', { A: ['X'] }, ['X', 'A'], []],
  ['free fields', { A: [], B: [] }, ['B', 'A'], []],
])('sorts %s', (_what, map, sorted, inDeadlock) => {
  expect(sort(map)).toEqual({ sorted, inDeadlock });
});

// From `Behind` the way is Behind, A, B, C and back to A, so it is cut to start at A. `AlsoBehind`
// ends at D, which is already settled, and adds nothing.
test('finds every circle once, without the fields that only wait behind it', () => {
  const waiting = { Behind: ['A'], A: ['B'], B: ['C'], C: ['A'], D: ['D'], AlsoBehind: ['D'] };
  expect(circlesIn(waiting)).toEqual([['A', 'B', 'C'], ['D']]);
});

test('a formula takes the values of its placeholders, but not of the columns that helpers read', () => {
  expect(getFieldsInPlaceHolder("@{A.B} + sum('#@{T.C}') + @{ $A.D }")).toEqual(['A.B', 'A.D']);
});

test('what a field involves is followed through all steps, without the field itself', () => {
  const result = {};
  getInvolvedFields('A', { A: ['B', 'C'], B: ['D'], D: ['A', 'C'] }, result);
  expect(Object.keys(result).sort()).toEqual(['B', 'C', 'D']);
});

test('names in quotes are read, but for those that the rule data call unread', () => {
  const formula = `@{E.Own} + hasEntries(["E_Typed", "E_Proposed"])`;
  const needs = (unread?: string[]) =>
    involvedFieldsOf({
      ...record('E.Tick', 'boolean', { computationInfo: { formula, unread } }),
      ...record('E.Typed', 'integer'),
      ...record('E.Proposed', 'integer'),
    }).E_Tick;
  expect(needs()).toEqual(['E_Own', 'E_Typed', 'E_Proposed']);
  // `E_Own` stays although it is listed as unread, because the list only filters quoted names and
  // what helpers read, not placeholders.
  expect(needs(['E_Proposed', 'E_Own'])).toEqual(['E_Own', 'E_Typed']);
});
