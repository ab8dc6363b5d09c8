/// <reference types="vite/client" />
import { ASSESSMENT_YEAR } from '../law/year';
import { checkReturn, judgeOf, returnJson } from '../engine/check/check-return';
import { fieldAt } from '../engine/check/error-records';
import { setDynamicDefaultValues } from '../engine/default-values';
import { compileSchema } from '../engine/mapper/schema';
import { VFCompute } from '../engine/for-scripts/vf-compute';
import { computeFields } from '../engine/rules/computing';
import { NOT_ASKED_KEY } from '../engine/not-asked';
import { PROPOSALS } from '../engine/proposals';
import { recordOf, type RuleRecord } from '../engine/rule-data';
import { tablesOf } from '../engine/rules/dependencies';
import { createRuleState, rulesOf } from '../engine/rules/state';
import { SAID_RIGHT } from '../engine/said-right';
import { generate } from '../tools/generate';
import { EDITION } from '../tools/generate/editions';
import type { FormModules } from '../tools/generate/form';
import type { Answers } from './scenario';

const form = import.meta.glob<FormModules[string]>(['../form/**/*.ts', '!../form/define/**'], {
  eager: true,
});

export const modules: FormModules = Object.fromEntries(
  Object.entries(form).map(([file, module]) => [file.replace('../form/', ''), module]),
);
export const files = generate(modules) as Record<string, never>;
const metadata = files['json/sol_pdms_data/itr7_pdm_info_3045751.json'];
const schedules = files[`js/schedule_entities_mapping_${EDITION}.json`];
export const info = {
  metadata,
  schedules,
  template: files[`js/upload${EDITION}.json`],
  joinedLists: files[`js/upload${EDITION}.json`]['joinedLists'],
  errorMsgs: files[`js/UploadValidationMsgs_${EDITION}.json`],
  schemaValidator: compileSchema(files[`js/schema_${EDITION}.json`]),
};

export const stateOn = (today: string) =>
  createRuleState({
    sources: {
      [EDITION]: {
        metadata,
        schedules,
        askedWhen: files['json/asked_when.json'],
      },
    },
    dataStore: files['js/dataStore.json'],
    now: () => new Date(`${today}T12:00`),
    loadJson: async (path) => files[path.replace('assets/', '')],
  });

const tables = new Set(Object.values<RuleRecord>(metadata).flatMap(tablesOf));

/** Keys that form data may contain in addition to the answers. */
const NOT_FIELDS = [
  PROPOSALS,
  NOT_ASKED_KEY,
  SAID_RIGHT,
  'waiting',
  'PersonalInfo_PAN',
  'prefillDataConfirmedPages',
];

/** Throws an error for unknown keys, because a test with a misspelt key would test nothing. */
function mustBeKnown(answers: Answers) {
  for (const [key, value] of Object.entries(answers)) {
    if (!tables.has(key) && !recordOf(metadata, key) && !NOT_FIELDS.includes(key))
      throw new Error(`The form does not ask for ${key}.`);
    if (tables.has(key) && Array.isArray(value)) value.forEach(mustBeKnown);
  }
}

/** The default answers of the declaration: signed on the day of preparation by a person who is entitled to sign. */
const signed = (answers: Answers, today: Date): Answers => ({
  verification_assesseeVerName: 'Leela Menon',
  verification_fatherName: 'Govind Menon',
  verification_Capacity:
    answers.FilingStatus_SecExemptionClaimed === '13A'
      ? 'E'
      : answers.OrgFirmInfo_StatusOrCompanyType === '7'
        ? 'D'
        : 'P',
  verification_assesseeVerPAN: 'AAAPM1234K',
  verification_Place: 'Pune',
  verification_Date: today.toLocaleDateString('sv'),
});

/** Checks a return as the program does before filing. `formData` has to be computed already: see `prepare`. */
export function check(formData: Answers, state: ReturnType<typeof stateOn>) {
  const judge = judgeOf(new VFCompute(formData, true, true, state), info);
  return checkReturn(rulesOf(formData, state), formData, info, undefined, judge);
}

/**
 * Computes a return and checks it. Returns its form data, its JSON, the keys of the fields with errors and with
 * warnings, and the schedules that are ticked but empty.
 */
export function prepare(answers: Answers, state: ReturnType<typeof stateOn>) {
  mustBeKnown(answers);
  const formData: Answers = {
    ...(files['json/sol_pdms_data/constants/itr7_all_constants.json'] as Answers),
    itrType: 'itr7',
    ITR_Form_Ass_Year: String(ASSESSMENT_YEAR),
    ITR_AllConstants_FormType: 'itr7',
    ...signed(answers, state.now()),
    ...structuredClone(answers),
  };
  const rules = rulesOf(formData, state);
  setDynamicDefaultValues(rules, formData);
  computeFields(rules, formData, undefined, { returnDefaultValue: true });
  const { errors, warnings, empty } = check(formData, state);
  const keys = (findings: typeof errors) =>
    findings
      .filter(({ said }) => !said?.isRight)
      .map(({ ErrorValidations_ErrField }) => fieldAt(metadata, ErrorValidations_ErrField).key);
  return {
    formData,
    json: returnJson(rules, formData, info),
    errors: keys(errors),
    warnings: keys(warnings),
    empty,
  };
}
