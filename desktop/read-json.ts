import { readPlainFile } from './private-file';

/** Reads a JSON file that users may have edited; some editors add a byte order mark at its beginning. */
export const readJson = (file: string): unknown =>
  JSON.parse(
    readPlainFile(file)
      .toString()
      .replace(/^\uFEFF/, ''),
  );
