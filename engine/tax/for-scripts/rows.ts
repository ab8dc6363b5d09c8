import type { Row } from '../../context';
import { looselyEqual } from '../../numbers';

/** All rows except the one at a position, or the one with a row marker ("#" and its id). */
export const otherRows = (rows: Row[], position: unknown): Row[] =>
  typeof position === 'string' && position.startsWith('#')
    ? rows.filter((row) => !looselyEqual(row._index, position.slice(1)))
    : rows.filter((_, i) => !looselyEqual(i, position));

export const hasRepeats = (values: unknown[]): boolean => new Set(values).size < values.length;
