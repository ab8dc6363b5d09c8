import type { FormData, Row } from './context';
import type { RuleValidation } from './rule-data';

/**
 * The key under which the return or a row keeps the warnings that the user has confirmed as right. Each is stored as a
 * fingerprint of the message, the amounts that it mentions or compares, and the answer. As soon as one of these changes,
 * the fingerprint no longer fits, and the warning is shown again.
 */
export const SAID_RIGHT = 'saidRight';
export const saidRightIn = (record: Row) => (record[SAID_RIGHT] ?? []) as string[];

/**
 * The values of the fields that a message mentions, and of those that its warning compares, by key. Each is read from
 * the row or, if the row lacks it, from the return.
 */
export function valuesNamedIn(
  { message, compared = [] }: RuleValidation,
  fd: FormData,
  row: Row,
): Row | undefined {
  const keys = [...Array.from(message.matchAll(/\{(\w+)\}/g), ([, key]) => key), ...compared];
  if (keys.length > 0) return Object.fromEntries(keys.map((key) => [key, row[key] ?? fd[key]]));
}

/** Converts 0 to an empty text, so that an empty field and a 0 give the same fingerprint. */
const emptyIfZero = (value: unknown) => (Number(value ?? 0) === 0 ? '' : String(value));

/**
 * A short hash, so that confirmed warnings take little room even in thousands of rows. It consists of two hashes to
 * avoid collisions.
 */
function hashOf(text: string): string {
  let [one, other] = [0x811c9dc5, 0x9e3779b9];
  for (let i = 0; i < text.length; i++) {
    const code = text.charCodeAt(i);
    one = Math.imul(one ^ code, 0x01000193);
    other = Math.imul(other ^ code, 0x85ebca6b) ^ (other >>> 15);
  }
  return [one, other].map((hash) => (hash >>> 0).toString(36)).join('');
}

/**
 * The fingerprint of a warning on an answer. `named` are the values that the message mentions, in the order of the
 * message, and those that the warning compares.
 */
export const fingerprintOf = (id: string, message: string, answer: unknown, named: unknown[] = []) =>
  hashOf([id, message, ...[answer, ...named].map(emptyIfZero)].join('\n'));

/** The fingerprint of a warning, and whether the user has confirmed it as right. */
export interface WarningStatus extends Pick<RuleValidation, 'causes'> {
  print: string;
  isRight: boolean;
}

/**
 * The status of a warning on an answer. `named` comes from `valuesNamedIn`, `record` has the confirmed warnings.
 */
export function warningStatus(
  { message, causes }: RuleValidation,
  id: string,
  answer: unknown,
  named: Row = {},
  record: Row,
): WarningStatus {
  const print = fingerprintOf(id, message, answer, Object.values(named));
  return { print, isRight: saidRightIn(record).includes(print), causes };
}

/**
 * Whether the user has confirmed a warning with its present amounts. Formulas use this to show another warning only
 * afterwards.
 */
export const isSaidRight = (prints: string[] | null, ...warning: Parameters<typeof fingerprintOf>) =>
  !!prints?.includes(fingerprintOf(...warning));
