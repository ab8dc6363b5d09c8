import type { ReturnContext, Row } from '../../context';
import { lastDayOfMonth } from '../../date-reader';
import { getDateInstance } from '../../dates';
import { copyOf, rowKey, rowsIn } from '../../form-data';
import { guarded } from '../../members';
import { getNumber, sumOf } from '../../numbers';
import { rowsOf } from '../../tables';
import { getItrType } from '../status';
import { dateFormaterForTaxPaid } from './dates';

const paymentTableOf = (form: string | undefined) =>
  ['itr2', 'itr3', 'itr5', 'itr6', 'itr7'].includes(form ?? '') ? 'TaxPayment' : 'TaxPayments';

/** Copies the tax payments of the return. In the copy, the amounts and dates have the same keys for every form. */
export function setTaxPaymentsForAllItrs({ formData }: ReturnContext, form?: string): Row[] {
  const table = paymentTableOf(form);
  const payments = copyOf(rowsIn(formData[table]));
  if (table === 'TaxPayment')
    for (const row of payments) {
      if (row.TaxPayment_Amt) row.TaxPayments_Amt = getNumber(row.TaxPayment_Amt);
      if (row.TaxPayment_DateDep) row.TaxPayments_DateDep = row.TaxPayment_DateDep;
    }
  return payments;
}

/**
 * Sums the amounts of the rows dated within a period, both days included. A row with an empty date counts as dated
 * today.
 */
export const arraySumByDate = guarded(
  0,
  (
    context: ReturnContext,
    tables: unknown,
    amountField: string,
    dateField: string,
    rowFormat: string | undefined,
    from: unknown,
    to: unknown,
    fromFormat?: string,
    toFormat?: string,
    skipped?: unknown,
  ) => {
    if (!tables || !amountField || !dateField) return 0;
    const [first, last] = [
      getDateInstance(context, from, fromFormat),
      getDateInstance(context, to, toFormat),
    ];
    const [amountKey, dateKey] = [rowKey(amountField), rowKey(dateField)];
    const isDatedWithin = (row: Row) => {
      const date = getDateInstance(context, row[dateKey], rowFormat);
      return first && last && date && first <= date && date <= last;
    };
    let total = 0;
    for (const table of [tables].flat()) {
      const rows = rowsOf(context, table).filter((row, i) => i !== skipped && isDatedWithin(row));
      total = sumOf([total, ...rows.map((row) => getNumber(row[amountKey]))]);
      console.log(total);
    }
    return total;
  },
);

/**
 * Adds up payments in the month of the due date. `days` returns the first and the last day of that month to include.
 */
function paidInMonthOf(
  context: ReturnContext,
  dueDate: unknown,
  days: (due: Date) => [number, number],
): number {
  const due = getDateInstance(context, dueDate, 'dd/mm/yyyy');
  if (!due) return 0;
  const table = paymentTableOf(getItrType(context));
  const [from, to] = days(due).map((day) =>
    dateFormaterForTaxPaid(context, new Date(due.getFullYear(), due.getMonth(), day)),
  );
  const fields = [`${table}_Amt`, `${table}_DateDep`, 'yyyy-mm-dd'] as const;
  return arraySumByDate(context, table, ...fields, from, to, 'dd/mm/yyyy', 'dd/mm/yyyy');
}

/** The payments in the month of the due date, before that date. */
export const getTotalPaymentsInDueMonthFrom1stToGivenDate = (context: ReturnContext, dueDate: unknown) =>
  paidInMonthOf(context, dueDate, (due) => [1, due.getDate() - 1]);

/** The payments in the month of the due date, from that date on. */
export const getTotalPaymentsInDueMonthFromMiddleToEndDate = (context: ReturnContext, dueDate: unknown) =>
  paidInMonthOf(context, dueDate, (due) => [due.getDate(), lastDayOfMonth(due).getDate()]);
