import { heard } from '../../../engine/members';
import { unmask } from '../dialogs/busy';
import { navigate } from '../platform/router';
import { hasPortalServices, inPortal, isBuiltForDesktop } from '../platform/where';
import { gateway } from './state';

/** Opens a page by its path. On the portal, pages have other addresses than on the desktop. */
export const setParentRoute = heard((path: string) =>
  navigate(inPortal() ? portalAddress(path) : ownAddress(path)),
);

const ownAddress = (path: string) =>
  path === '/imports/imported_pre_filled_json' && isBuiltForDesktop() && hasPortalServices()
    ? '/offline/imported_pre_filled_json'
    : path;

/** On the portal, the addresses of a return begin with its assessment year. */
function portalAddress(path: string) {
  const { assmntYr, filingTypeCD, backURL } = gateway.brennServiceData ?? {};
  if (filingTypeCD === 'T' && path.split('/').at(-1) === 'pick_an_itr_form') {
    unmask();
    return backURL ?? '';
  }
  const year = assmntYr === '2020' ? 'brennreturns' : gateway.routePathWithAssYear;
  return `/${year}${path.startsWith('/') ? '' : '/'}${path}`;
}
