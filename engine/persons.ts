import type { Row } from './context';
import { bare } from './counts';

/** The column in which Schedule K has the number of a person, of which Part A takes any kind. */
export const columnOfNumber = (number: unknown) => {
  if (/^[A-Z]{5}\d{4}[A-Z]$/.test(String(number))) return 'PAN';
  return /^\d{12}$/.test(String(number)) ? 'AadhaarCardNo' : undefined;
};

/** Whoever has one PAN or Aadhaar number in both is one person; where either row has none, the name decides. */
export function isSamePerson(inPartA: Row, inK: Row): boolean {
  const number = inK[columnOfNumber(inPartA.IDCode) ?? ''];
  return number ? number === inPartA.IDCode : bare(inPartA.Name) === bare(inK.Name);
}

/** Whether one of these rows of Part A names a person of Schedule K. */
export const isNamedIn = (rows: Row[], Name: unknown, PAN: unknown, AadhaarCardNo: unknown): boolean =>
  rows.some((row) => isSamePerson(row, { Name, PAN, AadhaarCardNo }));
