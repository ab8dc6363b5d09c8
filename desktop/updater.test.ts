/*
 * Runs the updater against a local HTTP server whose files each test can replace. The first test
 * calls the updater in this process with forged, damaged and unsuitable updates, and expects a
 * reason for each and nothing on the disk. The second goes the whole way with real child
 * processes: it finds an update, installs it, restarts, and starts again after the folder of
 * versions was tampered with. Both rely on the setup, which builds the program and signs a copy of
 * it under a higher version number.
 */
import { createHash, generateKeyPairSync, sign } from 'node:crypto';
import { once } from 'node:events';
import {
  appendFileSync,
  cpSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  writeFileSync,
} from 'node:fs';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { version } from '../package.json';
import type { Settings } from './settings';
import { openShell } from './shell';
import { keyIn, testProgram } from './test-program';
import { packUpdate } from './update-package';
import { createUpdater } from './updater';
import { versionsFolder } from './versions';

const { publicKey, privateKey } = generateKeyPairSync('ed25519');
const updateKey = publicKey.export({ format: 'der', type: 'spki' }).toString('base64');
/**
 * Must be higher than the version in package.json, or the updater would refuse it as not newer.
 */
const newer = '99.0.0';
let program: Awaited<ReturnType<typeof testProgram>>;
let server: Server;
let updates: string;
/** The files at the address for updates. */
let offered: Record<string, Buffer> = {};
let genuine: Record<string, Buffer>;

beforeAll(async () => {
  program = await testProgram();
  server = createServer((request, response) => {
    // The path without its slash is the key, so "/latest.json" finds "latest.json". A name that
    // isn't offered gives a 404.
    const file = offered[request.url!.slice(1)];
    response.writeHead(file ? 200 : 404).end(file);
  }).listen(0, '127.0.0.1');
  await once(server, 'listening');
  updates = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
  // The built copy stays in the program's folder under its version number, where the first test
  // packs it again with other keys and versions.
  genuine = packUpdate(builtAs(newer), newer, privateKey);
});
afterAll(() => {
  server.close();
  program.remove();
});
// Each test begins with a fresh copy, because the first one replaces the offered files.
beforeEach(() => void (offered = { ...genuine }));

/** Builds the program with another version number. */
function builtAs(name: string): string {
  const folder = join(program.folder, name);
  cpSync(program.built, join(folder, 'desktop'), { recursive: true });
  const file = join(folder, 'desktop', 'program.js');
  // The version is a constant in the bundled program.js. If that text weren't found, the copy
  // would silently keep the old number, and the second test would fail at its check of the running
  // version.
  writeFileSync(file, readFileSync(file, 'utf8').replace(`version = "${version}"`, `version = "${name}"`));
  // Packing reads both the "desktop" and the "screens" folder, and would throw if one were absent.
  mkdirSync(join(folder, 'screens'));
  writeFileSync(join(folder, 'screens', 'index.html'), '');
  return folder;
}

/** A correctly signed update with any files, unlike those that our build creates. */
function handMade(files: [path: string, content: string][]): Record<string, Buffer> {
  // Size, hash and signature all fit the content, so that only the checks on the paths or the
  // writing of the files can refuse it.
  const content = gzipSync(JSON.stringify(files));
  const digest = createHash('sha256').update(content).digest('hex');
  const manifest = JSON.stringify({ version: newer, file: 'x', size: content.length, sha256: digest });
  const signature = sign(null, Buffer.from(manifest), privateKey).toString('base64');
  return { x: content, 'latest.json': Buffer.from(JSON.stringify({ manifest, signature })) };
}

test('a forged, a cut or an older update changes nothing, and the screens hear why', async () => {
  const stranger = generateKeyPairSync('ed25519').privateKey;
  const folder = join(program.folder, newer);
  const file = `${newer}.package`;
  // Each case gets past the checks before the one it is meant for. A changed manifest fails at the
  // signature. A cut or zeroed package isn't too long, so only the hash reveals it, while one
  // extra byte exceeds the signed size during the download. "0.9.0" is too old, and "../../99.0.0"
  // is not of the form digits.digits.digits, so both are refused before any package is fetched.
  const bad: [Record<string, Buffer>, RegExp][] = [
    [packUpdate(folder, newer, stranger), /signature/],
    [
      { ...genuine, 'latest.json': Buffer.from(genuine['latest.json']!.toString().replace(newer, '99.0.1')) },
      /signature/,
    ],
    [{ ...genuine, [file]: genuine[file]!.subarray(0, 5000) }, /whole/],
    [{ ...genuine, [file]: Buffer.concat([genuine[file]!, Buffer.from('x')]) }, /larger/],
    [{ ...genuine, [file]: Buffer.from(genuine[file]!).fill(0, 100, 200) }, /whole/],
    [packUpdate(folder, '0.9.0', privateKey), /no newer/],
    [packUpdate(folder, '../../99.0.0', privateKey), /no newer/],
    [handMade([['desktop/../../../settings.json', '']]), /outside/],
    [handMade([['settings.json', '']]), /outside/],
    // Unpacking fails in the middle, as on a full disk.
    [
      handMade([
        ['desktop/program.js', ''],
        ['desktop/program.js/more', ''],
      ]),
      /EEXIST|ENOTDIR/,
    ],
    [{}, /404/],
  ];
  const send = vi.fn();
  const restart = vi.fn();
  // The updater reads only these three settings.
  const settings = { dataFolder: program.folder, updates, updateKey } as Settings;
  const updater = createUpdater({
    settings,
    version,
    shell: { ...openShell(), send },
    log: vi.fn(),
    restart,
  });
  for (const [files, reason] of bad) {
    offered = files;
    updater.update();
    // `update` returns at once and may send progress first, so the last message is polled until it
    // is the failure.
    await expect.poll(() => send.mock.lastCall).toEqual(['update_failed', expect.stringMatching(reason)]);
    // Without the reset, the failure of this case could satisfy the next one, as several expect
    // the same reason.
    send.mockReset();
  }
  expect(restart).not.toHaveBeenCalled();
  // The case that fails in the middle has created the folder of versions, so an empty list also
  // shows that its ".new" folder was deleted again.
  expect(readdirSync(versionsFolder(program.folder))).toEqual([]);
});

test('an update is downloaded, started in place of the old version, and stays', async () => {
  const environment = {
    ITR7_DESK_WINDOW: 'none',
    ITR7_DESK_UPDATES: updates,
    ITR7_DESK_UPDATE_KEY: updateKey,
  };
  const ask = async (path: string, key: string, method = 'POST') =>
    fetch(program.address + path, { method, headers: { 'x-run-key': key } });
  const runningVersion = async (key: string) => (await (await ask('/version', key, 'GET')).json()).version;

  const running = await program.start(environment);
  const key = keyIn(await running.nextLine());
  expect(await (await ask('/shell/look_for_update', key)).json()).toMatchObject({
    data: { status: 'available', version: newer },
  });
  const { heard, ended } = await program.listen(key);
  await ask('/shell/restart_app', key);
  // The connection closes when the old version stops, so all of its messages have arrived by now.
  await ended;
  const size = genuine[`${newer}.package`]!.length;
  // The last chunk is reported however soon it follows the one before, so the progress ends at
  // exactly 100%.
  expect(heard.at(-2)).toEqual({
    message: 'download-progress',
    details: [size, '100%', expect.any(Number), '0 s', size],
  });
  expect(heard.at(-1)).toEqual({ message: 'update_downloaded', details: [] });
  // The new version writes to the output of the same child process, so its key is in the next line
  // there.
  expect(await runningVersion(keyIn(await running.nextLine()))).toBe(newer);
  running.child.kill('SIGTERM');
  expect(await running.ended).toEqual([0, null]);

  // A version whose unpacking was interrupted by a power failure, and one that is not signed.
  const versions = join(program.dataFolder, 'versions');
  mkdirSync(join(versions, '99.1.0.new'));
  // The signature in this copy is valid, but its manifest says 99.0.0 while the folder is called
  // 99.2.0, and the two must agree.
  cpSync(join(versions, newer), join(versions, '99.2.0'), { recursive: true });
  // "notes" is not a version number, so the cleanup must leave it, whereas "99.1.0.new" counts as
  // an incomplete download.
  const own = join(versions, 'notes');
  mkdirSync(own);
  const again = await program.start(environment);
  expect(await runningVersion(keyIn(await again.nextLine()))).toBe(newer);
  expect([join(versions, '99.1.0.new'), own].map(existsSync)).toEqual([false, true]);
  again.child.kill('SIGTERM');
  await again.ended;

  // The semicolon leaves the program runnable, so only the comparison with the signed package can
  // notice it. The installed version then starts instead.
  appendFileSync(join(versions, newer, 'desktop', 'program.js'), ';');
  const last = await program.start(environment);
  expect(await runningVersion(keyIn(await last.nextLine()))).toBe(version);
  last.child.kill('SIGTERM');
  await last.ended;
});
