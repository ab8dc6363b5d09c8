import { createCipheriv, createDecipheriv, createHash, randomBytes } from 'node:crypto';
import { existsSync, readdirSync } from 'node:fs';
import { join } from 'node:path';
import { makePrivateFile, readPlainFile } from './private-file';
import type { Settings } from './settings';
import type { Store } from './store';

const ownKey = 'draft.key';

// An editor may have added the end of the line.
const readKey = (file: string) =>
  readPlainFile(file)
    .toString('latin1')
    .replace(/[\r\n]+$/, '');
const isKey = (text: string) => /^[\x20-\x7e]{16}$/.test(text);

/** One that can't be read keeps nobody from the others. */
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

/** Keeps the key under a name of its own, too: there it outlives another folder that is copied over this one. */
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
  /** The PANs of returns that were stored with another key, as those copied from another folder are. */
  lockedReturns: string[];
}

/**
 * The key of the stored records: the configured one, else this installation's own, made at its first start. A
 * configured one that opens none of them is refused: new records under it would part the store in two.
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
  // A configured key may be a mistake, and is kept nowhere: no record is put under it.
  const locked = configured ? foreign : withoutAdopted(foreign, draftKey, keysIn(dataFolder), store);
  if (configured && locked.length > 0 && locked.length === encrypted.length)
    throw new Error(
      `${source} is not the one that your returns were stored with. Give back the earlier key. The returns stay as they are.`,
    );
  return { draftKey, lockedReturns: [...new Set(locked.map(({ pan }) => pan))] };
}

type EncryptedStart = ReturnType<Store['encryptedStarts']>[number];

/** Every record is the encrypted JSON text of an object with members. */
function opens(key: string, { text }: EncryptedStart): boolean {
  const block = Buffer.from(text, 'base64').subarray(0, 16);
  const cipher = createDecipheriv('aes-128-ecb', key, null).setAutoPadding(false);
  return cipher.update(block).toString('latin1').startsWith('{"');
}

/** Brings records of another folder under our key if their own is among the keys, and gives the others. */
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
