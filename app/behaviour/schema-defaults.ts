import type { ValidateFunction } from 'ajv';
import { cleanedRow } from '../../engine/check/filed-return';
import type { FormData } from '../../engine/context';
import { copyOf } from '../../engine/form-data';
import type { MappingTemplate } from '../../engine/mapper/paths';
import { compileSchema } from '../../engine/mapper/schema';
import type { Schema } from '../../engine/mapper/schema-defaults';
import { guarded } from '../../engine/members';
import { ruleState } from '../../engine/rules/state';
import { isWhole } from '../brenn-core/return/check';
import { state } from '../brenn-core/return/return-state';
import { edition, templateInfo } from '../brenn-core/return/rules';

function fillDefaults(copy: FormData, template: MappingTemplate, schemaValidator: ValidateFunction) {
  const { jsonMapper } = ruleState;
  const errors = jsonMapper.validateWithSchema(schemaValidator, jsonMapper.push(copy, template));
  if (errors)
    jsonMapper.setRequiredFieldsInFormData(copy, errors, template, schemaValidator.schema as Schema);
  return errors;
}

/**
 * Adds the values that the schema requires to a copy of the return. Returns the schema errors that the copy had before.
 */
export const setDefaultValuesFromSchema = guarded(null, (copy: FormData) => {
  const info = templateInfo[edition()];
  return isWhole(info) ? fillDefaults(copy, info.template, info.schemaValidator) : null;
});

/** A copy of the data with the values that the given schema requires. */
export function doSchemaValidation(
  data: FormData,
  _metaSchema: unknown,
  schema: Schema,
  template: MappingTemplate,
): FormData {
  const copy = copyOf(data);
  guarded(undefined, () => {
    const errors = fillDefaults(copy, template, compileSchema(schema));
    if (!errors) return;
    state.schemaErrors = errors;
    console.log('%cSchema errors found!', 'color: red; font-size:15px;');
  })();
  return copy;
}

/** Removes the placeholder values of drop-downs without a choice. */
export const setNullForAllSelects = (data: FormData) => void Object.assign(data, cleanedRow(data));
