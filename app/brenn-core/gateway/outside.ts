/*
 * Leads the user to portal pages outside the open return. Addresses built on `masterURL` are
 * posted to the local back end, which opens them. A caller other than a button gets the login
 * address back instead, and off the desktop the Aadhaar link is a route within the app.
 */
import { heard } from '../../../engine/members';
import { unmask } from '../dialogs/busy';
import { call } from '../platform/call';
import { environment } from '../platform/environment';
import { navigate } from '../platform/router';
import { onDesktop } from '../platform/where';
import { t } from '../texts/translate';
import { errorAlert } from './alerts';

/** Opens a website in the user's browser. */
export const openNSDLUrl = heard(async (address: string) => {
  try {
    await call('POST', `${environment.master.offlineMaster}/openurl`, { body: { URl: address } }).start();
  } catch (error) {
    console.error('Error Occured', error);
    errorAlert(false, t('The website could not be opened.'));
  }
  // Reached after success and failure alike, because the catch does not rethrow.
  unmask();
});

const portalPage = (page: string) => `${environment.master.masterURL}/brennservices/#/${page}`;

/** Opens the portal's login if called by a button; otherwise returns its address. */
export const navigateForDeductionOffline = heard((place: string): string | undefined => {
  if (place !== 'BUTTON') return portalPage('login');
  void openNSDLUrl(portalPage('login'));
});

export const linkAadhar = heard(() => {
  if (onDesktop()) void openNSDLUrl(portalPage('pre-login/bl-link-aadhaar'));
  else navigate('/dashboard/link-aadhaar');
});
