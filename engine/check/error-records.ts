import type { Row } from '../context';
import type { Template } from '../mapper/json-writer';
import { getMappingPath } from '../mapper/mapping-paths';
import type { SchemaError } from '../mapper/schema';
import { pathOf, setRequiredFieldsInFormData, type Schema } from '../mapper/schema-defaults';
import { dataKey, recordOf, type RuleMetadata } from '../rule-data';
import type { UploadMessage, UploadMessages } from '../rules/upload-level';
import type { WarningStatus } from '../said-right';
import type { Broken } from './judge-return';

/** One line of the error list. */
export interface ErrorRecord {
  ErrorValidations_ErrDescription: string;
  ErrorValidations_ErrSuggestion: string;
  ErrorValidations_i18nkey: string;
  ErrorValidations_Category: string;
  /** The field with the error: `Entity.Field` or, in a row of a table, `Table.1.Field`. */
  ErrorValidations_ErrField: string;
  /**
   * The amounts and dates that the message mentions or its warning compares, by key. They are stored apart from the
   * text, so that it can be shown in either language.
   */
  named?: Row;
  /** Set for every warning; `isRight` tells whether the user has confirmed it. */
  said?: WarningStatus;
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

/** The label of a field, as the error list shows it before a message. */
export const labelPrefix = (label: string) => (/[:?]$/.test(label) ? `${label} ` : `${label}: `);

/**
 * Names a field as error records do: `Entity.Field` or, in a row, `Table.1.Field`. `rows` is the path of the row
 * (`Table.1`).
 */
export function errorPlace(metadata: RuleMetadata, id: string, rows = ''): string {
  const key = dataKey(metadata, id);
  const entity = rows ? rows.split('.').at(-2)! : metadata[id]?.entityName;
  const isOfEntity = Boolean(entity) && key.startsWith(`${entity}_`);
  const field = isOfEntity ? key.slice(entity.length + 1) : key;
  if (rows) return `${rows}.${field}`;
  return isOfEntity ? `${entity}.${field}` : field;
}

/**
 * Finds the field that an error record names (`Table.1.Field`): its key, and the rows that contain it, from the
 * outermost.
 */
export function fieldAt(metadata: RuleMetadata, place: string) {
  const parts = place.split('.');
  const field = parts.pop()!;
  const rows = [];
  while (parts.length > 1) rows.push({ table: parts.shift()!, index: Number(parts.shift()) });
  const entity = rows.at(-1)?.table ?? parts[0];
  const key = `${entity}_${field}`;
  return { key: recordOf(metadata, key) ? key : field, rows };
}

/**
 * The messages for values that the schema rejects, in English and Hindi. The key is the keyword of the schema that the
 * value violates; `uncomputed` is for fields whose formula failed.
 */
export const SCHEMA_MESSAGES: Record<string, [string, string]> = {
  required: ['This entry is missing. Fill it in.', 'यह प्रविष्टि खाली है। इसे भरें।'],
  type: [
    'This entry is not of the right kind. Enter it again.',
    'यह प्रविष्टि सही प्रकार की नहीं है। इसे फिर से भरें।',
  ],
  pattern: ['This entry does not have the right form. Correct it.', 'इस प्रविष्टि का रूप सही नहीं है। इसे ठीक करें।'],
  enum: [
    'This entry is none of the allowed ones. Choose another.',
    'यह प्रविष्टि मान्य विकल्पों में नहीं है। दूसरा विकल्प चुनें।',
  ],
  maxLength: ['This text is too long. Shorten it.', 'यह पाठ बहुत लंबा है। इसे छोटा करें।'],
  minLength: ['This text is too short. Complete it.', 'यह पाठ बहुत छोटा है। इसे पूरा करें।'],
  maximum: ['This amount is too high. Correct it.', 'यह राशि बहुत अधिक है। इसे ठीक करें।'],
  minimum: ['This amount is too low. Correct it.', 'यह राशि बहुत कम है। इसे ठीक करें।'],
  maxItems: ['There are too many rows. Remove some.', 'पंक्तियाँ बहुत अधिक हैं। कुछ हटाएँ।'],
  minItems: ['There are too few rows. Add some.', 'पंक्तियाँ बहुत कम हैं। कुछ जोड़ें।'],
  uncomputed: [
    'The program could not compute this. Use a newer version: the first screen tells when there is one.',
    'प्रोग्राम इसकी संगणना नहीं कर सका। नया संस्करण लें: वह कब उपलब्ध है, यह पहली स्क्रीन बताती है।',
  ],
  other: ['This entry cannot go into the return. Correct it.', 'यह प्रविष्टि विवरणी में नहीं जा सकती। इसे ठीक करें।'],
};

export function schemaErrorRecord({ keyword }: Pick<SchemaError, 'keyword'>, place: string): ErrorRecord {
  const fault = Object.hasOwn(SCHEMA_MESSAGES, keyword) ? keyword : 'other';
  return errorRecord(SCHEMA_MESSAGES[fault][0], `schema.${fault}`, place);
}

/** The error records of broken rules, with errors and warnings in separate lists. */
export function recordsOf(metadata: RuleMetadata, broken: Broken[], messages: UploadMessages | null) {
  const errors: ErrorRecord[] = [];
  const warnings: ErrorRecord[] = [];
  for (const { key, rows, validation, named, said } of broken) {
    const { message, i18nkey, warning } = validation;
    const record = errorRecord(message, i18nkey, errorPlace(metadata, key, rows), messages?.[key]?.[i18nkey]);
    if (named) record.named = named;
    if (said) record.said = said;
    (warning ? warnings : errors).push(record);
  }
  return { errors, warnings };
}

/**
 * The error records of schema errors. Left out are fields for which a rule has reported an error already, and missing
 * ones that can be filled with an empty value such as 0.
 */
export function schemaRecords(
  metadata: RuleMetadata,
  reported: ErrorRecord[],
  schemaErrors: SchemaError[],
  template: Template,
  schema: Schema,
): ErrorRecord[] {
  const missing = setRequiredFieldsInFormData({}, schemaErrors, template, schema);
  const wrong = schemaErrors.filter(({ keyword }) => keyword !== 'required');
  const faults = [
    ...missing.map((path) => ({ path, keyword: 'required' })),
    ...wrong.map((error) => ({ path: pathOf(error), keyword: error.keyword })),
  ];
  const places = new Set(reported.map((record) => record.ErrorValidations_ErrField));
  return faults.flatMap(({ path, keyword }) => {
    const place = placeAt(metadata, path, template);
    if (places.has(place)) return [];
    places.add(place);
    return [schemaErrorRecord({ keyword }, place)];
  });
}

/** Finds the field for a path in the return JSON, and names it as error records do (`Table.1.Field`). */
function placeAt(metadata: RuleMetadata, path: string, template: Template): string {
  const place = getMappingPath(template, path);
  if (!place) return path;
  const end = place.lastIndexOf('.');
  return errorPlace(metadata, place.slice(end + 1), place.slice(0, Math.max(0, end)));
}
