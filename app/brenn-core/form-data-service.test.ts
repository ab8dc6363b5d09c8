// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { environment } from './platform/environment';
import { FormDataService } from './form-data-service';
import { onView } from './ways/on-view';
import { startReturn, state } from './return/return-state';
import { url } from './platform/router';
import { answerRequests } from './test-requests';

const files: Record<string, unknown> = { MetaData: { default: {} }, empty: {}, list: [], missing: 404 };

let service: FormDataService;
beforeEach(async () => {
  vi.useFakeTimers();
  for (const log of ['error', 'log'] as const) vi.spyOn(console, log).mockImplementation(() => {});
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
  expect(found.mock.calls.sort()).toEqual([[[]], [false], [false]]);
});

test.each([
  ['with findings, without a script', 'missing', 1, false],
  ['without findings', 'page', 0, true],
])('a page is finished %s', async (_case, script, findings, isHidden) => {
  document.body.innerHTML = '<button class="btnErrorList"></button>';
  state.formErrors = Array(findings);
  const callback = vi.fn();
  service.mask();
  await service.loadScript(script, document, callback);
  expect(callback).toHaveBeenCalledOnce();
  expect(document.querySelector('.btnErrorList')!.classList.contains('disp-none')).toBe(isHidden);
});

test('a script that comes late does nothing to the next page', async () => {
  const callback = vi.fn();
  const loading = service.loadScript('page', document, callback);
  onView.markFormGroupUnTouched = {} as never;
  await loading;
  expect(callback).not.toHaveBeenCalled();
});

test('the busy indicator comes and goes', async () => {
  const { loading } = await import('./dialogs/busy');
  service.mask();
  service.mask();
  vi.advanceTimersByTime(1);
  expect(loading.value).toBe(true);
  service.unmask();
  vi.advanceTimersByTime(1);
  expect(loading.value).toBe(false);
});

test.each([
  ['the desktop', '/x/select_status', true, false],
  ['the portal, which does', '/x/select_status', false, true],
  ['another page of the portal', '/x/other', false, false],
])('a script asks whether the screen shows a progress of its own: %s', (_place, route, isOffline, shows) => {
  Object.assign(environment, { isOffline });
  url.value = route;
  expect(service.maskVal()).toBe(shows);
});
