/*
 * Gives `checkRuleData` a set of rule data with one change at a time and compares the problems
 * that come back. The unchanged set has to yield none, and each changed set exactly one. The first
 * table of cases adds faulty records to the metadata, the second alters the template or the
 * schedules. Both go through `problems`, which merges the change into `sound`.
 */
import { expect, test } from 'vitest';
import { checkRuleData } from './lint';
import { inRows, leaf, record, validation } from './rules/fixture';

/**
 * `more` is spread last, so it can replace the condition and the validations. Passing `conditions:
 * undefined` thus yields a rule that has the key but no condition.
 */
const rule = (more: object) => ({
  validationRules: [{ name: 'rule1', conditions: leaf('E.Good', 'is_null'), validations: [], ...more }],
});

/**
 * `Good` is reached through a reference, so the checks have to follow `$ref`. In a row of `L`, `X`
 * is required but `A` is not, so a template that fills only `A` gives one problem.
 */
const schema = {
  type: 'object',
  required: ['Root'],
  properties: {
    Root: {
      type: 'object',
      required: ['Good', 'Lost'],
      properties: {
        Good: { $ref: '#/definitions/Amount' },
        Lost: { type: 'string' },
        L: { type: 'array', items: { type: 'object', required: ['X'], properties: { A: {}, X: {} } } },
      },
    },
  },
  definitions: { Amount: { type: 'integer' } },
};

/**
 * `E.Free` has no template entry on purpose: a field that goes nowhere is not a problem, unlike a
 * required value that nothing fills. The quoted `#@{T.A}` and the arrow parameter `row` are there
 * because the formula check has to accept both.
 */
const sound = {
  metadata: {
    ...record('E.Good', 'integer', {
      formula: "Math.max(0, @{E.Free}) + Arrays.sum('#@{T.A}') + @{T.A}.filter((row) => row.T_A > 1).length",
    }),
    ...record('E.Free', 'integer', rule({ validations: [validation('regExp', 'k', { value1: '\\d+' })] })),
    ...inRows(['T'], 'A', 'integer'),
    ...inRows(['T'], 'X', 'string'),
    ...record('E.Lost', 'string'),
  },
  template: {
    'E_Good$$(string||)$$': 'Root.Good$$(integer|0|)$$',
    E_Lost: 'Root.Lost',
    'T[T_A,T_X]': 'Root.L[A,X]',
  } as Record<string, string>,
  schema,
  mapping: { oneFlg: ['T'] } as Record<string, string[]>,
  helpers: { Arrays: { sum: () => 0 } },
};

/**
 * The merge is shallow: a changed part replaces the whole part, so cases that add to one spread
 * the sound part first. Key and message become one text, so that a case can match across both, as
 * in `E_Bad "@{E.Good} +* 2"`.
 */
const problems = (change: Partial<typeof sound>) =>
  checkRuleData({ ...sound, ...change }).map(({ key, message }) => `${key} ${message}`);

test('sound data have no problems', () => {
  expect(problems({})).toEqual([]);
});

test.each<[string, ReturnType<typeof record>]>([
  ['E_Bad "@{E.Good} +* 2" is no expression', record('E.Bad', 'integer', { formula: '@{E.Good} +* 2' })],
  ['names E_None, which is no field', record('E.Bad', 'integer', { formula: '@{E.None}' })],
  [
    'names E_None, which is no field',
    record('E.Bad', 'string', rule({ conditions: leaf('E.None', 'is_null') })),
  ],
  ['no expression', record('E.Bad', 'string', rule({ conditions: leaf('E.Good', 'like', 1) }))],
  ['has no condition', record('E.Bad', 'string', rule({ conditions: undefined }))],
  ["puts a field's value in quotes", record('E.Bad', 'string', { formula: "'@{E.Good}'" })],
  ['roundOff is not known to formulas', record('E.Bad', 'integer', { formula: 'roundOff(@{E.Good})' })],
  ['Arrays.total does not exist', record('E.Bad', 'integer', { formula: "Arrays.total('#@{T.A}')" })],
  ['the check "isNice"', record('E.Bad', 'string', rule({ validations: [validation('isNice', 'k')] }))],
  [
    'has the pattern "("',
    record('E.Bad', 'string', rule({ validations: [validation('regExp', 'k', { value1: '(' })] })),
  ],
  [
    'E_A waits for itself: E_A needs E_B needs E_A',
    {
      ...record('E.A', 'integer', { formula: '@{E.B}' }),
      ...record('E.B', 'integer', { formula: '@{E.A} + 1' }),
      ...record('E.Behind', 'integer', { formula: '@{E.A}' }),
    },
  ],
])('finds in the rules: %s', (message, records) => {
  // The list has one element, so a case also fails if its change causes a second problem. In the
  // circle case, `E_Behind` depends on the circle without being in it and must not be reported.
  expect(problems({ metadata: { ...sound.metadata, ...records } })).toEqual([
    expect.stringContaining(message),
  ]);
});

test.each<[string, Partial<typeof sound>]>([
  ['E_Free goes to Root.None', { template: { ...sound.template, E_Free: 'Root.None' } }],
  ['E_New is mapped but is no field', { template: { ...sound.template, E_New: 'Root.Lost' } }],
  ['T[T_A has a bracket', { template: { ...sound.template, 'T[T_A': 'Root.L[A]' } }],
  ['T[T_A] has not as many members', { template: { ...sound.template, 'T[T_A]': 'Root.L[A,X]' } }],
  ['Root.L.X is required', { template: { ...sound.template, 'T[T_A,T_X]': 'Root.L[A,A]' } }],
  ['T stands under oneFlg and twoFlg', { mapping: { oneFlg: ['T'], twoFlg: ['T'] } }],
  ['U stands under oneFlg but has no field', { mapping: { oneFlg: ['U'] } }],
  [
    'E would take E_F away with oneFlg',
    { mapping: { oneFlg: ['E'] }, metadata: { ...sound.metadata, ...record('E.F.G', 'string') } },
  ],
])('finds in the mapping: %s', (message, change) => {
  expect(problems(change)).toEqual([expect.stringContaining(message)]);
});
