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
 * Reads a regular file. A data folder copied from elsewhere could contain a named pipe, and reading that would block
 * the program.
 */
export function readPlainFile(file: string): Buffer {
  if (!statSync(file).isFile()) throw new Error(`${file} is no plain file.`);
  return readFileSync(file);
}

/**
 * Writes a file that only the user can read. After a power failure the file has either the old or the new content,
 * never a part. A symbolic link in its place is replaced, and the target of the link stays unchanged. `keepOld` is
 * called when the new content is on the disk, just before it replaces the old one.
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
    // On a full disk the incomplete file would only take up more space.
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
    // Some file systems have no hard links.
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
