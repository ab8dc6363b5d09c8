import { createHash } from 'node:crypto';
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { ownFolder } from './year';

/**
 * The prefix for the names of our temporary folders. It contains a hash of the data folder, because programs of other
 * years or with other data folders use the same place.
 */
const beginningOf = (dataFolder: string) =>
  `itr7-desk-${createHash('sha256').update(ownFolder(dataFolder)).digest('hex').slice(0, 12)}-`;

/** Creates a folder for temporary files, such as the profile of the browser that makes a PDF. */
export const temporaryFolder = (dataFolder: string) => mkdtempSync(join(tmpdir(), beginningOf(dataFolder)));

/** Removes temporary folders of a program that was killed, because they may contain data of a return. */
export function removeLeftovers(dataFolder: string): void {
  for (const name of readdirSync(tmpdir()))
    if (name.startsWith(beginningOf(dataFolder)))
      rmSync(join(tmpdir(), name), { recursive: true, force: true, maxRetries: 5 });
}
