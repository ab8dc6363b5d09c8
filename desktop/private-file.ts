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

/**
 * Reads a regular file, and refuses anything else: a data folder copied from elsewhere could contain a named pipe, and
 * reading that would block the program.
 */
export function readPlainFile(file: string): Buffer {
  if (!statSync(file).isFile()) throw new Error(`${file} is no plain file.`);
  return readFileSync(file);
}

/**
 * Writes a file that only the user can read. After a power failure the file has either the old or the new content,
 * never a part of it. If there is a symbolic link of this name, the link is replaced and its target stays unchanged.
 * `keepOld` is called when the new content is on the disk, just before it replaces the old one.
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
    // The disk may be full, so the incomplete file is deleted.
    rmSync(draft, { force: true });
    throw error;
  }
  syncFolder(dirname(file));
}

/** Creates a file that only the user can read. If another process has created the file first, its content is kept. */
export function makePrivateFile(file: string, text: string): void {
  const own = `${file}.${process.pid}`;
  writePrivateFile(own, text);
  try {
    linkSync(own, file);
  } catch {
    // Some file systems have no hard links, so the file is renamed there.
    if (!existsSync(file)) renameSync(own, file);
  }
  rmSync(own, { force: true });
  syncFolder(dirname(file));
}

/**
 * Flushes a folder to the disk, so that new and renamed files survive a power failure. Windows does this
 * automatically.
 */
export function syncFolder(folder: string): void {
  if (process.platform === 'win32') return;
  const handle = openSync(folder, 'r');
  try {
    fsyncSync(handle);
  } finally {
    closeSync(handle);
  }
}
