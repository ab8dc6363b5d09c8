import type { FormData } from '../../engine/context';
import { refreshReturn } from '../../engine/open-return';
import { ruleState } from '../../engine/rules/state';
import { state } from './return-state';

/** Puts the answers of a stored return over its computed empty form, and computes anew what depends on them. */
export function mergeStored(answers: FormData, year: string) {
  Object.assign(state.formData, answers, { ITR_Form_Ass_Year: year });
  refreshReturn(ruleState, state.formData);
  state.opening = false;
}
