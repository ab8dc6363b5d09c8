/*
 * Checks the way from a condition tree or formula to a callable function: `prepareCondExp` writes
 * the tree as an expression with placeholders, and `getFunc` or `prepareFormulasJS` turns such
 * text into JavaScript. Text that can't be compiled becomes a function that throws when it is
 * called, so the error stays with its own field.
 */
import { expect, test, vi } from 'vitest';
import type { ConditionTree, RuleRecord } from '../rule-data';
import { getFunc, prepareFormulasJS } from './compile';
import { getOperator123, parseValue123, prepareCondExp } from './condition-text';
import { leaf, record, validation } from './fixture';

// The comma-grouped "1,00,000" becomes 100000, and the boolean "TRUE" counts as false. An empty
// group gives `()`, which is not a valid expression, so a function made from it would throw.
test.each<[ConditionTree, string]>([
  [
    {
      condition: 'AND',
      rules: [leaf('A.Flag', 'equal', 'Y'), leaf('A.Amount', 'greater', '1,00,000', 'number')],
    },
    '((@{A.Flag}=="Y")&&(@{A.Amount}>100000))',
  ],
  [leaf('E.F', 'is_empty', 'whatever'), '(@{E.F}=="")'],
  [leaf('E.F', 'is_not_null', 'whatever'), '(@{E.F}!= null)'],
  [leaf('E.F', 'greater_or_equal', 'E.G', 'number', 'Field'), '(@{E.F}>=@{E.G})'],
  [leaf('E.F', 'equal', null, 'number'), '(@{E.F}==null)'],
  [{ condition: 'AND', rules: [leaf('E.F', 'equal', 'true', 'boolean')] }, '((@{E.F}==true))'],
  [leaf('E.F', 'equal', 'TRUE', 'boolean'), '(@{E.F}==false)'],
  [leaf('E.F', 'equal', 'a "quoted" word'), '(@{E.F}=="a \\"quoted\\" word")'],
  [{ condition: 'AND', rules: [] }, '()'],
])('a condition is rendered as an expression: %#', (tree, expression) => {
  expect(prepareCondExp(tree)).toBe(expression);
});

// Unreadable numbers become 0. The date carries its own quotes, because the result is pasted into
// source text.
test.each([
  ['1,000', 'number', 1000],
  ['abc', 'integer', 0],
  ['1.2.3', 'number', 0],
  ['', 'long', 0],
  ['2023-04-01', 'date', '"2023-04-01"'],
  [7, 'string', '7'],
])('the constant %j of type %s goes into expressions as %j', (value, type, constant) => {
  expect(parseValue123(value, type, true)).toBe(constant);
});

test('an unknown operator compiles to nothing, and its condition throws when it is called', () => {
  // Plain objects inherit a member named `constructor`, so the lookup must not find inherited
  // names.
  expect(getOperator123('constructor')).toBe('');
  const func = new Function(`return ${getFunc(prepareCondExp(leaf('E.F', 'like', 'x'))).func}`)();
  expect(() => func(1)).toThrow('invalid formula');
});

test('a broken formula costs no other, and a field with neither formula nor rules has no entry', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const rule = { name: 'the "odd" one', validations: [validation('mandatory', 'k')] };
  const table = prepareFormulasJS(
    {
      ...record('E.Good', 'number', { formula: "@{E.A} + half(@{E.B}) + '#@{T.C}'.length" }),
      ...record('E.Bad', 'number', { formula: '@{E.A} +* 2' }),
      ...record('E.Plain', 'string'),
      ...record('odd-key', 'string', {
        validationRules: [
          { ...rule, conditions: leaf('odd-key', 'equal', 'x') },
          { ...rule, name: 'none', conditions: undefined as unknown as ConditionTree },
        ],
      }),
      E_Damaged: null as unknown as RuleRecord,
    },
    { half: (value: number) => value / 2 },
  );
  // `E_Bad` keeps an entry whose function throws; `E_Damaged`, whose record is null, gets none.
  expect(Object.keys(table)).toEqual(['E_Good', 'E_Bad', 'odd-key']);
  const { argsList, args } = table.E_Good.compFunc!;
  expect(argsList.map((parameter) => args![parameter])).toEqual(['E_A', 'E_B']);
  // `#@{T.C}` is not bound to a parameter but stays in the quoted text, which is 7 characters
  // long: 1 + 4 / 2 + 7 = 10.
  expect(table.E_Good.compFunc!.func(1, 4)).toBe(10);
  expect(() => table.E_Bad.compFunc!.func()).toThrow('invalid formula');
  const { condFunc } = table['odd-key'].conditions!['the "odd" one'];
  expect(Object.values(condFunc.args!)).toEqual(['odd-key']);
  expect(condFunc.func('x')).toBe(true);
  // The missing condition tree is logged and compiled like an empty formula.
  expect(() => table['odd-key'].conditions!.none.condFunc.func()).toThrow('invalid formula');
  expect(error.mock.calls[0][0]).toBe('Error in condition of fieldname=odd-key');
  error.mockRestore();
});
