import { heard } from '../../../engine/members';
import type { ecb } from '@noble/ciphers/aes.js';
import { fromBase64, toBase64 } from '../platform/base64';
import { environment } from '../platform/environment';

const utf8 = new TextEncoder();

let aes: typeof ecb;

/**
 * The cipher computes large tables when its module is loaded, so it comes with the part of the program that opens
 * returns.
 */
export const setCipher = (cipher: typeof ecb) => void (aes = cipher);

// Existing records are encrypted with AES-128 in ECB mode, without a salt. The format has to stay; the key differs for
// each installation.
const cipher = () => aes(utf8.encode(environment.draftKey));

export const encryptText = (text: string): string => toBase64(cipher().encrypt(utf8.encode(text)));

/** Encrypts a value as JSON. Throws if it has none: undefined, for example, or a function. */
export const encryptUsingAES256 = heard((value: unknown): string => {
  const json = JSON.stringify(value) as string | undefined;
  if (json === undefined) throw new TypeError('The value has no JSON form.');
  return encryptText(json);
});

/** Decrypts a JSON text. Throws if the text is damaged or was encrypted with another key. */
export const decryptUsingAES256 = heard((text: string): string =>
  new TextDecoder('utf-8', { fatal: true }).decode(cipher().decrypt(fromBase64(text))),
);
