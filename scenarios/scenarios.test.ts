/// <reference types="vite/client" />
import { beforeAll, describe, expect, test, vi } from 'vitest';
import { filedReturn } from '../engine/check/filed-return';
import { isGiven } from '../engine/form-data';
import { validateWithSchema } from '../engine/mapper/schema';
import { VFCompute } from '../engine/rules/vf-compute';
import { info, prepare, stateOn } from './prepare';
import type { Scenario } from './scenario';

const scenarios = import.meta.glob<Scenario>(['./*.ts', '!./*.test.ts'], { eager: true, import: 'default' });

beforeAll(() => void vi.spyOn(console, 'log').mockImplementation(() => {}));

describe.each(Object.values(scenarios).filter((scenario) => scenario?.title))(
  '$title',
  ({ today, answers, comes, mistakes }) => {
    const state = stateOn(today);

    test('is complete, and its figures are right', () => {
      const { formData, errors } = prepare(answers, state);
      expect(formData).toMatchObject(comes);
      expect(errors).toEqual([]);
    });

    test('comes back whole from its return JSON', () => {
      const { formData, json } = prepare(answers, state);
      expect(validateWithSchema(info.schemaValidator, json)).toBeNull();
      const filed = filedReturn(new VFCompute(formData, true, true, state).loadedRules('itr7'), formData);
      const pulled = state.jsonMapper.pull(json, info.template);
      const mapped = Object.keys(info.template['mappingTemplate']).map((key) => key.replace(/\[.*/, ''));
      expect(Object.keys(pulled).sort()).toEqual(mapped.filter((key) => isGiven(filed[key])).sort());
      expect(filed).toMatchObject(pulled);
    });

    test.each(mistakes)('$title', (mistake) => {
      const { errors, warnings } = prepare({ ...answers, ...mistake.answers }, state);
      expect(errors.sort()).toEqual([...mistake.errors].sort());
      expect(warnings).toEqual(expect.arrayContaining(mistake.warnings ?? []));
    });
  },
);
