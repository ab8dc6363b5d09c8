import { loadAsset } from '../../platform/assets';
import { state, type ErrorRecord } from '../../return/return-state';

/** One finding of a schema validation, or several below it. */
export interface SchemaViolation {
  message: string;
  /** A JSON pointer such as "#/a/b/0". */
  pointerToViolation: string;
  causingExceptions: SchemaViolation[] | null;
}

/** Adds a row of the error list for each finding that has none below it. */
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

type Messages = Record<string, Record<string, { suggestion?: string }>>;

/** How the user can mend what a message of the open return's form tells of; empty when nothing is known. */
export async function errorSuggesion(i18nkey: string): Promise<string | undefined> {
  const { itrType, ITR_Form_Ass_Year } = state.formData;
  try {
    const byField = await loadAsset<Messages>(`js/UploadValidationMsgs_${itrType}_${ITR_Form_Ass_Year}.json`);
    return Object.assign({}, ...Object.values(byField))[i18nkey].suggestion;
  } catch {
    return '';
  }
}
