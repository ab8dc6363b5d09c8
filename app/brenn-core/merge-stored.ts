import type { FormData } from '../../engine/context';
import { state } from './return-state';
import { engineOver } from './rules';

/** Puts the answers of a stored return over its computed empty form, and computes anew what depends on them. */
export function mergeStored(answers: FormData, year: string) {
  Object.assign(state.formData, answers, { ITR_Form_Ass_Year: year });
  engineOver(state.formData).prefillComputations();
  state.opening = false;
}
