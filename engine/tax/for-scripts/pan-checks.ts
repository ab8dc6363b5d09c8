/** Checks of tables that list persons by PAN with an amount. They return true if the rule is broken. */
import type { ReturnContext, Row } from '../../context';
import { rowKey, rowsFound, tableOf } from '../../form-data';
import { guarded } from '../../members';
import { getNumber, looselyEqual, sumOf } from '../../numbers';
import { rowsOf } from '../../tables';
import { hasRepeats, otherRows } from './rows';

const fieldName = (template: string) => template.split('.')[1];

export const hasValueInArray = (_: ReturnContext, rows: Row[], key: string, value: unknown): Row[] =>
  rows.filter((row) => looselyEqual(row[key], value));

/**
 * Counts the rows that have the PAN and an amount above 0, and adds them to `count`. Counting stops at 2, since callers
 * only ask whether the PAN repeats.
 */
export function checkPANAndAmtAvail(
  context: ReturnContext,
  pan: unknown,
  table: string,
  panField: string,
  amountField: string,
  count = 0,
): number {
  const rows = rowsFound(context, table);
  const paid = hasValueInArray(context, rows, `${table}_${panField}`, pan).filter(
    (row) => getNumber(row[`${table}_${amountField}`]) > 0,
  );
  return Math.max(count, Math.min(2, count + paid.length));
}

/** Whether the PAN has an amount in more than one row of the table and the other given tables. */
export const isDuplicatePANWithAmt = guarded(
  false,
  (context: ReturnContext, pan: unknown, panTemplate: string, amountTemplate: string, others?: string) => {
    if (!pan || !panTemplate || !amountTemplate) return false;
    const tables = [amountTemplate.split('.')[0], ...(others ? others.split(',') : [])];
    const fields = [fieldName(panTemplate), fieldName(amountTemplate)] as const;
    const count = tables.reduce(
      (soFar, table) => checkPANAndAmtAvail(context, pan, table, ...fields, soFar),
      0,
    );
    return count > 1;
  },
);

/** Whether the amounts, added up one after the other, exceed the limit at any point. */
function risesAbove(limit: unknown, amounts: number[]): boolean {
  let total = 0;
  return amounts.some((amount) => (total = sumOf([total, amount])) > getNumber(limit));
}

export const ifDuplicatePanAmountExceedCondition = guarded(
  false,
  (
    context: ReturnContext,
    panReference: string,
    amountReference: string,
    limit: unknown,
    pan: unknown,
    position: unknown,
  ) => {
    const others = otherRows(rowsOf(context, tableOf(panReference)), position);
    const own = hasValueInArray(context, others, rowKey(panReference), pan);
    return risesAbove(
      limit,
      own.map((row) => getNumber(row[rowKey(amountReference)])),
    );
  },
);

export const isDuplicatePanWithAmount = guarded(
  false,
  (context: ReturnContext, table: string, panReference: string, amountReference: string, limit: unknown) => {
    const large = rowsOf(context, table).filter(
      (row) => getNumber(row[rowKey(amountReference)]) > getNumber(limit),
    );
    return hasRepeats(large.map((row) => row[rowKey(panReference)]));
  },
);

function amountsByPan(context: ReturnContext, table: string, panReference: string, amountReference: string) {
  const amounts = new Map<unknown, number[]>();
  for (const row of rowsOf(context, table)) {
    const pan = row[rowKey(panReference)] ?? null;
    if (!amounts.has(pan)) amounts.set(pan, []);
    amounts.get(pan)!.push(getNumber(row[rowKey(amountReference)]));
  }
  return amounts;
}

/** Whether the amounts of any PAN add up to more than the limit. */
export const isPanWithAmountLimitExeed = guarded(
  false,
  (context: ReturnContext, table: string, panReference: string, amountReference: string, limit: unknown) =>
    [...amountsByPan(context, table, panReference, amountReference).values()].some((amounts) =>
      risesAbove(limit, amounts),
    ),
);

export const isDuplicatePanWithExcludePans = guarded(
  false,
  (context: ReturnContext, table: string, panReference: string, excluded: unknown) => {
    const pans = rowsOf(context, table).map((row) => row[rowKey(panReference)]);
    return hasRepeats(pans.filter((pan) => !Array.isArray(excluded) || !excluded.includes(pan)));
  },
);

/**
 * Whether the PAN repeats in the table. The row at `position` is not counted. While a row is open for editing, one
 * other row with the PAN is enough, since the open row has it too.
 */
export const isDuplicatePanInSameBlock = guarded(
  false,
  (context: ReturnContext, table: string, panReference: string, pan: unknown, position: unknown) => {
    const others = otherRows(rowsOf(context, table), position);
    const count = hasValueInArray(context, others, rowKey(panReference), pan).length;
    return count >= (context.page?.openRow(table) ? 1 : 2);
  },
);

/**
 * Lists the PANs that occur in several rows with a total above the limit, and stores the list in the return under
 * `listKey`. If there are none, the previous list stays.
 */
export const isPanWithExceedLimit = guarded(
  0,
  (
    context: ReturnContext,
    table: string,
    panReference: string,
    amountReference: string,
    limit: unknown,
    listKey: string,
    panKey: string,
    amountKey: string,
  ) => {
    const exceeding = [...amountsByPan(context, table, panReference, amountReference)]
      .map(([pan, amounts]) => ({ pan, isRepeated: amounts.length > 1, total: sumOf(amounts) }))
      .filter(({ isRepeated, total }) => isRepeated && total > getNumber(limit));
    if (exceeding.length > 0)
      context.formData[listKey] = exceeding.map(({ pan, total }) => ({ [panKey]: pan, [amountKey]: total }));
    return 0;
  },
);

/**
 * Empties the list that `isPanWithExceedLimit` fills afterwards. Both return 0, so that a formula can call them in one
 * sum.
 */
export function emptyTable({ formData }: ReturnContext, listKey: string): number {
  formData[listKey] = [];
  return 0;
}
