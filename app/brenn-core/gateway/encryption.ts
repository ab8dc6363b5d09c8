import { ecb } from '@noble/ciphers/aes';
import { hmac } from '@noble/hashes/hmac';
import { sha256 } from '@noble/hashes/sha2';
import { environment } from '../environment';
import { fromBase64, toBase64 } from '../base64';

const utf8 = new TextEncoder();

// Stored records were written so: AES-128 block by block, without a salt. The format stays, the key is each
// installation's own.
const cipher = () => ecb(utf8.encode(environment.draftKey));

export const encryptUsingAES256 = (value: unknown): string =>
  toBase64(cipher().encrypt(utf8.encode(JSON.stringify(value))));

/** The JSON text that was encrypted; it fails on a text that is damaged or was made under another key. */
export const decryptUsingAES256 = (text: string): string =>
  new TextDecoder('utf-8', { fatal: true }).decode(cipher().decrypt(fromBase64(text)));

/** A keyed digest of a value's JSON text, passed through `itrloop` more rounds. */
export function generateHashForString(content: unknown, itrloop: number, key: string): string {
  if (itrloop < 0) throw new RangeError('A digest takes at least one round.');
  const round = (bytes: Uint8Array) => hmac(sha256, utf8.encode(key), bytes);
  let digest = round(utf8.encode(JSON.stringify(content)));
  for (let i = 0; i < itrloop; i++) digest = round(digest);
  return toBase64(digest);
}
