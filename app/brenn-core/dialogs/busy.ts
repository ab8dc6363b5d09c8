import { signal } from '@preact/signals';
import { url } from '../platform/router';
import { isBuiltForPortal } from '../platform/where';

/** Whether the modal "Loading" box is on screen. */
export const loading = signal(false);

/** On these screens the portal's online area shows a progress of its own. */
const WITHOUT_MASK = new Set([
  'verify_your_personal_info',
  'ITR4_verify_your_personal_info',
  'dashboard',
  'add_bank_account_itr4',
  'select_status',
  'eVerify',
  'complete_your_verification',
  'complete_verification_ITR4',
  'verify_your_personal_info_ITR2',
  'verify_your_personal_info_ITR3',
]);

/** Whether the screen on view shows it in place of the busy sign. */
export const maskVal = () => isBuiltForPortal() && WITHOUT_MASK.has(url.value.split('/').at(-1)!);

/** The sign that work is under way, and its end: scripts may put their own in the place. */
export const busySign = {
  mask() {
    if (!maskVal()) setTimeout(() => (loading.value = true));
  },
  unmask() {
    if (url.value === '/dashboard') return;
    setTimeout(() => {
      if (held) {
        held.hasOtherScreen = url.value !== held.from;
        return;
      }
      if (loading.value) scrollTo(0, 0);
      loading.value = false;
    });
  },
};
export const mask = () => busySign.mask();
export const unmask = () => busySign.unmask();

export function maskWithoutTimer() {
  if (!maskVal()) loading.value = true;
}

/**
 * Some work has the screen: nothing else begins, nothing can be typed and no screen that comes up gives it free. One that
 * came up because the user has gone there by himself asks only once.
 */
let held: { from: string; hasOtherScreen: boolean } | undefined;

/**
 * Shows that work is under way until it has ended, well or not; when it leads to another screen, until that is there.
 * A quick hand cannot begin two at once.
 */
export async function whileBusy(work: () => Promise<void>) {
  if (held) return;
  const own = (held = { from: url.value, hasOtherScreen: false });
  maskWithoutTimer();
  try {
    await work();
  } finally {
    held = undefined;
    if (own.hasOtherScreen || url.value === own.from) unmask();
  }
}
