import type { ReturnContext, Row } from './context';
import { getNumber, sumOf } from './numbers';

/** What is asked about a whole table for each row that is judged: it is found out once, or long lists would take minutes. */
export function cachedForRows<T>({ tableCache }: ReturnContext, rows: Row[], name: string, find: () => T): T {
  const known = tableCache?.get(name);
  if (known?.rows === rows) return known.answer as T;
  const answer = find();
  tableCache?.set(name, { rows, answer });
  return answer;
}

/** How often each value stands in the rows. */
export const countsOf = (context: ReturnContext, rows: Row[], name: string, valueOf: (row: Row) => unknown) =>
  cachedForRows(context, rows, name, () => {
    const counts = new Map<unknown, number>();
    for (const row of rows) {
      const value = valueOf(row);
      counts.set(value, (counts.get(value) ?? 0) + 1);
    }
    return counts;
  });

/** Spreadsheets and copies lose zeros in front, blanks and capitals: without them a value is still the same. */
export const comparable = (value: unknown) =>
  typeof value === 'string' && /^0|[\sa-z]/.test(value)
    ? value.replace(/\s/g, '').toUpperCase().replace(/^0+/, '')
    : value;

/** Values as one text; nothing agrees with nothing, and with 0. */
const comparableText = (values: unknown[]) => values.map((value) => comparable(value) || 0).join('\n');

/** How many rows hold these values, each table in its own columns. A column that a table lacks is empty there. */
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

/** What the rows of a table come to, each by the given value; `reads` is all that this takes from elsewhere. */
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

/** The same of the rows alone whose cells hold these values. */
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
