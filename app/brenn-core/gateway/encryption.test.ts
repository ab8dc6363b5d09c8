// @vitest-environment happy-dom
import { createCipheriv, createHmac } from 'node:crypto';
import { beforeEach, expect, test } from 'vitest';
import '../service-invoker';
import { environment } from '../platform/environment';
import { generateHashForString } from '../platform/digests';
import { decryptUsingAES256, encryptUsingAES256 } from './encryption';

// The key has exactly 16 bytes, as AES-128 requires. It is set before each test because a later
// one replaces it.
beforeEach(() => (environment.draftKey = 'sixteen letters.'));

test('records are AES-128 in blocks, filled up and written in Base64', () => {
  // The name takes several bytes per letter in UTF-8, and `absent` is dropped by `JSON.stringify`.
  const value = { name: 'न्यास', list: [1, null, ''], absent: undefined };
  const cipher = createCipheriv('aes-128-ecb', environment.draftKey, null);
  const expected = cipher.update(JSON.stringify(value), 'utf8', 'base64') + cipher.final('base64');
  expect(encryptUsingAES256(value)).toBe(expected);
  expect(decryptUsingAES256(expected)).toBe(JSON.stringify(value));
  // `{}` is 2 bytes, filled up to one block of 16, which gives 24 characters in Base64.
  expect(encryptUsingAES256({})).toHaveLength(24);
  // With its quotes the text is exactly 16 bytes, so a whole block of padding follows: 32 bytes,
  // 44 characters.
  expect(encryptUsingAES256('fourteen chars')).toHaveLength(44);
});

test.each([undefined, () => {}])('%o has no JSON form and is not encrypted', (value) => {
  expect(() => encryptUsingAES256(value)).toThrow();
});

test('a damaged record, or one of another key, is not read', () => {
  const text = encryptUsingAES256({ itrType: 'itr7' });
  expect(() => decryptUsingAES256('no Base64!')).toThrow();
  // 20 characters decode to 15 bytes, which is not a whole block.
  expect(() => decryptUsingAES256(text.slice(0, 20))).toThrow();
  environment.draftKey = 'another key 1234';
  expect(() => decryptUsingAES256(text)).toThrow();
});

test('a digest goes through one round more than asked', () => {
  // Returns raw bytes, since the next round takes these and not their Base64 text.
  const round = (data: string | Buffer) => createHmac('sha256', 'key').update(data).digest();
  // The string is hashed as JSON, quotes included.
  expect(generateHashForString('abc', 0, 'key')).toBe(round('"abc"').toString('base64'));
  expect(generateHashForString('abc', 1, 'key')).toBe(round(round('"abc"')).toString('base64'));
  expect(() => generateHashForString('abc', -1, 'key')).toThrow();
});
