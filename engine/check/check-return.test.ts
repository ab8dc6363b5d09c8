/*
 * Tests the check of a whole return, its JSON, and the checks of single tables and fields through
 * `VFCompute`. One small set of rules, a template and a schema serve most tests, while `open`
 * builds new answers for each call, so no test sees the changes of another. The answers contain
 * deliberate faults, and the tests compare the list of faults found, mostly as short texts of
 * message key and place.
 */
import { expect, test, vi } from 'vitest';
import { VFCompute } from '../for-scripts/vf-compute';
import { compileSchema } from '../mapper/schema';
import type { Schema } from '../mapper/schema-defaults';
import { inRows, leaf, record, validation } from '../rules/fixture';
import { createRuleState, rulesOf } from '../rules/state';
import { checkReturn, returnJson, type CheckFiles } from './check-return';
import { fieldAt } from './error-records';

/**
 * `more` goes into the validation itself; with `warning: true` a broken rule lands among the
 * warnings instead of the errors.
 */
const needed = (i18nkey: string, more = {}) => ({
  validationRules: [
    {
      name: 'r',
      conditions: leaf('itrType', 'equal', 'itr7'),
      validations: [validation('mandatory', i18nkey, more)],
    },
  ],
});

/**
 * Paid.Never has neither a rule nor a formula, so only the schema can ask for it. Trust.Corpus
 * always computes to 2. Challan.Kind belongs to the same entity as the table rows but is a single
 * field outside them.
 */
const metadata = {
  ...record('itrType', 'string'),
  ...record('Org.PAN', 'string', needed('pan')),
  ...record('Org.Phone', 'string', needed('phone', { warning: true })),
  ...record('Org.Kind', 'string'),
  ...record('Paid.Total', 'integer', { formula: "Arrays.sum('#@{Challan.Amt}')" }),
  ...record('Paid.Never', 'integer'),
  ...inRows(['Challan'], 'Amt', 'integer', needed('amount')),
  ...inRows(['Challan'], 'Code', 'string'),
  ...record('Challan.Kind', 'string', { defaultValue: 'X' }),
  ...inRows(['House', 'House_Owner'], 'Name', 'string', needed('owner')),
  ...record('Trust.Deed', 'string', needed('deed')),
  ...record('Trust.Corpus', 'integer', { formula: '1 + 1' }),
};

/**
 * Org_Phone and the House fields have no path here, so they never reach the JSON, and only rules
 * can report them.
 */
const template = {
  Org_PAN: 'R.Org.PAN$$(string||)$$',
  Org_Kind: 'R.Org.Kind',
  Paid_Total: 'R.Paid.Total$$(integer||)$$',
  Paid_Never: 'R.Paid.Never',
  'Challan[Challan_Amt,Challan_Code]': 'R.Challan[Amt$$(integer||)$$,Code]',
  Trust_Deed: 'R.Trust.Deed',
  Trust_Corpus: 'R.Trust.Corpus',
};

const text = { type: 'string', maxLength: 3 };
const schemaValidator = compileSchema({
  type: 'object',
  properties: {
    R: {
      type: 'object',
      properties: {
        Org: {
          type: 'object',
          required: ['PAN', 'Kind'],
          properties: { PAN: {}, Kind: { enum: ['A', 'B'] } },
        },
        Paid: { type: 'object', required: ['Never'], properties: { Total: {}, Never: { type: 'integer' } } },
        Challan: {
          type: 'array',
          items: { type: 'object', required: ['Amt'], properties: { Amt: {}, Code: text } },
        },
      },
    },
  },
} as Schema);

const errorMsgs = { Org_PAN: { pan: { actualMsg: 'PAN: missing', suggestion: 'Enter it.', category: 'A' } } };
const info = { template, schemaValidator, errorMsgs };

const schedules = { trustFlg: ['Trust'], paidFlg: ['Challan'] };
const state = createRuleState({ sources: { itr7_2024: { metadata, schedules } } });

/**
 * Faults on purpose: an empty PAN, a Kind outside the enum, a Code longer than 3 characters, a
 * second Challan row without an amount, and a second owner without a name. `trustFlg` is not set,
 * so the missing deed is no fault yet.
 */
const open = () => ({
  itrType: 'itr7',
  ITR_Form_Ass_Year: 2024,
  paidFlg: true,
  Org_PAN: '',
  Org_Kind: 'C',
  Challan_Amt: 'left over from a row page',
  Challan: [{ Challan_Amt: '1,500', Challan_Code: 'far too long' }, { Challan_Amt: '' }],
  House: [{}, { House_Owner: [{ House_Owner_Name: 'Asha' }, {}] }],
});

const places = (list: { ErrorValidations_i18nkey: string; ErrorValidations_ErrField: string }[]) =>
  list.map((found) => `${found.ErrorValidations_i18nkey} ${found.ErrorValidations_ErrField}`);

test('the whole return is judged, also what was never opened, each fault once and with its place', () => {
  const formData = open();
  const before = structuredClone(formData);
  const { errors, warnings } = checkReturn(rulesOf(formData, state), formData, info);
  // Errors of rules come before those of the schema. The missing amount in Challan.1 breaks both a
  // rule and the schema but is listed once. Paid.Never is absent from the list, because 0 can fill
  // it.
  expect(places(errors)).toEqual([
    'pan Org.PAN',
    'amount Challan.1.Amt',
    'owner House.1.House_Owner.1.Name',
    'schema.enum Org.Kind',
    'schema.maxLength Challan.0.Code',
  ]);
  expect(places(warnings)).toEqual(['phone Org.Phone']);
  expect(errors[0]).toEqual({
    ErrorValidations_ErrDescription: 'PAN: missing',
    ErrorValidations_ErrSuggestion: 'Enter it.',
    ErrorValidations_i18nkey: 'pan',
    ErrorValidations_Category: 'A',
    ErrorValidations_ErrField: 'Org.PAN',
  });
  // `errorMsgs` has no entry for this field, so the rule's own message is used, and suggestion and
  // category stay empty.
  expect(errors[1]).toMatchObject({
    ErrorValidations_ErrDescription: 'Message of amount',
    ErrorValidations_ErrSuggestion: '',
    ErrorValidations_Category: '',
  });
  // Compares with the clone taken before the check, which must not write computed or filled values
  // into the open return.
  expect(formData).toEqual(before);
  expect(fieldAt(metadata, 'House.1.House_Owner.1.Name')).toEqual({
    key: 'House_Owner_Name',
    rows: [
      { table: 'House', index: 1 },
      { table: 'House_Owner', index: 1 },
    ],
  });
});

test('a schedule that is ticked must be complete, one that is not leaves the return', () => {
  const formData = { ...open(), Org_PAN: 'P', Org_Kind: 'select', trustFlg: true, paidFlg: false };
  // With `paidFlg` false the Challan faults disappear along with the table. House belongs to no
  // schedule and stays. The value 'select' counts as no answer, so Kind is reported as missing and
  // not as outside the enum.
  expect(places(checkReturn(rulesOf(formData, state), formData, info).errors)).toEqual([
    'owner House.1.House_Owner.1.Name',
    'deed Trust.Deed',
    'schema.required Org.Kind',
  ]);
});

test('the return JSON holds neutral values where the schema wants one, and no invented answer', () => {
  // A function among the values must neither disturb the copying nor reach the JSON.
  const formData = { ...open(), Org_PAN: 'P', Org_Kind: null, ofAScript: () => {} };
  // Never is an integer in the schema and gets 0. Kind and the second Amt have no type there, so
  // they are left out. The Code that is too long is written unchanged.
  expect(returnJson(rulesOf(formData, state), formData, info)).toEqual({
    R: {
      Org: { PAN: 'P' },
      Paid: { Total: 1500, Never: 0 },
      Challan: [{ Amt: 1500, Code: 'far too long' }, {}],
    },
  });
  expect(formData).not.toHaveProperty('Paid_Never');
});

test('imported rows are checked in a copy, also when no data file can be loaded', async () => {
  const formData = open();
  const engine = new VFCompute(formData, false, true, state);
  const callback = vi.fn();
  await engine.processCsvData('House_Owner', [{ House_Owner: [{ House_Owner_Name: '' }] }], callback);
  // The imported row stands at index 0 in place of the two open ones, whose own missing owner name
  // is therefore not reported.
  expect(places(callback.mock.calls[0][0])).toEqual(['owner House.0.House_Owner.0.Name']);
  expect(formData.House).toHaveLength(2);
});

test('fields with upload messages can be judged by themselves', () => {
  const formData = { itrType: 'itr7', ITR_Form_Ass_Year: 2024, paidFlg: true };
  const engine = new VFCompute(formData, false, true, state);
  const messages = { ...errorMsgs, Gone_Field: {} } as CheckFiles['errorMsgs'];
  const judge = (fields: string[]) =>
    places(engine.validateFormData(formData, template, messages, null, undefined, null, fields));
  // Gone_Field has messages but no rule record and is passed over. Trust_Deed stays silent: its
  // schedule is not ticked, and it has no messages.
  expect(judge(['Org_PAN', 'Gone_Field', 'Trust_Deed'])).toEqual(['pan Org.PAN']);
  expect(judge(['Trust_Deed'])).toEqual([]);
  // The row path is taken as given for the place, although the form data has no Challan rows.
  const inRow = engine.validateArrayFields('Challan_Amt', [], { Challan_Amt: '' }, 'Challan.4');
  expect(places(inRow)).toEqual(['amount Challan.4.Amt']);
});

test('what could not be computed is a mistake until its formula works again', () => {
  const records = [
    record('Tax.Due', 'integer'),
    record('Tax.Parts', 'integer'),
    record('Tax.Interest', 'integer', { formula: '@{Tax.Due} > 100000 ? KeltoUtills.none() : 5' }),
    record('Tax.Part', 'number', { formula: '@{Tax.Due} / @{Tax.Parts}' }),
    record('Tax.Own', 'integer', {
      formula: 'KeltoUtills.setDefaultValue(@{Tax.Own}, @{Tax.Due} > 100000 ? KeltoUtills.none() : 5)',
    }),
  ];
  const broken = createRuleState({ sources: { itr7_2024: { metadata: Object.assign({}, ...records) } } });
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  const check = (answers: object) => {
    const formData = { itrType: 'itr7', ITR_Form_Ass_Year: 2024, Tax_Parts: 2, ...answers };
    return places(checkReturn(rulesOf(formData, broken), formData, info).errors);
  };
  // The baseline: 100000 is just not above the limit, and 100000 / 2 can be computed. `more`
  // subtracts these errors, so what remains comes from the changed answers alone.
  const alone = check({ Tax_Due: 100000 });
  const more = (answers: object) => check(answers).filter((each) => !alone.includes(each));
  expect(alone.join()).not.toContain('Tax');
  expect(more({ Tax_Due: 100001 }).sort()).toEqual([
    'schema.uncomputed Tax.Interest',
    'schema.uncomputed Tax.Own',
  ]);
  // An answer of 7 in Tax.Own stands in for the failed figure, so only Tax.Interest is left.
  expect(more({ Tax_Due: 100001, Tax_Own: 7 })).toEqual(['schema.uncomputed Tax.Interest']);
  // 1 / 0 gives Infinity, which counts as not computed although nothing is thrown.
  expect(more({ Tax_Due: 1, Tax_Parts: 0 })).toEqual(['schema.uncomputed Tax.Part']);
  log.mockRestore();
});

test('a ticked schedule is empty until it holds an answer or a figure', () => {
  const empty = (answers: object) => {
    const formData = { ...open(), trustFlg: true, ...answers };
    return checkReturn(rulesOf(formData, state), formData, info).empty;
  };
  // 'X' is the default value of Challan.Kind and so no answer, while 'Y' is one. `trustFlg` is
  // ticked as well but not listed, because Trust.Corpus has the figure 2.
  expect(empty({ Challan: [], Challan_Kind: 'X' })).toEqual(['paidFlg']);
  expect(empty({ Challan: [], Challan_Kind: 'Y' })).toEqual([]);
  expect(empty({ Trust_Deed: 'yes' })).toEqual([]);
});
