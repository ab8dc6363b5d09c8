/**
 * Functions that add up a column. They leave out the row that is open for editing, so that a formula can add the value
 * that is being typed there. Tables are given as one name or path, or as a list of them.
 */
import type { ReturnContext, Row } from '../../context';
import { getRepEditIndex } from '../../for-scripts/tables';
import { rowKey } from '../../form-data';
import { guarded } from '../../members';
import { getNumber, looselyEqual, sumOf } from '../../numbers';
import { rowsOf } from '../../tables';
import { otherRows } from './rows';

/** The rows of a table or of a path to a nested table, without the row that is open. */
function withoutOpenRow(context: ReturnContext, table: string): Row[] {
  const open = context.page?.openRow(table.split('.').at(-1));
  return rowsOf(context, table).filter((row) => row !== open?.row);
}

function sumRows(
  tables: unknown,
  amountField: string,
  rowsFor: (table: string) => Row[],
  matches: (row: Row) => boolean = () => true,
): number {
  if (!tables || !amountField) return 0;
  const rows = ([tables].flat() as string[]).flatMap(rowsFor).filter(matches);
  return sumOf(rows.map((row) => getNumber(row[rowKey(amountField)])));
}

const holds = (field: string, value: unknown) => {
  const key = rowKey(field);
  return (row: Row) => key !== '' && looselyEqual(row[key], value);
};

export const arraySum = guarded(0, (context: ReturnContext, tables: unknown, amountField: string) =>
  sumRows(tables, amountField, (table) => withoutOpenRow(context, table)),
);

/** Adds up a column without one row, which is given by its position or by "#" and its id. */
export const arrySumWithIndex = guarded(
  0,
  (context: ReturnContext, tables: unknown, amountField: string, position: unknown) =>
    sumRows(tables, amountField, (table) => otherRows(rowsOf(context, table), position)),
);

export const arraySumByFieldValue = guarded(
  0,
  (context: ReturnContext, tables: unknown, field: string, value: unknown, amountField: string) =>
    sumRows(tables, amountField, (table) => withoutOpenRow(context, table), holds(field, value)),
);

export const arraySumByValueWithIndex = guarded(
  0,
  (
    context: ReturnContext,
    tables: unknown,
    field: string,
    value: unknown,
    amountField: string,
    position: unknown,
  ) =>
    sumRows(tables, amountField, (table) => otherRows(rowsOf(context, table), position), holds(field, value)),
);

/**
 * Adds up a column over the rows with the given value. Only in the table `edited`, the row that is open for editing is
 * left out.
 */
export const arraySumByParticularEdit = guarded(
  0,
  (
    context: ReturnContext,
    tables: unknown,
    field: string,
    value: unknown,
    amountField: string,
    edited: string,
  ) =>
    sumRows(
      tables,
      amountField,
      (table) => (table === edited ? withoutOpenRow(context, table) : rowsOf(context, table)),
      holds(field, value),
    ),
);

const readWanted = guarded(undefined, (wanted: unknown): [string, unknown][] | undefined =>
  Object.entries(typeof wanted === 'string' ? JSON.parse(wanted) : wanted),
);

/**
 * Adds up a column over the rows that match. `wanted` is a record (or its JSON text) of keys, each with the value or
 * the list of values that a row may have.
 */
export const arraySumByFieldsValues = guarded(
  0,
  (context: ReturnContext, tables: unknown, wanted: unknown, amountKey: string) => {
    const pairs = readWanted(wanted);
    if (!pairs) return 0;
    return sumRows(
      tables,
      amountKey,
      (table) => withoutOpenRow(context, table),
      (row) => pairs.every(([key, values]) => [values].flat().some((value) => looselyEqual(row[key], value))),
    );
  },
);

/** The sum of the shares in a table, including the one that is being entered. */
export const arrayCheckFieldPersentage = guarded(
  undefined,
  (context: ReturnContext, table: string, amountField: string, share: unknown): number | undefined => {
    const others = arrySumWithIndex(context, table, amountField, getRepEditIndex(context, table));
    return context.page?.openRow(table) ? sumOf([others, getNumber(share)]) : others;
  },
);
