import type { SchemaError } from '../mapper/schema';
import type { RuleMetadata } from '../rule-data';
import type { UploadMessage } from '../rules/upload-level';

/** One line of the error list. */
export interface ErrorRecord {
  ErrorValidations_ErrDescription: string;
  ErrorValidations_ErrSuggestion: string;
  ErrorValidations_i18nkey: string;
  ErrorValidations_Category: string;
  /** Where the value stands: `Entity.Field`, in a row `Table.1.Field`. */
  ErrorValidations_ErrField: string;
}

export const errorRecord = (
  message: string,
  i18nkey: string,
  place: string,
  worded?: UploadMessage,
): ErrorRecord => ({
  ErrorValidations_ErrDescription: worded?.actualMsg || message,
  ErrorValidations_ErrSuggestion: worded?.suggestion ?? '',
  ErrorValidations_i18nkey: i18nkey,
  ErrorValidations_Category: worded?.category ?? '',
  ErrorValidations_ErrField: place,
});

/** The place of a field as error records give it, behind the rows that it stands in (`Table.1`). */
export function errorPlace(metadata: RuleMetadata, key: string, rows = ''): string {
  const entity = rows ? rows.split('.').at(-2)! : metadata[key]?.entityName;
  const isOfEntity = Boolean(entity) && key.startsWith(`${entity}_`);
  const field = isOfEntity ? key.slice(entity.length + 1) : key;
  if (rows) return `${rows}.${field}`;
  return isOfEntity ? `${entity}.${field}` : field;
}

/** The key of the field at a place of an error record, and the rows to open on the way there. */
export function fieldAt(metadata: RuleMetadata, place: string) {
  const parts = place.split('.');
  const field = parts.pop()!;
  const rows = [];
  while (parts.length > 1) rows.push({ table: parts.shift()!, index: Number(parts.shift()) });
  const entity = rows.at(-1)?.table ?? parts[0];
  const key = `${entity}_${field}`;
  return { key: Object.hasOwn(metadata, key) ? key : field, rows };
}

/** What is told of a value that the schema does not take, by the schema's own word for the fault. */
export const SCHEMA_MESSAGES: Record<string, string> = {
  required: 'This entry is missing.',
  type: 'This entry is not of the right kind.',
  pattern: 'This entry does not have the right form.',
  enum: 'This entry is none of the allowed ones.',
  maxLength: 'This text is too long.',
  minLength: 'This text is too short.',
  maximum: 'This amount is too high.',
  minimum: 'This amount is too low.',
  maxItems: 'There are too many rows.',
  minItems: 'There are too few rows.',
  other: 'This entry cannot go into the return.',
};

export function schemaErrorRecord({ keyword }: Pick<SchemaError, 'keyword'>, place: string): ErrorRecord {
  const fault = Object.hasOwn(SCHEMA_MESSAGES, keyword) ? keyword : 'other';
  return errorRecord(SCHEMA_MESSAGES[fault], `schema.${fault}`, place);
}
