import type { RuleMetadata } from '../rule-data';
import { getInvolvedFields, readByCondition, type DependencyMap } from './dependencies';
import { schedulesOf, type SchedulesByEntity } from './schedules';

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

/** Enters for each upload-level field what must be computed before its worded rules are judged: itself, too. */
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

/** What must be computed before each field with upload messages is judged. */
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
