// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { mask, unmask, loading } from './dialogs/busy';
import { environment } from './platform/environment';
import { FormDataService } from './form-data-service';
import { scriptHasRun } from './pages/page-events';
import { onView } from './pages/on-view';
import { startReturn, state } from './return/return-state';
import { url } from './platform/router';
import { answerRequests } from './test-requests';

/**
 * Answers by file name without its extension. `MetaData` needs its `default` key, because
 * `loadRequiredJson` takes the routes from there.
 */
const files: Record<string, unknown> = {
  MetaData: { default: {} },
  empty: {},
  list: [],
  missing: 404,
  page: 'console.log()',
};

let service: FormDataService;
beforeEach(async () => {
  vi.useFakeTimers();
  for (const log of ['error', 'log'] as const) vi.spyOn(console, log).mockReset();
  // The pattern fits `.json` as well as `.js`: '/empty.json' gives 'empty' and
  // 'js/pageScripts/page.js' gives 'page'. Files not listed, such as `pages_path_info`, are
  // answered with an empty object.
  answerRequests(({ address }) => files[/(\w+)\.js/.exec(address)![1]] ?? {});
  Object.assign(environment, { isOffline: true, externalEnv: true, assessmentYear: '2024' });
  startReturn();
  url.value = '/page';
  service = new FormDataService();
  await service.loadRequiredJson('2024');
});

test('a data file is handed on once; what cannot be had and an empty map are told as false', async () => {
  const found = vi.fn();
  for (const file of ['empty', 'list', 'missing']) service.loadJsonChecker(`/${file}.json`, found);
  await vi.advanceTimersByTimeAsync(1);
  // The order in which the requests end does not matter, hence the sorting. As text the empty list
  // is '' and so comes before 'false'. An empty list is handed on as it is, unlike an empty
  // object.
  expect(found.mock.calls.sort()).toEqual([[[]], [false], [false]]);
});

test.each([
  ['with findings, without a script', 'missing', 1, false],
  ['without findings', 'page', 0, true],
])('a page is finished %s', async (_case, script, findings, isHidden) => {
  document.body.innerHTML = '<button class="btnErrorList"></button>';
  // Only the length of the list is read, so empty slots will do.
  state.formErrors = Array(findings);
  const callback = vi.fn();
  const hasRun = vi.fn();
  scriptHasRun.add(hasRun);
  mask();
  await service.loadScript(script, undefined, document, callback);
  expect(callback).toHaveBeenCalledOnce();
  const isMissing = script === 'missing';
  expect(hasRun).toHaveBeenCalledTimes(isMissing ? 0 : 1);
  // The count is exact: a finishing step that threw would be logged too and add one.
  expect(console.error).toHaveBeenCalledTimes(isMissing ? 1 : 0);
  expect(document.querySelector('.btnErrorList')!.classList.contains('disp-none')).toBe(isHidden);
});

test('a script that comes late does nothing to the next page', async () => {
  const callback = vi.fn();
  const loading = service.loadScript('page', undefined, document, callback);
  // `loadScript` has noted the page on view before its first wait, so replacing the function here
  // looks to it like a change of page.
  onView.markFormGroupUnTouched = {} as never;
  await loading;
  expect(callback).not.toHaveBeenCalled();
});

// Only the last part of the route counts: 'select_status' is in `WITHOUT_MASK`, 'other' is not.
test.each([
  ['the desktop', '/x/select_status', true, true],
  ['the portal, which shows its own', '/x/select_status', false, false],
  ['another page of the portal', '/x/other', false, true],
])('the busy indicator on %s', async (_place, route, isOffline, shows) => {
  Object.assign(environment, { isOffline });
  url.value = route;
  mask();
  // The indicator is a plain flag, not a counter, so one `unmask` ends two calls of `mask`.
  mask();
  vi.advanceTimersByTime(1);
  expect(loading.value).toBe(shows);
  unmask();
  vi.advanceTimersByTime(1);
  expect(loading.value).toBe(false);
});
