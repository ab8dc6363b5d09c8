import type { ReturnContext, Row } from './context';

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

/** Values as one text; nothing agrees with nothing, and with 0. */
const joined = (values: unknown[]) => values.map((value) => value || 0).join('\n');

/** How many rows hold these values in these columns. */
export function countLike(context: ReturnContext, rows: Row[], columns: string[], values: unknown[]): number {
  const cellsOf = (row: Row) => joined(columns.map((column) => row[column]));
  return countsOf(context, rows, `like ${columns}`, cellsOf).get(joined(values)) ?? 0;
}
