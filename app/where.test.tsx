// @vitest-environment happy-dom
// The places in which the program can run, as scripts and the configuration distinguish them.
import { render } from 'preact';
import { beforeEach, expect, test, vi } from 'vitest';
import { files } from '../scenarios/prepare';
import './test-globals';
import { AppComponent } from './app';
import { environment } from './brenn-core/platform/environment';
import { url } from './brenn-core/platform/router';
import { startReturn, state } from './brenn-core/return/return-state';
import { service } from './brenn-core/service-invoker';
import { answerRequests, type Sent } from './brenn-core/test-requests';
import { import_draft_ITR_filled_onlineComponent as ImportDraft } from './offline/import/draft-file';
import { imported_pre_filled_jsonComponent as Summary } from './offline/summaries';

/**
 * Copied before any test changes the environment; beforeEach writes these values back, so a test
 * may set its own without affecting the next one.
 */
const asBuilt = { ...environment };
// Both methods do nothing here, so code that calls them neither fails nor opens anything in the
// test document.
HTMLElement.prototype.showPopover = HTMLElement.prototype.hidePopover = () => {};
let sent: Sent[];
beforeEach(() => {
  Object.assign(environment, asBuilt, { draftKey: 'sixteen letters.' });
  // Addresses containing "isin" are answered with an empty list, all others with a successful
  // empty result. What the current test sends is collected in sent.
  sent = answerRequests(({ address }) => (address.includes('isin') ? [] : { errorMsg: 'OK', data: [] }));
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', OrgFirmInfo_PAN: 'AAATR1234C' });
  service.storeOfflineLogin({ assessmentYear: '2024' });
  service.offlineFlag = false;
  url.value = '/';
  // Unmounts what the previous test rendered, so that its components do not react to the changes
  // of the next.
  render(null, document.body);
});

test('what only the desktop has gives nothing elsewhere, and sends nothing', () => {
  const record = { PAN: 'AAATR1234C', Assesment_Year: '2024' };
  // A function, so that the same 14 calls can be made twice: first each must give something falsy,
  // then, with the offline flag set, each something truthy.
  const operations = () => [
    service.getDrafts({}),
    service.getPrefills({}),
    service.getDraftPrefilById(1),
    service.savePrefill(),
    service.saveOnlineDraft(),
    service.deleteDraft(record),
    service.checkRecordInDB(record),
    service.filterPrefillrecords({}),
    service.filterDraftrecords({}),
    service.saveAcknowledgement('1', 'AAATR1234C', '2'),
    service.getAcknowledgement(),
    service.deleteAck({}),
    service.getAppVersion(),
    service.usrLogin({} as never),
  ];
  expect(operations().filter(Boolean)).toEqual([]);
  // The log call is not in the list, so only the empty list of requests shows that it does nothing
  // here.
  service.loggerOffline('a note');
  expect(sent).toEqual([]);
  service.setOfflineFlag();
  expect(operations().filter(Boolean)).toHaveLength(14);
});

test('away from the desktop the page prints by itself, and the portal’s own ways are taken', async () => {
  const submitOnline = vi.spyOn(service, 'submitOnline').mockResolvedValue(undefined);
  // The frame is recorded but not inserted, so the test document never loads the PDF.
  const append = vi.spyOn(document.body, 'append').mockImplementation(() => {});
  await service.printDataUri('data:application/pdf;base64,AAAA');
  expect(append.mock.lastCall![0]).toMatchObject({ tagName: 'IFRAME', hidden: true });
  service.linkAadhar();
  expect(url.value).toBe('/dashboard/link-aadhaar');
  await service.submitReturn('next', true);
  expect(submitOnline).toHaveBeenCalledWith('next', undefined);
  expect(sent).toEqual([]);
  // The configured path must lead the address, and the pattern asks for at least one more
  // character after its slash.
  Object.assign(service, { routePathWithAssYear: 'brennreturns-ay24' });
  service.everifyLib();
  expect(url.value).toMatch(/^\/brennreturns-ay24\/./);
});

// Only the second case puts the year before the path: the portal's services must be there and the
// build must not be for the desktop. The first case shows that the desktop build wins when both
// are true.
test.each([
  [true, true, ''],
  [false, true, '2024/'],
  [false, false, ''],
])('built for the desktop: %s, with the portal’s services: %s', async (isOffline, externalEnv, year) => {
  Object.assign(environment, { isOffline, externalEnv });
  await service.translateCommonData('en');
  const path = `${year}i18n/external/other_keys/en.json`;
  expect(sent[0].address).toContain(`/assets/${path}`);
  // The path is wrapped in an array to be taken as one key; as a plain string it would be split at
  // the dot before "json".
  expect(files).toHaveProperty([path]);
});

test('header and footer come with the landing page, and go with the flag', async () => {
  // Counts both parts together: 2 means header and footer, 0 means neither. The flag starts as
  // false, and rendering the landing page has to set it.
  const frame = () => document.querySelectorAll('#page_header, footer').length;
  render(<AppComponent />, document.body);
  await vi.waitFor(() => expect(frame()).toBe(2));
  expect(document.querySelector('app-error')).toBeTruthy();
  expect(service.offlineFlag).toBe(true);
  service.offlineFlag = false;
  await vi.waitFor(() => expect(frame()).toBe(0));
});

const heading = () => document.querySelector('h1')?.textContent;

// Without a configured name the landing page falls back to one with a leading space, which the
// header must show without it. The texts are compared exactly, so the space matters.
test.each([
  ['Utility(ITR 7)', 'Utility(ITR 7)', 'Utility(ITR 7)'],
  ['', ' Utility(ITR 5-7)', 'Utility(ITR 5-7)'],
])('the utility “%s” is called so', async (utilityType, landing, header) => {
  Object.assign(environment, { utilityType });
  render(<AppComponent />, document.body);
  expect(heading()).toBe(landing);
  await vi.waitFor(() => expect(document.querySelector('.utility-name')?.textContent).toBe(header));
});

// An empty heading falls back to a name for the group of forms: ITR 7 falls under 5-7. The help
// text listing the forms is expected only for 1-4.
test.each([
  ['Utility(ITR 7)', 'Your returns', 'Your returns', false],
  ['Utility(ITR 7)', '', ' Utility(ITR 5-7)', false],
  ['Utility(ITR 1-4)', '', ' Utility(ITR 1-4)', true],
])('the home screen of %s with the heading “%s”', (utilityType, IndexPageContent, title, hasHelp) => {
  Object.assign(environment, { utilityType, IndexPageContent });
  service.setOfflineFlag();
  url.value = '/offline/index_page';
  render(<AppComponent />, document.body);
  expect(heading()).toBe(title);
  expect(document.body.textContent.includes('The forms are ITR 1, ITR 2')).toBe(hasHelp);
});

// ITR 5 appears with both builds because there the build decides: it takes such files only on the
// desktop. ITR 7 is refused even on the desktop, and ITR 6 is accepted without it.
test.each([
  ['Utility(ITR 7)', true, false],
  ['Utility(ITR 6)', false, true],
  ['Utility(ITR 5)', true, true],
  ['Utility(ITR 5)', false, false],
])('%s, built for the desktop: %s, takes the JSON of other programs: %s', (utilityType, isOffline, takes) => {
  Object.assign(environment, { utilityType, isOffline });
  // Planted before rendering: opening the import screen has to drop the data of the return that
  // was open.
  state.formData.Status = 'of another return';
  render(<ImportDraft />, document.body);
  expect(heading()!.includes('Excel/HTML utility')).toBe(takes);
  expect(state.formData).not.toHaveProperty('Status');
});

// The three cases cover both names, the taxpayer alone and neither, the last for a utility without
// a name.
test.each([
  ['Utility(ITR 7)', true, true],
  ['Utility(ITR 1 - 4)', true, false],
  ['', false, false],
])('the summary of “%s” names the taxpayer: %s, and who verifies: %s', (utilityType, named, verified) => {
  Object.assign(environment, { utilityType });
  // Replaces the return opened in beforeEach, so the summary can find these two names only here.
  startReturn({ AssesseeName_SurNameOrOrgName: 'River Trust', verification_assesseeVerName: 'Asha Rao' });
  render(<Summary />, document.body);
  const text = document.body.textContent;
  expect([text.includes('River Trust'), text.includes('Asha Rao')]).toEqual([named, verified]);
});
