/*
 * Bundles the main process and gives a test functions to start it as a child process, talk to it
 * and clean up after it. Every start uses the same port and, unless the test overrides it, the
 * same data folder, so that a later start finds what an earlier one has saved. The children that
 * have not exited yet are kept in one set, which the cleanup goes through.
 */
import { buildSync } from 'esbuild';
import { spawn, type ChildProcess } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { WebSocket } from 'ws';
import { freePort } from './free-port';
import { within } from './within';

/** Builds the main process for a test, and returns functions to start it with its own port and data folder. */
export async function testProgram() {
  const folder = mkdtempSync(join(tmpdir(), 'itr7-desk-'));
  const dist = join(import.meta.dirname, '..', 'dist');
  mkdirSync(dist, { recursive: true });
  // Each call gets a build folder of its own, so that tests that run at the same time don't
  // overwrite each other's bundles.
  const built = mkdtempSync(join(dist, 'test-'));
  // An ES module has no `require`, but bundled CommonJS code may call it at run time, so the
  // banner defines one.
  buildSync({
    entryPoints: ['main.ts', 'program.ts'].map((file) => join(import.meta.dirname, file)),
    outdir: built,
    bundle: true,
    platform: 'node',
    format: 'esm',
    banner: {
      js: `import { createRequire as requireFrom } from 'node:module'; const require = requireFrom(import.meta.url);`,
    },
  });
  const port = await freePort();
  const started = new Set<ChildProcess>();

  /** Starts the program, or another build of it; `nextLine` returns its output line by line. */
  async function start(
    environment: Record<string, string> = { ITR7_DESK_WINDOW: 'none' },
    main = join(built, 'main.js'),
  ) {
    // Apart from PATH, nothing is inherited from the test's own environment. The argument is
    // spread last, so that a test can replace the data folder or the port too.
    const child = spawn(process.execPath, [main], {
      env: {
        PATH: process.env['PATH'],
        ITR7_DESK_DATA: join(folder, 'data'),
        ITR7_DESK_PORT: String(port),
        ITR7_DESK_SCREENS: folder,
        ...environment,
      },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    started.add(child);
    // Listening starts right after the spawn, so that an early exit isn't missed. The promise
    // gives the exit code and the signal, for example [0, null] for an orderly end.
    const ended = once(child, 'exit').finally(() => started.delete(child));
    const lines = createInterface(child.stdout)[Symbol.asyncIterator]();
    // Once the output has ended, this returns the text "undefined" and doesn't throw.
    const nextLine = async () => String((await within('the program says something', lines.next())).value);
    return { child, ended, nextLine };
  }

  return {
    folder,
    built,
    dataFolder: join(folder, 'data'),
    address: `http://127.0.0.1:${port}`,
    start,
    /** Connects to the main process as an open page does, and receives its messages. */
    async listen(key: string) {
      const address = `ws://127.0.0.1:${port}/shell/messages`;
      // The key travels as a second subprotocol. It is percent-encoded because the names of
      // subprotocols allow only some characters.
      const messages = new WebSocket(address, ['page', encodeURIComponent(key)]);
      const heard: unknown[] = [];
      // This listener is added before the wait for "open", so that a message sent right after the
      // connection is made is heard too.
      messages.on('message', (text) => heard.push(JSON.parse(String(text))));
      await once(messages, 'open');
      return { heard, ended: once(messages, 'close') };
    },
    remove() {
      // The children are killed first, because a running one could still write into the folders.
      // The kill isn't awaited, hence the retries below.
      started.forEach((child) => child.kill('SIGKILL'));
      for (const used of [built, folder]) rmSync(used, { recursive: true, force: true, maxRetries: 10 });
    },
  };
}

export const keyIn = (line: string) => line.split('#key=')[1] ?? '';
