import type { Row } from './context';
import { isGiven } from './form-data';

/** What formulas proposed, by key, in the return and in each row: a value that still agrees with it is no answer. */
export const PROPOSALS = 'proposals';
export const proposalsOf = (record: Row) => (record[PROPOSALS] ?? {}) as Row;

/** What changes in a record beside an answer of its user, so that it is his, also where it is what was proposed. */
export function asAnswered(record: Row, key: string): Row | undefined {
  const proposals = proposalsOf(record);
  return isGiven(proposals[key]) ? { [PROPOSALS]: { ...proposals, [key]: null } } : undefined;
}

/** Whether nobody has said what a record holds there: a formula gave it. */
export const isProposed = (record: Row, key: string) =>
  isGiven(record[key]) && record[key] === proposalsOf(record)[key];
