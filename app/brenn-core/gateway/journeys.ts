import { loadAsset } from '../platform/assets';
import { pdmsInfo } from '../platform/environment';
import { state } from '../return/return-state';
import { gateway } from './state';

/** Keeps where the way back from a pre-filled summary leads. */
export function setBackImportDownload(route: string) {
  gateway.backImportDownload = route;
}

/** Loads the mapping templates of all forms that this program carries, for the year of the open return. */
export async function loadMappingDynamic() {
  const year = state.formData.ITR_Form_Ass_Year;
  for (const [form, solution] of Object.entries(pdmsInfo.itrs)) {
    if (!solution) continue;
    try {
      gateway.mappingTemplateStore[form] = await loadAsset(`js/upload${form}_${year}.json`);
    } catch {
      console.error('template not found');
    }
  }
}
