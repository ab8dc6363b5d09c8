import type { Row } from './context';
import { isGiven } from './form-data';

/**
 * The key under which the return and each row keep the values that formulas proposed. A field whose value equals its
 * proposal was not answered by the user.
 */
export const PROPOSALS = 'proposals';
export const proposalsOf = (record: Row) => (record[PROPOSALS] ?? {}) as Row;

/**
 * Returns the change that marks a value as the user's own answer, even if it equals the proposal. Returns undefined if
 * nothing was proposed.
 */
export function asAnswered(record: Row, key: string): Row | undefined {
  const proposals = proposalsOf(record);
  return isGiven(proposals[key]) ? { [PROPOSALS]: { ...proposals, [key]: null } } : undefined;
}

/** Whether a value was proposed by a formula and not changed by the user. */
export const isProposed = (record: Row, key: string) =>
  isGiven(record[key]) && record[key] === proposalsOf(record)[key];
