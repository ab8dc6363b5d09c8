import type { ValidateFunction } from 'ajv-draft-04';
import type { FormData } from '../context';
import type { VFCompute } from '../for-scripts/vf-compute';
import { copyOf } from '../form-data';
import { joinLists, type JoinedLists } from '../mapper/joined-lists';
import { JsonObjectCreator } from '../mapper/json-object-creator';
import type { Template } from '../mapper/json-writer';
import type { SchemaError } from '../mapper/schema';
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

export interface CheckFiles {
  template: Template;
  errorMsgs: UploadMessages;
  schemaValidator: ValidateFunction;
}

/** The error records of the given fields: first those of broken rules, then those of the schema errors. */
function faultsIn(
  rules: RuleSet,
  formData: FormData,
  fields: ReturnType<typeof judgedFields>,
  schemaErrors: SchemaError[] | null,
  { template, errorMsgs, schemaValidator }: CheckFiles,
) {
  const broken = judgeFields(rules, formData, fields);
  const { errors, warnings } = recordsOf(rules._fci, broken, errorMsgs);
  const schema = schemaValidator.schema as Schema;
  const ofSchema = schemaRecords(rules._fci, errors, schemaErrors ?? [], template, schema);
  return { errors: [...errors, ...ofSchema], warnings, broken };
}

type Findings = Record<'errors' | 'warnings', ErrorRecord[]>;

/**
 * Validates by calling the methods of the engine object. Scripts can access this object, so methods that they have
 * replaced take effect.
 */
export const judgeOf =
  (engine: VFCompute, { template, errorMsgs, schemaValidator }: CheckFiles) =>
  (filed: FormData, schemaErrors: SchemaError[] | null): Findings => {
    engine.warnings = [];
    const schema = schemaValidator.schema as Schema;
    const errors = engine.validateFormData(filed, template, errorMsgs, schemaErrors, schema, null);
    return { errors, warnings: engine.warnings };
  };

/**
 * Checks the whole return as it would be filed, without changing the open one. The mapper and the validation are
 * parameters, because scripts can replace the functions that the program passes here.
 */
export function checkReturn(
  rules: RuleSet,
  formData: FormData,
  info: CheckFiles,
  mapper = new JsonObjectCreator(),
  judge = (filed: FormData, schemaErrors: SchemaError[] | null): Findings =>
    faultsIn(rules, filed, judgedFields(rules), schemaErrors, info),
) {
  const uncomputed = new Set<string>();
  const filed = filedReturn(rules, formData, (key) => uncomputed.add(key));
  const json = mapper.push(filed, info.template);
  const { errors, warnings } = judge(filed, mapper.validateWithSchema(info.schemaValidator, json));
  const uncomputable = [...uncomputed].map((key) =>
    schemaErrorRecord({ keyword: 'uncomputed' }, errorPlace(rules._fci, key)),
  );
  return { errors: [...uncomputable, ...errors], warnings, empty: emptySchedules(rules, filed) };
}

/** The chain of nested tables, from the outermost to the given one. */
export const tablesLeadingTo = (table: string, { _fci }: RuleSet): string[] =>
  Object.values(_fci)
    .filter(({ entityName }) => entityName === table)
    .map(tablesOf)
    .find((way) => way.length > 1) ?? [table];

/** Checks the rows of one table alone, such as those imported from a file. */
export function checkRows(
  rules: RuleSet,
  formData: FormData,
  entity: string,
  info: CheckFiles,
  mapper: JsonObjectCreator,
) {
  const [table] = tablesLeadingTo(entity, rules);
  const json = mapper.push({ [table]: formData[table] }, info.template);
  const schemaErrors = mapper.validateWithSchema(info.schemaValidator, json);
  const fields = judgedFields(rules).filter(([, way]) => way.includes(entity));
  const found = faultsIn(rules, formData, fields, schemaErrors, info);
  const isInRows = ({ ErrorValidations_ErrField: place }: ErrorRecord) =>
    fieldAt(rules._fci, place).rows[0]?.table === table;
  return { ...found, errors: found.errors.filter(isInRows) };
}

/**
 * The JSON of the return as it is filed. Missing values that the schema requires are filled with its default or, for
 * amounts, with 0.
 */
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
