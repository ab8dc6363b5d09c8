import type { FormData, Row } from './context';
import type { RuleValidation } from './rule-data';

/**
 * Where a record keeps what its user has called right: of each warning a print of its sentence, with its amounts, and of the
 * answer at which it stands. Once any of it is another, so is the print, and the warning speaks again.
 */
export const SAID_RIGHT = 'saidRight';
export const saidRightIn = (record: Row) => (record[SAID_RIGHT] ?? []) as string[];

/** What a message names of the return or of the row, by key. */
export function valuesNamedIn({ message }: RuleValidation, fd: FormData, row: Row): Row | undefined {
  const keys = Array.from(message.matchAll(/\{(\w+)\}/g), ([, key]) => key);
  if (keys.length > 0) return Object.fromEntries(keys.map((key) => [key, row[key] ?? fd[key]]));
}

/** Nothing and 0 say the same. */
const emptyIfZero = (value: unknown) => (Number(value ?? 0) === 0 ? '' : String(value));

/** Two hashes in one: a long sentence in thousands of rows takes no more room than a short one. */
function hashOf(text: string): string {
  let [one, other] = [0x811c9dc5, 0x9e3779b9];
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i);
    one = Math.imul(one ^ code, 0x01000193);
    other = Math.imul(other ^ code, 0x85ebca6b) ^ (other >>> 15);
  }
  return [one, other].map((hash) => (hash >>> 0).toString(36)).join('');
}

/** The print of a warning at a field, with the values that its sentence names in their order. */
export const fingerprintOf = (id: string, message: string, answer: unknown, named: unknown[] = []) =>
  hashOf([id, message, ...[answer, ...named].map(emptyIfZero)].join('\n'));

/** How the record of a warning knows it once its user has called it right, and whether he has. */
export interface WarningStatus extends Pick<RuleValidation, 'mayBe'> {
  print: string;
  isRight: boolean;
}

/** A warning as it is said of an answer, with what it names, in a record together with those around it. */
export function warningStatus(
  { message, mayBe }: RuleValidation,
  id: string,
  answer: unknown,
  named: Row = {},
  record: Row,
): WarningStatus {
  const print = fingerprintOf(id, message, answer, Object.values(named));
  return { print, isRight: saidRightIn(record).includes(print), mayBe };
}

/** For formulas: whether the user has called a warning right as it stands. Another one may wait for that. */
export const isSaidRight = (prints: string[] | null, ...warning: Parameters<typeof fingerprintOf>) =>
  !!prints?.includes(fingerprintOf(...warning));
