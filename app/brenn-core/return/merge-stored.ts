import type { FormData } from '../../../engine/context';
import { refreshReturn } from '../../../engine/open-return';
import { ruleState } from '../../../engine/rules/state';
import { state } from './return-state';

/**
 * The first pages of the portal store these answers under keys of their own. They are copied to the keys on the right
 * if a stored return has no answer there.
 */
const ASKED_FIRST = [
  ['StatusOrCompanyType', 'OrgFirmInfo_StatusOrCompanyType'],
  ['ResidentialStatus', 'FilingStatus_ResidentialStatus'],
];

/** Merges the answers of a stored return into a new one and recomputes what depends on them. */
export function mergeStored(answers: FormData, year: string, formData = state.formData) {
  Object.assign(formData, answers, { ITR_Form_Ass_Year: year });
  for (const [first, key] of ASKED_FIRST)
    if (answers[key] === undefined && answers[first]) formData[key] = answers[first];
  refreshReturn(ruleState, formData, !answers.proposals);
}
