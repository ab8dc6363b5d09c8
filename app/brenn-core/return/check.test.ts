// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import '../../test-globals';
import { compileSchema } from '../../../engine/mapper/schema';
import { startReturn, state } from './return-state';
import { setLanguage } from '../texts/translate';
import { applyI18N, doSchemaValidation, missingErrorPdmKeys, setDefaultValuesFromSchema } from './check';
import { templateInfo } from './rules';

const schema = {
  type: 'object',
  required: ['Tax', 'Name'],
  properties: { Tax: { type: 'integer' }, Name: { type: 'string' } },
};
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
  expect(state.schemaErrors).toHaveLength(2);

  expect(setDefaultValuesFromSchema(data)).toBeNull();
  templateInfo.itr7_2024 = { template, errorMsgs: {}, schemaValidator: compileSchema(schema) };
  expect(setDefaultValuesFromSchema(data)).toHaveLength(2);
  expect(data).toEqual({ Total_Tax: 0 });
  const complete = { Total_Tax: 5, Person_Name: 'Asha' };
  expect(setDefaultValuesFromSchema(complete)).toBeNull();
});

test('findings are worded in the language of the user', () => {
  const record = (ErrorValidations_i18nkey?: string) => ({
    ErrorValidations_i18nkey,
    ErrorValidations_ErrField: '',
    ErrorValidations_ErrDescription: 'as it was',
  });
  const arn = 'पिछली {{existingArnNum}} वर्ष {{assessmentYear}}';
  const texts = { 'pdm.known': 'कर', 'pdm.amount': 'कर ₹ {Total_Tax}', 'pdm.PX500130': arn };
  missingErrorPdmKeys[3045751] = { hi: texts, en: {} };
  const descriptions = () => {
    state.formErrors = ['pdm.known', 'pdm.amount', 'pdm.unknown', undefined, 'pdm.PX500130'].map(record);
    applyI18N();
    return state.formErrors.map((record) => record.ErrorValidations_ErrDescription);
  };
  expect(new Set(descriptions())).toEqual(new Set(['as it was']));
  setLanguage('hi');
  state.formData.Total_Tax = 1250000;
  expect(descriptions()).toEqual(['कर', 'कर ₹\u00a012,50,000', 'as it was', 'as it was', arn]);
  state.formData.interpolationDepText = 'Earlier 123 year 2024-25';
  expect(descriptions().at(-1)).toBe('पिछली 123 वर्ष 2024-25 ');
  setLanguage('en');
});
