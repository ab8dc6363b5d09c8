import { heard } from '../../../../engine/members';
import { request } from '../../platform/call';
import { environment, jVersion } from '../../platform/environment';
import { navigate, url } from '../../platform/router';
import { hasPortalServices, inPortal, onDesktop } from '../../platform/where';
import { state } from '../../return/return-state';
import { getPagePath } from '../../pages/page-path';
import { setParentRoute } from '../routes';
import { gateway, operation } from '../state';

const lastSegment = (path: string) => path.split('/').at(-1)!;

/** Sets the assessment year in the addresses of a filing that was started on the portal. */
export const setBrennreturnsAssYearPath = heard(() => {
  if (!gateway.isOnline) return;
  // The portal's dashboard may have passed nothing.
  const { assmntYr, assessmentyr } = gateway.brennServiceData ?? {};
  const year = assmntYr || assessmentyr;
  if (!year) {
    gateway.routePathWithAssYear = 'brennreturns-ay23';
    return;
  }
  localStorage.setItem('ay', year);
  gateway.assessmentYear = year;
  gateway.routePathWithAssYear = `brennreturns-ay${year.slice(-2)}`;
});

/** The part with the assessment year in the current address, if it is one of the portal. */
export const returnAyPathEverify = heard(() => /brennreturns(-ay\d\d)?/.exec(url.value)?.[0] ?? '');

/** Opens a page, or runs the operation that the configuration names for it. */
export function getPathMetod(path: string): '' | undefined {
  gateway.brennUtilService.reset();
  gateway.routingPath = path;
  const hook = environment.serviceApi[lastSegment(path)];
  if (!hook || !(hasPortalServices() || onDesktop())) {
    setParentRoute(path);
    return '';
  }
  const data = (environment.end as Record<string, string | { file: string }>)[hook];
  if (typeof data !== 'object') operation(hook)();
  else {
    const { itrType, ITR_Form_Ass_Year } = state.formData;
    request('GET', `${data.file}${itrType}_${ITR_Form_Ass_Year}.json?v=${jVersion}`)
      .then(operation(hook))
      .catch((error) => console.error(error));
  }
}

/** Runs the operation that is configured for a path. Without one, returns the path for the caller to open. */
export function offlineOnlineNavigation(path: string): string | undefined {
  const name = environment.onlineOfflineNavigation[lastSegment(path)];
  if (!name) return path;
  operation(name)(path);
}

/** Starts a new filing, or on the portal a request for rectification. */
export function rectificationRoute() {
  const page = getPagePath('pick_an_itr_form');
  if (!inPortal()) navigate(page);
  else if (gateway.brennServiceData.filingTypeCD === 'T')
    navigate('/dashboard/rectificationRequest/requestType');
  else setParentRoute(page);
}
