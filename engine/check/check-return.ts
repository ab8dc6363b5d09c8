import type { FormData } from '../context';
import { validateWithSchema } from '../mapper/schema';
import { joinLists, type JoinedLists } from '../mapper/joined-lists';
import { setRequiredFieldsInFormData, type Schema } from '../mapper/schema-defaults';
import type { Json } from '../mapper/values';
import type { TemplateInfo, VFCompute } from '../rules/vf-compute';
import { errorPlace, schemaErrorRecord, type ErrorRecord } from './error-records';
import { emptySchedules } from './empty-schedules';
import { filedReturn } from './filed-return';

type Complete = Required<{ [K in keyof TemplateInfo]: NonNullable<TemplateInfo[K]> }>;

/** Checks the whole return as it would be filed, by the rules and by the schema. The open return is not touched. */
export function checkReturn(
  engine: VFCompute,
  formData: FormData,
  { template, errorMsgs, schemaValidator }: Complete,
): { errors: ErrorRecord[]; warnings: ErrorRecord[]; empty: string[] } {
  const rules = engine.loadedRules(String(formData.itrType));
  const uncomputed = new Set<string>();
  const filed = filedReturn(rules, formData, (key) => uncomputed.add(key));
  const schemaErrors = validateWithSchema(schemaValidator, engine.state.jsonMapper.push(filed, template));
  const schema = schemaValidator.schema as Schema;
  const errors = engine.validateFormData(filed, template, errorMsgs, schemaErrors, schema);
  const faults = [...uncomputed].map((key) =>
    schemaErrorRecord({ keyword: 'uncomputed' }, errorPlace(rules._fci, key)),
  );
  return { errors: [...faults, ...errors], warnings: engine.warnings, empty: emptySchedules(rules, filed) };
}

/** The return JSON of the return as it is filed, with the neutral values that the schema requires. */
export function returnJson(
  engine: VFCompute,
  formData: FormData,
  {
    template,
    schemaValidator,
    joinedLists,
  }: Pick<Complete, 'template' | 'schemaValidator'> & { joinedLists?: JoinedLists },
): Json {
  const { jsonMapper } = engine.state;
  const filed = filedReturn(engine.loadedRules(String(formData.itrType)), formData);
  const json = jsonMapper.push(filed, template);
  const errors = validateWithSchema(schemaValidator, json);
  if (!errors?.some(({ keyword }) => keyword === 'required')) return joinLists(json, joinedLists);
  const filled = structuredClone(filed);
  setRequiredFieldsInFormData(filled, errors, template, schemaValidator.schema as Schema);
  return joinLists(jsonMapper.push(filled, template), joinedLists);
}
