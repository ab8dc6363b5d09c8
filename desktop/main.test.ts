/*
 * Runs the desktop program as real child processes and checks from outside, through its first
 * output line, exit codes, HTTP replies and files, how it behaves when killed, started twice,
 * copied or impersonated. One test program is set up for the whole file, so the tests share its
 * data folder and address, and each must end its processes before the next one starts. Each run
 * prints a line from which the tests take its key, and requests carry that key in a header.
 */
import { once } from 'node:events';
import {
  chmodSync,
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { createServer } from 'node:http';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { ASSESSMENT_YEAR } from '../law/year';
import { freePort } from './free-port';
import { temporaryFolder } from './temporary';
import { keyIn, testProgram } from './test-program';

let program: Awaited<ReturnType<typeof testProgram>>;
// Vitest treats a function returned from beforeAll as a teardown, so void keeps the assigned value
// from being returned.
beforeAll(async () => void (program = await testProgram()));
afterAll(() => program.remove());

/**
 * The presence of a body decides the method. An empty object counts as one, so '/getDraft' with {}
 * is a POST, while '/settings' without it is a GET.
 */
async function ask(key: string, path: string, body?: object) {
  const reply = await fetch(program.address + path, {
    method: body ? 'POST' : 'GET',
    headers: { 'x-run-key': key, 'x-page': 'page', ...(body && { 'content-type': 'application/json' }) },
    body: body && JSON.stringify(body),
  });
  return reply.json();
}

test('a kill in the middle of saves loses no draft that was reported as saved', async () => {
  const pans = ['AAATA1111A', 'AAATA2222A', 'AAATA3333A'];
  const stored = new Map<string, number>();
  // Large drafts make each save take longer, so a kill is more likely to hit one halfway.
  const filling = '.'.repeat(300_000);
  let version = 0;
  for (let round = 0; round < 6; round++) {
    const { child, ended, nextLine } = await program.start();
    const key = keyIn(await nextLine());
    for (const { id, pan } of (await ask(key, '/getDraft', {})).data) {
      const [{ formdata }] = (await ask(key, `/getById/${id}`)).data;
      expect(formdata).toHaveLength(filling.length + 8);
      // The stored version may be newer than the last confirmed one, because a save can be
      // complete when the kill cuts off its reply. It must never be older.
      expect(Number(formdata.slice(0, 8)), pan).toBeGreaterThanOrEqual(stored.get(pan) ?? 0);
    }
    // The loop above sees only the drafts that are listed, so one that vanished entirely shows up
    // only in this count.
    expect((await ask(key, '/getDraft', {})).data.length).toBeGreaterThanOrEqual(stored.size);

    // Each round kills the program during one of the saves, while others are still running.
    let savesLeft = 3 + Math.random() * 10;
    const saveOn = async (pan: string) => {
      while (!child.killed) {
        const mine = ++version;
        const data = String(mine).padStart(8, '0') + filling;
        await ask(key, '/saveDraft', { pan, assessmentYear: '2024', itrType: 'itr7', data });
        // Recorded only after the reply, so the map holds what the program has confirmed, not what
        // was merely sent.
        stored.set(pan, mine);
        // The three loops share this counter. Starting at 3.4, it falls to 2.4, 1.4, 0.4 and -0.6,
        // so the fourth confirmed save triggers the kill.
        if (--savesLeft < 0) child.kill('SIGKILL');
      }
    };
    const saving = pans.map((pan) =>
      saveOn(pan).catch((error) => {
        // Requests cut off by the kill are expected to fail. A failure before it is a real error.
        if (!child.killed) throw error;
      }),
    );
    await Promise.all([ended, ...saving]);
  }
  // Without this, the test could pass although some return was never saved.
  expect([...stored.keys()].sort()).toEqual(pans);
});

test('what a killed print has left is gone after the next start, but not what another program needs', async () => {
  const [left, others] = [program.dataFolder, 'another'].map(temporaryFolder);
  writeFileSync(join(left!, 'page'), 'AAATA1234A');
  const { child, ended, nextLine } = await program.start();
  await nextLine();
  // Checked once the first line is out, so the removal must be done by the time the program
  // announces itself.
  expect([left!, others!].map(existsSync)).toEqual([false, true]);
  rmSync(others!, { recursive: true });
  child.kill('SIGTERM');
  await ended;
});

test('two starts at once end in one program, and its files are for the user alone', async () => {
  const starts = [await program.start(), await program.start()];
  const [key, other] = await Promise.all(starts.map(async ({ nextLine }) => keyIn(await nextLine())));
  expect(key).toHaveLength(44);
  expect(other).toBe(key);
  // Either process may turn out to be the surplus one, so the one that ends first is taken as the
  // second.
  const second = await Promise.race(starts.map((start) => start.ended.then(() => start)));
  expect(await second.ended).toEqual([0, null]);
  const first = starts.find((start) => start !== second)!;

  const { draftKey } = await ask(key!, '/settings');
  expect(draftKey).toHaveLength(16);
  // The mask covers the permissions of group and others: 0o600 gives 0, but 0o644 gives 0o044 and
  // fails. Windows has no such permission bits.
  if (process.platform !== 'win32')
    for (const name of ['.', ...readdirSync(program.dataFolder, { recursive: true, encoding: 'utf8' })])
      expect(statSync(join(program.dataFolder, name)).mode & 0o077, name).toBe(0);

  // Messages that arrive between the last poll of a page and its WebSocket are kept for the WebSocket.
  const reload = { message: 'reload', details: [] };
  await ask(key!, '/shell/missed');
  await ask(key!, '/shell/reload', {});
  const { heard } = await program.listen(key!);
  // Delivery is asynchronous, hence the polling. The exact comparison also fails if a message
  // arrives twice.
  await expect.poll(() => heard).toEqual([reload]);
  await ask(key!, '/shell/reload', {});
  await expect.poll(() => heard).toEqual([reload, reload]);

  await ask(key!, '/apiLogs', {
    response: { password: 'hidden', note: 'seen', data: 'A'.repeat(100), draftKey },
  });
  const map = { version: 3, sources: ['../../app/home/list.tsx'], names: [], mappings: ';EAKA' };
  mkdirSync(join(program.folder, 'assets'));
  writeFileSync(join(program.folder, 'assets', 'mapped.js.map'), JSON.stringify(map));
  writeFileSync(join(program.folder, 'assets', 'damaged.js.map'), '{');
  // In order: a place with a mapping, one without, one whose map is broken JSON, and one that has
  // no map.
  const places = ['mapped.js:2:9', 'mapped.js:1:1', 'damaged.js:2:9', 'missing.js:2:9'];
  const stack = places.map((place) => `at show (${program.address}/assets/${place})`).join(' ');
  expect(await ask(key!, '/apiLogs', { response: stack })).toEqual({ errorMsg: 'OK' });

  first.child.kill('SIGTERM');
  expect(await first.ended).toEqual([0, null]);
  const log = readFileSync(join(program.dataFolder, 'program.log'), 'utf8');
  expect(log).toContain('seen');
  // Only the first place is translated to its source. The other three must stand in the log
  // exactly as they were sent.
  expect(log).toContain(stack.replace(`${program.address}/assets/mapped.js:2:9`, 'home/list.tsx:6'));
  for (const secret of ['hidden', 'AAAA', draftKey]) expect(log).not.toContain(secret);
});

test('a copy of the data folder is a program of its own while the original runs', async () => {
  const original = await program.start();
  const key = keyIn(await original.nextLine());
  const copy = `${program.dataFolder} copy`;
  cpSync(program.dataFolder, copy, { recursive: true });
  // Some versions of Node.js don't copy the permissions of a folder.
  chmodSync(copy, 0o700);

  // With the port left out, the copy must fail with code 1. It may not give way quietly with code
  // 0, as a second start over the same data folder does.
  const onItsPort = await program.start({ ITR7_DESK_WINDOW: 'none', ITR7_DESK_DATA: copy });
  expect(await onItsPort.ended).toEqual([1, null]);
  const port = String(await freePort());
  const settings = { ITR7_DESK_WINDOW: 'none', ITR7_DESK_DATA: copy, ITR7_DESK_PORT: port };
  const second = await program.start(settings);
  const address = await second.nextLine();
  expect(address).toContain(`Open this address in a browser: http://127.0.0.1:${port}/`);
  expect(keyIn(address)).not.toBe(key);
  for (const { child, ended } of [second, original]) {
    child.kill('SIGTERM');
    await ended;
  }
  rmSync(copy, { recursive: true });
});

test('the program of the next year stands beside this one over the same returns, and a start finds its own', async () => {
  const next = join(program.built, 'next');
  mkdirSync(next);
  for (const file of ['main.js', 'program.js']) {
    const code = readFileSync(join(program.built, file), 'utf8');
    // Raises the year in the built code by one, which yields next year's program without another
    // build.
    writeFileSync(join(next, file), code.replace(/(ASSESSMENT_YEAR =) \d+/, `$1 ${ASSESSMENT_YEAR + 1}`));
  }
  const settings = { ITR7_DESK_WINDOW: 'none', ITR7_DESK_PORT: String(await freePort()) };
  // Kept as functions because each program is started a second time below.
  const starts = [() => program.start(), () => program.start(settings, join(next, 'main.js'))];
  const running = [];
  for (const start of starts) running.push(await start());
  const addresses = await Promise.all(
    running.map(async ({ nextLine }) => (await nextLine()).split(' ').at(-1)!),
  );
  expect(new Set(addresses).size).toBe(2);
  for (const [i, start] of starts.entries()) {
    const again = await start();
    expect(await again.nextLine()).toBe(`The program is running already at ${addresses[i]}`);
    await again.ended;
  }
  const draft = { pan: 'AAATA4444A', assessmentYear: String(ASSESSMENT_YEAR), itrType: 'itr7', data: 'x' };
  await ask(keyIn(addresses[0]!), '/saveDraft', draft);
  // The helper above sends to the first program only, so this request is written out. The part
  // before '#' already ends in a slash.
  const listed = await fetch(`${addresses[1]!.split('#')[0]}getDraft`, {
    method: 'POST',
    headers: { 'x-run-key': keyIn(addresses[1]!), 'content-type': 'application/json' },
    body: JSON.stringify({ PAN: draft.pan }),
  });
  // Earlier tests left drafts in the same folder, so the list is narrowed to this PAN.
  expect((await listed.json()).data).toHaveLength(1);
  for (const { child, ended } of running) {
    child.kill('SIGTERM');
    expect(await ended).toEqual([0, null]);
  }
});

test('who listens in the place of a killed program learns nothing, and the next run has another key', async () => {
  const killed = await program.start();
  const key = keyIn(await killed.nextLine());
  killed.child.kill('SIGKILL');
  await killed.ended;

  const heard: string[] = [];
  const stranger = createServer((request, response) => {
    heard.push(`${request.url} ${JSON.stringify(request.headers)}`);
    // Answers every request with plausible fields but an invented proof, which the starting
    // program must not accept.
    response.end(JSON.stringify({ data: true, run: 'x', proof: 'x' }));
  }).listen(Number(new URL(program.address).port), '127.0.0.1');
  await once(stranger, 'listening');
  expect(await (await program.start()).ended).toEqual([1, null]);
  stranger.closeAllConnections();
  stranger.close();
  // With no requests heard, the loop below would check nothing and still pass.
  expect(heard.length).toBeGreaterThan(0);
  for (const request of heard) {
    expect(request).toMatch(/^\/run\/\w+ /);
    // The recorded text includes the headers, so a key sent there would be found too.
    expect(request).not.toContain(key);
  }

  const next = await program.start();
  expect(keyIn(await next.nextLine())).not.toBe(key);
  expect(await ask(key, '/settings')).not.toHaveProperty('draftKey');
  next.child.kill('SIGTERM');
  await next.ended;
});
