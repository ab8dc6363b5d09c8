import type { ReturnContext, Row } from './context';
import { bare, findOnce } from './counts';

/** The column in which Schedule K has the number of a person, of which Part A takes any kind. */
export const columnOfNumber = (number: unknown) => {
  if (/^[A-Z]{5}\d{4}[A-Z]$/.test(String(number))) return 'PAN';
  return /^\d{12}$/.test(String(number)) ? 'AadhaarCardNo' : undefined;
};

/**
 * By what Part A and Schedule K know a person. Who has one of these in both is one person: the same PAN or Aadhaar number, and
 * where either row has none, the name.
 */
export function marksInPartA({ Name, IDCode }: Row): string[] {
  const column = columnOfNumber(IDCode);
  return [...(column ? [`${column} ${IDCode}`] : []), `${column} of ${bare(Name)}`];
}
export const marksInK = (person: Row): string[] =>
  ['PAN', 'AadhaarCardNo', undefined].map((column) =>
    column && person[column] ? `${column} ${person[column]}` : `${column} of ${bare(person.Name)}`,
  );

/** Whether one of the rows has a name. */
export const isNamedIn = (rows: Row[], name: unknown): boolean =>
  rows.some(({ Name }) => bare(Name) === bare(name));

/** Whether Part A names a person of Schedule K, given its rows with the columns of names and of numbers. */
export function isNamedInPartA(
  context: ReturnContext,
  rows: Row[],
  [name, number]: string[],
  Name: unknown,
  PAN: unknown,
  AadhaarCardNo: unknown,
): boolean {
  const marks = findOnce(
    context,
    rows,
    'persons',
    () => new Set(rows.flatMap((row) => marksInPartA({ Name: row[name], IDCode: row[number] }))),
  );
  return marksInK({ Name, PAN, AadhaarCardNo }).some((mark) => marks.has(mark));
}
