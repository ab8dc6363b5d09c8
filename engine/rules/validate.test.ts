import { expect, test, vi } from 'vitest';
import { getFieldValidations, validate } from '../for-scripts/validate';

vi.spyOn(console, 'error').mockImplementation(() => {});

const context = {
  formData: { Bank: [{ Bank_No: '100' }, { Bank_No: 200 }] },
  localFormData: {},
  now: () => new Date(2024, 6, 1),
};

const rows = (...values: unknown[]) => values.map((E_F) => ({ E_F }));
const YEAR = ['01/04/2023', '31/03/2024'];

test.each<[string, unknown, string, string, unknown, boolean]>([
  ['mandatory', undefined, '', '', undefined, false],
  ['mandatory', '  ', '', '', undefined, false],
  ['mandatory', 0, '', '', undefined, true],
  ['regExp', '', '[0-9]+', '', undefined, true],
  ['regExp', '0', '[1-9]+', '', undefined, false],
  ['regExp', 'a1', 'a|b', '', undefined, false],
  ['regExp', 'plain text', '^[^{}<>"\\+\\[\\]]+$', '', undefined, true],
  ['regExp', 'a<b', '^[^{}<>"\\+\\[\\]]+$', '', undefined, false],
  ['regExp', 'anything', '(', '', undefined, true],
  ['unheard of', 'anything', '', '', undefined, true],
  ['noDuplicate', '100', '', '', rows('100', 100), false],
  ['noDuplicate', 'NA', "['NA']", '', rows('NA', 'NA'), true],
  ['noDuplicate', '200', 'Bank', 'No', undefined, false],
  ['noDuplicate', '300', 'Bank', 'No', undefined, true],
  ['noMoreThan', 'x', '2', 'S', JSON.stringify(rows('S', 'S', 'S')), false],
  ['noMoreThan', 'x', '2', 'S', rows('S', 'S', 'T'), true],
  ['charactersAt', 'AAAPA1234C', '[3, 3]', "['P', 'C']", undefined, true],
  ['charactersAt', 'AAATA1234C', '[3, 3]', "['P', 'C']", undefined, false],
  ['notTogether', 'x', "[['A', 'B']]", '', rows('A', 'C', 'B'), false],
  ['notTogether', 'x', "[['A', 'B']]", 'true', rows('A', 'C'), true],
  ['dateRange', '2023-04-01', YEAR[0], YEAR[1], undefined, true],
  ['dateRange', '2024-04-01', YEAR[0], YEAR[1], undefined, false],
  ['dateRange', 'no date', YEAR[0], YEAR[1], undefined, false],
  ['dateBetween', '2023-10-15', YEAR[0], YEAR[1], undefined, true],
  ['dateBetween', '2024-03-31', YEAR[0], YEAR[1], undefined, false],
  ['maxDate', '2024-03-31', YEAR[1], '', undefined, true],
  ['minDate', new Date(2023, 3, 1, 8).getTime(), YEAR[0], '', undefined, true],
  ['minDate', '2023-04-01', YEAR[0], '', undefined, false],
  ['dateFormat', '25-12-2024', 'dd-mm-yyyy', '', undefined, true],
  ['dateFormat', '31-02-2024', 'dd-mm-yyyy', '', undefined, false],
  ['dateFormat', '05-JAN-2024', 'dd-mmm-yyyy', '', undefined, false],
  ['dateFormat', '05-jan-2024', 'dd-mmm-yyyy', '', undefined, true],
  ['ipRange', '10.0.0.9', '10.0.0.1', '10.0.0.200', undefined, true],
  ['ipRange', '10.0.0.201', '10.0.0.1', '10.0.0.200', undefined, false],
])('%s of %j by %s, %s: %#', (vtype, value, value1, value2, table, passes) => {
  expect(validate(context, value, 'string', vtype, value1, value2, 'E_F', table)).toBe(passes);
});

test('field descriptions are found by entity and name', () => {
  const Entities = JSON.stringify([{ Name: 'Org', Properties: [{ name: 'PAN', size: 10 }] }]);
  expect(getFieldValidations([{ Entities }])).toEqual({ 'Org.PAN': { name: 'PAN', size: 10 } });
});
