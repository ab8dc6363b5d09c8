/*
 * Checks which key openRecords settles on and what becomes of returns that were encrypted with
 * another one. Each test gets an empty data folder and plays through starts of the program: it
 * saves returns under chosen keys, changes the key files, and opens the records again. The store
 * is opened anew each time, so results pass from one step to the next only through the files.
 */
import { createCipheriv } from 'node:crypto';
import { mkdtempSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { keepSpareKey, openRecords } from './draft-key';
import { makePrivateFile } from './private-file';
import type { Settings } from './settings';
import { openStore } from './store';

let dataFolder: string;
let file: string;
beforeEach(() => {
  dataFolder = mkdtempSync(join(tmpdir(), 'draft-key-'));
  file = join(dataFolder, 'draft.key');
});
afterEach(() => rmSync(dataFolder, { recursive: true }));

const store = () => openStore(join(dataFolder, 'records'));
const open = (draftKey = '') => openRecords({ dataFolder, draftKey } as Settings, store());
const read = (draftKey?: string) => open(draftKey).draftKey;

/**
 * Encrypts directly with the given key instead of the installation's, so a test can make returns
 * that seem to come from another folder. AES-128 needs exactly 16 bytes, which is why all keys
 * here have 16 characters.
 */
function save(pan: string, key: string) {
  const cipher = createCipheriv('aes-128-ecb', key, null);
  const data = cipher.update('{"itrType":"itr7"}', 'utf8', 'base64') + cipher.final('base64');
  store().save('draft', { pan, assessmentYear: '2024', itrType: 'itr7', fullName: '', data });
}

test('an installation makes its own key once, and an editor may end its line', () => {
  const key = read();
  writeFileSync(file, `${key}\r\n`);
  save('AAATA1111A', key);
  expect(read()).toBe(key);
  expect(read(key)).toBe(key);
  writeFileSync(file, 'short');
  expect(() => read()).toThrow('16 ASCII characters');
});

test('of two programs that make the key at once, the first has made it for both', () => {
  // The second call must neither replace the first key nor leave a temporary file behind.
  for (const key of ['the key of first', 'another key 1234']) makePrivateFile(file, key);
  expect(read()).toBe('the key of first');
  expect(readdirSync(dataFolder)).toEqual(['draft.key']);
});

test('a configured key that opens no return is refused, and damage to one return says nothing about the key', () => {
  const key = read();
  save('AAATA1111A', key);
  expect(() => read('another key 1234')).toThrow('not the one that your returns were stored with');
  // "damaged" is not the 24 base64 characters that an encrypted start has, so this record counts
  // neither as locked nor as a sign of a wrong key.
  writeFileSync(join(dataFolder, 'records', 'AAATA2222A_2024_itr7.draft'), 'damaged');
  expect(open(key)).toEqual({ draftKey: key, lockedReturns: [] });
});

test.each([
  ['before the first start', () => {}],
  ['once the program has its key', () => void read()],
])('returns that come alone and without their key, %s, are told', (_when, begin) => {
  begin();
  save('AAATA1111A', 'another key 1234');
  const { draftKey, lockedReturns } = open();
  expect(lockedReturns).toEqual(['AAATA1111A']);
  // Keeps the new key under a second name. The file is overwritten below, and AAATA2222A could not
  // be opened without this copy.
  keepSpareKey(dataFolder);
  save('AAATA2222A', draftKey);

  // If the user replaces the new key by his own one, no return is lost either.
  writeFileSync(file, 'another key 1234');
  expect(open()).toEqual({ draftKey: 'another key 1234', lockedReturns: [] });
});

test('returns copied from another folder are told, and open once the key of that folder lies beside ours', () => {
  const key = read();
  save('AAATA1111A', key);
  save('AAATA2222A', 'another key 1234');
  const saved = () => store().list('draft', { pan: 'AAATA2222A' });
  const before = saved();
  expect(open()).toEqual({ draftKey: key, lockedReturns: ['AAATA2222A'] });

  writeFileSync(join(dataFolder, 'office.key'), 'another key 1234\n');
  expect(open().lockedReturns).toEqual([]);
  // The return must open without the other key now, which proves that it was re-encrypted with
  // ours and not merely read.
  rmSync(join(dataFolder, 'office.key'));
  expect(open().lockedReturns).toEqual([]);
  expect(saved()).toEqual(before);
});

test('returns outlive the copy of another folder over theirs, and the loss of their key', () => {
  save('AAATA1111A', read());
  keepSpareKey(dataFolder);
  writeFileSync(file, 'another key 1234');
  save('AAATA2222A', 'another key 1234');
  expect(() => read('a configured key')).toThrow('not the one');
  // AAATA1111A was stored with the first key, which survives only as the spare copy. It is found
  // there, and the return moves to the key now in the file.
  expect(open()).toEqual({ draftKey: 'another key 1234', lockedReturns: [] });
  keepSpareKey(dataFolder);
  rmSync(file);
  // With the key file gone, the spare that opens a stored return becomes the key again, instead of
  // a random new one.
  expect(open()).toEqual({ draftKey: 'another key 1234', lockedReturns: [] });
});
