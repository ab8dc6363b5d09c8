import { signal } from '@preact/signals';
import { environment } from './environment';
import { url } from './router';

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

export const maskVal = () =>
  !environment.isOffline && environment.externalEnv && WITHOUT_MASK.has(url.value.split('/').at(-1)!);

export function mask() {
  if (!maskVal()) setTimeout(() => (loading.value = true));
}

export function maskWithoutTimer() {
  if (!maskVal()) loading.value = true;
}

export function unmask() {
  if (url.value === '/dashboard') return;
  setTimeout(() => {
    if (loading.value) scrollTo(0, 0);
    loading.value = false;
  });
}
