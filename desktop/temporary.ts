import { createHash } from 'node:crypto';
import { mkdtempSync, readdirSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { ownFolder } from './year';

/** Programs of other years or with other data folders have theirs at the same place. */
const beginningOf = (dataFolder: string) =>
  `itr7-desk-${createHash('sha256').update(ownFolder(dataFolder)).digest('hex').slice(0, 12)}-`;

/** A new folder for what nobody needs after its use, such as the browser that prints a return. */
export const temporaryFolder = (dataFolder: string) => mkdtempSync(join(tmpdir(), beginningOf(dataFolder)));

/** Removes what a killed run has left: it may tell of a return. */
export function removeLeftovers(dataFolder: string): void {
  for (const name of readdirSync(tmpdir()))
    if (name.startsWith(beginningOf(dataFolder)))
      rmSync(join(tmpdir(), name), { recursive: true, force: true, maxRetries: 5 });
}
