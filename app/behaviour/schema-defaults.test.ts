// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import '../test-globals';
import { compileSchema } from '../../engine/mapper/schema';
import { startReturn, state } from '../brenn-core/return/return-state';
import { templateInfo } from '../brenn-core/return/rules';
import { doSchemaValidation, setDefaultValuesFromSchema } from './schema-defaults';

/**
 * Both fields are required, but only the number has a value that can be filled in: 0. A missing
 * name stays missing.
 */
const schema = {
  type: 'object',
  required: ['Tax', 'Name'],
  properties: { Tax: { type: 'integer' }, Name: { type: 'string' } },
};
/**
 * The keys are those of the form data; each value starts with the name of the property in the
 * schema.
 */
const template = { Total_Tax: 'Tax$$(integer||)$$', Person_Name: 'Name$$(string||)$$' };

beforeEach(() => {
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024' });
  delete templateInfo.itr7_2024;
});

test('what the schema requires is filled in a copy; an answer is never invented', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const data = {};
  expect(doSchemaValidation(data, {}, schema, template)).toEqual({ Total_Tax: 0 });
  expect(data).toEqual({});
  // The errors are those found before filling, so the missing tax is among them although the copy
  // already has its 0.
  expect(state.schemaErrors).toHaveLength(2);

  // No template is stored for this edition yet, so nothing is checked and the data stay empty.
  expect(setDefaultValuesFromSchema(data)).toBeNull();
  templateInfo.itr7_2024 = { template, errorMsgs: {}, schemaValidator: compileSchema(schema) };
  // Unlike the function above, this one changes the object it is given.
  expect(setDefaultValuesFromSchema(data)).toHaveLength(2);
  expect(data).toEqual({ Total_Tax: 0 });
  const complete = { Total_Tax: 5, Person_Name: 'Asha' };
  expect(setDefaultValuesFromSchema(complete)).toBeNull();
});
