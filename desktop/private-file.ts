import {
  closeSync,
  existsSync,
  fsyncSync,
  linkSync,
  openSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { dirname } from 'node:path';

/** The content of a file. A named pipe, which a folder from elsewhere may hold, would keep the program waiting. */
export function readPlainFile(file: string): Buffer {
  if (!statSync(file).isFile()) throw new Error(`${file} is no plain file.`);
  return readFileSync(file);
}

/**
 * Writes a file that only the user can read; after a power cut it holds the old text or the new one, whole. A link in
 * its place gives way to it, and what the link leads to stays as it is. `keepOld` is called before the new text, which is on
 * the disk by then, replaces the old one.
 */
export function writePrivateFile(file: string, text: string, keepOld = () => {}): void {
  const draft = `${file}.new`;
  rmSync(draft, { force: true });
  try {
    const handle = openSync(draft, 'wx', 0o600);
    try {
      writeFileSync(handle, text);
      fsyncSync(handle);
    } finally {
      closeSync(handle);
    }
    keepOld();
    renameSync(draft, file);
  } catch (error) {
    // What a full disk has taken of it would only keep the disk full.
    rmSync(draft, { force: true });
    throw error;
  }
  syncFolder(dirname(file));
}

/** Makes a file that only the user can read. Where another program was first, what that has written stays. */
export function makePrivateFile(file: string, text: string): void {
  const own = `${file}.${process.pid}`;
  writePrivateFile(own, text);
  try {
    linkSync(own, file);
  } catch {
    // Not every disk has links.
    if (!existsSync(file)) renameSync(own, file);
  }
  rmSync(own, { force: true });
  syncFolder(dirname(file));
}

/** Brings the names of a folder's files to the disk. Windows does it by itself. */
export function syncFolder(folder: string): void {
  if (process.platform === 'win32') return;
  const handle = openSync(folder, 'r');
  try {
    fsyncSync(handle);
  } finally {
    closeSync(handle);
  }
}
