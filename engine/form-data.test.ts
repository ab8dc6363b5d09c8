/*
 * Pins down how field values are looked up, converted and put into formula texts. Contexts come
 * from `returnOf`, which takes the form data and, where needed, a working copy, held rows or the
 * current date. Many cases turn on the difference between 0, null, an empty text and a missing
 * key.
 */
import { expect, test } from 'vitest';
import {
  age,
  changeExpWithDynamicVal,
  parseValueByType,
  replaceDynamicValue,
  setLocalFormData,
} from './for-scripts/form-data';
import { getFormData, searchAndGetFormData } from './form-data';
import { returnOf } from './test-return';

test('the working copy answers before the return, also with nothing', () => {
  const context = returnOf(
    { E_F: 5, PersonalInfo_PAN: 'AAATA1234C', 'A_B.C': 1 },
    { localFormData: { E_F: null } },
  );
  // The null in the working copy hides the 5 of the return, because having the key decides, not
  // having a value.
  expect(getFormData(context, 'E.F')).toBeNull();
  expect(getFormData(context, 'E_F', true)).toBeNull();
  expect(getFormData(context, 'PAN')).toBe('AAATA1234C');
  expect(getFormData(context, 'PAN', true)).toBeUndefined();
  // Just the first point is replaced, so the key looked up is `A_B.C`.
  expect(getFormData(context, 'A.B.C')).toBe(1);
});

test('rows held for a computation answer whatever is asked', () => {
  const rows = [{ T_A: 1 }];
  const context = returnOf({ T: [] }, { requestCache: { r1: { _array: rows } } });
  // The held rows are returned as the same array, not a copy. An unknown id falls through to the
  // return, whose table is empty.
  expect(getFormData(context, 'T', true, 'r1')).toBe(rows);
  expect(getFormData(context, 'T', true, 'r2')).toEqual([]);
});

test('the working copy takes a 0, but no empty answer and no field of its tables', () => {
  const context = returnOf({}, { localFormData: { T: [{ T_A: 1 }] } });
  for (const [key, value] of Object.entries({ A: 0, B: '', C: null, T_A: 7 }))
    setLocalFormData(context, key, value);
  // T_A is dropped because the working copy holds the table T, whose rows have that column.
  expect(context.localFormData).toEqual({ T: [{ T_A: 1 }], A: 0 });
});

test.each([
  ['1,23,456.50', 'double', 123456.5],
  ['12-3', 'integer', 0],
  ['0', 'integer', 0],
  ['', 'integer', null],
  ['TRUE', 'boolean', false],
  [5, 'string', '5'],
])('%j as %s is %j', (value, type, parsed) => expect(parseValueByType(value, type)).toBe(parsed));

test('a field is found by what its metadata says of it', () => {
  const data = { A: 0, T: [{ U: [{ U_X: 1 }, { U_X: 2 }] }, {}, { U: [{ U_X: 3 }] }] };
  const record = { type: 'integer', isArray: false, entityName: '', fieldName: 'A' };
  expect(searchAndGetFormData('A', undefined, data)).toBeNull();
  // The same 0 that was null without a record is kept once a record is given.
  expect(searchAndGetFormData('A', record, data)).toBe(0);
  const nested = { ...record, isArray: true, entityName: 'U', parent: ['T', 'U'] };
  // The middle row of T has no U and adds nothing, so the rows of the other two are joined in
  // order: 2 + 1 = 3.
  expect(searchAndGetFormData('U_X', nested, data)).toEqual([{ U_X: 1 }, { U_X: 2 }, { U_X: 3 }]);
  expect(searchAndGetFormData('V_X', { ...nested, entityName: 'V', parent: undefined }, data)).toEqual([]);
});

test('placeholders take the values of their fields, and a value stays a value', () => {
  const context = returnOf({ A_B: "O'Brien\\", C_D: '1,000', E_F: null });
  expect(replaceDynamicValue(context, '@{ C.D }', false, 'integer')).toBe('1000');
  // Next to other text, the `$` form gives a quoted and escaped constant, while the plain form
  // inserts the value unchanged, comma included. A placeholder that is the whole text is converted
  // by type instead, as above.
  expect(replaceDynamicValue(context, '@{$A.B} + @{C.D}', false, 'integer')).toBe("'O\\'Brien\\\\' + 1,000");
  expect(replaceDynamicValue(context, '#@{A.B} @{E.F}')).toBe('#@{A.B} @{E.F}');
  expect(replaceDynamicValue(context, '@{E.F}', true)).toBe('null');

  const rules = [
    { field: 'A.B', operator: 'equal', value: 'x', type: 'string' },
    { field: 'C.D', operator: 'less', value: 'T.X', type: 'integer', inputType: { type: 'Field' as const } },
  ];
  // T.X is taken from the row passed last, since the return has no such field. `#@{C.D}` stays as
  // it is, although C.D has a value.
  expect(changeExpWithDynamicVal(context, rules, '@{A.B} @{C.D} < @{T.X} #@{C.D}', { T_X: 7 })).toBe(
    `"O'Brien\\\\" 1000 < 7 #@{C.D}`,
  );
});

test('a birthday tomorrow is still to come', () => {
  const context = returnOf({}, { today: '2024-07-15' });
  // On 15 July 2024 the person born on 16 July 1994 has completed 29 years, not 30. A birth date
  // in the future gives a negative age: 2024 - 2030 = -6.
  expect(age(context, '1994-07-16')).toBe(29);
  expect(age(context, '15/07/1994')).toBe(30);
  expect(age(context, '2030-01-01')).toBe(-6);
});
