/*
 * Sends requests to the back end without opening a port and compares the replies with the files in
 * a real records folder. One temporary folder, one run key and one list of routes serve all tests,
 * while the records are deleted and the store, the shell and the server are created anew before
 * each test. Most tests talk to the server through ask, and many then damage, copy, age or link
 * files directly to imitate other programs. Whatever is put next to the records folder stays for
 * later tests, so their order matters there.
 */
import { execFileSync } from 'node:child_process';
import {
  linkSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { createBackEnd } from './back-end';
import { openLog } from './log';
import { unreadableTables } from './own-tables';
import { recordEndpoints } from './records';
import { beginRun } from './running';
import { openShell } from './shell';
import { openStore } from './store';

// vi.mock is hoisted above the imports, so the modules loaded by them get this wrapper too. It
// calls the real linkSync until a test replaces a single call, as the one about disks without hard
// links does.
vi.mock(import('node:fs'), async (original) => {
  const fs = await original();
  return { ...fs, linkSync: vi.fn(fs.linkSync) };
});

const folder = mkdtempSync(join(tmpdir(), 'back-end-'));
const screens = join(folder, 'index.html');
const records = join(folder, 'records');
const address = '127.0.0.1:3999';
const run = beginRun({ port: 3999, secret: 'secret' });
const ours = { host: address, 'x-run-key': run.key };
const changesSaved = vi.fn();
let store: ReturnType<typeof openStore>;
let shell: ReturnType<typeof openShell>;
let app: ReturnType<typeof createBackEnd>;
/**
 * Grows with each server that loads its routes and is not emptied, so its length means something
 * only in the first test.
 */
const paths: string[] = [];

// The back end replaces the text of-the-program by a fresh random mark whenever it sends this
// page.
beforeAll(() => writeFileSync(screens, 'the screens <script nonce="of-the-program">'));
afterAll(() => rmSync(folder, { recursive: true }));

// The records go before the store is opened, so that no test sees those of the one before.
beforeEach(() => {
  rmSync(records, { recursive: true, force: true });
  store = openStore(records);
  shell = openShell();
  app = createBackEnd(
    {
      port: 3999,
      screensFolder: folder,
      tablesFolder: folder,
      portals: ['https://portal.example'],
      run,
      log: () => {},
    },
    (api) => {
      // An onRoute hook reports only routes added after it, so it must come before the endpoints.
      // HEAD is left out because Fastify adds such routes by itself to those for GET.
      api.addHook('onRoute', ({ method, url }) => void (method !== 'HEAD' && paths.push(`${method} ${url}`)));
      recordEndpoints(api, store, changesSaved);
      shell.endpoints(api, { show: () => true });
    },
  );
});

/**
 * The presence of a body chooses the method: an empty object still makes a POST, while no body
 * makes a GET. The fields of the JSON reply are put beside the status, so tests can compare both
 * at once.
 */
async function ask(path: string, body?: object, headers: Record<string, string> = ours) {
  const reply = await app.inject({ method: body ? 'POST' : 'GET', url: path, headers, payload: body });
  return { status: reply.statusCode, ...reply.json() };
}

const name = { pan: 'AAATA1234A', assessmentYear: '2024' };
/**
 * With firstName null, the full name in the lists is the surName alone, Asha Trust.
 */
const draft = { ...name, itrType: 'itr7', firstName: null, surName: 'Asha Trust', data: 'x1' };

test('answers nobody but our window', async () => {
  // The endpoints are registered in a plugin that runs only when the server gets ready. Before
  // that, the list of paths is empty.
  await app.ready();
  // With an empty list, the loops below would pass without having checked anything.
  expect(paths.length).toBeGreaterThan(12);
  await ask('/saveDraft', draft);
  // The first two have the right host but not the key, and get 401. The others have the key, but a
  // foreign Origin or Host, and get 403. The origin 'null' is a text that browsers send for pages
  // without a site of their own, and differs from a missing header.
  const strangers = {
    'another user without the secret': { host: address },
    'another user who guesses': { host: address, 'x-run-key': 'secret' },
    "another site's page": { ...ours, origin: 'https://example.org' },
    'a page without a site': { ...ours, origin: 'null' },
    'a name that leads here': { ...ours, host: 'example.org:3999' },
  };
  for (const [who, headers] of Object.entries(strangers)) {
    for (const path of paths) {
      const [method, url] = path.split(' ') as ['GET' | 'POST', string];
      // The route patterns serve as addresses as they are, with parameter names in place of
      // values. That is enough, because the onRequest hooks refuse a request before its parameters
      // or body are checked.
      const reply = await app.inject({
        method,
        url,
        headers,
        payload: method === 'POST' ? draft : undefined,
      });
      expect([401, 403], `${who}: ${path}`).toContain(reply.statusCode);
      expect(reply.body).not.toContain('Asha');
    }
    // A WebSocket handshake passes through the same hooks, and injectWS rejects with the refused
    // status in its message.
    await expect(app.injectWS('/shell/messages', { headers }), who).rejects.toThrow(/40[13]/);
  }
  // Key and host are right here, so the content type is the only reason left for a refusal. The
  // back end has removed its parser for plain text, hence 415.
  const plain = { ...ours, 'content-type': 'text/plain' };
  const reply = await app.inject({
    method: 'POST',
    url: '/saveDraft',
    headers: plain,
    payload: JSON.stringify(draft),
  });
  expect(reply.statusCode).toBe(415);
  expect((await ask('/getDraft', {})).data).toHaveLength(1);
});

test('gives the screens to every page address, each time with another mark for their scripts', async () => {
  // The accept header matters for /offline/index_page, which is no file: the not-found handler
  // sends the page only to GET requests that accept HTML and whose path has no extension. The key
  // is missing on purpose, as the screens load without it.
  const page = { host: address, accept: 'text/html,*/*' };
  const marks = new Set();
  for (const url of ['/', '/', '/index.html', '/offline/index_page']) {
    const { statusCode, headers, body } = await app.inject({ url, headers: page });
    expect([statusCode, headers['content-type']], url).toEqual([200, 'text/html; charset=utf-8']);
    marks.add(/^the screens <script nonce="(\w{32})">$/.exec(body)?.[1]);
  }
  // Four requests must give four marks, although two of them ask for the same address. A page that
  // doesn't match would add undefined, which counts as a mark once, so the next check rules it
  // out.
  expect(marks.size).toBe(4);
  expect(marks).not.toContain(undefined);
  for (const url of ['/assets/missing.json', '/../package.json', '/%2e%2e/package.json'])
    expect((await app.inject({ url, headers: page })).statusCode, url).toBeGreaterThanOrEqual(400);
});

test('keeps one draft for a PAN, year and form, apart from the pre-fill', async () => {
  expect(await ask('/saveDraft', draft)).toEqual({ status: 200, errorMsg: 'OK' });
  // The PAN in small letters means the same record, so x2 takes the place of x1.
  await ask('/saveOnlineDraft', { ...draft, pan: 'aaata1234a', data: 'x2' });
  await ask('/savePrefill', { ...draft, importFlag: true, data: 'p1' });
  await ask('/saveDraft', { ...draft, pan: 'BBBTB1234B', itrType: 'itr5' });

  // Leaves out the pre-fill, which is of another kind, and the draft for itr5. The form is found
  // although it is written in capitals here and in small letters in the record.
  const { data } = await ask('/filterDraftRecords', { Assessment_Year: '2024', Form_type: 'ITR7' });
  expect(data).toEqual([
    {
      id: expect.any(Number),
      kind: 'draft',
      pan: 'AAATA1234A',
      fullName: 'Asha Trust',
      modified_date: expect.stringMatching(/^\d{4}-\d\d-\d\dT/),
      assessmentyr: '2024',
      itrType: 'itr7',
      transactionNo: '',
    },
  ]);
  expect((await ask(`/getById/${data[0].id}`)).data[0].formdata).toBe('x2');
  const datas = (await ask('/getDraft', { formdata: true })).data.map(
    ({ formdata }: { formdata: string }) => formdata,
  );
  // The x1 in this list belongs to BBBTB1234B, whose draft was saved with the data of the constant
  // above. The x1 of AAATA1234A has been replaced.
  expect(datas.sort()).toEqual(['x1', 'x2']);
  expect((await ask('/getPrefill', { Assesment_Year: '2024' })).data).toHaveLength(1);
  // Proves that the year is really used: if the field were ignored, the pre-fill of 2024 would be
  // returned.
  expect((await ask('/getPrefill', { Assesment_Year: '2023' })).data).toEqual([]);
  const known = await ask('/checkRecord', { PAN: 'aaata1234A', Assesment_Year: '2024' });
  expect(known.data.map(({ kind }: { kind: string }) => kind).sort()).toEqual(['draft', 'prefill']);
});

test('a pre-fill gives way to its successor, and a deletion takes what it names: the draft when it says no more', async () => {
  const asked = { PAN: 'aaata1234a', Assesment_Year: '2024' };
  await ask('/saveDraft', draft);
  await ask('/savePrefill', { ...draft, data: 'old' });
  const [prefill] = (await ask('/getPrefill', {})).data;
  await ask('/savePrefill', { ...draft, data: 'new' });
  expect((await ask('/getPrefill', {})).data).toHaveLength(1);
  // The id was taken from the old pre-fill and now leads to the new content, so an id survives the
  // replacement of its record.
  expect((await ask(`/getById/${prefill.id}`)).data[0].formdata).toBe('new');
  expect((await ask('/getDraft', {})).data).toHaveLength(1);

  const left = async () =>
    (await ask('/checkRecord', {})).data.map(({ kind }: { kind: string }) => kind) as string[];
  // Without a kind, only the draft is deleted; the pre-fill has to be named.
  expect((await ask('/deleteDraftRecord', asked)).errorMsg).toBe('OK');
  expect(await left()).toEqual(['prefill']);
  await ask('/deleteDraftRecord', { ...asked, kind: 'prefill' });
  expect(await left()).toEqual([]);
});

test('refuses a record that could not be found again, and says why', async () => {
  const withoutPan = { ...draft, pan: ' ' };
  // The PAN of a single blank must count as missing. An itrType of undefined is dropped when the
  // body is turned into JSON, so that request lacks the field altogether.
  const refused = [
    ['/saveDraft', withoutPan],
    ['/savePrefill', withoutPan],
    ['/saveDraft', { ...draft, itrType: undefined }],
    ['/saveDraft', { ...draft, data: '' }],
    ['/deleteDraftRecord', { PAN: '', Assesment_Year: '2024', kind: 'draft' }],
  ] as const;
  for (const [path, body] of refused)
    expect(await ask(path, body)).toMatchObject({ status: 400, errorMsg: expect.stringMatching(/^body/) });
  // Something that is no number is refused, while a number without a record gives an empty list.
  expect((await ask('/getById/none')).status).toBe(400);
  expect((await ask('/getById/99')).data).toEqual([]);
});

test('a damaged record hides no other, and is not taken for an empty one', async () => {
  for (const pan of ['AAATA1111A', 'AAATA2222A', 'AAATA3333A']) await ask('/saveDraft', { ...draft, pan });
  const damage = (pan: string, content: Buffer) =>
    writeFileSync(join(records, `${pan}_2024_itr7.draft`), content);
  // One file has no content at all, the other has 5,000 bytes that are neither valid UTF-8 nor
  // contain a line break.
  damage('AAATA1111A', Buffer.alloc(0));
  damage('AAATA2222A', Buffer.alloc(5000, 0xff));
  const { data } = await ask('/getDraft', {});
  // Nothing in the damaged files can be read, so their PAN must come from the file name, and the
  // name of the taxpayer stays empty. The blank at the end of the first two texts comes from the
  // template.
  expect(data.map(({ pan, fullName }: Record<string, string>) => `${pan} ${fullName}`).sort()).toEqual([
    'AAATA1111A ',
    'AAATA2222A ',
    'AAATA3333A Asha Trust',
  ]);
});

test('files that the store would not write so are told, hide no record, and stay as they are', async () => {
  const filed = { ...name, itrType: 'itr7', Ack_number: '123', transactionNo: 'T1' };
  await ask('/saveDraft', draft);
  await ask('/saveAcknowledgement', filed);
  const own = 'AAATA1234A_2024_itr7';
  // Names that resemble a record but that the store wouldn't give to this content. They must be
  // reported as strangers.
  const copies = [
    `${own} (1).draft`,
    `${own} - Copy.draft`,
    `${own}.draft~`,
    `${own}.sync-conflict-20240701-101112-ABCDEFG.draft`,
    `${own.toLowerCase()}.draft`,
    'AAATA1234A.draft',
    'AAATA1234A_2024_.draft',
    'AAATA1234A_2024_itr7.prefill',
  ];
  // These must neither be reported nor be listed as records.
  const unnamed = [`._${own}.draft`, `${own}.draft.new`, '123 (1).acknowledgement', '124.acknowledgement'];
  const content = readFileSync(join(records, `${own}.draft`), 'utf8');
  const filing = readFileSync(join(records, '123.acknowledgement'), 'utf8');
  for (const file of [...copies, ...unnamed])
    writeFileSync(join(records, file), file.endsWith('acknowledgement') ? filing : content);
  const folders = [`${own}.draft.new`, 'AAATA9999A_2024_itr7.draft'];
  // The loop above has written a file of this name, which must go before a folder can take its
  // place. The folders get a subfolder, so they aren't empty and can't be replaced by a rename.
  rmSync(join(records, folders[0]));
  for (const file of folders) mkdirSync(join(records, file, 'own'), { recursive: true });
  const before = readdirSync(records, { recursive: true }).sort();

  const { data, strangers } = await ask('/getDraft', {});
  expect(data).toHaveLength(1);
  expect(strangers).toEqual({ folder: records, names: expect.arrayContaining([...copies, folders[1]]) });
  // The eight copies and the folder named like a draft make nine. The exact length shows that none
  // of the unnamed files is reported.
  expect(strangers.names).toHaveLength(copies.length + 1);
  expect((await ask('/getPrefill', {})).data).toEqual([]);
  expect((await ask('/getAcknowledgement', name)).data).toHaveLength(1);

  // A folder that has the name of a new file is not deleted, so saving fails.
  expect((await ask('/saveDraft', { ...draft, data: 'x2' })).status).toBe(500);
  expect((await ask('/saveDraft', { ...draft, pan: 'AAATA9999A' })).status).toBe(500);
  await ask('/deleteAckRecord', filed);
  await ask('/deleteDraftRecord', { PAN: name.pan, Assesment_Year: '2024', kind: 'draft' });
  // Only the two records that were named may disappear. Deleting leaves files with a number and
  // the ending .deleted, which the next comparison skips.
  const after = before.filter((file) => ![`${own}.draft`, '123.acknowledgement'].includes(String(file)));
  const left = readdirSync(records, { recursive: true }).map(String).sort();
  expect(left.filter((file) => !/^\d+\.deleted$/.test(file))).toEqual(after);
  for (const copy of copies) expect(readFileSync(join(records, copy), 'utf8')).toBe(content);
});

test('a page stores its state only over those that it knows, however another has come there', async () => {
  const file = join(records, 'AAATA1234A_2024_itr7.draft');
  // A save lists the states it may replace and adds its own. So a repeated save finds its own
  // state on the disk and succeeds.
  const save = async (stateId: string, ...over: string[]) =>
    (await ask('/saveDraft', { ...draft, stateId, over: [...over, stateId] })).status;
  // Names no states to replace, as for a draft that is not stored yet.
  const begin = async (stateId: string) => (await ask('/saveDraft', { ...draft, stateId })).status;
  expect(await begin('first')).toBe(200);
  // The reply is lost, so the page saves again. An older request that arrives late is refused.
  expect([await save('second', 'first'), await save('second', 'first')]).toEqual([200, 200]);
  // The disk holds the state second by now, which this request doesn't know.
  expect(await save('late', 'first')).toBe(412);
  // A changed file time alone, with the same content, must not count as a change by someone else.
  utimesSync(file, 1, 1);
  expect(await save('third', 'second')).toBe(200);

  const synchronised = () =>
    writeFileSync(file, '{"modified_date":"2024-07-10T10:00:00.000Z"}\nwithout a state');
  const imported = () => ask('/saveOnlineDraft', draft);
  const deleted = () => ask('/deleteDraftRecord', { PAN: name.pan, Assesment_Year: '2024', kind: 'draft' });
  for (const change of [synchronised, imported]) {
    await change();
    expect(await save('third', 'second')).toBe(412);
    const [{ stateId, modified_date }] = (await ask('/getDraft', {})).data;
    // A draft without a state is known by its modified_date, which then takes the place of the
    // state in the list.
    expect(await save('third', stateId ?? modified_date)).toBe(200);
  }
  // A second store on the same folder stands for another program. Deleting through a store is
  // remembered, so a save that expects the draft gets 412, while a new beginning is accepted. A
  // file that merely vanished, as at the end of this test, can be written again.
  const deletedByAnotherProgram = () => openStore(records).remove('draft', { ...name, itrType: '' });
  for (const remove of [deleted, deletedByAnotherProgram]) {
    await remove();
    expect([await save('fourth', 'third'), await begin('fourth')]).toEqual([412, 200]);
  }
  // A damaged or missing draft can always be overwritten.
  writeFileSync(file, '');
  expect(await save('fifth')).toBe(200);
  rmSync(file);
  expect(await save('sixth', 'fifth')).toBe(200);
});

test('each draft whose place another return takes is kept, and comes back as the newer one is deleted', async () => {
  const own = join(records, 'AAATA1234A_2024_itr7.draft');
  const stored = () => readFileSync(own, 'utf8');
  const formers = () => readdirSync(records).filter((file) => file.endsWith('.former'));
  // The data repeats the state, so each save has content of its own. The result is the whole file
  // as stored, for comparison when it comes back.
  const save = async (stateId?: string, path = '/saveDraft') => {
    expect((await ask(path, { ...draft, stateId, data: `${stateId}` })).errorMsg).toBe('OK');
    return stored();
  };
  const deleted = { PAN: name.pan, Assesment_Year: '2024' };
  const remove = (stateId: string) => ask('/deleteDraftRecord', { ...deleted, Form_type: 'itr7', stateId });
  const known = async () => (await ask('/getDraft', {})).data[0];

  await save('months 1');
  const damaged = join(records, 'AAATA1234A_2024_itr7.former');
  writeFileSync(damaged, '{}\ndamaged');
  utimesSync(damaged, 1, 1);
  // The word before the blank stands for the return, the number for its state. So months 2 simply
  // replaces months 1, but slip 1 moves months 2 to a file ending in .former. The list collects
  // the drafts that must be kept this way, oldest first.
  const kept = [await save('months 2')];
  // Its reply is lost, and it is sent again.
  await save('slip 1');
  await save('slip 1');
  kept.push(await save('slip 2'));
  kept.push(await save('imported 1', '/saveOnlineDraft'));
  // Scripts send no state, and may save repeatedly. This also works on disks without hard links.
  vi.mocked(linkSync).mockImplementationOnce(() => {
    throw new Error('not supported');
  });
  await save();
  kept.push(await save());
  const last = await save('last 1');
  // Four drafts were moved aside: months 2, slip 2, imported 1 and the second one without a state.
  // The damaged file makes five. The first draft without a state was only replaced by the second.
  expect(formers()).toHaveLength(kept.length + 1);
  expect((await ask('/checkRecord', {})).data).toHaveLength(1);
  expect((await ask('/getDraft', {})).strangers.names).toEqual([]);

  // A draft that can't be stored replaces nothing.
  mkdirSync(`${own}.new/full`, { recursive: true });
  expect((await ask('/saveDraft', { ...draft, stateId: 'waiting 1' })).status).toBe(500);
  rmSync(`${own}.new`, { recursive: true });
  // This return never reached the disk, so deleting it must not touch the draft of another return
  // that is stored there.
  await remove('waiting 1');
  expect([stored(), formers().length]).toEqual([last, kept.length + 1]);

  // Goes from the newest to the oldest. Before each deletion, the draft on top announces in former
  // when the one below it was saved; afterwards that one must be back, unchanged to the last
  // character.
  for (const draft of kept.toReversed()) {
    const { stateId, modified_date, former } = await known();
    expect(JSON.parse(draft.split('\n')[0]!).modified_date).toBe(former);
    await remove(stateId ?? modified_date);
    expect(stored()).toBe(draft);
  }
  // The stored state is months 2, yet months 1 removes it: a deletion goes by the return, not by
  // its exact state. Then even the damaged draft comes back.
  await remove('months 1');
  expect(stored()).toBe('{}\ndamaged');
  expect((await known()).former).toBeUndefined();

  // The program was killed before the newer draft had replaced the old one.
  await save('newer 1');
  rmSync(own);
  // Now the old draft is one file with two names. The deletion uses up the .former name but leaves
  // the draft, which is why saving other 1 finds something to move aside again.
  linkSync(join(records, formers()[0]!), own);
  await remove((await known()).modified_date);
  expect(formers()).toEqual([]);

  await save('other 1');
  await ask('/deleteDraftRecord', { ...deleted, kind: 'prefill' });
  expect(formers()).toHaveLength(1);
  // Names no state, so the former draft goes too instead of coming back.
  await ask('/deleteDraftRecord', deleted);
  expect(readdirSync(records)).toEqual([expect.stringMatching(/^\d+\.deleted$/)]);
});

test('a record that does not say when it was saved has the time of its file', async () => {
  await ask('/saveDraft', draft);
  const filed = { ...name, itrType: 'itr7', Ack_number: '123', transactionNo: 'T1' };
  const file = join(records, 'AAATA1234A_2024_itr7.draft');
  for (const head of ['{}', 'null', '{"modified_date":"soon","fullName":null,"pan":"AAATB1234B"}', '']) {
    writeFileSync(file, `${head}\nx1`);
    // One second after the start of 1970, which gives the exact time expected below.
    utimesSync(file, 1, 1);
    const [record] = (await ask('/getDraft', {})).data;
    // The PAN of the file name wins over the other one in the third head, and "soon" is not
    // accepted as a time.
    expect(record, head).toMatchObject({ pan: name.pan, modified_date: '1970-01-01T00:00:01.000Z' });
    expect(typeof record.fullName).toBe('string');
  }
  for (const damaged of ['', 'null', '{}', '{"Ack_number":123,"pan":5}'])
    writeFileSync(join(records, '123.acknowledgement'), damaged);
  await ask('/saveAcknowledgement', { ...filed, Ack_number: '124' });
  expect((await ask('/getAcknowledgement', name)).data).toHaveLength(1);
});

test.runIf(process.platform !== 'win32')(
  'a folder from elsewhere leads to no other file of the user, and keeps nobody waiting',
  async () => {
    await ask('/saveDraft', draft);
    const own = join(folder, 'own file');
    writeFileSync(own, 'untouched');
    const file = (pan: string) => join(records, `${pan}_2024_itr7.draft`);
    symlinkSync(own, file('AAATA4444A'));
    symlinkSync(own, `${file('AAATA4444A')}.new`);
    symlinkSync(own, join(records, '123.acknowledgement.new'));
    mkdirSync(file('AAATA5555A'));
    // Opening a pipe to read waits until someone writes to it, so code that opened one of these
    // carelessly would hang here.
    execFileSync('mkfifo', [file('AAATA6666A'), `${file('AAATA6666A')}.new`, join(folder, 'pin_codes.json')]);
    symlinkSync(own, join(folder, 'program.log'));

    const pans = async () =>
      (await ask('/getDraft', {})).data.map(({ pan }: Record<string, string>) => pan).sort();
    expect(await pans()).toEqual([name.pan]);
    for (const pan of ['AAATA4444A', 'AAATA6666A'])
      expect((await ask('/saveDraft', { ...draft, pan })).errorMsg).toBe('OK');
    // Saving has put real files in place of the link and the pipe. The folder of AAATA5555A is
    // still not listed.
    expect(await pans()).toEqual([name.pan, 'AAATA4444A', 'AAATA6666A']);
    const filed = { ...name, itrType: 'itr7', Ack_number: '123', transactionNo: 'T1' };
    expect((await ask('/saveAcknowledgement', filed)).errorMsg).toBe('OK');
    expect(unreadableTables(folder)).toContain('pin_codes.json');
    openLog(join(folder, 'program.log'))('subject', 'entry');
    // The links for a draft, for new files and for the log all lead to this file, so a write
    // through one of them would show.
    expect(readFileSync(own, 'utf8')).toBe('untouched');
    // The folder is shared, and the last test expects banks.json to be the only unreadable table.
    rmSync(join(folder, 'pin_codes.json'));
  },
);

test('a full disk is told as such, and takes nothing from what was stored', async () => {
  await ask('/saveDraft', draft);
  // The endpoints were given this same store object, so the replaced method reaches them. The
  // error handler turns the code ENOSPC into 507.
  vi.spyOn(store, 'save').mockImplementationOnce(() => {
    throw Object.assign(new Error('no space left on device'), { code: 'ENOSPC' });
  });
  expect(await ask('/saveDraft', { ...draft, data: 'x2' })).toMatchObject({ status: 507 });
});

test('no answer is kept by a browser or shown in a frame, pages send to the portal alone, and only a return may be large', async () => {
  // Includes addresses that end in an error, because the headers are set in the first hook, before
  // a request can fail.
  for (const url of ['/', '/getDraft', '/nowhere', '/assets/json/banks.json']) {
    const { headers } = await app.inject({ url, headers: ours });
    expect(headers['cache-control'], url).toBe('no-store');
    expect(headers['content-security-policy'], url).toBe(
      "connect-src 'self' https://portal.example; frame-ancestors 'none'",
    );
  }
  // Two million characters exceed Fastify's default limit of 1 MiB, but not the 64 MiB for whole
  // returns.
  const data = 'x'.repeat(2_000_000);
  expect((await ask('/saveDraft', { ...draft, data })).status).toBe(200);
  expect((await ask('/getDraft', { data })).status).toBe(413);
});

test('keeps acknowledgements by return, the newest last', async () => {
  const acknowledgement = {
    Ack_number: '123',
    loginpan: 'AAAPA1234A',
    ...name,
    itrType: 'itr7',
    transactionNo: 'T1',
  };
  await ask('/saveAcknowledgement', acknowledgement);
  expect((await ask('/getAcknowledgement', { ...name, itrType: 'itr7' })).data).toEqual([
    { ...acknowledgement, filedAt: expect.any(String) },
  ]);
  expect((await ask('/getAcknowledgement', { ...name, itrType: 'itr5' })).data).toEqual([]);
  // Makes the first acknowledgement older. By number, 045 would come before 123, so the expected
  // order can only come from the time.
  utimesSync(join(records, '123.acknowledgement'), 1, 1);
  await ask('/saveAcknowledgement', { ...acknowledgement, Ack_number: '045' });
  // The same acknowledgement number doesn't mark another return as filed.
  await ask('/saveAcknowledgement', { ...acknowledgement, pan: 'AAATB1234B', transactionNo: 'T2' });
  const { data } = await ask('/getAcknowledgement', name);
  expect(data.map(({ Ack_number }: typeof acknowledgement) => Ack_number)).toEqual(['123', '045']);
  await ask('/deleteAckRecord', acknowledgement);
  expect((await ask('/getAcknowledgement', name)).data).toHaveLength(1);
});

test('tells the window when the last changes before its closing are stored', async () => {
  await ask('/saveDraft', draft);
  // The mock is created once for all tests, so an earlier request with ?closing could spoil both
  // counts.
  expect(changesSaved).not.toHaveBeenCalled();
  await ask('/saveDraft?closing', draft);
  expect(changesSaved).toHaveBeenCalledOnce();
});

test('a page without a WebSocket misses no message, and is there until it has been silent for long', async () => {
  // Replaces only these two functions. The others stay real, so that injected requests can still
  // finish.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const missed = async () =>
    (await app.inject({ url: '/shell/missed', headers: { ...ours, 'x-page': 'page' } })).json();
  expect(await missed()).toEqual([{ message: 'unknown_page', details: [] }]);
  vi.advanceTimersByTime(61_000);
  // Sent after 61 seconds of silence, and still kept for the page until it asks.
  shell.send('reload');
  expect(await missed()).toEqual([{ message: 'reload', details: [] }]);
  vi.advanceTimersByTime(61_000);
  // After the last request, the page still counts as there at 61 seconds, but no longer at 122.
  expect(shell.isThere('page')).toBe(true);
  vi.advanceTimersByTime(61_000);
  expect(shell.isThere('page')).toBe(false);
  vi.useRealTimers();
});

test("the user's own code table takes the place of the program's, if it can be read", async () => {
  const get = async () =>
    (await app.inject({ url: '/assets/json/banks.json', headers: { host: address } })).json();
  // The same folder serves as screensFolder and tablesFolder: the program's table lies in
  // assets/json, the user's own directly in the folder.
  mkdirSync(join(folder, 'assets', 'json'), { recursive: true });
  writeFileSync(join(folder, 'assets', 'json', 'banks.json'), '{"SBIN":"ours"}');
  expect(await get()).toEqual({ SBIN: 'ours' });
  writeFileSync(join(folder, 'banks.json'), '{"SBIN":"theirs"}');
  expect(await get()).toEqual({ SBIN: 'theirs' });
  // Cut off, not an object, a list, and a value that isn't text. The table is read again for each
  // request, so no restart is needed between them.
  for (const damaged of ['{"SBIN":', 'null', '["SBIN"]', '{"SBIN":{}}']) {
    writeFileSync(join(folder, 'banks.json'), damaged);
    expect(await get(), damaged).toEqual({ SBIN: 'ours' });
    expect(unreadableTables(folder)).toEqual(['banks.json']);
  }
});
