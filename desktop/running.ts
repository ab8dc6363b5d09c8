import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { writePrivateFile } from './private-file';

/** Where the running program is reached and with what secret; only the user can read it. */
interface RunningProgram {
  port: number;
  key: string;
}

const runningFile = (dataFolder: string) => join(dataFolder, 'running.json');

export const noteRunning = (dataFolder: string, program: RunningProgram) =>
  writePrivateFile(runningFile(dataFolder), JSON.stringify(program));

export const forgetRunning = (dataFolder: string) => rmSync(runningFile(dataFolder), { force: true });

/** The secret of a run whose pages may still be open. The next run takes it over, so that they can store their answers. */
export const keyOfLastRun = (dataFolder: string) => readRunning(dataFolder)?.key;

function readRunning(dataFolder: string): RunningProgram | undefined {
  try {
    return JSON.parse(readFileSync(runningFile(dataFolder), 'utf8'));
  } catch {
    return undefined;
  }
}

export const pageAddress = ({ port, key }: RunningProgram) => `http://127.0.0.1:${port}/#key=${key}`;

/** Brings up the program that already runs on this data folder and says how, or gives nothing if none does. */
export async function bringUpRunning(dataFolder: string): Promise<string | undefined> {
  const program = readRunning(dataFolder);
  if (!program) return undefined;
  try {
    const reply = await fetch(`http://127.0.0.1:${program.port}/shell/show`, {
      method: 'POST',
      headers: { 'x-run-key': program.key },
      signal: AbortSignal.timeout(5000),
    });
    if (!reply.ok) return undefined;
    const { data: hasWindow } = (await reply.json()) as { data: boolean };
    return hasWindow
      ? 'The program is running already: its window is in front now.'
      : `The program is running already at ${pageAddress(program)}`;
  } catch {
    return undefined;
  }
}
