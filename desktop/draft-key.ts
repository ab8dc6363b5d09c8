import { createDecipheriv, randomBytes } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { writePrivateFile } from './private-file';
import type { Settings } from './settings';
import type { Store } from './store';

/**
 * The key of the stored records: the configured one, else this installation's own, made at its first start. One that
 * opens none of them is refused: new records under it would part the store in two.
 */
export function readDraftKey({ dataFolder, draftKey: configured }: Settings, store: Store): string {
  const file = join(dataFolder, 'draft.key');
  const records = store.beginnings();
  if (!configured && !existsSync(file)) {
    if (records.length > 0)
      throw new Error(
        `The key of your returns is missing. Put the file ${file} back from your copy of the folder. The returns stay as they are.`,
      );
    writePrivateFile(file, randomBytes(12).toString('base64'));
  }
  const source = configured ? 'The configured key' : `The key in ${file}`;
  // An editor may have added the end of the line.
  const key = (configured || readFileSync(file, 'latin1')).replace(/[\r\n]+$/, '');
  if (!/^[\x20-\x7e]{16}$/.test(key)) throw new Error(`${source} must be 16 ASCII characters.`);
  const encrypted = records.filter((text) => /^[a-z\d+/]{24}$/i.test(text));
  if (encrypted.length > 0 && !encrypted.some((text) => opens(key, text)))
    throw new Error(
      `${source} is not the one that your returns were stored with. Give back the earlier key. The returns stay as they are.`,
    );
  return key;
}

/** Every record is the encrypted JSON text of an object with members. */
function opens(key: string, beginning: string): boolean {
  const block = Buffer.from(beginning, 'base64').subarray(0, 16);
  const cipher = createDecipheriv('aes-128-ecb', key, null).setAutoPadding(false);
  return cipher.update(block).toString('latin1').startsWith('{"');
}
