import { environment } from '../../platform/environment';
import { url } from '../../platform/router';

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
export const maskVal = () =>
  !environment.isOffline && environment.externalEnv && WITHOUT_MASK.has(url.value.split('/').at(-1)!);
