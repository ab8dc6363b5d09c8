import { createHmac, randomBytes } from 'node:crypto';
import { realpathSync } from 'node:fs';
import { unlink } from 'node:fs/promises';
import { join } from 'node:path';
import { readPlainFile, writePrivateFile } from './private-file';
import { ownFolder } from './year';

/**
 * The port of the running program, and the secret by which later starts and open pages recognise it. The secret itself
 * is never sent: the program proves with an HMAC that it knows the secret, and derives the key of each run from it.
 */
interface RunningProgram {
  port: number;
  secret: string;
}

const runningFile = (dataFolder: string) => join(ownFolder(dataFolder), 'running.json');

/**
 * The real path of the data folder. It is stored in running.json, so that a program started on a copy of the folder
 * does not mistake the running program for its own.
 */
const placeOf = (dataFolder: string) => realpathSync.native(dataFolder);

function readRunning(dataFolder: string): Partial<RunningProgram> {
  try {
    const { folder, ...program } = JSON.parse(readPlainFile(runningFile(dataFolder)).toString());
    return folder === placeOf(dataFolder) ? program : {};
  } catch {
    return {};
  }
}

/**
 * Removes the browser's lock files from a copied data folder. They name the browser of the original folder, which would
 * otherwise open our window.
 */
export async function removeCopiedLinks(dataFolder: string): Promise<void> {
  if (readRunning(dataFolder).secret) return;
  const links = ['SingletonCookie', 'SingletonLock', 'SingletonSocket'];
  await Promise.all(
    links.map((link) => unlink(join(ownFolder(dataFolder), 'browser', link)).catch(() => undefined)),
  );
}

export const secretOf = (dataFolder: string) =>
  readRunning(dataFolder).secret ?? randomBytes(32).toString('base64');

/**
 * Stores the port and the secret, so that later starts find this program. On a full disk this throws an error, and
 * later starts do not find it.
 */
export function noteRunning(dataFolder: string, program: RunningProgram): void {
  const { port, secret } = readRunning(dataFolder);
  if (port !== program.port || secret !== program.secret)
    writePrivateFile(runningFile(dataFolder), JSON.stringify({ folder: placeOf(dataFolder), ...program }));
}

const keyed = (secret: string, text: string) => createHmac('sha256', secret).update(text).digest('base64');
const keyOfRun = (secret: string, run: string) => keyed(secret, `key ${run}`);
// The proof includes the port: otherwise a program on another port could ask for a proof here and present it as its
// own.
const proofOf = ({ port, secret }: RunningProgram, run: string, nonce: string) =>
  keyed(secret, `proof ${port} ${run} ${nonce}`);

export type Run = ReturnType<typeof beginRun>;

export function beginRun(program: RunningProgram) {
  const run = randomBytes(16).toString('hex');
  return {
    key: keyOfRun(program.secret, run),
    /** Returns the id of the run, and a proof by which clients that know the secret recognise the real program. */
    prove: (nonce: string) => ({ run, proof: proofOf(program, run, nonce) }),
  };
}

export const pageAddress = (port: number, key: string) => `http://127.0.0.1:${port}/#key=${key}`;

/**
 * Shows the window of the program that already runs on this data folder. Returns a message for the terminal, or
 * undefined if none is running.
 */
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
    // Read again: if the other program was just starting, its secret was not stored yet at the first reading. A program
    // that answers has stored its secret.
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
