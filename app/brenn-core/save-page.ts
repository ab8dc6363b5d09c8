import type { FormData } from '../../engine/context';
import { ruleState } from '../../engine/rules/state';
import { saveDraft } from './gateway/drafts';
import { url } from './platform/router';
import { state } from './return/return-state';
import { holdWhatCounts } from './return/schedules';
import { onView } from './ways/on-view';

/** The working copy of a page goes into the open return, where it counts from now on, and that into its draft. */
export function savePage(copy: FormData) {
  Object.assign(state.formData, copy);
  showCodes(state.formData);
  holdWhatCounts(copy);
  void saveDraft();
}

/** Brings the texts that are shown for coded answers in step with the codes. */
export function showCodes(data: FormData) {
  const { jsonMapper, dataStore } = ruleState;
  jsonMapper.setDataStoreValues(data, dataStore, String(state.formData.itrType));
}

/**
 * The page on view goes off the screen, and its form with it. By its own door it was saved as the user chose; the
 * browser's "back" saves it as it stands.
 */
export function releasePage(next: string, byHistory: boolean) {
  if (next === url.value) return;
  const hook = onView.markFormGroupUnTouched;
  if (!hook?.currentForm) {
    // The next page had not come yet: what it was to open or to show is nothing for another.
    Object.assign(state, { localFormData: {}, validateAllFields: false });
    return;
  }
  if (byHistory) {
    // The field in which the user stands is left with its page.
    (document.activeElement as HTMLElement | null)?.blur();
    savePage(hook.component.savedCopy());
    state.localFormData = {};
  }
  hook.currentForm = undefined;
}
