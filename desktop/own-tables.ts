import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { readJson } from './read-json';

const isText = (value: unknown) => typeof value === 'string';
const isTextByCode = (table: unknown) =>
  typeof table === 'object' && !!table && !Array.isArray(table) && Object.values(table).every(isText);
const isListOfSecurities = (table: unknown) =>
  Array.isArray(table) && table.every((row) => isText(row?.isin_cd) && isText(row?.isin_desc));

/** The lists of the program in whose place the user can put his own, and what each must be. */
const tables: Record<string, (table: unknown) => boolean> = {
  'pin_codes.json': isTextByCode,
  'banks.json': isTextByCode,
  'isin.json': isListOfSecurities,
};
export const tableNames = Object.keys(tables);

/** The user's own list, if there is one that can be read. */
export function ownTable(folder: string, name: string): unknown {
  try {
    const table = readJson(join(folder, name));
    return tables[name]!(table) ? table : undefined;
  } catch {
    return undefined;
  }
}

/** The user's own lists in whose place the program goes on to use its own. */
export const unreadableTables = (folder: string) =>
  tableNames.filter((name) => existsSync(join(folder, name)) && !ownTable(folder, name));
