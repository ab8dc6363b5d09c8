/**
 * The functions of the object `Arrays`, with which formulas read a whole table. A column is given as a reference:
 * `#@{Entity.Field}`.
 */
import type { ReturnContext, Row } from '../context';
import { compare, convert, convertDateFormat } from '../dates';
import { getFormData, rowKey, rowsFound, rowsIn, tableOf } from '../form-data';
import { guarded } from '../members';
import { getNumber, looselyEqual, sumOf } from '../numbers';
import { rowsOf } from '../tables';

const columnOf = (reference: string) => ({ table: tableOf(reference), key: rowKey(reference) });

function rowsFor(context: ReturnContext, reference: string, requestId?: string, exact = false): Row[] {
  return rowsFound(context, columnOf(reference).table, exact, requestId);
}

function cellsOf(context: ReturnContext, reference: string, requestId?: string, exact = false): unknown[] {
  const { key } = columnOf(reference);
  return rowsFor(context, reference, requestId, exact).map((row) => row[key]);
}

export const parseValue = (_: ReturnContext, cell: unknown): number => getNumber(cell);

export const isInt = (_: ReturnContext, value: unknown): boolean => Number.isInteger(value);

export const sum = guarded(0, (context: ReturnContext, reference: string, requestId?: string) =>
  sumOf(cellsOf(context, reference, requestId).map(getNumber)),
);

/** Adds up a column, and rounds the total to 12 decimals after each row. */
export const sumForFloatingValues = guarded(
  0,
  (context: ReturnContext, reference: string, requestId?: string) =>
    cellsOf(context, reference, requestId)
      .map(getNumber)
      .reduce((total, amount) => Math.round((total + amount) * 1e12) / 1e12, 0),
);

function sumWhere(rows: Row[], sumReference: string, test: (row: Row) => boolean): number {
  const { key } = columnOf(sumReference);
  return sumOf(rows.filter(test).map((row) => getNumber(row[key])));
}

/** Converts a boolean to text, so that a stored `true` equals "true". */
const asText = (value: unknown) => (typeof value === 'boolean' ? String(value) : value);

export const sumByFieldValue = guarded(
  0,
  (context: ReturnContext, reference: string, value: unknown, sumReference: string, requestId?: string) => {
    const { key } = columnOf(reference);
    return sumWhere(rowsFor(context, reference, requestId), sumReference, (row) =>
      looselyEqual(asText(row[key]), asText(value)),
    );
  },
);

/**
 * Compares the date in a row with the given one: below 0 if it is earlier, above 0 if later, NaN if the row has no
 * date.
 */
function orderByDate(context: ReturnContext, reference: string, date: unknown, format?: string) {
  const { key } = columnOf(reference);
  const read = (value: unknown) => (format ? convertDateFormat(context, value, format) : value);
  const given = convert(context, read(date));
  return (row: Row) => compare(context, read(row[key]), given);
}

const sumByOrder = (isCounted: (order: number) => boolean) =>
  guarded(
    0,
    (
      context: ReturnContext,
      dateReference: string,
      date: unknown,
      format: string,
      sumReference: string,
      requestId?: string,
    ) => {
      const order = orderByDate(context, dateReference, date, format);
      return sumWhere(rowsFor(context, dateReference, requestId), sumReference, (row) =>
        isCounted(order(row)),
      );
    },
  );

export const sumByDate = sumByOrder((order) => order < 0);

export const sumByDateReverse = sumByOrder((order) => order > 0);

export const filterByDate = guarded(
  [],
  (context: ReturnContext, reference: string, date: unknown, format?: string, requestId?: string) => {
    const order = orderByDate(context, reference, date, format);
    return rowsFor(context, reference, requestId).filter((row) => order(row) <= 0);
  },
);

/** Sorts the table in place by date; rows without a date come last. */
export const sortByDate = guarded(
  [],
  (context: ReturnContext, reference: string, format?: string, requestId?: string) => {
    const { table, key } = columnOf(reference);
    const timeOf = (row: Row) => {
      const date = format ? convertDateFormat(context, row[key], format) : row[key];
      const time = convert(context, date).getTime();
      return Number.isNaN(time) ? Infinity : time;
    };
    const rows = rowsIn(getFormData(context, table, false, requestId));
    return rows.sort((one, other) => timeOf(one) - timeOf(other) || 0);
  },
);

export const contains = guarded(
  false,
  (context: ReturnContext, reference: string, value: unknown, requestId?: string) =>
    cellsOf(context, reference, requestId).some((cell) => looselyEqual(cell, value)),
);

export const containsAny = guarded(
  false,
  (context: ReturnContext, reference: string, values: unknown, requestId?: string) =>
    cellsOf(context, reference, requestId, true).some((cell) => [values].flat().includes(cell)),
);

export const containsAll = guarded(
  false,
  (context: ReturnContext, reference: string, value: unknown, requestId?: string) =>
    cellsOf(context, reference, requestId).every((cell) => looselyEqual(cell, value)),
);

/**
 * Whether a row has a value other than the given ones. Returns false if the reference to the column is not in braces.
 */
export const containsOtherThan = guarded(
  false,
  (context: ReturnContext, reference: string, values: unknown[]) => {
    const inner = /\{([^}]*\.[^}]*)\}/.exec(reference)?.[1];
    if (!inner) return false;
    return cellsOf(context, inner).some((cell) => !values.some((value) => looselyEqual(cell, value)));
  },
);

/**
 * Looks up the first row with the value, and returns whether its amount is above 0. If `equalFlag` is "true", returns
 * whether the amount is 0.
 */
export const containsInARow = guarded(
  false,
  (
    context: ReturnContext,
    reference: string,
    value: unknown,
    amountReference: string,
    equalFlag?: unknown,
  ) => {
    const { key } = columnOf(reference);
    const first = rowsFor(context, reference).find((row) => row[key] && row[key] === value);
    if (!first) return false;
    const amount = getNumber(first[columnOf(amountReference).key]);
    return equalFlag === 'true' ? amount === 0 : amount > 0;
  },
);

/**
 * Whether some row has all the given values. `pairs` are columns, each followed by its value. Returns undefined if the
 * table is empty.
 */
export function containsFieldValuesInRow(
  context: ReturnContext,
  table: string,
  ...pairs: unknown[]
): boolean | undefined {
  const wanted = new Map<string, unknown>();
  for (let i = 0; i < pairs.length; i += 2) wanted.set(rowKey(pairs[i] as string), pairs[i + 1]);
  const rows = rowsOf(context, table);
  if (rows.length === 0) return undefined;
  return rows.some((row) => [...wanted].every(([key, value]) => looselyEqual(row[key], value)));
}

export const getByFieldValue = guarded(
  null,
  (context: ReturnContext, reference: string, value: unknown, secondReference: string) => {
    const { key } = columnOf(reference);
    const row = rowsFor(context, reference).find((candidate) => looselyEqual(candidate[key], value));
    return row?.[columnOf(secondReference).key] ?? null;
  },
);

export const getByFieldValues = guarded(
  null,
  (context: ReturnContext, reference: string, values: unknown, secondReference: string) => {
    const { key } = columnOf(reference);
    const row = rowsFor(context, reference).find(
      (candidate) => Array.isArray(values) && values.includes(candidate[key]),
    );
    return row?.[columnOf(secondReference).key] ?? null;
  },
);

/** Whether every value of the first column also occurs in the second. */
export const isEqualOfTwoArrayFields = guarded(
  false,
  (context: ReturnContext, first: string, second: string) => {
    if (!first || !second) return true;
    const { table, key } = columnOf(first);
    return rowsIn(context.formData[table]).every((row) => contains(context, second, row[key]));
  },
);

/** Whether both tables have the same number of rows, and the value occurs in the second one. */
export const isFeildValueIsSame = guarded(
  false,
  ({ formData }: ReturnContext, first: string, value: unknown, second: string, secondField: string) => {
    const [one, other] = [formData[columnOf(first).table], formData[columnOf(second).table]];
    if (!Array.isArray(one) || !Array.isArray(other) || one.length !== other.length) return false;
    return other.some((row) => looselyEqual(row[secondField.replace('.', '_')], value));
  },
);
