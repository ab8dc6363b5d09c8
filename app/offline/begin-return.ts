import { heard } from '../../engine/members';
import { filingsOf, applyKnownFilings } from '../brenn-core/gateway/filed-version';
import { setBackImportDownload } from '../brenn-core/gateway/journeys';
import { getOfflineLogin } from '../brenn-core/gateway/requests';
import { computeNewReturn } from '../brenn-core/open-return';
import { loadAsset } from '../brenn-core/platform/assets';
import { environment } from '../brenn-core/platform/environment';
import { navigate } from '../brenn-core/platform/router';
import { whileHere } from '../brenn-core/platform/while-here';
import { loadOptions } from '../brenn-core/return/options';
import { startReturn, state } from '../brenn-core/return/return-state';
import { getPagePath } from '../brenn-core/pages/page-path';
import { formDataOf, type PrefillMapping } from './import/prefill';
import { keepPrefilled } from './import/prefill-derived';
import type { Json } from './import/read-json';

/** Begins a return that holds nothing but the PAN and the year. */
export function beginEmptyReturn(pan: string, year: string) {
  startReturn({ OrgFirmInfo_PAN: pan, PersonalInfo_PAN: pan, ITR_Form_Ass_Year: year });
  return chooseForm();
}

export async function prefillMapping() {
  await loadOptions();
  return loadAsset<PrefillMapping>(`js/prefill_itr7_${environment.assessmentYear}.json`);
}

/** Starts a new return from pre-filled data, if they are for the PAN and the year that the user has chosen. */
export async function beginFromPrefill(prefillData: Json) {
  const mapping = await whileHere(prefillMapping());
  startReturn(formDataOf(prefillData, mapping, getOfflineLogin()!));
  state.prefillData = prefillData;
  keepPrefilled(state.formData);
}

/** Computes the new return, because pages can't validate answers before that, and opens the page at `path`. */
async function setUp(path: string) {
  const { formData, prefillData } = state;
  const computed = await whileHere(computeNewReturn('itr7', formData));
  if (!computed) return;
  const known = await whileHere(filingsOf(computed));
  startReturn(computed, { prefillData, prefillFormData: formData });
  applyKnownFilings(known);
  navigate(path);
}

export const chooseForm = () => setUp(getPagePath('pick_an_itr_form'));

export const hasStatusPage = () => getPagePath('select_status') !== 'select_status';

/**
 * Continues from pre-filled data to the choice of the form or of the status. The Back button there leads to `screen`.
 */
export function leaveSummary(screen: string, formFirst: boolean) {
  setBackImportDownload(screen);
  if (formFirst || !hasStatusPage()) return chooseForm();
  return setUp('/common_pages/common_pages/select_status');
}

const firstPages: Record<string, string> = {
  ITR1: 'Return_Summary_ITR1',
  ITR2: 'select_schedule_2',
  ITR3: 'select_schedule_3',
  ITR4: 'Return_Summary_ITR4',
  ITR5: 'select_schedules_itr5',
  ITR6: 'select_schedule_itr6',
};

/** Opens the first page of a form. */
export const navigateToITR = heard((itr: string) =>
  navigate(getPagePath(firstPages[itr.toUpperCase()] ?? 'select_schedule_7')),
);
