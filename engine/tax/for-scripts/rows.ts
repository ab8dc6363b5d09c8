import type { Row } from '../../context';
import { looselyEqual } from '../../numbers';

/** All rows except one, which is given by its position or by "#" and its id. */
export const otherRows = (rows: Row[], position: unknown): Row[] =>
  typeof position === 'string' && position.startsWith('#')
    ? rows.filter((row) => !looselyEqual(row._index, position.slice(1)))
    : rows.filter((_, i) => !looselyEqual(i, position));

export const hasRepeats = (values: unknown[]): boolean => new Set(values).size < values.length;
