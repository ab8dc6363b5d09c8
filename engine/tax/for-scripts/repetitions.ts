/** Tests whether a value repeats in a table, in several, or in the nested tables of one. */
import type { ReturnContext, Row } from '../../context';
import { parseValueByType } from '../../for-scripts/form-data';
import {
  getAllNestedArrays,
  getFormData,
  keptRows,
  rowKey,
  rowsFound,
  rowsIn,
  tableOf,
} from '../../form-data';
import { guarded } from '../../members';
import { COMPARISONS, getNumber, looselyEqual } from '../../numbers';
import { rowsOf } from '../../tables';
import { isDuplicatePanWithExcludePans } from './pan-checks';
import { hasRepeats, otherRows } from './rows';

/** Converts a cell to the type of the value with which it is compared. */
const inKindOf = (value: unknown, cell: unknown) =>
  parseValueByType(cell, { string: 'string', boolean: 'boolean' }[typeof value as 'string'] ?? 'double');

export const hasDuplicateValues = guarded(
  false,
  (context: ReturnContext, paths: unknown, field: string, value?: unknown, skipped?: unknown) => {
    if (!Array.isArray(paths)) return false;
    const rows = paths.flatMap((path) => rowsOf(context, path));
    const cells = rows.map((row) => row[rowKey(field)]);
    if (value) return cells.filter((cell) => looselyEqual(inKindOf(value, cell), value)).length > 1;
    return hasRepeats(cells.filter((cell) => !looselyEqual(cell, skipped)));
  },
);

/** Counts the rows that hold the value. Rows are read from the return, so changes on the open page do not count yet. */
export const getRepeatCount = guarded(
  0,
  ({ formData }: ReturnContext, paths: unknown, field: string, value: unknown) => {
    if (!Array.isArray(paths)) return 0;
    const rows = paths.flatMap((path: string) => getAllNestedArrays(path.split('.'), formData));
    return rows.filter((row) => looselyEqual(inKindOf(value, row[rowKey(field)]), value)).length;
  },
);

const nestedLists = (rows: Row[], nested: string) => rows.map((row) => rowsIn(row[nested]));

/**
 * Whether the value occurs with an amount above 0 in more than one row of the table or, if the path names a nested
 * table, in more than one parent row.
 */
export const hasValueAndAmtInRow = guarded(
  false,
  ({ formData }: ReturnContext, path: string, field: string, value: unknown, amountField: string) => {
    const [table, nested] = path.split('.');
    const rows = rowsIn(formData[table]);
    const lists = nested ? nestedLists(rows, nested) : rows.map((row) => [row]);
    const holds = (row: Row) =>
      inKindOf(value, row[rowKey(field)]) === value && getNumber(row[rowKey(amountField)]) > 0;
    return lists.filter((list) => list.some(holds)).length > 1;
  },
);

/**
 * Whether `selected` is one value too many: it is in `group`, and the table has more values of that group than `limit`
 * allows.
 */
export const isParallellyAdded = guarded(
  false,
  (
    context: ReturnContext,
    reference: string,
    group: unknown,
    limit: unknown,
    selected: unknown,
    requestId?: string,
  ) => {
    const values = [group].flat();
    if (!selected || !values.includes(selected)) return false;
    const rows = rowsFound(context, tableOf(reference), false, requestId);
    const isUsed = (value: unknown) => rows.some((row) => looselyEqual(row[rowKey(reference)], value));
    return values.filter(isUsed).length > getNumber(limit);
  },
);

export const arrayContainsWithIndex = guarded(
  false,
  (context: ReturnContext, reference: string, value: unknown, position: unknown) => {
    const others = otherRows(rowsOf(context, tableOf(reference)), position);
    return others.some((row) => looselyEqual(row[rowKey(reference)], value));
  },
);

/** Whether a value occurs more than once in the tables together. An excluded value may occur once in each table. */
export const isValueRepeatedInMultipleArrays = guarded(
  false,
  (context: ReturnContext, tables: unknown, fields: unknown, excluded: unknown) => {
    if (!Array.isArray(tables))
      return isDuplicatePanWithExcludePans(context, tables as string, fields as string, excluded);
    const isExcluded = (cell: unknown) => Array.isArray(excluded) && excluded.includes(cell);
    const columns = tables.map((table, i) =>
      table ? rowsOf(context, table).map((row) => row[rowKey([fields].flat()[i] as string)]) : [],
    );
    return (
      hasRepeats(columns.flat().filter((cell) => !isExcluded(cell))) ||
      columns.some((column) => hasRepeats(column.filter(isExcluded)))
    );
  },
);

export const isDuplicateValuesInChild = guarded(
  false,
  (context: ReturnContext, path: string, field: string) => {
    const [table, nested] = path.split('.');
    const lists = nested
      ? nestedLists(rowsIn(getFormData(context, table, true)), nested)
      : [rowsFound(context, table, true)];
    return lists.some((list) =>
      hasRepeats(keptRows(context, nested ?? table, list).map((row) => row[rowKey(field)])),
    );
  },
);

const DONEES = 'Don50PercentApprReqd_DoneeWithPan';

/** Whether the PAN and ARN entered for a donee repeat in the table; true if the check fails with an error. */
export const isArnValueRepeatedInCurrentArray = guarded(
  true,
  (
    context: ReturnContext,
    table: unknown,
    arnField: string,
    arn: unknown,
    pan: unknown,
    edited: unknown,
    tableElement: string,
  ) => {
    if (typeof table !== 'string') return true;
    const isTable = Array.isArray(getFormData(context, table, true)) || table.includes('.');
    if (!isTable) return false;
    const id = String(edited).replace(/^#/, '');
    const count = rowsOf(context, table).filter((row) => {
      const rowArn = row[rowKey(arnField)];
      return (
        !looselyEqual(row._index, id) &&
        row[`${DONEES}_DoneePAN`] === pan &&
        (rowArn === arn || rowArn === '')
      );
    }).length;
    const allowed = context.page?.has(`#${tableElement}.arn_status`) ? 0 : 1;
    return count !== allowed;
  },
);

/**
 * Whether two rows have the same PAN and ARN of a donee. If a row has no ARN, the same PAN in another row is enough.
 */
export const isArnValueRepeatedInAllArraysForTwoTierArchitecture = guarded(
  undefined,
  ({ formData }: ReturnContext, arnKey: string, panKey: string, table: string): boolean | undefined => {
    const rows = rowsIn(formData[table]);
    const panOf = (row: Row) => row[panKey];
    const repeatsPan = (row: Row) => rows.filter((other) => panOf(other) === panOf(row)).length > 1;
    return (
      rows.some((row) => row[arnKey] === '' && repeatsPan(row)) ||
      hasRepeats(rows.map((row) => `${panOf(row)}${row[arnKey] || ''}`))
    );
  },
);

export const isArnValueRepeatedInAllArrays = (context: ReturnContext, arnKey: string) =>
  isArnValueRepeatedInAllArraysForTwoTierArchitecture(context, arnKey, `${DONEES}_DoneePAN`, DONEES);

/**
 * Compares the amount in the first row that has the given value with another amount. Of several tables, only the last
 * one is searched.
 */
export const containsKeyAndAmtInRow = guarded(
  false,
  (
    context: ReturnContext,
    tables: unknown,
    field: string,
    value: unknown,
    amountField: string,
    amount: unknown,
    comparison: string,
  ) => {
    const table = [tables].flat().at(-1);
    const row = rowsOf(context, table).find((candidate) => looselyEqual(candidate[rowKey(field)], value));
    const compare = COMPARISONS[comparison];
    return !!row && !!compare && compare(getNumber(row[rowKey(amountField)]), getNumber(amount));
  },
);
