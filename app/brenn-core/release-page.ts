import { callReplaceable } from '../../engine/members';
import { url } from './platform/router';
import { state } from './return/return-state';
import { onView, commitFocusedField } from './pages/on-view';

/**
 * Releases the shown page and its form before another screen is shown. A button of the page has already saved the
 * answers or discarded them, as the user chose. If he leaves by the browser's “back” instead, the page is saved here.
 */
export function releasePage(next: string, byHistory: boolean) {
  if (next === url.value) return;
  const hook = onView.markFormGroupUnTouched;
  if (!hook?.currentForm) {
    // No page of the return is shown, but the working copy may hold data for a page that never appeared. They are
    // removed, so that they do not get into the next page.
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
