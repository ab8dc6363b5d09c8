import type { Row } from './context';
import { isGiven } from './form-data';

/** What formulas proposed, by key, in the return and in each row: a value that still agrees with it is no answer. */
export const PROPOSALS = 'proposals';
export const proposalsOf = (record: Row) => (record[PROPOSALS] ?? {}) as Row;

/** Whether nobody has said what a record holds there: a formula gave it. */
export const isProposed = (record: Row, key: string) =>
  isGiven(record[key]) && record[key] === proposalsOf(record)[key];
