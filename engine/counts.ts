import type { ReturnContext, Row } from './context';
import { sumOf } from './numbers';

/** How often each value stands in the rows, counted once for all of them while they are judged. */
export function countsOf(
  { counted }: ReturnContext,
  rows: Row[],
  name: string,
  valueOf: (row: Row) => unknown,
): Map<unknown, number> {
  const known = counted?.get(name);
  if (known?.rows === rows) return known.counts;
  const counts = new Map<unknown, number>();
  for (const row of rows) {
    const value = valueOf(row);
    counts.set(value, (counts.get(value) ?? 0) + 1);
  }
  counted?.set(name, { rows, counts });
  return counts;
}

/** Spreadsheets and copies lose zeros in front, blanks and capitals: without them a value is still the same. */
export const bare = (value: unknown) =>
  typeof value === 'string' && /^0|[\sa-z]/.test(value)
    ? value.replace(/\s/g, '').toUpperCase().replace(/^0+/, '')
    : value;

/** Values as one text; nothing agrees with nothing, and with 0. */
const joined = (values: unknown[]) => values.map((value) => bare(value) || 0).join('\n');

/** How many rows hold these values, each table in its own columns. A column that a table lacks is empty there. */
export function countLike(
  context: ReturnContext,
  tables: [rows: Row[], columns: string[]][],
  values: unknown[],
): number {
  const text = joined(values);
  const counts = tables.map(([rows, columns]) => {
    if (rows.length === 0) return 0;
    const cellsOf = (row: Row) => joined(columns.map((column) => row[column]));
    return countsOf(context, rows, `like ${columns}`, cellsOf).get(text) ?? 0;
  });
  return sumOf(counts);
}
