import { signal } from '@preact/signals';
import { heard } from '../../../engine/members';
import { environment } from './environment';

const desktop = signal(false);

/**
 * Whether the program runs on the desktop with the local back end. Scripts read this as the gateway's `offlineFlag`.
 */
export const onDesktop = heard(() => desktop.value);

export const setOfflineFlag = heard((flag: boolean = true) => {
  desktop.value = flag;
});

/**
 * Restricts an operation to the desktop; on the portal it does nothing and returns undefined. Scripts may replace it
 * (`heard`).
 */
export const desktopOnly = <Given extends unknown[], Result>(operation: (...given: Given) => Result) =>
  heard((...given: Given): Result | undefined => (onDesktop() ? operation(...given) : undefined));

/** Whether the services of the portal may be called; not in a build without the portal. */
export const hasPortalServices = heard(() => environment.externalEnv);

/** Whether the program runs on the portal, among its own pages. */
export const inPortal = () => !onDesktop() && hasPortalServices();

/** Whether the program was built for the desktop. Unlike `onDesktop`, this is known before any screen is shown. */
export const isBuiltForDesktop = () => environment.isOffline;
export const isBuiltForPortal = () => !isBuiltForDesktop() && hasPortalServices();

export const getUtility = heard(() => environment.utilityType);

/** The name of the program if it serves form 6 or 7, or form 5 in a desktop build; otherwise false. */
export const getUtilityType = heard((): string | false => {
  const form = /^Utility\(ITR ([567])\)$/.exec(getUtility())?.[1];
  return !!form && (form !== '5' || isBuiltForDesktop()) && getUtility();
});

/** Whether the utility serves the forms 1 to 4. */
export const getItrInfo = heard(() => /\(ITR [1-4]/.test(getUtility()));

const nameByForms = () => (getItrInfo() ? 'Utility(ITR 1-4)' : 'Utility(ITR 5-7)');

/**
 * The names in the header and above the first two screens. Where the name is derived from the forms, the headings have
 * a leading blank.
 */
export const headerName = () => getUtility() || nameByForms();
export const landingHeading = () => getUtility() || ` ${nameByForms()}`;
export const homeHeading = () => environment.IndexPageContent || ` ${nameByForms()}`;
