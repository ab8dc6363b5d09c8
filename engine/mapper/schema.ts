import Ajv, { type ErrorObject, type ValidateFunction } from 'ajv-draft-04';
import type { Schema } from './schema-defaults';

export type SchemaError = ErrorObject;

/**
 * Compiles a draft-04 schema. The validator reports every error with the data and the schema around it. Its code is not
 * made shorter first: that takes longer than it ever saves.
 */
export const compileSchema = (schema: Schema): ValidateFunction =>
  new Ajv({ allErrors: true, verbose: true, strict: false, code: { optimize: false } }).compile(schema);

/** The schema errors of a return JSON; null when it is valid. */
export const validateWithSchema = (validator: ValidateFunction, returnJson: unknown): SchemaError[] | null =>
  validator(returnJson) ? null : (validator.errors ?? []);
