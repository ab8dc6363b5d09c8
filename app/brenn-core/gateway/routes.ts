import { unmask } from '../dialogs/busy';
import { navigate } from '../platform/router';
import { hasPortalServices, inPortal, isBuiltForDesktop } from '../platform/where';
import { gateway, overridable } from './state';

/** Shows a page by its path, at the address that it has where the program runs. */
export const setParentRoute = overridable('setParentRoute', (path: string) =>
  navigate(inPortal() ? portalAddress(path) : ownAddress(path)),
);

const ownAddress = (path: string) =>
  path === '/imports/imported_pre_filled_json' && isBuiltForDesktop() && hasPortalServices()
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
