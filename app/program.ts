import './globals';
import { loadContents } from './brenn-core/return/contents';
import { readyRules } from './brenn-core/return/rules';
import { startCore } from './brenn-core/services';
import { openRecord } from './offline/open-record';
import { canOpen } from './offline/opener';

export { RoutedScreen, shownPage } from './screens';

/** Makes ready what every return needs. */
export async function start() {
  await Promise.all([startCore(), loadContents()]);
  canOpen(openRecord);
  readyRules('itr7');
}
