/*
 * Computes SHA-256 digests of text, either unkeyed as hex or keyed with HMAC as bytes or Base64.
 * The Base64 variant serializes its content as JSON first, so the order of an object's properties
 * changes the result.
 */
import { hmac } from '@noble/hashes/hmac.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { toBase64 } from './base64';

const utf8 = new TextEncoder();

export const fingerprint = (text: string): string => bytesToHex(sha256(utf8.encode(text)));

/** The HMAC of a text, hashed again for the given number of further rounds. */
export function keyedDigest(text: string, rounds: number, key: string): Uint8Array {
  if (rounds < 0) throw new RangeError('A digest takes at least one round.');
  const round = (bytes: Uint8Array) => hmac(sha256, utf8.encode(key), bytes);
  let digest = round(utf8.encode(text));
  // With `rounds` 2 the HMAC runs three times.
  for (let i = 0; i < rounds; i++) digest = round(digest);
  return digest;
}

export const generateHashForString = (content: unknown, itrloop: number, key: string): string =>
  toBase64(keyedDigest(JSON.stringify(content), itrloop, key));
