import type { RuleMetadata } from '../rule-data';
import { getInvolvedFields, readByCondition, type DependencyMap } from './dependencies';
import { schedulesOf, type SchedulesByEntity } from './schedules';

/** The message for a broken rule in the check of the whole return. */
export interface UploadMessage {
  actualMsg: string;
  suggestion: string;
  category: string;
}

/** By form-data key, then by the `i18nkey` of a validation. */
export type UploadMessages = Record<string, Record<string, UploadMessage>>;

/** The computed fields among the given ones and all that these depend on. */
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
