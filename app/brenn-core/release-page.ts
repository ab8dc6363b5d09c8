import { heardOrOwn } from '../../engine/members';
import { url } from './platform/router';
import { state } from './return/return-state';
import { onView, commitFocusedField } from './pages/on-view';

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
    // The field in which the user stands is left with its page; behind another window it does not hear of that.
    commitFocusedField();
    (document.activeElement as HTMLElement | null)?.blur();
    heardOrOwn(hook.component.utilService, 'savePage');
    state.localFormData = {};
  }
  hook.currentForm = undefined;
}
