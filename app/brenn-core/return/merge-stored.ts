import type { FormData } from '../../../engine/context';
import { refreshReturn } from '../../../engine/open-return';
import { ruleState } from '../../../engine/rules/state';
import { state } from './return-state';

/** What the first pages of the portal keep apart from the general information: there it may be missing still. */
const ASKED_FIRST = [
  ['StatusOrCompanyType', 'OrgFirmInfo_StatusOrCompanyType'],
  ['ResidentialStatus', 'FilingStatus_ResidentialStatus'],
];

/** Puts the answers of a stored return over the computed empty form, and computes anew what depends on them. */
export function mergeStored(answers: FormData, year: string, formData = state.formData) {
  Object.assign(formData, answers, { ITR_Form_Ass_Year: year });
  for (const [first, key] of ASKED_FIRST)
    if (answers[key] === undefined && answers[first]) formData[key] = answers[first];
  refreshReturn(ruleState, formData, !answers.proposals);
}
