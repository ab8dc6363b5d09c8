import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { refusal } from './refusal';
import { temporaryFolder } from './temporary';

/** Prints a PDF on the default printer; throws an error with the reason if that fails. */
export async function printPdf(pdf: Buffer, dataFolder: string): Promise<void> {
  if (!pdf.subarray(0, 5).equals(Buffer.from('%PDF-'))) throw refusal(400, 'Only PDF files can be printed.');
  try {
    await (process.platform === 'win32' ? printOnWindows(pdf, dataFolder) : run('lp', ['-t', 'ITR-7'], pdf));
  } catch (error) {
    throw refusal(503, `No printer took the file: ${(error as Error).message}`);
  }
}

/**
 * Windows prints a PDF with the program that opens PDF files. The path is passed as an environment variable, so that
 * it can't change the command.
 */
async function printOnWindows(pdf: Buffer, dataFolder: string): Promise<void> {
  const folder = temporaryFolder(dataFolder);
  const file = join(folder, 'ITR-7.pdf');
  await writeFile(file, pdf);
  const command = 'Start-Process -FilePath $env:PDF_TO_PRINT -Verb Print -Wait';
  await run('powershell.exe', ['-NoProfile', '-NonInteractive', '-Command', command], undefined, {
    PDF_TO_PRINT: file,
  }).finally(() => rm(folder, { recursive: true, force: true, maxRetries: 5 }));
}

async function run(command: string, options: string[], input?: Buffer, variables?: object): Promise<void> {
  const child = spawn(command, options, {
    stdio: ['pipe', 'ignore', 'pipe'],
    env: { ...process.env, ...variables },
  });
  let complaint = '';
  child.stderr.setEncoding('utf8').on('data', (text) => (complaint += text));
  child.stdin.on('error', () => undefined).end(input);
  const [code] = await once(child, 'close');
  if (code !== 0) throw new Error(complaint.trim() || `${command} ended with ${code}.`);
}
