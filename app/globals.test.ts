// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest';
import './test-globals';
import { ruleState } from '../engine/rules/state';
import { VFCompute } from '../engine/for-scripts/vf-compute';
import { getPagePath } from './brenn-core/pages/page-path';
import { screens } from './globals';

test('a computed return goes to the portal when it was opened there, else to the home screen', () => {
  const [portal, home] = [vi.fn(), vi.fn()];
  window.ServiceInvoker.navigateItrCaller = portal;
  window.draftCaller = { component: {}, zone: { run: (work) => work() }, navigateItrCaller: home };
  screens.navigateItrCaller(true, 'itr7', '2024', { of: 'the portal' });
  screens.navigateItrCaller(false, 'itr7', '2024', { of: 'a draft' });
  expect(portal.mock.calls).toEqual([['itr7', '2024', { of: 'the portal' }]]);
  expect(home.mock.calls).toEqual([['itr7', '2024', { of: 'a draft' }]]);
});

test('a script reads the rules of a form once they are loaded', async () => {
  expect(window.pdmsInfo.getPdmTemplate('itr7')).toBeUndefined();
  await new Promise<void>((loaded) => window.formDataService.loadPdmTemplateCaller('itr7', loaded));
  expect(window.pdmsInfo.getPdmTemplate('itr7')).toEqual({});
});

test('the log of the computations is offered as a file', () => {
  const saved: HTMLAnchorElement[] = [];
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    saved.push(this);
  });
  new VFCompute({}, false, true, ruleState).downloadLog();
  expect(saved.map(({ download }) => download)).toEqual(['Computations_log.json']);
  expect(decodeURIComponent(saved[0].href)).toContain('"rudLog": {}');
});

test('rows held ready for a computation answer for their table', () => {
  window._vfCache.sum = { _array: [{ T_A: 2 }, { T_A: 3 }] };
  expect(window.Arrays.sum('#@{T.A}', 'sum')).toBe(5);
});

test('the data store may name any global function for its shown texts', () => {
  const functionName = 'KeltoUtills.getNumber';
  const data = { A: '1,000' };
  ruleState.jsonMapper.setDataStoreValues(data, [
    { valueFieldKey: 'A', displayFieldKey: 'B', type: 'function', functionName },
  ]);
  expect(data).toEqual({ A: '1,000', B: 1000 });
});

test('what a script puts in the place of a global name is what the program reads', () => {
  Object.assign(window, {
    _vf: undefined,
    dataStore: [{ valueFieldKey: 'A', displayFieldKey: 'B', type: 'value' }],
    pdmFunctions: { A: {} },
    // Scripts use this pattern to create a missing list.
    missingErrorPdmKeys: window.missingErrorPdmKeys || {},
    pdmsInfo: { ...window.pdmsInfo, itrs: { itr7: 7 } },
    pagesPathInfo: { part_a_7: 'own/part_a' },
    arrFields: { itr7: ['A'] },
    backupKeys: { itr7: { T: { keyfield: 'kind', keys: ['a'] } } },
    formData: { itrType: 'itr7' },
    newTaxRegimeBackup: { A: 1, T: [{ kind: 'a' }, { kind: 'b' }] },
  });
  expect(ruleState.dataStore).toHaveLength(1);
  expect(window.pdmFunctions).toEqual({ A: {} });
  expect(getPagePath('part_a')).toBe('own/part_a');
  window.restoreNewTaxRegimeData();
  expect(window.formData).toEqual({ itrType: 'itr7', A: 1, T: [{ kind: 'a' }] });

  document.body.innerHTML = '<ul class="cussidebar"><li selected_page="own_page"></li></ul>';
  window.scheduleList = { itr7: { A: ['own_page'] } };
  window.formData.A = true;
  window.onLoadShowHideScheduleList();
  expect(document.querySelector('li')!.className).toBe('selected_schedule_ByUser');
});
