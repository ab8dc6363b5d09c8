import type { ReturnContext, Row } from './context';
import { getNumber, sumOf } from './numbers';

/**
 * Caches a result over a whole table that is needed for each of its rows: without this, long tables take minutes to
 * check.
 */
export function cachedForRows<T>({ tableCache }: ReturnContext, rows: Row[], name: string, find: () => T): T {
  const known = tableCache?.get(name);
  if (known?.rows === rows) return known.answer as T;
  const answer = find();
  tableCache?.set(name, { rows, answer });
  return answer;
}

/** Counts how many rows hold each value. The result is cached, since the check of every row needs it. */
export const countsOf = (context: ReturnContext, rows: Row[], name: string, valueOf: (row: Row) => unknown) =>
  cachedForRows(context, rows, name, () => {
    const counts = new Map<unknown, number>();
    for (const row of rows) {
      const value = valueOf(row);
      counts.set(value, (counts.get(value) ?? 0) + 1);
    }
    return counts;
  });

/**
 * Removes leading zeros and blanks from a text, and converts it to capitals. Spreadsheets and copying change those, so
 * “00 12a” and “12A” count as the same value.
 */
export const comparable = (value: unknown) =>
  typeof value === 'string' && /^0|[\sa-z]/.test(value)
    ? value.replace(/\s/g, '').toUpperCase().replace(/^0+/, '')
    : value;

/** Joins values to one text, so that rows can be compared by it. Empty values and 0 count as equal. */
const comparableText = (values: unknown[]) => values.map((value) => comparable(value) || 0).join('\n');

/**
 * Counts the rows of several tables that hold the given values. Each table comes with the names of its columns for
 * these values; a column that a table lacks counts as empty.
 */
export function countLike(
  context: ReturnContext,
  tables: [rows: Row[], columns: string[]][],
  values: unknown[],
): number {
  const text = comparableText(values);
  const counts = tables.map(([rows, columns]) => {
    if (rows.length === 0) return 0;
    const cellsOf = (row: Row) => comparableText(columns.map((column) => row[column]));
    return countsOf(context, rows, `like ${columns}`, cellsOf).get(text) ?? 0;
  });
  return sumOf(counts);
}

type ValueOf = (row: Row) => unknown;
const sumOfValues = (rows: Row[], valueOf: ValueOf) => sumOf(rows.map((row) => getNumber(valueOf(row))));

/**
 * The sum of a value over all rows of a table, from the cache if possible. `reads` lists everything that `valueOf` uses
 * besides the row, since the cached sum is valid only for the same values.
 */
export function sumOfRows(
  context: ReturnContext,
  rows: Row[],
  valueOf: ValueOf,
  reads: unknown[] = [],
): number {
  const sum = () => sumOfValues(rows, valueOf);
  if (!context.tableCache || reads.some((value) => value instanceof Object)) return sum();
  return cachedForRows(context, rows, [valueOf, ...reads].join('\n'), sum);
}

/** The sum of a value over the rows that match: those in which `cellsOf` gives the same cells as `values`. */
export function sumOfAlike(
  context: ReturnContext,
  rows: Row[],
  valueOf: ValueOf,
  cellsOf: (row: Row) => unknown[],
  values: unknown[],
): number {
  const textOf = (cells: unknown[]) =>
    cells
      .map((cell) => cell ?? null)
      .map(String)
      .join('\n');
  const sums = cachedForRows(context, rows, `${valueOf} by ${cellsOf}`, () => {
    const alike = new Map<string, Row[]>();
    for (const row of rows) {
      const text = textOf(cellsOf(row));
      const others = alike.get(text);
      if (others) others.push(row);
      else alike.set(text, [row]);
    }
    return new Map(Array.from(alike, ([text, rows]) => [text, sumOfValues(rows, valueOf)]));
  });
  return sums.get(textOf(values)) ?? 0;
}
