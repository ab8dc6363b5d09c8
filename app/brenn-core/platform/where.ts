import { signal } from '@preact/signals';
import { environment } from './environment';

const desktop = signal(false);

/** Whether the program runs on the desktop, with the local back end. Scripts know it as the gateway's `offlineFlag`. */
export const onDesktop = () => desktop.value;

/** Said by the landing page as it opens. */
export function setOfflineFlag(flag = true) {
  desktop.value = flag;
}

/** An operation that only the desktop has: elsewhere it does nothing and gives nothing. */
export const desktopOnly =
  <Given extends unknown[], Result>(operation: (...given: Given) => Result) =>
  (...given: Given): Result | undefined =>
    onDesktop() ? operation(...given) : undefined;

/** Whether the portal's services may be called: not in a plain build. */
export const hasPortalServices = () => environment.externalEnv;

/** Whether it runs in the portal's area, among the portal's own pages. */
export const inPortal = () => !onDesktop() && hasPortalServices();

/** For where it was built: that is known before any screen has opened. */
export const isBuiltForDesktop = () => environment.isOffline;
export const isBuiltForPortal = () => !isBuiltForDesktop() && hasPortalServices();

export const getUtility = () => environment.utilityType;

/** The utility's type when it serves one of the forms 5 to 7; that of form 5 does so on the desktop alone. */
export const getUtilityType = (): string | false => {
  const form = /^Utility\(ITR ([567])\)$/.exec(getUtility())?.[1];
  return !!form && (form !== '5' || isBuiltForDesktop()) && getUtility();
};

/** Whether the utility serves the forms 1 to 4. */
export const getItrInfo = () => /\(ITR [1-4]/.test(getUtility());

const nameByForms = () => (getItrInfo() ? 'Utility(ITR 1-4)' : 'Utility(ITR 5-7)');

/** What stands in the header and above the first two screens, where a name by the forms has a blank before it. */
export const headerName = () => getUtility() || nameByForms();
export const landingHeading = () => getUtility() || ` ${nameByForms()}`;
export const homeHeading = () => environment.IndexPageContent || ` ${nameByForms()}`;
