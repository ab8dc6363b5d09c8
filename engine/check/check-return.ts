import type { ValidateFunction } from 'ajv-draft-04';
import type { FormData } from '../context';
import { copyOf } from '../form-data';
import type { VFCompute } from '../for-scripts/vf-compute';
import { joinLists, type JoinedLists } from '../mapper/joined-lists';
import { JsonObjectCreator } from '../mapper/json-object-creator';
import type { Template } from '../mapper/json-writer';
import type { Schema } from '../mapper/schema-defaults';
import type { Json } from '../mapper/values';
import { tablesOf } from '../rules/dependencies';
import type { RuleSet } from '../rules/rule-set';
import type { UploadMessages } from '../rules/upload-level';
import { emptySchedules } from './empty-schedules';
import {
  errorPlace,
  fieldAt,
  recordsOf,
  schemaErrorRecord,
  schemaRecords,
  type ErrorRecord,
} from './error-records';
import { filedReturn } from './filed-return';
import { judgedFields, judgeFields } from './judge-return';

/** The data files of a check. */
export interface CheckFiles {
  template: Template;
  errorMsgs: UploadMessages;
  schemaValidator: ValidateFunction;
}

/**
 * Checks the whole return as it would be filed. The open return is not touched. The program hands in the engine and the mapper
 * that scripts share with it: a function that they have put there is heard.
 */
export function checkReturn(
  rules: RuleSet,
  formData: FormData,
  { template, errorMsgs, schemaValidator }: CheckFiles,
  engine: VFCompute,
  mapper = new JsonObjectCreator(),
) {
  const uncomputed = new Set<string>();
  const filed = filedReturn(rules, formData, (key) => uncomputed.add(key));
  const json = mapper.push(filed, template);
  const schemaErrors = mapper.validateWithSchema(schemaValidator, json);
  const schema = schemaValidator.schema as Schema;
  engine.warnings = [];
  const errors = engine.validateFormData(filed, template, errorMsgs, schemaErrors, schema, null);
  const uncomputable = [...uncomputed].map((key) =>
    schemaErrorRecord({ keyword: 'uncomputed' }, errorPlace(rules._fci, key)),
  );
  return {
    errors: [...uncomputable, ...errors],
    warnings: engine.warnings,
    empty: emptySchedules(rules, filed),
  };
}

/** The tables that lead to the rows of one, from the outermost. */
export const wayTo = (table: string, { _fci }: RuleSet): string[] =>
  Object.values(_fci)
    .filter(({ entityName }) => entityName === table)
    .map(tablesOf)
    .find((way) => way.length > 1) ?? [table];

/** Checks the rows of a table that stand in the return. */
export function checkRows(
  rules: RuleSet,
  formData: FormData,
  entity: string,
  { template, errorMsgs, schemaValidator }: CheckFiles,
  mapper: JsonObjectCreator,
) {
  const [table] = wayTo(entity, rules);
  const json = mapper.push({ [table]: formData[table] }, template);
  const schemaErrors = mapper.validateWithSchema(schemaValidator, json) ?? [];
  const fields = judgedFields(rules).filter(([, way]) => way.includes(entity));
  const broken = judgeFields(rules, formData, fields);
  const { errors, warnings } = recordsOf(rules._fci, broken, errorMsgs);
  const schema = schemaValidator.schema as Schema;
  const ofSchema = schemaRecords(rules._fci, errors, schemaErrors, template, schema);
  const isInRows = ({ ErrorValidations_ErrField: place }: ErrorRecord) =>
    fieldAt(rules._fci, place).rows[0]?.table === table;
  return { errors: [...errors, ...ofSchema].filter(isInRows), warnings, broken };
}

/** The return JSON of the return as it is filed, with the neutral values that the schema requires. */
export function returnJson(
  rules: RuleSet,
  formData: FormData,
  {
    template,
    schemaValidator,
    joinedLists,
  }: Pick<CheckFiles, 'template' | 'schemaValidator'> & { joinedLists?: JoinedLists },
  mapper = new JsonObjectCreator(),
): Json {
  const filed = filedReturn(rules, formData);
  const json = mapper.push(filed, template);
  const errors = mapper.validateWithSchema(schemaValidator, json);
  if (!errors?.some(({ keyword }) => keyword === 'required')) return joinLists(json, joinedLists);
  const filled = copyOf(filed);
  mapper.setRequiredFieldsInFormData(filled, errors, template, schemaValidator.schema as Schema);
  return joinLists(mapper.push(filled, template), joinedLists);
}
