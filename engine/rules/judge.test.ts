import { expect, test } from 'vitest';
import { prepareCondExp } from './condition-text';
import { compileExpression } from './condition';
import { inRows, leaf, record, ruleSet, validation } from './fixture';
import { judge } from './judge';

const always = leaf('Form', 'not_equal', '');

const rules = ruleSet(
  [
    record('Form', 'string'),
    record('Org.Pan', 'string', {
      validationRules: [
        {
          name: 'pan',
          conditions: always,
          validations: [
            validation('mandatory', 'missing'),
            validation('regExp', 'wrong', { value1: '[A-Z]{5}[0-9]{4}[A-Z]' }),
          ],
        },
        {
          name: 'fourth',
          conditions: always,
          validations: [
            validation('charactersAt', 'odd', { value1: '[3, 3]', value2: "['T']", warning: true }),
          ],
        },
      ],
    }),
    record('Relief.Amount', 'number'),
    record('Tax.Amount', 'number'),
    record('Relief.Check', 'string', {
      validationRules: [
        {
          name: 'less',
          conditions: leaf('Relief.Amount', 'greater', 'Tax.Amount', 'number', 'Field'),
          validations: [validation('mandatory', 'tooMuch')],
        },
      ],
    }),
    inRows(['Paid'], 'Amt', 'integer', {
      validationRules: [
        {
          name: 'amount',
          conditions: leaf('Paid.Kind', 'equal', 'cash'),
          validations: [
            validation('mandatory', 'noAmount'),
            validation('regExp', 'digits', { value1: '\\d{1,14}' }),
            validation('noDuplicate', 'twice'),
          ],
        },
      ],
    }),
    inRows(['Paid'], 'Kind', 'string'),
  ],
  { paidFlg: ['Paid'] },
);

const codes = (judgement: ReturnType<typeof judge>) => [judgement.error?.i18nkey, judgement.warning?.i18nkey];

test.each([
  ['', 'missing', undefined],
  [undefined, 'missing', undefined],
  ['select', 'missing', undefined],
  ['AAATA1234C', undefined, undefined],
  ['AAAPA1234C', undefined, 'odd'],
  ['AAAPA', 'wrong', 'odd'],
])('the PAN %j has the error %s and the warning %s', (value, error, warning) => {
  expect(codes(judge(rules, 'Org_Pan', value, {}))).toEqual([error, warning]);
});

test('a rule across fields compares amounts as numbers, however they were typed', () => {
  const broken = (relief: unknown, tax: unknown) =>
    judge(rules, 'Relief_Check', undefined, { Relief_Amount: relief, Tax_Amount: tax }).error;
  expect(broken('1,00,000', '50000')).toEqual({ i18nkey: 'tooMuch', message: 'Message of tooMuch' });
  expect(broken('9', '10')).toBeUndefined();
  expect(broken('1', undefined)).toBeDefined();
});

test('a row is judged by its own values, with the other rows of its table, while its schedule is filed', () => {
  const cash = (Paid_Amt: unknown) => ({ Paid_Amt, Paid_Kind: 'cash' });
  const row = cash('1,500');
  const fd = { paidFlg: true, Paid: [row, cash(''), cash(1500), { Paid_Amt: '' }] };
  const codeOf = (paid: Record<string, unknown>, data = fd) =>
    judge(rules, 'Paid_Amt', paid.Paid_Amt, data, paid).error?.i18nkey;
  expect(codeOf(fd.Paid[1])).toBe('noAmount');
  expect(codeOf(fd.Paid[3])).toBeUndefined();
  expect(codeOf(cash('-5'))).toBe('digits');
  expect(codeOf(fd.Paid[2], { ...fd, Paid: [cash(1500), cash('1500')] })).toBe('twice');
  expect(codeOf(fd.Paid[1], { ...fd, paidFlg: false })).toBeUndefined();
});

test('a condition of a page is asked of the return and of the row that it edits', () => {
  const holds = compileExpression(rules, prepareCondExp(leaf('Paid.Kind', 'equal', 'cash')), ['Paid']);
  expect([holds({}, { Paid_Kind: 'cash' }), holds({ Paid_Kind: 'cash' }, {})]).toEqual([true, false]);
});
