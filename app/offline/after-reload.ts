import { getDrafts } from '../brenn-core/gateway/records';
import { panOf } from '../brenn-core/gateway/taxpayer';
import { environment } from '../brenn-core/platform/environment';
import { navigate, url } from '../brenn-core/platform/router';
import { prepareRowPage } from '../brenn-core/return/place';
import { edits, rowsOf, state } from '../brenn-core/return/return-state';
import { pageOnView } from '../return-page/page/page-on-view';
import { openRecord } from './open-record';

/**
 * When the user closes or reloads the window, the open return and row are noted in the session storage under this key.
 */
const LEFT = 'leftReturn';
addEventListener('pagehide', () => {
  // A new return without answers is not stored yet, so an older draft may still be in its place. That draft must not be
  // opened after the reload.
  const isStored = state.importdraft || edits.value > 0;
  const { _RTEntityName: table, _RTIndex: index } = pageOnView() ?? {};
  sessionStorage.setItem(LEFT, JSON.stringify({ pan: isStored && panOf(state.formData), table, index }));
});

/** Opens the return again after a reload, if the address is that of one of its pages. */
export async function openAfterReload() {
  const { pan, table, index } = JSON.parse(sessionStorage.getItem(LEFT) ?? '{}');
  if (!pan) return;
  const address = url.value;
  const { data } = await getDrafts({ PAN: pan, Assessment_Year: environment.assessmentYear })!.start();
  if (data.length === 0) return;
  await openRecord(data[0], () => {
    if (table && index < rowsOf(state.formData, table).length) prepareRowPage(table, index);
  });
  // If the return could not be opened, the user has already been told why, so only the home screen is shown.
  if (!state.formData.itrType && url.value === address) navigate('offline/index_page', true);
}
