import { randomBytes } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { writePrivateFile } from './private-file';

/** The key of the stored drafts: the configured one, else this installation's own, made at its first start. */
export function readDraftKey(dataFolder: string, configured: string): string {
  const key = configured || ownKey(join(dataFolder, 'draft.key'));
  if (/^[\x20-\x7e]{16}$/.test(key)) return key;
  throw new Error('The key of the stored drafts must be 16 ASCII characters.');
}

function ownKey(file: string): string {
  if (!existsSync(file)) writePrivateFile(file, randomBytes(12).toString('base64'));
  return readFileSync(file, 'utf8');
}
