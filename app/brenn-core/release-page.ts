import { callReplaceable } from '../../engine/members';
import { url } from './platform/router';
import { state } from './return/return-state';
import { onView, commitFocusedField } from './pages/on-view';

/**
 * Releases the shown page and its form before another screen is shown. A page that was left by its own buttons has been
 * saved as the user chose; one that is left by the browser's "back" is saved here as it stands.
 */
export function releasePage(next: string, byHistory: boolean) {
  if (next === url.value) return;
  const hook = onView.markFormGroupUnTouched;
  if (!hook?.currentForm) {
    // The next page was never shown, so the data prepared for it must not reach another page.
    Object.assign(state, { localFormData: {}, validateAllFields: false });
    return;
  }
  if (byHistory) {
    // The focused field gets no blur event while the window is in the background, so its value is committed here.
    commitFocusedField();
    (document.activeElement as HTMLElement | null)?.blur();
    callReplaceable(hook.component.utilService, 'savePage');
    state.localFormData = {};
  }
  hook.currentForm = undefined;
}
