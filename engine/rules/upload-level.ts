import type { RuleMetadata } from '../rule-data';
import { keyOf } from './compile';
import { getEnvolvedField, getInvolvedFields, type DependencyMap } from './dependencies';

/** How the whole-return check words a rule that failed. */
export interface UploadMessage {
  actualMsg: string;
  suggestion: string;
  category: string;
}

/** By form-data key, then by the `i18nkey` of a validation. */
export type UploadMessages = Record<string, Record<string, UploadMessage>>;

/** The given fields and those behind them that are computed. */
function getcomputationDependencies(fields: string[], involvedFields: DependencyMap): string[] {
  const result: Record<string, null> = Object.fromEntries(fields.map((field) => [field, null]));
  for (const field of fields) getInvolvedFields(field, involvedFields, result);
  return Object.keys(result).filter((field) => field in involvedFields);
}

/** Enters for each upload-level field what must be computed before its worded rules are judged. */
export function setUploadDependencies(
  uploadLevelFields: DependencyMap,
  metadata: RuleMetadata,
  messages: UploadMessages,
  involvedFields: DependencyMap,
): void {
  for (const key of Object.keys(uploadLevelFields)) {
    const rules = metadata[key]?.validationRules ?? [];
    const worded = rules.filter(({ validations }) =>
      validations.some(({ i18nkey }) => i18nkey in (messages[key] ?? {})),
    );
    const compared = worded.flatMap(({ conditions }) => getEnvolvedField(conditions).map(keyOf));
    uploadLevelFields[key] = getcomputationDependencies(compared, involvedFields);
  }
}

/** What must be computed before each field with upload messages is judged. */
export function uploadDependencies(
  metadata: RuleMetadata,
  messages: UploadMessages,
  involvedFields: DependencyMap,
): DependencyMap {
  const uploadLevelFields = Object.fromEntries(Object.keys(messages).map((key) => [key, []]));
  setUploadDependencies(uploadLevelFields, metadata, messages, involvedFields);
  return uploadLevelFields;
}
