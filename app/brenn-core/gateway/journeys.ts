import { heard } from '../../../engine/members';
import { loadAsset } from '../platform/assets';
import { pdmsInfo } from '../platform/environment';
import { navigate } from '../platform/router';
import { getUtilityType } from '../platform/where';
import { state } from '../return/return-state';
import { gateway } from './state';

/** Sets the route for "Back" on the summary of pre-filled data. */
export const setBackImportDownload = heard((route: string) => {
  gateway.backImportDownload = route;
});

/** Opens the summary of the pre-filled data, or on the portal the choice of a status. */
export const backButtonUtilityType = heard(() => {
  const type = getUtilityType();
  navigate(type ? 'offline/imported_pre_filled_json' : '/common_pages/common_pages/select_status');
  return type;
});

/** Loads the mapping templates of all available forms for the year of the open return. */
export const loadMappingDynamic = heard(async () => {
  const year = state.formData.ITR_Form_Ass_Year;
  for (const [form, solution] of Object.entries(pdmsInfo.itrs)) {
    if (!solution) continue;
    try {
      gateway.mappingTemplateStore[form] = await loadAsset(`js/upload${form}_${year}.json`);
    } catch {
      console.error('template not found');
    }
  }
});
