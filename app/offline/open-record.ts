import type { FormData } from '../../engine/context';
import { loading, maskWithoutTimer, unmask } from '../brenn-core/busy';
import { environment } from '../brenn-core/environment';
import { mergeStored } from '../brenn-core/merge-stored';
import { startReturn, state } from '../brenn-core/return-state';
import { pdmsInfo } from '../brenn-core/rules';
import { service } from '../brenn-core/services';
import { t } from '../brenn-core/translate';
import { chooseForm, hasStatusPage, navigateToITR } from './begin-return';
import { isOursAlone } from './one-window';

/** The stored record, read before anything of the open return is touched. */
async function readRecord(id: number) {
  // The last answers may still be on their way to the disk.
  await service.storeWaiting();
  const record = (await service.getDraftPrefilById(id)!.start()).data?.[0];
  if (!record) throw new Error(`There is no record ${id}.`);
  const data = service.notStoredYet(record) ?? record.formdata;
  return {
    pan: record.pan,
    year: record.assessmentyr,
    content: JSON.parse(service.decryptUsingAES256(data)),
  };
}

/** Opens a stored draft: an empty return is computed and hands over to `_navigateToItr`. */
export const getByIdDrafts = (id: number) =>
  opening(async () => {
    const { pan, year, content } = await readRecord(id);
    if (!pdmsInfo.itrs[content.itrType] || year !== environment.assessmentYear)
      throw new Error(`This program has no form ${content.itrType} of ${year}.`);
    if (!(await isOursAlone(pan, year))) return unmask();
    service.storeOfflineLogin({ assessmentYear: year });
    startReturn({ ITR_Form_Ass_Year: year });
    // Nothing is stored until the draft's own data are back.
    state.opening = true;
    state.importdraft = true;
    service.loadMappingDynamic();
    window.initiateITR(content.itrType, true, year, content);
  });

/** Opens stored pre-filled data, from which a return is begun. */
export const getByIdPrefill = (id: number) =>
  opening(async () => {
    const { pan, year, content } = await readRecord(id);
    if (!content.formData) throw new Error(`Record ${id} holds no pre-filled data.`);
    if (!(await isOursAlone(pan, year))) return unmask();
    service.storeOfflineLogin({ assessmentYear: year });
    startReturn({ ...content.formData, ITR_Form_Ass_Year: year });
    state.prefillData = content.prefillData;
    service.loadMappingDynamic();
    service.setBackImportDownload('offline/index_page');
    if (hasStatusPage()) service.backButtonUtilityType();
    else chooseForm();
  });

/** One at a time: a quick hand must not open two returns over each other. */
async function opening(open: () => Promise<void>) {
  if (loading.value) return;
  maskWithoutTimer();
  try {
    await open();
  } catch (error) {
    console.error(error);
    unmask();
    service.errorAlert(false, t('This record could not be opened. It stays as it is.'));
  }
}

/** Puts the draft over the computed empty return and shows its first page. */
export function _navigateToItr(itrType: string, assessmentYear: string, rawData: FormData) {
  mergeStored(rawData, assessmentYear);
  navigateToITR(itrType);
}
