// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest';
import { createPortal } from '../../../scenarios/portal/portal';
import { showNotice } from '../dialogs/ask';
import { loading } from '../dialogs/busy';
import { environment } from '../platform/environment';
import { paths } from '../pages/page-path';
import { currentVersion, returnChanged, startReturn, state } from '../return/return-state';
import { navigate, url } from '../platform/router';
import { service } from '../service-invoker';
import { answerRequests, type Sent } from '../test-requests';
import { decryptUsingAES256 } from './encryption';

/**
 * Vitest moves `vi.mock` calls above the imports, so the function they use has to be created
 * through `vi.hoisted` to exist by then.
 */
const jsonOfOpenReturn = vi.hoisted(() => vi.fn());
// The content of the return is whatever a test puts here. Transaction numbers are derived from it,
// so changing this JSON is how a test makes a new version.
vi.mock('../return/check', () => ({ jsonOfOpenReturn, jsonNow: ({ json }: { json: unknown }) => json }));
vi.mock('../return/rules', () => ({ recompute: () => {} }));
vi.mock('../dialogs/ask', () => ({ showNotice: vi.fn() }));

const PORTAL = 'https://portal.test';
let portal: ReturnType<typeof createPortal>;
let isLoggedIn: boolean;
let sent: Sent[];

beforeEach(() => {
  for (const log of ['error', 'log'] as const) vi.spyOn(console, log).mockImplementation(() => {});
  vi.useFakeTimers();
  paths.pagesPathInfo = {};
  portal = createPortal(() => ({}));
  isLoggedIn = true;
  // Splits the traffic by address: what goes to the portal is answered by the simulated one, and
  // everything else counts as the local back end, which accepts it. A status takes precedence over
  // the JSON and makes an error reply.
  sent = answerRequests(({ address, body }) => {
    if (!address.startsWith(PORTAL)) return { errorMsg: 'OK' };
    const { status, json } = portal.answer({ path: address.slice(PORTAL.length), body, isLoggedIn });
    return status ?? json;
  });
  Object.assign(environment.master, { masterURL: PORTAL, offlineMaster: 'http://127.0.0.1:3400' });
  service.setOfflineFlag();
  service.storeOfflineLogin({ pan: 'AAATR1234C', assessmentYear: '2024' });
  // The PAN and year match the offline login above, so the return and the login are about the same
  // taxpayer.
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', OrgFirmInfo_PAN: 'AAATR1234C' });
  jsonOfOpenReturn.mockResolvedValue({ ITR: 'as filed' });
  // A submission remembers this address as the screen that waits. If it changes before the answer
  // arrives, the submission no longer navigates.
  url.value = '/offline/upload_return';
});

const toPortal = () => sent.filter(({ address }) => address.startsWith(PORTAL));

test('a return is filed once, acknowledged, and verified later', async () => {
  await service.submitReturn('verification');
  const [ackNum] = portal.filed.keys();
  expect(portal.filed.get(ackNum)).toMatchObject({ entityNum: 'AAATR1234C', json: '{"ITR":"as filed"}' });
  expect(service.submitArnNumber).toBe(ackNum);
  expect(sent.at(-1)).toMatchObject({
    address: 'http://127.0.0.1:3400/saveAcknowledgement',
    body: { Ack_number: ackNum, pan: 'AAATR1234C', assessmentYear: '2024', itrType: 'itr7' },
  });
  expect(url.value).toBe('/verification');

  // The second call comes while the first is running and is dropped, so only one request follows
  // the upload. Since the return is already filed, the choice of verification only opens the next
  // page and uploads nothing.
  await Promise.all([service.submitITRLater('done'), service.submitITRLater('done')]);
  expect(toPortal().slice(1)).toMatchObject([
    {
      body: { serviceName: 'everifyLater', ackNum, moduleCode: 'ITR', selectionFlag: 'L' },
      credentials: 'include',
    },
  ]);
  expect(portal.filed.size).toBe(1);
  expect(url.value).toBe('/done');
});

// Each row makes the submission fail in another way. A 409 is refused because of its status, so
// the accepting code PX00000 in its body doesn't count and only its text is used.
test.each([
  ['the portal refuses', () => (isLoggedIn = false), 'Log in first.'],
  [
    'the answer says nothing',
    () => vi.spyOn(portal, 'answer').mockReturnValue({ json: {} }),
    'may have taken it',
  ],
  [
    'the login has expired',
    () => vi.spyOn(portal, 'answer').mockReturnValue({ status: 401 }),
    'Please log in again.',
  ],
  [
    'a status says that it is refused',
    () =>
      (sent = answerRequests(({ address }) =>
        address.startsWith(PORTAL)
          ? Response.json({ messages: [{ code: 'PX00000', desc: 'Fill in the capacity.' }] }, { status: 409 })
          : { errorMsg: 'OK' },
      )),
    'Fill in the capacity.',
  ],
  ['no portal is configured', () => (environment.master.masterURL = ''), 'works offline'],
  [
    'the return JSON cannot be made',
    () => jsonOfOpenReturn.mockRejectedValue(new Error()),
    'could not be made',
  ],
])('when %s, the screen is free again and the user is told', async (_case, arrange, told) => {
  arrange();
  let reason: string | undefined;
  // Both ways of submitting have to release the screen, but only the reason of the second,
  // `submitReturn`, is compared. An empty answer means something else for each: a choice of
  // verification was not accepted, while an upload may have been taken.
  for (const submit of [service.submitITRV, service.submitReturn]) {
    reason = await submit('done');
    vi.runOnlyPendingTimers();
    expect(loading.value).toBe(false);
    expect(url.value).toBe('/offline/upload_return');
  }
  expect(service.isSubmitEnableDisable).toBe(true);
  expect(state.filed).toBeUndefined();
  expect(reason).toContain(told);
});

// The first row has a free number but the transaction of another return. The second has no
// transaction, but its number is already known for another filing. The last two have no usable
// number at all.
test.each([
  ['that of another transaction', { ackNum: '100000000000008', transactionNo: 'of another return' }],
  ['one that another return has', { ackNum: '100000000000007' }],
  ['missing', {}],
  ['not of fifteen digits', { ackNum: '8' }],
])('a number that is %s makes no return a filed one', async (_case, answer) => {
  // The known filing belongs to another PAN, so the check for a number already in use has to look
  // beyond the taxpayer of the open return.
  const other = { ...service.newFiling('100000000000007', '', 'of another return'), pan: 'AAATS1234F' };
  sent = answerRequests(({ address }) =>
    address.startsWith(PORTAL) ? { messages: [{ code: 'PX00000' }], ...answer } : { data: [other] },
  );
  expect(await service.submitReturn('verification')).toContain('look among the filed returns');
  // An unclear answer must leave no trace of a filing: no record, no next page and no
  // acknowledgement stored by the local back end.
  expect([state.filed, url.value]).toEqual([undefined, '/offline/upload_return']);
  expect(sent.filter(({ address }) => address.endsWith('/saveAcknowledgement'))).toEqual([]);
});

test('a number that comes without a transaction counts, and is noted as soon as the program runs again', async () => {
  let isRunning = false;
  sent = answerRequests(({ address }) => {
    // A missing transaction number is taken as that of the upload, and the space and line break
    // around the fifteen digits are removed.
    if (address.startsWith(PORTAL)) return { messages: [{ code: 'PX00000' }], ackNum: ' 100000000000009\n' };
    // The local back end fails at first. The return is filed all the same, since the portal has
    // accepted it; only the note on this machine is still owed.
    return isRunning ? { errorMsg: 'OK' } : 500;
  });
  await service.submitReturn('verification');
  expect([service.arnNumber, url.value]).toEqual(['100000000000009', '/verification']);
  await service.noteVerification('verified');
  // A verified return stays verified.
  await service.noteVerification('later');
  isRunning = true;
  const before = sent.length;
  // The note is repeated by a timer. Only one request may follow, with the latest state of the
  // filing, not one for each note that failed.
  await vi.advanceTimersByTimeAsync(10_000);
  const noted = sent.slice(before).filter(({ address }) => address.endsWith('/saveAcknowledgement'));
  expect(noted).toMatchObject([{ body: { Ack_number: '100000000000009', verification: 'verified' } }]);
});

test('a return that has changed since is not called filed, and its draft tells which version was', async () => {
  await service.submitReturn('verification');
  expect(await service.isFiledAsItIs()).toBe(true);
  expect(currentVersion()).toBe(state.filed!.transactionNo);
  // Marks the return as changed without changing its content. From here on the version has to be
  // worked out from the JSON again.
  returnChanged();
  // The user typed a letter and deleted it again, so the version is the filed one.
  expect(currentVersion({ json: { ITR: 'as filed' } })).toBe(state.filed!.transactionNo);
  expect(currentVersion({ json: { ITR: 'changed' } })).not.toBe(state.filed!.transactionNo);
  jsonOfOpenReturn.mockResolvedValue({ ITR: 'changed' });
  expect(await service.isFiledAsItIs()).toBe(false);
});

test('a portal that keeps silent is waited for a minute, and may be asked again', async () => {
  // The real `AbortSignal.timeout` doesn't follow the fake timers, so it is rebuilt on
  // `setTimeout`, which does.
  vi.spyOn(AbortSignal, 'timeout').mockImplementation((milliseconds) => {
    const limit = new AbortController();
    setTimeout(() => limit.abort(), milliseconds);
    return limit.signal;
  });
  const answers = fetch;
  // The portal never answers here: the promise settles only when the time limit aborts the
  // request. Requests to the local back end still go to the earlier `fetch`.
  vi.stubGlobal('fetch', (address: string, options: RequestInit) =>
    address.startsWith(PORTAL)
      ? new Promise((_, reject) => options.signal!.addEventListener('abort', reject))
      : answers(address, options),
  );
  const submitted = service.submitReturn('verification');
  // 59 seconds are just short of the limit. The further 2 seconds below make 61 and so pass it.
  await vi.advanceTimersByTimeAsync(59_000);
  expect(service.isSubmitEnableDisable).toBe(false);
  // A second click for the same return gives no reason, as its own submission is still running.
  // Only for another return is the user told to wait.
  expect(await service.submitReturn('verification')).toBeUndefined();
  const { formData } = state;
  // Whether a return is still open is decided by the identity of its `formData`, so another object
  // is enough to stand for another return. The same object has to be put back, or the late reason
  // would be shown as a notice instead of being returned.
  state.formData = {};
  expect(await service.submitReturn('verification')).toContain('for another return');
  state.formData = formData;
  await vi.advanceTimersByTimeAsync(2000);
  expect(await submitted).toContain('has not answered');
  expect(service.isSubmitEnableDisable).toBe(true);
});

test('who goes elsewhere while the portal answers stays there and is told', async () => {
  const { answer } = portal;
  // Navigating inside the answer places the change of page after the upload was sent and before
  // its reply is handled.
  vi.spyOn(portal, 'answer').mockImplementation((request) => {
    navigate('offline/index_page');
    return answer(request);
  });
  state.formData.AssesseeName_SurNameOrOrgName = 'Seva Trust';
  await service.submitReturn('verification');
  const [ackNum] = portal.filed.keys();
  // The return itself is still open, so the number is recorded in it, but the page the user has
  // chosen is not replaced.
  expect([url.value, service.arnNumber]).toEqual(['/offline/index_page', ackNum]);
  expect(showNotice).toHaveBeenLastCalledWith(expect.any(String), expect.stringContaining('is filed'), {
    name: 'Seva Trust',
    number: ackNum,
  });
});

test('who leaves before anything was sent has not filed, and no answer is waited for', async () => {
  const submitted = service.submitReturn('verification');
  // This runs before `submitOffline` gets past its first wait. Its check of the screen comes
  // before the upload is entered in `unanswered`, so the return doesn't claim an upload that never
  // took place.
  navigate('offline/index_page');
  await submitted;
  expect([toPortal(), state.formData.unanswered]).toEqual([[], undefined]);
});

test('a return whose answer was lost, or that was begun anew, is not filed twice', async () => {
  const { answer } = portal;
  // The portal files the return, but the program only sees a 504. Such a status is no refusal, so
  // the upload stays in `unanswered`.
  const lost = vi.spyOn(portal, 'answer').mockImplementation((request) => {
    answer(request);
    return { status: 504 };
  });
  // The section matters: the portal accepts only one original return for a year, and the later
  // steps rely on this one being original.
  state.formData.IncomeTaxSec = '11';
  expect(await service.submitReturn('verification')).toContain('has not answered');
  lost.mockRestore();
  const [ackNum] = portal.filed.keys();
  // The program ends and is started again.
  const reopened = { ...state.formData };
  // A copy is opened because submitting assigns new values to the return. `reopened` stays as it
  // was after the lost answer and can be opened again below.
  startReturn({ ...reopened });
  // The same version is sent again on another day, also after a refusal.
  isLoggedIn = false;
  expect(await service.submitReturn('verification')).toBe('Log in first.');
  isLoggedIn = true;
  // A refusal that names no number says nothing about the earlier upload, so that upload is still
  // waiting for its answer.
  expect(await service.isUnanswered()).toBe(true);
  // The content is unchanged and so is the transaction number. The portal recognises it and gives
  // the first acknowledgement number instead of filing again.
  await service.submitReturn('verification');
  expect([portal.filed.size, service.arnNumber]).toEqual([1, ackNum]);
  const { transactionNo } = state.filed!;

  // The return has changed since, and the portal reports that it already has an original return: the one whose answer
  // was lost.
  startReturn({ ...reopened });
  jsonOfOpenReturn.mockResolvedValue({ IncomeTaxSec: '11', changed: true });
  // An upload is still open, but for the old content. `isUnanswered` compares transaction numbers,
  // so the changed version doesn't count as sent.
  expect(await service.isUnanswered()).toBe(false);
  expect(await service.submitReturn('verification')).toContain(`under the number ${ackNum}`);
  // The refusal names a number, and there is exactly one earlier upload it can belong to. The
  // record therefore gets the transaction number of that upload, not of the changed version just
  // refused.
  expect([portal.filed.size, state.filed]).toMatchObject([1, { Ack_number: ackNum, transactionNo }]);
  expect(sent.filter(({ address }) => address.endsWith('/saveAcknowledgement')).at(-1)!.body).toEqual(
    state.filed,
  );
  // With the number known, no upload is in doubt any more, so the list is emptied.
  expect(state.formData.unanswered).toEqual([]);
});

test('a return that was filed elsewhere keeps the number that the portal names, and no day that nobody knows', async () => {
  // The portal already holds an original return for this PAN and year, with a transaction number
  // that this program never made.
  portal.filed.set('100000000000042', { entityNum: 'AAATR1234C', ay: '2024', transactionNo: 'elsewhere' });
  state.formData.IncomeTaxSec = '11';
  jsonOfOpenReturn.mockResolvedValue({ IncomeTaxSec: '11' });
  // The first attempt fails before it reaches the portal.
  vi.spyOn(portal, 'answer').mockReturnValueOnce({ status: 504 });
  expect(await service.submitReturn('verification')).toContain('has not answered');
  // Both attempts have the same content, so no earlier upload of another version is left that
  // could be the named return. That is why it is recorded as filed elsewhere.
  expect(await service.submitReturn('verification')).toContain('under the number 100000000000042');
  expect(state.filed).toMatchObject({ Ack_number: '100000000000042', verification: 'elsewhere' });
  expect(sent.filter(({ address }) => address.endsWith('/saveAcknowledgement'))).toMatchObject([
    { body: state.filed },
  ]);
  // The number is carried over for a later return, but the date and the verification stay blank
  // for the user to fill in, because the portal names neither.
  expect(state.formData).toMatchObject({
    FirstReturn_Number: '100000000000042',
    FirstReturn_FiledOn: '',
    FirstReturn_IsVerified: '',
    unanswered: [],
  });
  // The portal holds some original return, but nothing shows that it has this content, so the open
  // version must not pass for the filed one.
  expect(await service.isFiledAsItIs()).toBe(false);
});

// The last column is the number of uploads still listed in the return that is open at the end. The
// one for another PAN is left alone and keeps its 1 entry; the same return opened anew is
// corrected to 0.
test.each([
  ['another return is opened', 'AAATS1234F', 1],
  ['it is opened anew', 'AAATR1234C', 0],
])('a return that is refused while %s waits for no answer any more', async (_case, OrgFirmInfo_PAN, left) => {
  // Drafts are encrypted with this key; the test needs it to read the stored list back.
  environment.draftKey = 'a key of 16 char';
  const drafts = () => sent.filter(({ address }) => address.endsWith('/saveDraft')).map(({ body }) => body);
  sent = answerRequests(({ address }) => {
    // Gives back the last saved draft, as the draft of the refused return is read and corrected
    // although that return is no longer open.
    if (address.endsWith('/getDraft'))
      return { data: [{ ...drafts().at(-1), formdata: drafts().at(-1)!.data }] };
    if (!address.startsWith(PORTAL)) return { errorMsg: 'OK' };
    // Opens a copy of the return, together with its list of unanswered uploads, while the refusal
    // is on its way. From then on the submitted `formData` is no longer the open one.
    startReturn({ ...state.formData, OrgFirmInfo_PAN });
    return { messages: [{ desc: 'Fill in the capacity.' }] };
  });
  await service.submitReturn('verification');
  // The first draft is saved before the upload and says when it was sent. The second follows the
  // refusal and has to withdraw that, or the draft would wait for an answer for ever.
  const [before, after] = drafts();
  expect(before).toMatchObject({ pan: 'AAATR1234C', sentAt: expect.any(String) });
  expect(after).toMatchObject({ pan: 'AAATR1234C' });
  expect(after).not.toHaveProperty('sentAt');
  expect(JSON.parse(decryptUsingAES256(after!.data!)).unanswered).toEqual([]);
  expect(state.formData.unanswered).toHaveLength(left);
});

test('a return that is opened while the portal answers is neither filed nor called filed', async () => {
  const openNext = () =>
    startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', OrgFirmInfo_PAN: 'AAATS1234F' });
  const { answer } = portal;
  // The next return is opened during every answer of the portal, so also during the choice of
  // verification at the end.
  vi.spyOn(portal, 'answer').mockImplementation((request) => {
    openNext();
    return answer(request);
  });
  await service.submitReturn('verification');
  expect(portal.filed.size).toBe(1);
  // The filing is stored for the taxpayer who was submitted, while the return that is open now
  // gets no number and its screen stays.
  expect(sent.at(-1)!.body).toMatchObject({ Ack_number: expect.any(String), pan: 'AAATR1234C' });
  expect([service.arnNumber, url.value]).toEqual(['', '/offline/upload_return']);

  const [ackNum] = portal.filed.keys();
  // Makes the open return a filed one, so that a verification can be chosen for it. The portal's
  // answer then opens another return that is not filed; going on to `submitReturn` would upload
  // that one, and the count would become 2.
  state.filed = service.newFiling(ackNum, '', '');
  await service.submitITRLater('done');
  expect(portal.filed.size).toBe(1);
});
