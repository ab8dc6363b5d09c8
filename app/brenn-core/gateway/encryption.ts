import type { ecb } from '@noble/ciphers/aes.js';
import { fromBase64, toBase64 } from '../platform/base64';
import { environment } from '../platform/environment';

const utf8 = new TextEncoder();

let aes: typeof ecb;

/** The cipher computes large tables as it loads. So it comes with what opens returns, after the first screens. */
export const setCipher = (cipher: typeof ecb) => void (aes = cipher);

// Stored records were written so: AES-128 block by block, without a salt. The format stays, the key is each
// installation's own.
const cipher = () => aes(utf8.encode(environment.draftKey));

export const encryptText = (text: string): string => toBase64(cipher().encrypt(utf8.encode(text)));
export const encryptUsingAES256 = (value: unknown): string => encryptText(JSON.stringify(value));

/** The JSON text that was encrypted; it fails on a text that is damaged or was made under another key. */
export const decryptUsingAES256 = (text: string): string =>
  new TextDecoder('utf-8', { fatal: true }).decode(cipher().decrypt(fromBase64(text)));
