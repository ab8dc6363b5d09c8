// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { environment } from '../platform/environment';
import { paths } from '../pages/page-path';
import { startReturn, state } from '../return/return-state';
import { url } from '../platform/router';
import { service } from '../service-invoker';
import { answerRequests } from '../test-requests';

// Stands in for the real merge with a plain assignment into the open return, so that the last test
// can see which answers were handed over for merging.
vi.mock('../return/merge-stored', () => ({
  mergeStored: (answers: object) => Object.assign(state.formData, answers),
}));

beforeEach(() => {
  vi.useFakeTimers();
  paths.pagesPathInfo = {};
  Object.assign(environment, {
    isOffline: true,
    externalEnv: true,
    utilityType: 'Utility(ITR 7)',
    serviceApi: {},
  });
  Object.assign(service, { offlineFlag: true, brennServiceData: {}, isOnline: false, routingPath: '' });
  startReturn();
  url.value = '/start';
});

/**
 * The hand-over has to be in place before `setBrennreturnsAssYearPath` runs, because the year at
 * the start of the addresses is derived from it. `setParentRoute` then only reads the result.
 */
const inPortal = (handOver?: object) => {
  service.offlineFlag = false;
  service.isOnline = true;
  service.brennServiceData = handOver!;
  service.setBrennreturnsAssYearPath();
};

// The year may come under either name, and a missing slash is added. 2020 has no year in its
// address, and without any year the address falls back to ay23. The back address is used only if
// the filing type is T and the last part of the path is `pick_an_itr_form`; x/other keeps its
// normal address.
test.each([
  [{ assmntYr: '2024' }, 'select_status', '/brennreturns-ay24/select_status'],
  [{ assessmentyr: '2024' }, '/common_pages/select_status', '/brennreturns-ay24/common_pages/select_status'],
  [{ assmntYr: '2020' }, 'select_status', '/brennreturns/select_status'],
  [{}, 'select_status', '/brennreturns-ay23/select_status'],
  [undefined, 'select_status', '/brennreturns-ay23/select_status'],
  [{ assmntYr: '2024', filingTypeCD: 'T', backURL: '/back' }, 'x/pick_an_itr_form', '/back'],
  [{ assmntYr: '2024', filingTypeCD: 'T', backURL: '/back' }, 'x/other', '/brennreturns-ay24/x/other'],
])('in the portal with %j, %s stands at %s', (handOver, path, address) => {
  inPortal(handOver);
  service.setParentRoute(path);
  expect(url.value).toBe(address);
});

// Only the exact path with its leading slash is redirected. Without the slash it doesn't match,
// and the navigation merely adds the slash.
test.each([
  ['/imports/imported_pre_filled_json', '/offline/imported_pre_filled_json'],
  ['imports/imported_pre_filled_json', '/imports/imported_pre_filled_json'],
  ['/any/other', '/any/other'],
])('on the desktop %s stands at %s', (path, address) => {
  service.setParentRoute(path);
  expect(url.value).toBe(address);
});

test('a route may run an operation in place of a navigation, with its data file when it has one', async () => {
  const sent = answerRequests(() => ({ from: 'file' }));
  const hook = vi.fn();
  Object.assign(service, { hook });
  state.formData = { itrType: 'itr7', ITR_Form_Ass_Year: '2024' };
  // The key is the last part of the path: `a/page` finds the entry `page` and so runs `hook`.
  environment.serviceApi = { page: 'hook' };
  expect(service.getPathMetod('a/page')).toBeUndefined();
  expect(hook).toHaveBeenLastCalledWith();
  // With a `file` entry the operation has to wait for its data. The address is this beginning plus
  // form and year, here x_ + itr7 + _2024.json, so both must be set in the return.
  Object.assign(environment.end, { hook: { file: '/assets/js/x_' } });
  service.getPathMetod('a/page');
  // The data file arrives asynchronously, so the operation has not yet received it when
  // `getPathMetod` returns.
  await vi.advanceTimersByTimeAsync(1);
  expect(hook).toHaveBeenLastCalledWith({ from: 'file' });
  expect(sent[0].address).toMatch(/^\/assets\/js\/x_itr7_2024\.json\?v=/);
  expect(url.value).toBe('/start');
  expect(service.getPathMetod('a/plain')).toBe('');
  expect(url.value).toBe('/a/plain');
});

// ITR 7 counts even when the program is not offline, ITR 5 only when it is, and other utilities
// give false instead of a name.
test.each([
  ['Utility(ITR 7)', false, 'Utility(ITR 7)'],
  ['Utility(ITR 5)', true, 'Utility(ITR 5)'],
  ['Utility(ITR 5)', false, false],
  ['Utility(ITR 1-4)', true, false],
])('%s, offline: %s, counts as %s', (utilityType, isOffline, type) => {
  Object.assign(environment, { utilityType, isOffline });
  expect(service.getUtilityType()).toBe(type);
});

// Only ITR-5 has a key of its own here; an unknown or empty form falls back to itr7.
test.each([
  ['ITR-5', 'itr5'],
  ['ITR-7', 'itr7'],
  ['itr1', 'itr7'],
  ['', 'itr7'],
])('the form "%s" is %s in the data files', (form, key) => expect(service.convertITRType(form)).toBe(key));

test('a draft that is done with is deleted before its return is left, and a failure is told', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  state.formData = { OrgFirmInfo_PAN: 'AAATR1234C' };
  service.storeOfflineLogin({ assessmentYear: '2024' });
  // The deletion fails first. The page must stay, and so must the return: the second attempt still
  // takes the PAN for its request from it.
  answerRequests(() => 500);
  await service.goToDashboard();
  expect(url.value).toBe('/start');
  const sent = answerRequests();
  await service.goToDashboard();
  expect(sent[0].body).toEqual({ PAN: 'AAATR1234C', Assesment_Year: '2024', kind: 'draft' });
  expect(url.value).toBe('/offline/index_page');
  expect(state.formData).toEqual({});
});

test('a return opened on the portal is put together and shows its first page', () => {
  inPortal({ assmntYr: '2024' });
  // The answers passed in win over those already there, so `Computed` goes from 0 to 5. The tax
  // regime is also copied to its short name, and the list of confirmed pages is kept out of the
  // return.
  state.formData = { Computed: 0, FilingStatus_NewTaxRegime: 'N' };
  service._navigateToItr('itr7', '2024', { Computed: 5, prefillDataConfirmedPages: ['x'] });
  expect(state.formData).toMatchObject({ Computed: 5, NewTaxRegime: 'N' });
  expect(state.formData).not.toHaveProperty('prefillDataConfirmedPages');
  expect(url.value).toBe('/brennreturns-ay24/select_schedule_7');
});
