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
import { getAllObjectsFromPath, rowsOf } from '../../tables';
import { isDuplicatePanWithExcludePans } from './pan-checks';
import { hasRepeats, otherRows } from './rows';

/** Reads a cell in the kind of the value that it is compared with. */
const inKindOf = (value: unknown, cell: unknown) =>
  parseValueByType(cell, { string: 'string', boolean: 'boolean' }[typeof value as 'string'] ?? 'double');

export const hasDuplicateValues = guarded(
  false,
  (context: ReturnContext, paths: unknown, field: string, value?: unknown, skipped?: unknown) => {
    if (!Array.isArray(paths)) return false;
    const rows = paths.flatMap((path) => getAllObjectsFromPath(context, path, context.formData));
    const cells = rows.map((row) => row[rowKey(field)]);
    if (value) return cells.filter((cell) => looselyEqual(inKindOf(value, cell), value)).length > 1;
    return hasRepeats(cells.filter((cell) => !looselyEqual(cell, skipped)));
  },
);

/** How many rows of the return hold the value, whatever the page has open. */
export const getRepeatCount = guarded(
  0,
  ({ formData }: ReturnContext, paths: unknown, field: string, value: unknown) => {
    if (!Array.isArray(paths)) return 0;
    const rows = paths.flatMap((path: string) => getAllNestedArrays(path.split('.'), formData));
    return rows.filter((row) => looselyEqual(inKindOf(value, row[rowKey(field)]), value)).length;
  },
);

/** The lists that a path of two names leads to, one for each row of the first table. */
const nestedLists = (rows: Row[], nested: string) => rows.map((row) => rowsIn(row[nested]));

/** More than one row of the table, or more than one of its nested lists, holds the value with an amount above 0. */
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

/** More values of the group are in use than the limit allows, the selected one being of the group. */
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

/** A value repeats anywhere in the tables; an excluded one only counts when it repeats within one table. */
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
    const rows = rowsIn(getFormData(context, table, true));
    const lists = nested ? nestedLists(rows, nested) : [rows];
    return lists.some((list) =>
      hasRepeats(keptRows(context, nested ?? table, list).map((row) => row[rowKey(field)])),
    );
  },
);

const DONEES = 'Don50PercentApprReqd_DoneeWithPan';

/** The donee's PAN and ARN as entered repeat in the table; a failure counts as a repetition. */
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

/** A donee's PAN and ARN stand in two rows; a row without ARN repeats every other row of its PAN. */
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

/** Compares the amount of the first row that holds the value; over several tables the last one answers. */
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
