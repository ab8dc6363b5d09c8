// @vitest-environment happy-dom
import { beforeEach, expect, test } from 'vitest';
import '../../test-globals';
import { startReturn, state } from './return-state';
import { setLanguage } from '../texts/translate';
import { applyI18N, missingErrorPdmKeys } from './check';

beforeEach(() => {
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024' });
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
  // What a row holds is named from that row.
  state.formData.Taxes = [{ Total_Tax: 100 }, { Total_Tax: 5000 }];
  state.formErrors = [{ ...record('pdm.amount'), ErrorValidations_ErrField: 'Taxes.1.Tax' }];
  applyI18N();
  expect(state.formErrors[0].ErrorValidations_ErrDescription).toBe('कर ₹\u00a05,000');
  state.formData.interpolationDepText = 'Earlier 123 year 2024-25';
  expect(descriptions().at(-1)).toBe('पिछली 123 वर्ष 2024-25 ');
  setLanguage('en');
});
