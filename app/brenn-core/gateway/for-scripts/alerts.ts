import type { ErrorRecord } from '../../return/return-state';
import { edition, templateInfo } from '../../return/rules';

/** A finding of a schema validation, or a group of findings. */
export interface SchemaViolation {
  message: string;
  /** A JSON pointer such as "#/a/b/0". */
  pointerToViolation: string;
  causingExceptions: SchemaViolation[] | null;
}

/** Adds the findings of a schema validation to the error list, one row for each. Groups of findings are split up. */
export function subResSchema(violations: SchemaViolation | SchemaViolation[], rows: ErrorRecord[]) {
  for (const { message, pointerToViolation, causingExceptions } of [violations].flat()) {
    if (!causingExceptions) continue;
    if (causingExceptions.length > 0) subResSchema(causingExceptions, rows);
    else
      rows.push({
        ErrorValidations_ErrDescription: message,
        ErrorValidations_ErrField: pointerToViolation.replace('#/', '').replaceAll('/', '.'),
      });
  }
}

/** The suggested correction for a message of the open return's form; empty if there is none. */
export const errorSuggesion = (i18nkey: string): string =>
  Object.values(templateInfo[edition()]?.errorMsgs ?? {}).findLast((byKey) => i18nkey in byKey)?.[i18nkey]
    .suggestion ?? '';
