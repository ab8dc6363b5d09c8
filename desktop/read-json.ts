import { readFileSync } from 'node:fs';

/** The content of a JSON file that people write; some editors begin it with a byte-order mark. */
export const readJson = (file: string): unknown =>
  JSON.parse(readFileSync(file, 'utf8').replace(/^\uFEFF/, ''));
