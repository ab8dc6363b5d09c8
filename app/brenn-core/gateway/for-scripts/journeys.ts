/*
 * Takes the user out of a return, into one, or on through its questionnaire. Most targets depend
 * on whether the program runs on the desktop or on the portal, and the routes are read from
 * `gateway`, the environment or the file path of the open return. Where a step changes data as
 * well, it does so before the route changes, so that the next page is opened on the merged,
 * cleared or newly started return.
 */
import { heard } from '../../../../engine/members';
import type { FormData } from '../../../../engine/context';
import { mask, unmask } from '../../dialogs/busy';
import { environment } from '../../platform/environment';
import { navigate, url } from '../../platform/router';
import { onDesktop } from '../../platform/where';
import { whileHere } from '../../platform/while-here';
import { mergeStored } from '../../return/merge-stored';
import { startReturn, state } from '../../return/return-state';
import { t } from '../../texts/translate';
import { getPagePath } from '../../pages/page-path';
import { forgetAnswer } from '../../pages/page-routes';
import { errorAlert } from '../alerts';
import { getFilePath } from '../file-path';
import { deleteDraft, isDone } from '../records';
import { setParentRoute } from '../routes';
import { gateway } from '../state';

const home = () => (onDesktop() ? `offline${environment.homeOffline}` : environment.externalBack);

/**
 * The target is worked out when the timer fires, not at the call, so a desktop route that is
 * stored within these 70 ms is the one used.
 */
export function back() {
  setTimeout(() => navigate(onDesktop() ? gateway.backImportDownload : '/dashboard/fileIncomeTaxReturn'), 70);
}

export function dashboardBack() {
  setTimeout(() => navigate(home()), 50);
}

/** Leaves a finished return and deletes its draft. */
export async function goToDashboard() {
  if (onDesktop()) {
    mask();
    const record = {
      PAN: getFilePath().personalPAN,
      Assesment_Year: gateway.offlineRequest?.assessmentYear,
      kind: 'draft',
    } as const;
    if (!(await whileHere(isDone(deleteDraft(record))))) {
      unmask();
      return errorAlert(false, t('The draft could not be deleted. Please try again.'));
    }
    // Reached only once the draft is gone. After a failed deletion the function has already
    // returned, with the open return untouched and the page usable again.
    startReturn();
  }
  navigate(home());
}

/** Merges the data of a return that was opened on the portal and shows its first page. */
export function _navigateToItr(_itrType: string, assesmentyr: string, rawData: FormData) {
  const { incomeTaxFormMapping, incomeTaxFullCode, draftRoute } = getFilePath();
  // Values of `rawData` win over those of the open return, which only fill the gaps. The full code
  // and the tax regime below can therefore come from either.
  const view = { ...state.formData, ...rawData };
  mergeStored(
    {
      ...rawData,
      [incomeTaxFormMapping]: view[incomeTaxFullCode],
      NewTaxRegime: view.FilingStatus_NewTaxRegime,
      prefillDataConfirmedPages: gateway.confirmedFlags,
    },
    assesmentyr,
  );
  // The object above names this key even when there are no flags. Deleting it leaves the return
  // without the key instead of with an empty value.
  if (!gateway.confirmedFlags) delete state.formData.prefillDataConfirmedPages;
  setParentRoute(draftRoute);
}

/** Clears the questionnaire on its first page if that was requested, then opens the next page if `goOn` is set. */
export function clearpageData(goOn = false) {
  const { formDataService } = gateway;
  // The request is used up only on the questionnaire's main page; on another page the flag stays
  // set for a later call. It is reset first, so one request clears the answers once.
  if (formDataService?.clearWzrdState && url.value.endsWith('/wizard_main_page')) {
    formDataService.clearWzrdState = false;
    for (const button of document.querySelectorAll<HTMLInputElement>('input[type=radio]:checked')) {
      button.checked = false;
      // A radio button's name is also the key of its answer, so the button and the stored value go
      // together.
      delete state.formData[button.name];
    }
    ['secOne', 'secTwo', 'secThree', 'secFive'].forEach((section) => formDataService.clearSection(section));
    Object.keys(state.pageData).forEach((key) => forgetAnswer(state.pageData, key));
  }
  if (goOn) setParentRoute(gateway.routingPath);
}

/** Opens the error list again after the portal has refused a return. */
export function reValidateWzrd() {
  if (state.submitErrors && !onDesktop() && gateway.isrequiredrevalidate) validateOnline(true);
}

export const validateOnline = heard((_isAnew: boolean) => setParentRoute(getPagePath('error_list_itr7')));
