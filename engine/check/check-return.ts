import type { ValidateFunction } from 'ajv-draft-04';
import type { FormData, Row } from '../context';
import { joinLists, type JoinedLists } from '../mapper/joined-lists';
import { toJson, type Template } from '../mapper/json-writer';
import { validateWithSchema } from '../mapper/schema';
import { setRequiredFieldsInFormData, type Schema } from '../mapper/schema-defaults';
import type { Json } from '../mapper/values';
import { computeWithSources } from '../rules/computing';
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

/** What the given fields break, by the rules and, in the JSON that comes of them, by the schema. */
function faultsIn(
  rules: RuleSet,
  formData: FormData,
  fields: ReturnType<typeof judgedFields>,
  json: Json,
  { template, errorMsgs, schemaValidator }: CheckFiles,
) {
  const schemaErrors = validateWithSchema(schemaValidator, json) ?? [];
  const broken = judgeFields(rules, formData, fields);
  const { errors, warnings } = recordsOf(rules._fci, broken, errorMsgs);
  const schema = schemaValidator.schema as Schema;
  const ofSchema = schemaRecords(rules._fci, errors, schemaErrors, template, schema);
  return { errors: [...errors, ...ofSchema], warnings, broken, schemaErrors };
}

/** Checks the whole return as it would be filed. The open return is not touched. */
export function checkReturn(rules: RuleSet, formData: FormData, info: CheckFiles) {
  const uncomputed = new Set<string>();
  const filed = filedReturn(rules, formData, (key) => uncomputed.add(key));
  const found = faultsIn(rules, filed, judgedFields(rules), toJson(filed, info.template), info);
  const uncomputable = [...uncomputed].map((key) =>
    schemaErrorRecord({ keyword: 'uncomputed' }, errorPlace(rules._fci, key)),
  );
  return { ...found, errors: [...uncomputable, ...found.errors], empty: emptySchedules(rules, filed) };
}

/** The tables that lead to the rows of one, from the outermost. */
export const wayTo = (table: string, { _fci }: RuleSet): string[] =>
  Object.values(_fci)
    .filter(({ entityName }) => entityName === table)
    .map(tablesOf)
    .find((way) => way.length > 1) ?? [table];

/** Checks rows as if they stood in a table of the return, which is not touched. */
export function checkRows(rules: RuleSet, formData: FormData, entity: string, rows: Row[], info: CheckFiles) {
  const [table] = wayTo(entity, rules);
  const fd = { ...structuredClone(formData), [table]: rows };
  const columns = Object.keys(rules._fci).filter((key) => rules._fci[key].entityName === entity);
  computeWithSources(rules, fd, columns);
  const fields = judgedFields(rules).filter(([, way]) => way.includes(entity));
  const found = faultsIn(rules, fd, fields, toJson({ [table]: fd[table] }, info.template), info);
  const isInRows = ({ ErrorValidations_ErrField: place }: ErrorRecord) =>
    fieldAt(rules._fci, place).rows[0]?.table === table;
  return { ...found, errors: found.errors.filter(isInRows), formData: fd };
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
): Json {
  const filed = filedReturn(rules, formData);
  const json = toJson(filed, template);
  const errors = validateWithSchema(schemaValidator, json);
  if (!errors?.some(({ keyword }) => keyword === 'required')) return joinLists(json, joinedLists);
  const filled = structuredClone(filed);
  setRequiredFieldsInFormData(filled, errors, template, schemaValidator.schema as Schema);
  return joinLists(toJson(filled, template), joinedLists);
}
