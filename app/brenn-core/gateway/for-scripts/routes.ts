import { unmask } from '../../dialogs/busy';
import { request } from '../../platform/call';
import { environment, jVersion } from '../../platform/environment';
import { navigate, url } from '../../platform/router';
import { state } from '../../return/return-state';
import { getPagePath } from '../../ways/page-path';
import { gateway, operation } from '../state';

const lastSegment = (path: string) => path.split('/').at(-1)!;

/** Shows a page by its path, at the address that it has where the program runs. */
export function setParentRoute(path: string) {
  navigate(gateway.offlineFlag || !environment.externalEnv ? ownAddress(path) : portalAddress(path));
}

const ownAddress = (path: string) =>
  path === '/imports/imported_pre_filled_json' && environment.isOffline && environment.externalEnv
    ? '/offline/imported_pre_filled_json'
    : path;

/** Among the portal's own pages, those of a return stand below its assessment year. */
function portalAddress(path: string) {
  const { assmntYr, filingTypeCD, backURL } = gateway.brennServiceData;
  if (filingTypeCD === 'T' && path.split('/').at(-1) === 'pick_an_itr_form') {
    unmask();
    return backURL ?? '';
  }
  const year = assmntYr === '2020' ? 'brennreturns' : gateway.routePathWithAssYear;
  return `/${year}${path.startsWith('/') ? '' : '/'}${path}`;
}

/** Takes the year of a filing that was started on the portal. */
export function setBrennreturnsAssYearPath() {
  if (!gateway.isOnline) return;
  const { assmntYr, assessmentyr } = gateway.brennServiceData;
  const year = assmntYr || assessmentyr;
  if (!year) {
    gateway.routePathWithAssYear = 'brennreturns-ay23';
    return;
  }
  localStorage.setItem('ay', year);
  gateway.assessmentYear = year;
  gateway.routePathWithAssYear = `brennreturns-ay${year.slice(-2)}`;
}

/** The year's part of the address on view, when it is one of the portal's. */
export const returnAyPathEverify = () => /brennreturns(-ay\d\d)?/.exec(url.value)?.[0] ?? '';

/** Shows a page, unless the configuration names an operation that is to run in its place. */
export function getPathMetod(path: string): '' | undefined {
  gateway.brennUtilService.reset();
  gateway.routingPath = path;
  const hook = environment.serviceApi[lastSegment(path)];
  if (!hook || !(environment.externalEnv || gateway.offlineFlag)) {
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

/** Runs the operation that is configured for a path; without one the path is the caller's to follow. */
export function offlineOnlineNavigation(path: string): string | undefined {
  const name = environment.onlineOfflineNavigation[lastSegment(path)];
  if (!name) return path;
  operation(name)(path);
}

/** Begins a new filing, or on the portal a request for a rectification. */
export function rectificationRoute() {
  const page = getPagePath('pick_an_itr_form');
  if (gateway.offlineFlag || !environment.externalEnv) navigate(page);
  else if (gateway.brennServiceData.filingTypeCD === 'T')
    navigate('/dashboard/rectificationRequest/requestType');
  else setParentRoute(page);
}
