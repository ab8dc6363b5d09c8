/*
 * Checks the mapping between form data and return JSON from whole objects down to single values
 * and path strings. A shared template and form record go through push and then pull, and must come
 * back unchanged. Later tests feed the same template gaps, typed text and odd imported JSON, or
 * use small templates of their own to show merging and error handling. The last one covers display
 * texts, which are derived within the form data without any template.
 */
import { expect, test, vi } from 'vitest';
import type { DataStoreEntry } from './data-store';
import { JsonObjectCreator } from './json-object-creator';
import { parseValue } from './values';

/**
 * A new mapper for each call keeps settings such as allowNullValues, which one table of cases
 * assigns onto the instance, from reaching other cases.
 */
const mapper = () => new JsonObjectCreator();

/**
 * The entries cover the different path forms: nested tables, a dotted member (Person.Name), a list
 * of bare values (Codes), braces for a single object that the form holds as a one-row table
 * (Bank), and a comma that sends one value to two places (Date).
 */
const template = {
  mappingTemplate: {
    OrgFirmInfo_PAN: 'ITRForm7.PartAGen1.OrgFirmInfo.PAN$$(string||)$$',
    'ReturnFileSec_IncomeTaxSec$$(string||)$$': 'ITRForm7.PartAGen1.FilingStatus.IncomeTaxSec$$(integer||)$$',
    TaxesPaid_AdvanceTax: 'ITRForm7.PartBTTI.TaxesPaid.AdvanceTax$$(integer|0|required)$$',
    'TaxPayment[TaxPayment_BSRCode,TaxPayment_SrlNoOfChaln,TaxPayment_Amt]':
      'ITRForm7.ScheduleIT.TaxPayment[BSRCode$$(string||)$$,SrlNoOfChaln$$(integer||)$$,Amt$$(integer|0|required)$$]',
    'House[House_Share,House_Owners[House_Owners_Name,House_Owners_Share]]':
      'ITRForm7.ScheduleHP.House[Share$$(number||)$$,Owners[Person.Name,Share$$(number|0|)$$]]',
    'Codes[Codes_Code]': 'ITRForm7.Codes[$$(array||)$$]',
    'Bank[Bank_Name,Bank_No]': 'ITRForm7.Refund{Bank,No}',
    Date: 'ITRForm7.Signed.On,ITRForm7.Verified.On',
  },
};

/**
 * The second rows leave out SrlNoOfChaln and the owners on purpose, so the round trip also shows
 * that absent members stay absent in both directions.
 */
const formData = {
  OrgFirmInfo_PAN: 'AAATA1234C',
  ReturnFileSec_IncomeTaxSec: '11',
  TaxesPaid_AdvanceTax: 125000,
  TaxPayment: [
    { TaxPayment_BSRCode: '0510001', TaxPayment_SrlNoOfChaln: 123, TaxPayment_Amt: 125000 },
    { TaxPayment_BSRCode: '0510002', TaxPayment_Amt: 5 },
  ],
  House: [
    { House_Share: 50, House_Owners: [{ House_Owners_Name: 'Asha', House_Owners_Share: 25.5 }] },
    { House_Share: 100 },
  ],
  Codes: [{ Codes_Code: 'a' }, { Codes_Code: 'b' }],
  Bank: [{ Bank_Name: 'State', Bank_No: '1' }],
  Date: '2024-07-31',
};

test('maps a return to its JSON and back', () => {
  const json = mapper().push(formData, template);
  expect(json).toEqual({
    ITRForm7: {
      PartAGen1: { OrgFirmInfo: { PAN: 'AAATA1234C' }, FilingStatus: { IncomeTaxSec: 11 } },
      PartBTTI: { TaxesPaid: { AdvanceTax: 125000 } },
      ScheduleIT: {
        TaxPayment: [
          { BSRCode: '0510001', SrlNoOfChaln: 123, Amt: 125000 },
          { BSRCode: '0510002', Amt: 5 },
        ],
      },
      ScheduleHP: {
        House: [{ Share: 50, Owners: [{ Person: { Name: 'Asha' }, Share: 25.5 }] }, { Share: 100 }],
      },
      Codes: ['a', 'b'],
      Refund: { Bank: 'State', No: '1' },
      Signed: { On: '2024-07-31' },
      Verified: { On: '2024-07-31' },
    },
  });
  // The section code is text in the form but the number 11 in the JSON. It returns as '11' because
  // the template key carries its own string directive beside the integer one of the target.
  expect(mapper().pull(json, template)).toEqual(formData);
});

test('what is typed is converted, what is missing takes the default of its directive', () => {
  const json = mapper().push(
    {
      TaxesPaid_AdvanceTax: null,
      TaxPayment: [{ TaxPayment_Amt: '1,25,000' }, { TaxPayment_Amt: null }, { TaxPayment_Amt: '' }],
      House: [],
    },
    template,
  );
  // Null takes the default 0 under the required flag, while an empty text is left out, so the
  // third row becomes {}. The row itself remains, which keeps the positions of the others. An
  // empty House table writes nothing.
  expect(json).toEqual({
    ITRForm7: {
      PartBTTI: { TaxesPaid: { AdvanceTax: 0 } },
      ScheduleIT: { TaxPayment: [{ Amt: 125000 }, { Amt: 0 }, {}] },
    },
  });
});

test('an imported JSON brings only values, and only those that the template names', () => {
  // JSON.parse creates __proto__ as an ordinary own member, which an object literal would not do,
  // so the text form is needed here.
  const json = JSON.parse(`{"__proto__": {"bad": 1}, "ITRForm7": {"Unknown": 1, "constructor": {"x": 1},
    "PartAGen1": {"OrgFirmInfo": {"PAN": {"__proto__": {"bad": 1}}}}, "ScheduleIT": {"TaxPayment": "no list"}}}`);
  const pulled = mapper().pull(json, {
    ...template.mappingTemplate,
    __proto__: 'x',
    X: 'ITRForm7.__proto__.bad',
  });
  // An object where PAN expects a value gives no entry, and a text where a list is expected gives
  // an empty table.
  expect(pulled).toEqual({ TaxPayment: [] });
  mapper().setValue({}, ['constructor', 'prototype', 'bad'], 1);
  mapper().setValueInObj({}, '__proto__.bad', 1);
  // A fresh object inherits from Object.prototype, so it would show the member if either setter
  // had written through to the shared prototype.
  expect({}).not.toHaveProperty('bad');
});

// Each row holds the written name, the value, the mapper settings and the expected object. A
// default with a decimal point is written 1&dot;5, because a bare dot separates names in a path.
// The directive (string|a|b|) has four parts instead of three, so readName drops it and 7 stays a
// number.
test.each<[string, unknown, Partial<JsonObjectCreator>, unknown]>([
  ['A$$(integer|0|required)$$', null, {}, { A: 0 }],
  ['A$$(integer|0|required)$$', '', {}, {}],
  ['A$$(integer|0|)$$', undefined, {}, {}],
  ['A$$(integer|0|conditionalRequired)$$', null, {}, {}],
  ['A$$(integer|0|conditionalRequired)$$', null, { setConditionalRequired: true }, { A: 0 }],
  ['A$$(number|1&dot;5|required)$$', null, {}, { A: 1.5 }],
  ['A$$(string|null|required)$$', null, {}, { A: null }],
  ['A$$(integer|0|required)$$', '', { allowNullValues: true }, { A: '' }],
  ['A$$(integer||)$$', '12,345.60', {}, { A: 12345 }],
  ['A$$(integer||)$$', 'abc', {}, { A: 'abc' }],
  ['A$$(string|a|b|)$$', 7, {}, { A: 7 }],
  ['A', ' x ', { isPdf: true }, { A: 'x' }],
])('setValue at %s of %j with %j writes %j', (name, value, flags, written) => {
  const object = {};
  Object.assign(mapper(), flags).setValue(object, name, value);
  expect(object).toEqual(written);
});

// Called directly, parseValue turns empty text and null into 0 for numeric types; leaving such
// values out is decided in setValue. Integers are cut, not rounded: 12.9kg gives 12.
test.each([
  ['12.9kg', 'integer', 12],
  ['1,234.50', 'number', 1234.5],
  ['', 'long', 0],
  [1, 'boolean', true],
  ['TRUE', 'boolean', false],
  ['x', 'array', ['x']],
  [null, 'number', 0],
])('parseValue of %j as %s gives %j', (value, type, result) => {
  expect(parseValue(value, type)).toEqual(result);
});

test('the path operations', () => {
  const m = mapper();
  expect(m.getMultipleSources('P,Q{A,B}')).toEqual(['P{A,B}', 'Q{A,B}']);
  expect(m.getMultipleSources('P{A,B}')).toEqual(['P{A,B}']);
  expect(m.split('a,b[c,d],e', ',')).toEqual(['a', 'b[c,d]', 'e']);
  // Only the outermost pair changes; the inner braces of C{D} keep their form.
  expect(m.replaceFirstAndLastBrackets('A{B,C{D}}')).toBe('A[B,C{D}]');
  expect(m.replaceFirstAndLastBrackets('A{B}.C')).toBe('A[B].C');
  expect(m.getRestructuredPath('Root.S{A}', 'E[E_A]', 'push')).toBe('Root.S');
  expect(m.getRestructuredPath('R.L[A,B]', 'E[E_A,E_B]', 'pull')).toBe('E[A/E_A,B/E_B]');
  // One member cannot be paired with two, so the lists are dropped as a whole instead of being
  // matched in part.
  expect(m.getRestructuredPath('R.L[A]', 'E[E_A,E_B]', 'pull')).toBe('E[]');
});

test('two entries for one list are merged row by row', () => {
  const json = mapper().push(
    { T: [{ T_A: 1 }, { T_A: 2 }], U: [{ U_B: 3 }] },
    { 'T[T_A]': 'Root.L[A]', 'U[U_B]': 'Root.L[B]' },
  );
  // Rows are joined by position. U has only one row, so the second row of L holds just A.
  expect(json).toEqual({ Root: { L: [{ A: 1, B: 3 }, { A: 2 }] } });
});

test('a broken entry costs no other, in either direction', () => {
  // The spy keeps the expected messages out of the test output and counts them for the check at
  // the end.
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const broken = { A: 5 as unknown as string, 'T[T_A': 'R.L]', B: 'R.B' };
  const json = mapper().push({ A: 1, B: 2, T: [{ T_A: 1 }] }, broken);
  // A partial match suffices here: it demands the sound entry B without fixing what the broken
  // ones leave behind.
  expect(json).toMatchObject({ R: { B: 2 } });
  expect(mapper().pull({ R: { B: 2 } }, broken)).toEqual({ B: 2 });
  const data = { C: '1' };
  const store = [null, { valueFieldKey: 'C', displayFieldKey: 'D', type: 'radio' }] as DataStoreEntry[];
  mapper().setDataStoreValues(data, store);
  expect(data).toEqual({ C: '1', D: '1' });
  expect(log).toHaveBeenCalledTimes(3);
  log.mockRestore();
});

test('shown texts follow from the codes beside them', () => {
  const store = [
    {
      valueFieldKey: ['Notice_Date'],
      displayFieldKey: ['Notice_Shown'],
      type: 'date',
      inputFormat: 'yyyy-mm-dd',
      outputFormat: 'dd/mm/yyyy',
      itrType: ['itr7'],
    },
    {
      valueFieldKey: 'House[House_Owners[House_Owners_State]]',
      displayFieldKey: 'House[House_Owners[House_Owners_Disp]]',
      data: [{ valueField: '19', displayField: 'Maharashtra' }],
    },
    { valueFieldKey: 'Notice_Date', displayFieldKey: 'Other', type: 'radio', itrType: 'itr5' },
  ];
  const data = {
    Notice_Date: '2024-07-01',
    House: [
      { House_Owners: [{ House_Owners_State: 19 }, { House_Owners_State: 20, House_Owners_Disp: 'old' }] },
    ],
  };
  mapper().setDataStoreValues(data, store, 'ITR7');
  // The form type matches regardless of case, so the itr5 entry adds no Other. The number 19 finds
  // the code '19', and the unlisted code 20 leaves its old text in place.
  expect(data).toEqual({
    Notice_Date: '2024-07-01',
    Notice_Shown: '01/07/2024',
    House: [
      {
        House_Owners: [
          { House_Owners_State: 19, House_Owners_Disp: 'Maharashtra' },
          { House_Owners_State: 20, House_Owners_Disp: 'old' },
        ],
      },
    ],
  });
});
