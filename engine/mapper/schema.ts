import Ajv, { type ErrorObject, type ValidateFunction } from 'ajv-draft-04';
import type { Schema } from './schema-defaults';

export type SchemaError = ErrorObject;

const compiled = new Map<string, ValidateFunction>();

/**
 * Compiles a draft-04 schema; the result is cached, since this takes a second. The validator reports all errors, each
 * with its data and schema. Its code is not optimised, which would take longer than it saves.
 */
export function compileSchema(schema: Schema): ValidateFunction {
  const text = JSON.stringify(schema);
  const known = compiled.get(text);
  if (known) return known;
  const ajv = new Ajv({ allErrors: true, verbose: true, strict: false, code: { optimize: false } });
  const validator = ajv.compile(schema);
  compiled.set(text, validator);
  return validator;
}

export const validateWithSchema = (validator: ValidateFunction, returnJson: unknown): SchemaError[] | null =>
  validator(returnJson) ? null : (validator.errors ?? []);
