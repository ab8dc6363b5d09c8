import { getPagePath } from '../behaviour/routes';
import { startReturn, state } from '../brenn-core/return-state';
import { navigate } from '../brenn-core/router';
import { navigateToITR } from './open-record';

/** Begins a return that holds nothing but the PAN and the year. */
export function beginEmptyReturn(pan: string, year: string) {
  startReturn({ OrgFirmInfo_PAN: pan, PersonalInfo_PAN: pan, ITR_Form_Ass_Year: year });
  chooseForm();
}

/** The open data lead to the choice of the form. */
export function chooseForm() {
  const page = getPagePath('pick_an_itr_form');
  if (page === 'pick_an_itr_form') openChosenForm();
  else navigate(page);
}

/** Loads the form's rules and computes the new return before its first page is shown. */
export function openChosenForm() {
  const year = String(state.formData.ITR_Form_Ass_Year);
  window.initiateITR('itr7', false, year, undefined, false, false, () => navigateToITR('itr7'));
}
