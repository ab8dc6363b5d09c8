import { createHmac, randomBytes } from 'node:crypto';
import { realpathSync } from 'node:fs';
import { unlink } from 'node:fs/promises';
import { join } from 'node:path';
import { readPlainFile, writePrivateFile } from './private-file';
import { ownFolder } from './year';

/**
 * How the starts of the program, and the pages that outlive a run, know it again. The secret itself is never sent: a
 * keyed answer proves it, and the key of each run is made from it.
 */
interface RunningProgram {
  port: number;
  secret: string;
}

const runningFile = (dataFolder: string) => join(ownFolder(dataFolder), 'running.json');

/** By this a folder is told from its copies, which hold the same note. */
const placeOf = (dataFolder: string) => realpathSync.native(dataFolder);

function readRunning(dataFolder: string): Partial<RunningProgram> {
  try {
    const { folder, ...program } = JSON.parse(readPlainFile(runningFile(dataFolder)).toString());
    return folder === placeOf(dataFolder) ? program : {};
  } catch {
    return {};
  }
}

/** A copied folder holds links by which our browser would hand its window over to the browser of the original. */
export async function removeCopiedLinks(dataFolder: string): Promise<void> {
  if (readRunning(dataFolder).secret) return;
  const links = ['SingletonCookie', 'SingletonLock', 'SingletonSocket'];
  await Promise.all(
    links.map((link) => unlink(join(ownFolder(dataFolder), 'browser', link)).catch(() => undefined)),
  );
}

export const secretOf = (dataFolder: string) =>
  readRunning(dataFolder).secret ?? randomBytes(32).toString('base64');

/** Without this note, which a full disk does not take, another start finds no running program. */
export function noteRunning(dataFolder: string, program: RunningProgram): void {
  const { port, secret } = readRunning(dataFolder);
  if (port !== program.port || secret !== program.secret)
    writePrivateFile(runningFile(dataFolder), JSON.stringify({ folder: placeOf(dataFolder), ...program }));
}

const keyed = (secret: string, text: string) => createHmac('sha256', secret).update(text).digest('base64');
const keyOfRun = (secret: string, run: string) => keyed(secret, `key ${run}`);
// With its port, so that a stranger on another one can't pass the answer on as his.
const proofOf = ({ port, secret }: RunningProgram, run: string, nonce: string) =>
  keyed(secret, `proof ${port} ${run} ${nonce}`);

export type Run = ReturnType<typeof beginRun>;

/** A new run of the program, with a key of its own. */
export function beginRun(program: RunningProgram) {
  const run = randomBytes(16).toString('hex');
  return {
    key: keyOfRun(program.secret, run),
    /** Proves to who knows the secret that this is the program, and tells of which run. */
    prove: (nonce: string) => ({ run, proof: proofOf(program, run, nonce) }),
  };
}

export const pageAddress = (port: number, key: string) => `http://127.0.0.1:${port}/#key=${key}`;

/** Brings up the program that already runs on this data folder and says how, or gives nothing if none does. */
export async function bringUpRunning(
  dataFolder: string,
  port = readRunning(dataFolder).port,
): Promise<string | undefined> {
  if (!port) return undefined;
  const ask = async <T>(path: string, options: RequestInit): Promise<T> => {
    const reply = await fetch(`http://127.0.0.1:${port}${path}`, { method: 'POST', ...options });
    if (!reply.ok) throw new Error(`${path} answered ${reply.status}.`);
    return reply.json() as Promise<T>;
  };
  try {
    const nonce = randomBytes(16).toString('hex');
    const answer = { signal: AbortSignal.timeout(5_000) };
    const { run, proof } = await ask<ReturnType<Run['prove']>>(`/run/${nonce}`, answer);
    // A program that was started a moment ago notes its secret before it answers.
    const { secret } = readRunning(dataFolder);
    if (!secret || proof !== proofOf({ port, secret }, run, nonce)) return undefined;
    const key = keyOfRun(secret, run);
    const { data: hasWindow } = await ask<{ data: boolean }>('/shell/show', {
      headers: { 'x-run-key': key },
    });
    return hasWindow
      ? 'The program is running already: its window is in front now.'
      : `The program is running already at ${pageAddress(port, key)}`;
  } catch {
    return undefined;
  }
}
