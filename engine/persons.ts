import type { ReturnContext, Row } from './context';
import { comparable, cachedForRows } from './counts';

/** The column of Schedule K for an identity number. Part A has one column for PAN, Aadhaar and all other numbers. */
export const columnOfIdNumber = (number: unknown) => {
  if (/^[A-Z]{5}\d{4}[A-Z]$/.test(String(number))) return 'PAN';
  return /^\d{12}$/.test(String(number)) ? 'AadhaarCardNo' : undefined;
};

/**
 * Keys that identify a person in Part A; `identitiesInScheduleK` gives those in Schedule K. Rows with a common key are
 * the same person: they have the same PAN or Aadhaar number or, if either row lacks it, the same name.
 */
export function identitiesInPartA({ Name, IDCode }: Row): string[] {
  const column = columnOfIdNumber(IDCode);
  return [...(column ? [`${column} ${IDCode}`] : []), `${column} of ${comparable(Name)}`];
}
export const identitiesInScheduleK = (person: Row): string[] =>
  ['PAN', 'AadhaarCardNo', undefined].map((column) =>
    column && person[column] ? `${column} ${person[column]}` : `${column} of ${comparable(person.Name)}`,
  );

/** Whether one of the rows has this name. */
export const isNamedIn = (rows: Row[], name: unknown): boolean =>
  rows.some(({ Name }) => comparable(Name) === comparable(name));

/**
 * Whether Part A names a person of Schedule K. The rows are those of Part A, followed by their columns for name and
 * number.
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
