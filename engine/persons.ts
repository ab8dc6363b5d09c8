import type { ReturnContext, Row } from './context';
import { comparable, cachedForRows } from './counts';

/**
 * The column of Schedule K in which an identity number belongs; undefined if it is neither a PAN nor an Aadhaar number.
 * Part A has a single column for all identity numbers.
 */
export const columnOfIdNumber = (number: unknown) => {
  if (/^[A-Z]{5}\d{4}[A-Z]$/.test(String(number))) return 'PAN';
  return /^\d{12}$/.test(String(number)) ? 'AadhaarCardNo' : undefined;
};

/**
 * Texts that identify a person of Part A, for comparison with those of `identitiesInScheduleK`. A common text means the
 * same PAN or Aadhaar number or, if one row lacks that number, the same name.
 */
export function identitiesInPartA({ Name, IDCode }: Row): string[] {
  const column = columnOfIdNumber(IDCode);
  return [...(column ? [`${column} ${IDCode}`] : []), `${column} of ${comparable(Name)}`];
}
export const identitiesInScheduleK = (person: Row): string[] =>
  ['PAN', 'AadhaarCardNo', undefined].map((column) =>
    column && person[column] ? `${column} ${person[column]}` : `${column} of ${comparable(person.Name)}`,
  );

export const isNamedIn = (rows: Row[], name: unknown): boolean =>
  rows.some(({ Name }) => comparable(Name) === comparable(name));

/**
 * Whether a person of Schedule K (`Name`, `PAN`, `AadhaarCardNo`) is listed in Part A. `rows` are the rows of Part A,
 * `name` and `number` the keys of its columns.
 */
export function isNamedInPartA(
  context: ReturnContext,
  rows: Row[],
  [name, number]: string[],
  Name: unknown,
  PAN: unknown,
  AadhaarCardNo: unknown,
): boolean {
  const marks = cachedForRows(
    context,
    rows,
    'persons',
    () => new Set(rows.flatMap((row) => identitiesInPartA({ Name: row[name], IDCode: row[number] }))),
  );
  return identitiesInScheduleK({ Name, PAN, AadhaarCardNo }).some((mark) => marks.has(mark));
}
