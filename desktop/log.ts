import { appendFileSync, lstatSync, renameSync } from 'node:fs';

const fileLimit = 1_000_000;
const entryLimit = 4_000;

export type Log = (subject: string, value: unknown) => void;

/** A log that keeps its newest entries (the file and the one before it) and no secret or encrypted text. */
export function openLog(file: string): Log {
  return (subject, value) => {
    const entry = `${new Date().toISOString()} ${subject} ${withoutSecrets(value).slice(0, entryLimit)}\n`;
    try {
      const found = lstatSync(file, { throwIfNoEntry: false });
      // A link would have another file of the user's grow.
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
