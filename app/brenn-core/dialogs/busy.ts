import { signal } from '@preact/signals';
import { heard } from '../../../engine/members';
import { url } from '../platform/router';
import { isBuiltForPortal } from '../platform/where';

export const loading = signal(false);

/** Screens on which the portal shows its own progress indicator. */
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

/** Whether the portal shows its own progress indicator on the current screen. */
export const maskVal = heard(() => isBuiltForPortal() && WITHOUT_MASK.has(url.value.split('/').at(-1)!));

export const mask = heard(() => {
  if (!maskVal()) setTimeout(() => (loading.value = true));
});
export const unmask = heard(() => {
  if (url.value === '/dashboard') return;
  setTimeout(() => {
    if (blocking) {
      blocking.hasOtherScreen = url.value !== blocking.from;
      return;
    }
    if (loading.value) scrollTo(0, 0);
    loading.value = false;
  });
});

export const maskWithoutTimer = heard(() => {
  if (!maskVal()) loading.value = true;
});

/**
 * The operation that blocks the screen at present. Until it ends, no other operation can start, and `unmask` does not
 * hide the busy indicator; it only notes whether another screen was opened.
 */
let blocking: { from: string; hasOtherScreen: boolean } | undefined;

/**
 * Shows the busy indicator while an operation runs, and until the screen that it opens, if any, is shown. A quick
 * second click can't start a second operation.
 */
export async function whileBusy(work: () => Promise<void>) {
  if (blocking) return;
  const own = (blocking = { from: url.value, hasOtherScreen: false });
  maskWithoutTimer();
  try {
    await work();
  } finally {
    blocking = undefined;
    if (own.hasOtherScreen || url.value === own.from) unmask();
  }
}
