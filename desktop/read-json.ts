import { readPlainFile } from './private-file';

/** The content of a JSON file that people write; some editors begin it with a byte-order mark. */
export const readJson = (file: string): unknown =>
  JSON.parse(
    readPlainFile(file)
      .toString()
      .replace(/^\uFEFF/, ''),
  );
