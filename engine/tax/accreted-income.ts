/** The tax on the accreted income of a trust that lost its registration, and the interest on it. */
import type { ReturnContext } from '../context';
import { monthsThrough, readDate, readStoredDate } from '../date-reader';
import { monthDifference } from '../dates';
import { rowsIn } from '../form-data';
import { getNumber, percentage, round, roundDown, sumOf } from '../numbers';
import { dateFormaterForTaxPaidByMills } from './dates';
import { ratesOf } from './rates';

/** Section 115TD, surcharge and cess included. */
export const taxOnAccretedIncome = (context: ReturnContext, accretedIncome: unknown): number =>
  round(percentage(ratesOf(context).accretedIncomeRate, Math.max(0, getNumber(accretedIncome))));

function depositsOf({ formData }: ReturnContext) {
  return rowsIn(formData.DepositofTaxAccIncDtls)
    .map((row) => ({
      date: readStoredDate(row.DepositofTaxAccIncDtls_DateDep),
      amount: getNumber(row.DepositofTaxAccIncDtls_Amount),
    }))
    .filter((deposit): deposit is { date: Date; amount: number } => deposit.date !== null)
    .sort((one, other) => one.date.getTime() - other.date.getTime());
}

export interface AccretedTaxPayment {
  DepositofTaxAccIncDtls_DateDep: number;
  DepositofTaxAccIncDtls_Amounts: number;
  month_diff_from_year_end: number;
}

/** The deposits since the start of the interest period, one entry for each calendar month. */
export function itr7115TDPaymentsHandler(
  context: ReturnContext,
  form: string,
  startDate: unknown,
): AccretedTaxPayment[] {
  const start = form === 'itr7' && readDate(startDate);
  const entries = new Map<number, AccretedTaxPayment>();
  for (const { date, amount } of depositsOf(context)) {
    if (!start || date < start) continue;
    const months = monthsThrough(start, date);
    const before = entries.get(months)?.DepositofTaxAccIncDtls_Amounts ?? 0;
    entries.set(months, {
      DepositofTaxAccIncDtls_DateDep: date.getTime(),
      DepositofTaxAccIncDtls_Amounts: sumOf([before, amount]),
      month_diff_from_year_end: months,
    });
  }
  return [...entries.values()];
}

/**
 * Interest under section 115TE: 1 % a month on the tax that is outstanding, until today. A deposit pays the interest run up
 * so far first and the tax with the rest; interest bears no interest.
 */
export function calculate115TDIntersetPayable(
  context: ReturnContext,
  startDate: unknown,
  assessedTax: unknown,
): number {
  if (!startDate) return 0;
  const payments = itr7115TDPaymentsHandler(context, 'itr7', startDate);
  const rate = ratesOf(context).interestPerMonth;
  let from = dateFormaterForTaxPaidByMills(context, startDate);
  let outstanding = getNumber(assessedTax);
  let interest = 0;
  let unpaidInterest = 0;
  let charged = 0;
  for (const payment of payments) {
    if (outstanding <= 0) return round(interest);
    const months = payment.month_diff_from_year_end - charged;
    charged = payment.month_diff_from_year_end;
    if (months <= 0) continue;
    from = dateFormaterForTaxPaidByMills(context, payment.DepositofTaxAccIncDtls_DateDep);
    const step = percentage(months * rate, outstanding);
    interest += step;
    const left = sumOf([unpaidInterest, step, -payment.DepositofTaxAccIncDtls_Amounts]);
    if (left < 0) outstanding = roundDown(sumOf([outstanding, left]), -1);
    unpaidInterest = Math.max(0, left);
  }
  const monthsLeft =
    monthDifference(context, from, context.now(), 'dd/mm/yyyy') - (payments.length > 0 ? 1 : 0);
  if (monthsLeft > 0 && outstanding >= 0) interest += percentage(monthsLeft * rate, outstanding);
  return round(interest);
}
