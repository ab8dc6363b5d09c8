/// <reference types="vite/client" />
import { beforeAll, describe, expect, test, vi } from 'vitest';
import { checkReturn, returnJson } from '../engine/check/check-return';
import { fieldAt } from '../engine/check/error-records';
import { filedReturn } from '../engine/check/filed-return';
import { isGiven } from '../engine/form-data';
import { compileSchema, validateWithSchema } from '../engine/mapper/schema';
import { computeFields } from '../engine/rules/computing';
import { createRuleState } from '../engine/rules/state';
import { VFCompute } from '../engine/rules/vf-compute';
import { generate } from '../tools/generate';
import type { FormModules } from '../tools/generate/form';
import type { Answers, Scenario } from './scenario';

const scenarios = import.meta.glob<Scenario>('./*.ts', { eager: true, import: 'default' });
const form = import.meta.glob<FormModules[string]>(['../form/**/*.ts', '!../form/define/**'], {
  eager: true,
});

const files = generate(
  Object.fromEntries(Object.entries(form).map(([file, module]) => [file.replace('../form/', ''), module])),
) as Record<string, never>;
const metadata = files['json/sol_pdms_data/itr7_pdm_info_3045751.json'];
const info = {
  template: files['js/uploaditr7_2024.json'],
  errorMsgs: files['js/UploadValidationMsgs_itr7_2024.json'],
  schemaValidator: compileSchema(files['js/schema_itr7_2024.json']),
};

const stateOn = (today: string) =>
  createRuleState({
    sources: {
      itr7_2024: { metadata, schedules: files['js/schedule_entities_mapping_itr7_2024.json'] },
    },
    dataStore: files['js/dataStore.json'],
    now: () => new Date(`${today}T12:00`),
  });

beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

describe.each(Object.values(scenarios).filter((scenario) => scenario?.title))(
  '$title',
  ({ today, answers, comes, mistakes }) => {
    const state = stateOn(today);

    /** The return with everything computed, and the keys that its check complains of. */
    function prepare(answered: Answers) {
      const formData: Answers = {
        ...(files['json/sol_pdms_data/constants/itr7_all_constants.json'] as Answers),
        itrType: 'itr7',
        ITR_Form_Ass_Year: '2024',
        ITR_AllConstants_FormType: 'itr7',
        ...structuredClone(answered),
      };
      const engine = new VFCompute(formData, false, true, state);
      computeFields(engine.loadedRules('itr7'), formData, undefined, { returnDefaultValue: true });
      const { errors } = checkReturn(engine, formData, info);
      return {
        formData,
        json: returnJson(engine, formData, info),
        errors: errors.map(
          ({ ErrorValidations_ErrField }) => fieldAt(metadata, ErrorValidations_ErrField).key,
        ),
      };
    }

    test('is complete, and its figures are right', () => {
      const { formData, errors } = prepare(answers);
      expect(formData).toMatchObject(comes);
      expect(errors).toEqual([]);
    });

    test('comes back whole from its return JSON', () => {
      const { formData, json } = prepare(answers);
      expect(validateWithSchema(info.schemaValidator, json)).toBeNull();
      const filed = filedReturn(new VFCompute(formData, true, true, state).loadedRules('itr7'), formData);
      const pulled = state.jsonMapper.pull(json, info.template);
      const mapped = Object.keys(info.template['mappingTemplate']).map((key) => key.replace(/\[.*/, ''));
      expect(Object.keys(pulled).sort()).toEqual(mapped.filter((key) => isGiven(filed[key])).sort());
      expect(filed).toMatchObject(pulled);
    });

    test.each(mistakes)('$title', (mistake) => {
      const { errors } = prepare({ ...answers, ...mistake.answers });
      expect(errors.sort()).toEqual([...mistake.errors].sort());
    });
  },
);
