import { appendFileSync, lstatSync, renameSync } from 'node:fs';

const fileLimit = 1_000_000;
const entryLimit = 4_000;

export type Log = (subject: string, value: unknown) => void;

/**
 * Opens the log. When the file is full, it is renamed to `….old`, which replaces the previous one, and a new file
 * begins. Secrets and encrypted data are not logged.
 */
export function openLog(file: string): Log {
  return (subject, value) => {
    const entry = `${new Date().toISOString()} ${subject} ${withoutSecrets(value).slice(0, entryLimit)}\n`;
    try {
      const found = lstatSync(file, { throwIfNoEntry: false });
      // If the log were a symbolic link, the program would write into another file of the user, so a link is renamed,
      // too.
      if (found && (!found.isFile() || found.size > fileLimit)) renameSync(file, `${file}.old`);
      appendFileSync(file, entry, { mode: 0o600 });
    } catch (error) {
      console.error('The log could not be written:', (error as Error).message);
    }
  };
}

const secretName = /pass|otp|token|secret|key|cookie|authorization/i;
const encodedText = /[\w+/=-]{40,}/g;

function withoutSecrets(value: unknown): string {
  const readable = value instanceof Error ? { message: value.message, stack: value.stack } : value;
  const text = JSON.stringify(readable, (name, part) => (secretName.test(name) ? '…' : part)) ?? '';
  return text.replace(encodedText, '…');
}
