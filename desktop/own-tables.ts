import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { readJson } from './read-json';

const isText = (value: unknown) => typeof value === 'string';
const isTextByCode = (table: unknown) =>
  typeof table === 'object' && !!table && !Array.isArray(table) && Object.values(table).every(isText);
const isListOfSecurities = (table: unknown) =>
  Array.isArray(table) && table.every((row) => isText(row?.isin_cd) && isText(row?.isin_desc));

/** The code tables that users can replace with files of their own, each with a function that checks the format. */
const tables: Record<string, (table: unknown) => boolean> = {
  'pin_codes.json': isTextByCode,
  'banks.json': isTextByCode,
  'isin.json': isListOfSecurities,
};
export const tableNames = Object.keys(tables);

/** The user's file for a code table; undefined if there is none or its format is wrong. */
export function ownTable(folder: string, name: string): unknown {
  try {
    const table = readJson(join(folder, name));
    return tables[name]!(table) ? table : undefined;
  } catch {
    return undefined;
  }
}

/** Files of the user that are ignored because they can't be read or have the wrong format. */
export const unreadableTables = (folder: string) =>
  tableNames.filter((name) => existsSync(join(folder, name)) && !ownTable(folder, name));
