import { buildSync } from 'esbuild';
import { spawn, type ChildProcess } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { createServer, type AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createInterface } from 'node:readline';

/** Builds the main process for a test and gives what starts it: with a port and a data folder of its own. */
export async function testProgram() {
  const folder = mkdtempSync(join(tmpdir(), 'itr7-desk-'));
  const dist = join(import.meta.dirname, '..', 'dist');
  mkdirSync(dist, { recursive: true });
  const built = mkdtempSync(join(dist, 'test-'));
  buildSync({
    entryPoints: [join(import.meta.dirname, 'main.ts')],
    outdir: built,
    bundle: true,
    packages: 'external',
    platform: 'node',
    format: 'esm',
  });
  const port = await freePort();
  const started = new Set<ChildProcess>();

  /** Starts it and gives the first line that it says. */
  async function start(environment: Record<string, string> = { ITR7_DESK_WINDOW: 'none' }) {
    const child = spawn(process.execPath, [join(built, 'main.js')], {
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
    const ended = once(child, 'exit').finally(() => started.delete(child));
    const said = once(createInterface(child.stdout), 'line').then(([line]) => String(line));
    return { child, ended, said };
  }

  return {
    folder,
    dataFolder: join(folder, 'data'),
    address: `http://127.0.0.1:${port}`,
    start,
    remove() {
      started.forEach((child) => child.kill('SIGKILL'));
      for (const used of [built, folder]) rmSync(used, { recursive: true, force: true, maxRetries: 10 });
    },
  };
}

export const keyIn = (line: string) => line.split('#key=')[1] ?? '';

export async function freePort(): Promise<number> {
  const server = createServer().listen(0, '127.0.0.1');
  await once(server, 'listening');
  const { port } = server.address() as AddressInfo;
  server.close();
  return port;
}
