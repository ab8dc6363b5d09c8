/*
 * Starts the program with a real headless browser and looks at its window through the debugging
 * port. A small page stands in the place of the screens, so that the tests can follow the secret
 * and the saving on closing without the real ones. The tests share one program folder and one
 * browser script, and run in order: each ends its programs before the next begins, because the
 * ports are shared.
 */
import { chmodSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { freePort } from './free-port';
import { openStore } from './store';
import { testBrowser } from './test-browser';
import { testProgram } from './test-program';

/**
 * A page that behaves like the screens: it reads the secret, removes it from the address, and saves its changes when
 * it is closed.
 */
const page = `<!doctype html><title>waiting</title><input><script>
  async function begin() {
    if (location.hash) sessionStorage.runKey = location.hash.slice(5);
    if (!sessionStorage.runKey) return;
    history.replaceState(null, '', '/');
    const reply = await fetch('/version', { headers: { 'x-run-key': sessionStorage.runKey } });
    document.title = 'status ' + reply.status;
  }
  addEventListener('hashchange', begin);
  begin();
  addEventListener('beforeunload', (event) => {
    const { value } = document.querySelector('input');
    if (!value) return;
    event.preventDefault();
    fetch('/saveDraft?closing', {
      method: 'POST',
      headers: { 'x-run-key': sessionStorage.runKey, 'content-type': 'application/json' },
      body: JSON.stringify({ pan: value, assessmentYear: '2024', itrType: 'itr7', data: 'x'.repeat(3e6) }),
    });
  });
</script>`;

let program: Awaited<ReturnType<typeof testProgram>>;
let browser: Awaited<ReturnType<typeof testBrowser>>;

beforeAll(async () => {
  program = await testProgram();
  // The program is started with this folder as the place of its screens, so it serves this page.
  writeFileSync(join(program.folder, 'index.html'), page);
  browser = await testBrowser(program.folder);
});
afterAll(() => program.remove());

/**
 * Passing these settings replaces the default environment, which would turn the window off.
 */
const start = () => program.start(browser.settings);

test('the window gets the secret, keeps it over a reload, and saves before it closes', async () => {
  const running = await start();
  const { visitor, screen } = await browser.connect();
  // The page sets this title only after the program has answered a request that carried the
  // secret.
  const isReady = () => expect.poll(() => screen.title()).toBe('status 200');
  await isReady();
  // The fragment is gone from the address, so after the reload below the page can only get the
  // secret from its session storage.
  expect(screen.url()).toBe(`${program.address}/`);
  await screen.reload();
  await isReady();
  // The page saves on closing only if the field has a value.
  await screen.type('input', 'AAATA1234A');
  await visitor.close();

  // This start has no window of its own but the same port and data folder, so the line can only be
  // about the window of the first program.
  const second = await program.start();
  expect(await second.nextLine()).toContain('its window is in front');

  // The page sends about 3 MB while its window closes. The draft is found below only if the
  // program waits for that request before it exits.
  running.child.kill('SIGINT');
  expect(await running.ended).toEqual([0, null]);
  // The store is opened only after the program has ended, so that two processes don't use it at
  // once.
  const store = openStore(join(program.dataFolder, 'records'));
  expect(store.list('draft', {})).toMatchObject([{ pan: 'AAATA1234A' }]);

  const preferences = readFileSync(join(program.dataFolder, 'browser', 'Default', 'Preferences'), 'utf8');
  expect(JSON.parse(preferences)).toMatchObject({ credentials_enable_service: false });
});

test('programs that are ended while their windows load on a busy machine end in order', async () => {
  const early = join(program.folder, 'early');
  // The parent of this script is the program, so the signal reaches it just before the browser
  // starts, while it is still waiting for the window.
  const script = `#!/bin/sh\nkill -INT $PPID\nexec "${browser.settings.ITR7_DESK_BROWSER}" "$@"\n`;
  writeFileSync(early, script, { mode: 0o700 });
  const end = async (_: unknown, i: number) => {
    // The twelve programs run at the same time, so each needs its own data folder and port.
    const own = {
      ITR7_DESK_DATA: join(program.folder, `early ${i}`),
      ITR7_DESK_PORT: String(await freePort()),
    };
    return (await program.start({ ...browser.settings, ...own, ITR7_DESK_BROWSER: early })).ended;
  };
  const ends = await Promise.all(Array.from({ length: 12 }, end));
  // An orderly end is [0, null], which becomes the text "0,". Another code or a signal would add a
  // second entry to the set.
  expect(new Set(ends.map(String))).toEqual(new Set(['0,']));
});

test('a browser that never answers is given up, and the address told instead', async () => {
  const silent = join(program.folder, 'silent');
  // With `exec`, the sleeping process takes the place of the shell, so the program's child is the
  // silent "browser" itself.
  writeFileSync(silent, '#!/bin/sh\nexec sleep 100', { mode: 0o700 });
  const settings = { DISPLAY: ':0', ITR7_DESK_BROWSER: silent, ITR7_DESK_DATA: join(program.folder, 'new') };
  const running = await program.start(settings);
  expect(await running.nextLine()).toContain('Open this address in a browser');
  // The program keeps running without a window, so that the user can open the address, and has to
  // be ended here.
  running.child.kill('SIGTERM');
  expect(await running.ended).toEqual([0, null]);
});

test.each([
  ['whose data others can open', 0o755, 'Other users can open'],
  ['with a damaged key', 0o700, 'The key in'],
])('a program %s says in its window that it has not started, and why', async (what, mode, why) => {
  const data = join(program.folder, what);
  mkdirSync(data);
  // Both cases have the same short key, so only the mode of the folder decides which reason
  // appears.
  writeFileSync(join(data, 'draft.key'), 'short');
  // Set separately, because the mode of a new folder depends on the umask.
  chmodSync(data, mode);
  const running = await program.start({ ...browser.settings, ITR7_DESK_DATA: data });
  const { visitor, screen } = await browser.connect();
  await screen.getByText(`The program has not started. ${why}`).waitFor();
  // The program waits until the window with the reason is closed, and only then exits with code 1.
  await screen.close();
  await visitor.close();
  expect(await running.ended).toEqual([1, null]);
});
