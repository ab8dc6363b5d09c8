import type { RuleMetadata } from '../rule-data';
import { getInvolvedFields, readByCondition, type DependencyMap } from './dependencies';
import { schedulesOf, type SchedulesByEntity } from './schedules';

/** The text for a broken rule when the whole return is checked; the page of the field may show another one. */
export interface UploadMessage {
  actualMsg: string;
  suggestion: string;
  category: string;
}

/** The messages for the check of the whole return, by the key of the field and the `i18nkey` of the validation. */
export type UploadMessages = Record<string, Record<string, UploadMessage>>;

/** Of the given fields and everything that they depend on, those that are computed. */
function getcomputationDependencies(fields: string[], involvedFields: DependencyMap): string[] {
  const result: Record<string, null> = Object.fromEntries(fields.map((field) => [field, null]));
  for (const field of fields) getInvolvedFields(field, involvedFields, result);
  return Object.keys(result).filter((field) => field in involvedFields);
}

/**
 * Sets, for each field with upload messages, the fields that must be computed before its rules are checked, including
 * the field itself.
 */
export function setUploadDependencies(
  uploadLevelFields: DependencyMap,
  metadata: RuleMetadata,
  messages: UploadMessages,
  involvedFields: DependencyMap,
  schedules: SchedulesByEntity = new Map(),
): void {
  const isKnown = (key: string) => key in metadata;
  for (const key of Object.keys(uploadLevelFields)) {
    const rules = metadata[key]?.validationRules ?? [];
    const worded = rules.filter(({ validations }) =>
      validations.some(({ i18nkey }) => i18nkey in (messages[key] ?? {})),
    );
    const read = worded.flatMap(({ conditions }) => readByCondition(conditions, isKnown));
    const all = worded.length > 0 ? [key, ...schedulesOf(key, schedules), ...read] : [];
    uploadLevelFields[key] = getcomputationDependencies(all, involvedFields);
  }
}

/** For each field with upload messages, the fields that must be computed before it is checked. */
export function uploadDependencies(
  metadata: RuleMetadata,
  messages: UploadMessages,
  involvedFields: DependencyMap,
  schedules?: SchedulesByEntity,
): DependencyMap {
  const uploadLevelFields = Object.fromEntries(Object.keys(messages).map((key) => [key, []]));
  setUploadDependencies(uploadLevelFields, metadata, messages, involvedFields, schedules);
  return uploadLevelFields;
}
