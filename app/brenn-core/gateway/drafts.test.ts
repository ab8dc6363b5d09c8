// @vitest-environment happy-dom
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { showNotice } from '../dialogs/ask';
import { environment } from '../platform/environment';
import type { FormData } from '../../../engine/context';
import { onView } from '../pages/on-view';
import { returnChanged, startReturn, state } from '../return/return-state';
import { service } from '../service-invoker';
import { answerRequests, type Sent } from '../test-requests';
import { continueDraft } from './draft-states';
import { draftSave } from './drafts';
import type { OfflineRecord } from './records';

// No dialog opens in these tests. The mock lets them count how often the user would have been
// told.
vi.mock('../dialogs/ask', () => ({ showNotice: vi.fn() }));

/** The input on the shown page that is not saved in the return yet. */
let typed: FormData;

beforeEach(() => {
  // Repeated attempts and the save interval depend on timers, which the tests move forward by
  // hand.
  vi.useFakeTimers();
  environment.draftKey = 'sixteen letters.';
  environment.master.offlineMaster = 'http://127.0.0.1:3400';
  service.isAutoSave = true;
  service.offlineFlag = true;
  typed = {};
  // Stands in for the page on view. It joins the return with what is typed at the moment of the
  // call, so a test changes the input by assigning typed anew. A currentForm has to be there,
  // since nothing is stored without one.
  onView.markFormGroupUnTouched = {
    component: { asSaved: () => ({ ...state.formData, ...typed }) },
    currentForm: { all: [] },
  } as never;
  begin('AAATR1234C');
});

/** Starts a return and counts one change by the user. */
function begin(pan: string) {
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', OrgFirmInfo_PAN: pan });
  // Without a counted change, the return would be taken for one in which the user has answered
  // nothing, and would not be saved.
  returnChanged();
}

/**
 * Saving also sends GET requests, which are left out here. Every POST counts, so deletions and
 * imports appear in the result too.
 */
const drafts = (sent: Sent[]) => sent.filter(({ method }) => method === 'POST');
const contentOf = ({ body }: Sent) => JSON.parse(service.decryptUsingAES256(body.data));

test('a draft holds the return and its page, is sent when something changed, and the user sees how it stands', async () => {
  const sent = answerRequests();
  typed = { TaxPayment: [{ TaxPayment_Amt: 500 }] };
  returnChanged();
  expect(service.saveState.value.is).toBe('unsaved');

  await service.saveNow();
  expect(drafts(sent)).toHaveLength(1);
  expect(sent.at(-1)).toMatchObject({
    address: 'http://127.0.0.1:3400/saveDraft',
    body: { pan: 'AAATR1234C', assessmentYear: '2024', itrType: 'itr7' },
  });
  expect(contentOf(sent.at(-1)!)).toEqual({ ...state.formData, ...typed });
  // The input goes into the draft only. Saving must not turn it into an answer in the open return.
  expect(state.formData).not.toHaveProperty('TaxPayment');
  expect(service.saveState.value.is).toBe('saved');

  await service.saveNow();
  expect(drafts(sent)).toHaveLength(1);
});

test('a save from time to time makes an answer of what is typed once its user pauses', async () => {
  answerRequests();
  const nativeElement = document.body.appendChild(document.createElement('input'));
  const markAsSaved = vi.fn();
  onView.markFormGroupUnTouched!.currentForm = { all: [{ nativeElement, markAsSaved }] } as never;
  nativeElement.focus();
  // One key press, followed by 300 ms of quiet.
  const type = async () => {
    returnChanged();
    await vi.advanceTimersByTimeAsync(300);
  };
  await type();
  await draftSave();
  // The keys follow each other every 300 ms, for 1500 ms in all. That is no pause, so the input
  // stays unmarked although a save was asked for before. After the second save, 700 ms more make a
  // full second since the last key, and the input is marked once.
  for (let keys = 0; keys < 5; keys++) await type();
  expect(markAsSaved).not.toHaveBeenCalled();
  await draftSave();
  await vi.advanceTimersByTimeAsync(700);
  expect(markAsSaved).toHaveBeenCalledOnce();
});

test('a script saves what it has changed, also before the user has typed anything', async () => {
  const sent = answerRequests();
  // startReturn alone counts no change, unlike begin, so the first draftSave has nothing to send.
  startReturn({ itrType: 'itr7', ITR_Form_Ass_Year: '2024', OrgFirmInfo_PAN: 'AAATR1234C' });
  await draftSave();
  expect(drafts(sent)).toEqual([]);
  // Changes the return directly, without returnChanged. The save must find the difference by
  // itself.
  state.formData.A = 1;
  await service.draftSave();
  // The second argument is what gets stored: A is 2 in the draft, while the open return still has
  // 1.
  await service.autoSaveDraft({}, { ...state.formData, A: 2 });
  expect(drafts(sent).map((request) => contentOf(request).A)).toEqual([1, 2]);
});

// The script's function throws, returns undefined, or returns an object that lacks the facts of a
// return. The last one has A as 1, so the stored 2 shows that the page's own state was taken
// instead.
test.each([
  ['fails', () => JSON.parse('')],
  ['gives nothing', () => undefined],
  ['gives what could not be opened again', () => ({ A: 1 })],
])('the draft is stored though a script that captures its state %s', async (_how, own) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { processAutoSaveData } = service;
  const sent = answerRequests();
  typed = { A: 2 };
  Object.assign(service, { processAutoSaveData: own });
  await draftSave();
  // The service is shared by the tests, so its own function is put back.
  Object.assign(service, { processAutoSaveData });
  expect(drafts(sent).map((request) => contentOf(request).A)).toEqual([2]);
});

test('one save runs at a time and the newest state is stored last', async () => {
  // Holds the resolver of the latest POST, so the test decides when the store replies.
  let answer = (_reply: unknown) => {};
  const sent = answerRequests(({ method }) =>
    method === 'GET' ? {} : new Promise((resolve) => (answer = resolve)),
  );
  const saves = [];
  for (const name of ['first', 'second', 'third']) {
    typed = { name };
    saves.push(service.saveNow());
    // Moving on by 1 ms lets the waiting promises run, so that the first save is sent before the
    // next is asked for.
    await vi.advanceTimersByTimeAsync(1);
  }
  expect(drafts(sent)).toHaveLength(1);
  // While "first" is under way, "second" and "third" ask to be saved. This reply frees the way,
  // and only "third", the newest state by then, is sent. The next reply ends it.
  answer({ errorMsg: 'OK' });
  await vi.advanceTimersByTimeAsync(1);
  answer({ errorMsg: 'OK' });
  await Promise.all(saves);
  expect(drafts(sent).map((request) => contentOf(request).name)).toEqual(['first', 'third']);
});

test('a save that fails is told, and tried again by itself', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  let status = 500;
  const sent = answerRequests(({ method }) =>
    method === 'POST' && status !== 200 ? status : { errorMsg: 'OK' },
  );
  await service.saveNow();
  expect(service.saveState.value).toMatchObject({ is: 'failed', reason: expect.stringContaining('disk') });
  status = 200;
  // Nobody calls saveNow again. The second POST comes from the timer, within ten seconds of the
  // refusal.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(drafts(sent)).toHaveLength(2);
  expect(service.saveState.value.is).toBe('saved');
});

test('a save tells over which states it may go, also when the reply to the one before was lost', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const record = { id: 1, pan: 'AAATR1234C', assessmentyr: '2024', stateId: 'read' };
  // From here on the known states of this return are ["read"], and the ids of its new states begin
  // with "read".
  continueDraft(record as OfflineRecord);
  // A network error leaves open whether the store took the state, which is why its id must stay in
  // the list.
  let answer = () => Response.error();
  const sent = answerRequests(({ method }) => (method === 'GET' ? {} : answer()));
  const save = async (name: string) => {
    typed = { name };
    await service.saveNow();
    return drafts(sent).at(-1)!.body as unknown as { stateId: string; over: string[] };
  };
  const lost = await save('first');
  answer = () => Response.json({ errorMsg: 'OK' });
  const stored = await save('second');
  // Each id is noted before it is sent, and the first was never confirmed, so all three are named.
  // Once the second is stored, noteStoredState drops what came before it, and the third save names
  // only the second and itself.
  expect(stored.over).toEqual(['read', lost.stateId, stored.stateId]);
  const next = await save('third');
  expect(next.over).toEqual([stored.stateId, next.stateId]);
});

test('a draft that is refused keeps the next return from nothing', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const sent = answerRequests(({ body }) => (body?.pan === 'AAATR1234C' ? 500 : { errorMsg: 'OK' }));
  await service.saveNow();
  begin('AAATS1234F');
  await service.saveNow();
  // The second save tries the refused draft again before it sends the new one. The repeated
  // refusal must not hold up the other taxpayer's return.
  expect(drafts(sent).map(({ body }) => body.pan)).toEqual(['AAATR1234C', 'AAATR1234C', 'AAATS1234F']);
  answerRequests();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(service.saveState.value.is).toBe('saved');
});

// Each row gives what the user does meanwhile, the save state then shown, and the number of
// notices. On the same page the save state tells enough. Elsewhere a notice is needed, and a newly
// opened return shows its own state, "unsaved", not the failure of the other.
test.each<[string, () => void, string, number]>([
  ['stays on its page', () => {}, 'failed', 0],
  ['goes home', () => (onView.markFormGroupUnTouched!.currentForm = undefined), 'failed', 1],
  ['opens another', () => begin('AAATS1234F'), 'unsaved', 1],
])('who %s while a return is refused hears of it there', async (_way, leave, state, told) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // The mock keeps its calls from row to row, so they are cleared before counting.
  vi.mocked(showNotice).mockClear();
  continueDraft({ id: 1, pan: 'AAATR1234C', assessmentyr: '2024', stateId: 'read' } as OfflineRecord);
  let refuse = (_status: number) => {};
  answerRequests(({ method }) => (method === 'GET' ? {} : new Promise((reply) => (refuse = reply))));
  const saved = service.saveNow();
  await vi.advanceTimersByTimeAsync(1);
  // The user leaves while the request is still open. Only then comes the refusal, with 412, the
  // HTTP status for a failed precondition.
  leave();
  refuse(412);
  await saved;
  expect(service.saveState.value.is).toBe(state);
  expect(showNotice).toHaveBeenCalledTimes(told);
});

// Each row has a function that prepares the request, which runs at start(), and the paths that the
// store should then see. The PAN in lower case must still find the draft of AAATR1234C, since
// keyOf writes it in capitals.
describe.each<[string, () => { start(): Promise<{ errorMsg: string }> }, string[]]>([
  [
    'deleted',
    () => service.deleteDraft({ PAN: 'aaatr1234c', Assesment_Year: '2024' })!,
    ['deleteDraftRecord'],
  ],
  [
    'replaced by an imported one',
    () => service.saveOnlineDraft({ ...state.formData, Imported: true })!,
    // The back end keeps the replaced draft, so its last changes are stored first.
    ['saveDraft', 'saveOnlineDraft'],
  ],
])('a draft that is %s', (_how, supersede, paths) => {
  /**
   * Answers requests like the store, refuses those that the test names, and returns the paths and answers of the
   * others.
   */
  function store(refuses: (path: string) => boolean) {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    const taken: string[] = [];
    answerRequests(({ method, address }) => {
      if (method === 'GET') return {};
      const asked = address.split('/').at(-1)!;
      // A refused request is not noted, so the result lists only what the store has taken.
      if (refuses(asked)) return 500;
      taken.push(asked);
      return { errorMsg: 'OK' };
    });
    return taken;
  }

  test('does not come back, though its last state was refused before', async () => {
    let isFull = true;
    const taken = store((asked) => isFull && asked === 'saveDraft');
    await service.saveNow();
    isFull = false;
    await supersede().start();
    // Twenty seconds are more than the refused state needs to be tried again. If it were still
    // waiting, another saveDraft would follow the expected paths and bring the draft back.
    await vi.advanceTimersByTimeAsync(20_000);
    expect(taken).toEqual(paths);
    expect(state.formData).toEqual({});
  });

  test('does not come back, though the store was slow to take its last state', async () => {
    // Collects the resolvers of the open requests, so that the store seems slow until the loop
    // below answers them one by one.
    const waits: ((reply: object) => void)[] = [];
    const sent = answerRequests(({ method }) =>
      method === 'GET' ? {} : new Promise((resolve) => waits.push(resolve)),
    );
    void service.saveNow();
    await vi.advanceTimersByTimeAsync(1);
    // Starts while the first save is still open, and another save is asked for right after it.
    // Neither may add a saveDraft after the deletion or the import.
    const done = supersede().start();
    typed = { late: 'answer' };
    void service.saveNow();
    while (waits.length > 0) {
      waits.shift()!({ errorMsg: 'OK' });
      await vi.advanceTimersByTimeAsync(1);
    }
    await done;
    expect(drafts(sent).map(({ address }) => address.split('/').at(-1))).toEqual(['saveDraft', ...paths]);
  });

  test('stays with its last answers when that fails', async () => {
    let isFull = true;
    const taken = store(() => isFull);
    await service.saveNow();
    await supersede()
      .start()
      .catch(() => {});
    // The return is still open after the failure, and its last state is still waiting. Once the
    // disk has room, it is stored by itself, exactly once.
    expect(state.formData.itrType).toBe('itr7');
    isFull = false;
    await vi.advanceTimersByTimeAsync(20_000);
    expect(taken).toEqual(['saveDraft']);
  });
});

test('what the disk has refused is listed with its newest answers, in the place of what is stored of it', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const stored = ['AAATR1234C', 'AAATS1234F'].map((pan, i) => ({
    id: i + 1,
    kind: 'draft',
    pan,
    assessmentyr: '2024',
    itrType: 'itr7',
    modified_date: '2024-07-10T10:00:00.000Z',
  }));
  answerRequests(({ address }) =>
    address.endsWith('/getDraft')
      ? { errorMsg: 'OK', data: stored }
      : address.includes('saveDraft')
        ? 500
        : {},
  );
  typed = { AssesseeName_SurNameOrOrgName: 'River Trust' };
  await service.saveNow();
  const { data } = await service.getDrafts({})!.start();
  // The waiting draft takes the place of the stored one with the same PAN, so the list still has
  // two entries. Its id 0 marks it as not on the disk, and former names the replaced record, here
  // by its time, since it has no state id.
  expect(data).toEqual([
    expect.objectContaining({
      pan: 'AAATR1234C',
      fullName: 'River Trust',
      id: 0,
      former: '2024-07-10T10:00:00.000Z',
    }),
    stored[1],
  ]);
  expect(JSON.parse(service.decryptUsingAES256(data[0].formdata))).toMatchObject(typed);
  // The question is about another PAN, so the waiting draft must not be mixed into the reply.
  expect((await service.getDrafts({ PAN: 'AAATS1234F' })!.start()).data).toEqual(stored);
});

test('of two returns that wait for the disk the newer is listed, and deleted alone', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  let isFull = true;
  const sent = answerRequests(({ address }) =>
    isFull && address.includes('saveDraft') ? 507 : { errorMsg: 'OK', data: [] },
  );
  const answers = async () => {
    const { data } = await service.getDrafts({})!.start();
    return data.map(({ formdata }) => JSON.parse(service.decryptUsingAES256(formdata)).name);
  };
  for (const name of ['months', 'slip']) {
    // Both returns have the same PAN and year, so only the ids of their drafts tell them apart.
    begin('AAATR1234C');
    typed = { name };
    await service.saveNow();
  }
  expect(await answers()).toEqual(['slip']);
  const [{ stateId }] = (await service.getDrafts({})!.start()).data;
  // The state id limits the deletion to "slip". Without it "months" could be lost too, which now
  // appears in the list and is stored when the disk has room.
  await service.deleteDraft({ PAN: 'AAATR1234C', Assesment_Year: '2024', stateId })!.start();
  expect(await answers()).toEqual(['months']);
  isFull = false;
  await vi.advanceTimersByTimeAsync(10_000);
  expect(contentOf(drafts(sent).at(-1)!).name).toBe('months');
});

test('a store that could not be asked for a moment is no failure once it answers again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  let status: number | object = {};
  answerRequests(() => status);
  await service.saveNow();
  status = 500;
  // Nothing has changed since the first save, so there is no draft to send. The failure comes from
  // asking the store alone, and the next good reply must clear it.
  await service.saveNow();
  expect(service.saveState.value.is).toBe('failed');
  status = {};
  await service.saveNow();
  expect(service.saveState.value.is).toBe('saved');
});

// Each row takes away one condition for saving. They hold even when a save is asked for directly.
test.each<[string, () => void]>([
  ['no return is open', () => (state.formData = {})],
  ['the switch is off', () => (service.isAutoSave = false)],
  ['the user has answered nothing', () => startReturn(state.formData)],
  ['no page of the return is on view', () => (onView.markFormGroupUnTouched!.currentForm = undefined)],
])('nothing is stored while %s', async (_reason, arrange) => {
  const sent = answerRequests();
  arrange();
  await service.saveNow();
  expect(drafts(sent)).toEqual([]);
});

test('the timer saves in its interval, and only where it is configured', async () => {
  const sent = answerRequests();
  // An interval of 0 must start no timer, and neither must an interval of 30 without externalEnv.
  // A timer started by mistake would send something within the 60 seconds below.
  Object.assign(environment, { draftInterval: 0 });
  service.autoSavedraft();
  Object.assign(environment, { draftInterval: 30, externalEnv: false });
  service.autoSavedraft();
  await vi.advanceTimersByTimeAsync(60_000);
  expect(sent).toEqual([]);
  environment.externalEnv = true;
  service.autoSavedraft();
  // The interval is given in seconds: at 29,999 ms nothing has been sent, and one millisecond
  // later the draft goes out.
  await vi.advanceTimersByTimeAsync(29_999);
  expect(sent).toEqual([]);
  await vi.advanceTimersByTimeAsync(1);
  expect(drafts(sent)).toHaveLength(1);
});

test('as the window closes, what is not stored yet is sent at once', async () => {
  const sent = answerRequests();
  // The result tells whether anything was still to be sent. The request is there without any
  // waiting, as a closing window leaves no time for it.
  expect(service.saveBeforeClosing()).toBe(true);
  expect(sent[0].address).toBe('http://127.0.0.1:3400/saveDraft?closing');
  await vi.advanceTimersByTimeAsync(1);
  expect(service.saveBeforeClosing()).toBe(false);
});

test.each<[string, () => unknown]>([
  ['slow to take', () => new Promise((done) => setTimeout(done, 5000, {}))],
  ['not able to take', () => 500],
])('as the window closes, the last answer follows one that the disk is %s', async (_how, reply) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const save = async (rent: number) => {
    typed = { rent };
    returnChanged();
    void service.saveNow();
    await vi.advanceTimersByTimeAsync(1);
  };
  answerRequests();
  await save(500_000);
  // Replaces the earlier answers, so sent lists only the requests from here on.
  const sent = answerRequests(({ method }) => (method === 'GET' ? {} : reply()));
  await save(50_000);
  // The rent goes back to 500,000, which equals the last state known to be stored. It must be sent
  // all the same: the store may yet take the 50,000 sent in between and would then keep the wrong
  // amount.
  typed = { rent: 500_000 };
  returnChanged();
  expect(service.saveBeforeClosing()).toBe(true);
  expect(drafts(sent).map((request) => contentOf(request).rent)).toEqual([50_000, 500_000]);
  // Lets the slow reply arrive within this test.
  await vi.advanceTimersByTimeAsync(5000);
});

// The order of keys does not matter, the order of list items does. Values are not converted, so 1
// differs from "1", and a property that is undefined counts as absent.
test.each([
  [{ a: 1, b: [2] }, { b: [2], a: 1 }, true],
  [[1, 2], [2, 1], false],
  [1, '1', false],
  [{}, [], false],
  [{ a: undefined }, { b: undefined }, true],
])('%j compared with %j: %s', (one, other, alike) => expect(service.deepCompare(one, other)).toBe(alike));
