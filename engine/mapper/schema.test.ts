/*
 * Covers the way from a schema error back to the form. Paths in the return JSON are translated to
 * form keys, schema nodes yield defaults, and missing required values are written into the form
 * data. The final test joins these steps: push, validate, fill, then push and validate again.
 */
import { expect, test } from 'vitest';
import { getArrayEntitiesFromTemplate } from '../for-scripts/mapping-paths';
import { inRows, record } from '../rules/fixture';
import { JsonObjectCreator } from './json-object-creator';
import { compileSchema } from './schema';

const mapper = new JsonObjectCreator();

/**
 * Entity is one object in the JSON but a table in the form, so its places need a row 0 that the
 * JSON path lacks.
 */
const template = {
  Plain: 'Root.Plain',
  'Entity[Entity_A,Entity_B]': 'Root.S{A,B}',
  'T[T_A,T_U[T_U_X]]': 'Root.L[In.A$$(integer|0|)$$,U[X]]',
  'Root_Kind$$(string||)$$': 'Root.Kind',
  Root_Amount: 'Root.Amount',
};

// Root.L.3.U.1.X is looked up as Root.L.0.U.0.X, which gives T.0.T_U.0.T_U_X; the row numbers 3
// and 1 are then put back in order. A path that ends at a row gives its table.
test.each([
  ['Root.Plain', 'Plain'],
  ['Root.S.B', 'Entity.0.Entity_B'],
  ['Root.L.3.In.A', 'T.3.T_A'],
  ['Root.L.3.U.1.X', 'T.3.T_U.1.T_U_X'],
  ['Root.L.3', 'T'],
  ['Root.L.3.U.1', 'T.3.T_U'],
  ['Root.L.3.None', null],
  ['Root.None', null],
])('the place of %s in the form data is %s', (path, place) => {
  expect(mapper.getMappingPath(template, path)).toBe(place);
});

test('the tables of a template are known, and row fields that are not named after theirs', () => {
  expect(
    getArrayEntitiesFromTemplate({ 'T[T_A,U[U_B,X_C$$(string||)$$]]': 'R.L[A,U[B,C]]', P: 'R.P' }),
  ).toEqual({
    T: null,
    U: ['T', 'U'],
    mismatchedEntityFields: { X_C: ['T', 'U'] },
  });
});

test('the fields that a template uploads are those that the rules know', () => {
  const known = { ...record('Root.Amount', 'integer'), ...inRows(['T'], 'A', 'string') };
  // T and T_U are followed by a bracket, so they count as tables and are not collected. The other
  // names are dropped because the metadata lacks them.
  expect(mapper.getUploadFieldsInfoFromTemplate(known, template)).toEqual({ Root_Amount: null, T_A: null });
});

test('a value is written at its place, through lists and objects that are made on the way', () => {
  const data = { T: null };
  mapper.setValueInObj(data, 'T.0.T_A', 1);
  mapper.setValueInObj(data, 'T.0.T_A', 2);
  // The null table is replaced by a list because the next name, 0, is a row number. The second
  // write changes nothing, since an existing member is kept unless the fourth argument is true.
  expect(data).toEqual({ T: [{ T_A: 1 }] });
  mapper.setValueInObj(data, 'T.0.T_A', 2, true);
  expect(data).toEqual({ T: [{ T_A: 2 }] });
});

test('paths are taken apart at their row positions', () => {
  expect(mapper.getIndexArray('A.B.3.C.0.D')).toEqual([
    { path: 'A.B', index: '3' },
    { path: 'C', index: '0' },
    { path: 'D', index: null },
  ]);
});

// Only a bare list of words such as Y|N yields its first word; the anchored pattern is no such
// list.
test.each([
  [
    { type: 'string', pattern: 'Y|N' },
    { defaultValueFromSchema: 'Y', defaultValueByType: '' },
  ],
  [{ type: 'string', pattern: '^(Y|N)$' }, { defaultValueByType: '' }],
  [{ $ref: '#/definitions/Amount' }, { defaultValueByType: 0 }],
  [{ oneOf: [{ $ref: '#/definitions/Amount' }] }, { defaultValueByType: 0 }],
  [{ type: 'array' }, { defaultValueByType: [] }],
])('the default of the schema node %j is %j', (node, expected) => {
  const definitions = { Amount: { type: 'integer' } };
  expect(mapper.getDefaultValueFromSchema(node, definitions)).toEqual(expected);
});

test('what the schema requires is filled where that is no answer', () => {
  const schema = {
    type: 'object',
    required: ['Root'],
    properties: {
      Root: {
        type: 'object',
        required: ['Kind', 'Amount'],
        properties: { Kind: { enum: ['A', 'B'] }, Amount: { $ref: '#/definitions/Amount' } },
      },
    },
    definitions: { Amount: { type: 'integer', minimum: 0 } },
  };
  const validator = compileSchema(schema);
  const formData = {};
  // Validation returns null for a valid object, hence the assertion that there are errors.
  const errors = mapper.validateWithSchema(validator, mapper.push(formData, template))!;
  // Kind has no default, and the first enum value would be a choice made for the taxpayer, so its
  // path is reported. Amount resolves to an integer and is filled with 0.
  expect(mapper.setRequiredFieldsInFormData(formData, errors, template, schema)).toEqual(['Root.Kind']);
  expect(formData).toEqual({ Root_Amount: 0 });
  const left = mapper.validateWithSchema(validator, mapper.push(formData, template))!;
  expect(left.map(({ params }) => params)).toEqual([{ missingProperty: 'Kind' }]);
  expect(mapper.validateWithSchema(validator, { Root: { Kind: 'A', Amount: 1 } })).toBeNull();
  expect(validator.schema).toBe(schema);
});
