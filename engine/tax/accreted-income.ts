/** Tax on the accreted income of a trust that has lost its registration, and the interest on that tax. */
import { rates } from '../../law/year';
import type { ReturnContext } from '../context';
import { monthsThrough, readDate } from '../date-reader';
import { rowsIn } from '../form-data';
import { getNumber, percent, round, roundDown, sumOf } from '../numbers';
import type { TaxContext } from './for-scripts/scratch';
import { paymentsOf } from './paid';

/** The tax on accreted income (section 115TD), including surcharge and cess. */
export const taxOnAccretedIncome = (_: ReturnContext, accretedIncome: unknown): number =>
  round(percent(Math.max(0, getNumber(accretedIncome)), rates.accretedIncomeRate));

const depositsOf = ({ formData }: ReturnContext) =>
  paymentsOf(
    rowsIn(formData.DepositofTaxAccIncDtls).map((row) => ({
      date: row.DepositofTaxAccIncDtls_DateDep,
      amount: row.DepositofTaxAccIncDtls_Amount,
    })),
  );

export interface AccretedTaxPayment {
  DepositofTaxAccIncDtls_DateDep: number;
  DepositofTaxAccIncDtls_Amounts: number;
  month_diff_from_year_end: number;
}

/** The deposits since the start of the interest period, added up for each calendar month. */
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
 * Interest under section 115TE, for every month until today on the tax that is still unpaid. A deposit first pays the
 * interest accrued so far, then the tax. There is no interest on interest.
 */
export function calculate115TDIntersetPayable(
  context: TaxContext,
  startDate: unknown,
  assessedTax: unknown,
): number {
  const payments = context.scratch.itr7115TDPaymentsHandler!('itr7', startDate, true);
  const start = startDate ? readDate(startDate) : null;
  if (!start || start > context.now()) return 0;
  let outstanding = getNumber(assessedTax);
  let interest = 0;
  let unpaidInterest = 0;
  let charged = 0;
  for (const payment of payments) {
    if (outstanding <= 0) return round(interest);
    const months = payment.month_diff_from_year_end - charged;
    charged = payment.month_diff_from_year_end;
    const step = percent(outstanding, months * rates.interestPerMonth);
    interest += step;
    const left = sumOf([unpaidInterest, step, -payment.DepositofTaxAccIncDtls_Amounts]);
    if (left < 0) outstanding = roundDown(sumOf([outstanding, left]), -1);
    unpaidInterest = Math.max(0, left);
  }
  const monthsLeft = Math.max(0, monthsThrough(start, context.now()) - charged);
  interest += percent(Math.max(0, outstanding), monthsLeft * rates.interestPerMonth);
  return round(interest);
}
