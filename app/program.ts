import './globals';
import { url } from './brenn-core/platform/router';
import { loadContents } from './brenn-core/return/contents';
import { readyRules } from './brenn-core/return/rules';
import { startCore } from './brenn-core/services';
import { openAfterReload } from './offline/after-reload';
import { openRecord } from './offline/open-record';
import { canOpen } from './offline/opener';
import { isPage } from './screens';

export { RoutedScreen, shownPage } from './screens';

/** Starts the program: loads what every return needs and, after a reload, opens the return again that was open. */
export async function start() {
  await Promise.all([startCore(), loadContents()]);
  canOpen(openRecord);
  readyRules('itr7');
  if (isPage(url.value.slice(1))) await openAfterReload().catch(console.error);
}
