import type { ReturnContext, Row } from './context';
import { comparable, cachedForRows } from './counts';

/** The column in which Schedule K has the number of a person, of which Part A takes any kind. */
export const columnOfIdNumber = (number: unknown) => {
  if (/^[A-Z]{5}\d{4}[A-Z]$/.test(String(number))) return 'PAN';
  return /^\d{12}$/.test(String(number)) ? 'AadhaarCardNo' : undefined;
};

/**
 * By what Part A and Schedule K know a person. Who has one of these in both is one person: the same PAN or Aadhaar number, and
 * where either row has none, the name.
 */
export function identitiesInPartA({ Name, IDCode }: Row): string[] {
  const column = columnOfIdNumber(IDCode);
  return [...(column ? [`${column} ${IDCode}`] : []), `${column} of ${comparable(Name)}`];
}
export const identitiesInScheduleK = (person: Row): string[] =>
  ['PAN', 'AadhaarCardNo', undefined].map((column) =>
    column && person[column] ? `${column} ${person[column]}` : `${column} of ${comparable(person.Name)}`,
  );

/** Whether one of the rows has a name. */
export const isNamedIn = (rows: Row[], name: unknown): boolean =>
  rows.some(({ Name }) => comparable(Name) === comparable(name));

/** Whether Part A names a person of Schedule K, given its rows with the columns of names and of numbers. */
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
