import { createCipheriv, createDecipheriv, createHash, randomBytes } from 'node:crypto';
import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { makePrivateFile, readPlainFile } from './private-file';
import type { Settings } from './settings';
import type { Store } from './store';

const ownKey = 'draft.key';

// Line breaks are removed, since a text editor may have added one at the end of the file.
const readKey = (file: string) =>
  readPlainFile(file)
    .toString('latin1')
    .replace(/[\r\n]+$/, '');
const isKey = (text: string) => /^[\x20-\x7e]{16}$/.test(text);

/** All keys in the data folder. Unreadable key files are skipped, so that the others still work. */
const keysIn = (dataFolder: string) =>
  readdirSync(dataFolder)
    .filter((name) => name.endsWith('.key'))
    .flatMap((name) => {
      try {
        return readKey(join(dataFolder, name));
      } catch {
        return [];
      }
    })
    .filter(isKey);

/**
 * Saves a copy of the key under a name made from its hash. If the files of another data folder are copied into this
 * one, they overwrite draft.key, but not this copy.
 */
export function keepSpareKey(dataFolder: string): void {
  const file = join(dataFolder, ownKey);
  if (!existsSync(file)) return;
  const key = readKey(file);
  const mark = createHash('sha256').update(key).digest('hex').slice(0, 8);
  const spare = join(dataFolder, `draft-${mark}.key`);
  if (!existsSync(spare)) makePrivateFile(spare, key);
}

interface OpenedRecords {
  draftKey: string;
  /**
   * The PANs of returns that can't be decrypted, for example because they were copied from another data folder
   * without its key.
   */
  lockedReturns: string[];
}

/**
 * Finds the key that encrypts the stored records: the configured one, or else the key of this installation, which is
 * created at the first start. A configured key that opens none of the existing records is refused, because the old and
 * the new records would then need different keys.
 */
export function openRecords({ dataFolder, draftKey: configured }: Settings, store: Store): OpenedRecords {
  const file = join(dataFolder, ownKey);
  const records = store.encryptedStarts();
  if (!configured && !existsSync(file)) {
    const spare = keysIn(dataFolder).find((key) => records.some((record) => opens(key, record)));
    makePrivateFile(file, spare ?? randomBytes(12).toString('base64'));
  }
  const source = configured ? 'The configured key' : `The key in ${file}`;
  const draftKey = configured || readKey(file);
  if (!isKey(draftKey)) throw new Error(`${source} must be 16 ASCII characters.`);
  const encrypted = records.filter(({ text }) => /^[a-z\d+/]{24}$/i.test(text));
  const foreign = encrypted.filter((record) => !opens(draftKey, record));
  // The configured key may be a wrong one, so existing records are not re-encrypted with it.
  const locked = configured ? foreign : withoutAdopted(foreign, draftKey, keysIn(dataFolder), store);
  if (configured && locked.length > 0 && locked.length === encrypted.length)
    throw new Error(
      `${source} is not the one that your returns were stored with. Give back the earlier key. The returns stay as they are.`,
    );
  return { draftKey, lockedReturns: [...new Set(locked.map(({ pan }) => pan))] };
}

type EncryptedStart = ReturnType<Store['encryptedStarts']>[number];

/** Whether a key decrypts a record: the plain text of each record is JSON that begins with `{"`. */
function opens(key: string, { text }: EncryptedStart): boolean {
  const block = Buffer.from(text, 'base64').subarray(0, 16);
  const cipher = createDecipheriv('aes-128-ecb', key, null).setAutoPadding(false);
  return cipher.update(block).toString('latin1').startsWith('{"');
}

/**
 * Re-encrypts records from another data folder with our key, if the key of that folder was copied with them. Returns
 * the records for which no key was found.
 */
function withoutAdopted(
  foreign: EncryptedStart[],
  ours: string,
  keys: string[],
  store: Store,
): EncryptedStart[] {
  return foreign.filter((record) => {
    const theirs = keys.find((key) => opens(key, record));
    if (!theirs) return true;
    try {
      store.rewriteData(record.file, (data) => reencrypted(data, theirs, ours));
      return false;
    } catch {
      return true;
    }
  });
}

function reencrypted(data: string, theirs: string, ours: string): string {
  const reader = createDecipheriv('aes-128-ecb', theirs, null);
  const text = reader.update(data, 'base64', 'utf8') + reader.final('utf8');
  JSON.parse(text);
  const writer = createCipheriv('aes-128-ecb', ours, null);
  return writer.update(text, 'utf8', 'base64') + writer.final('base64');
}
