import type { FormData } from '../../../../engine/context';
import { returnChanged } from '../../return/return-state';
import * as drafts from '../drafts';

/** Whoever saves by a script has changed the return by one, which nobody else has seen. */
export function draftSave(returnPayment?: boolean) {
  returnChanged();
  return drafts.draftSave(returnPayment);
}

/** Scripts hand over the template of the return JSON first; a draft does without. */
export const autoSaveDraft = (_template: unknown, formData: FormData) => drafts.autoSaveDraft(formData);
