import { days, limits, rates, type SurchargeKind } from '../../law/year';
import type { ReturnContext } from '../context';
import { readStoredDate } from '../date-reader';
import { getDateInstance } from '../dates';
import { getFormData } from '../form-data';
import { guarded } from '../members';
import { getNumber, percent, round, sumOf } from '../numbers';
import { roundToTen, taxOnOwnIncome } from './income-tax';
import { interestFor, paidUntil, paymentsOf, type GivenPayment, type Payment } from './paid';
import { surcharge, type TaxedIncome } from './surcharge';

/** The due date of an instalment of advance tax: the date in the return or, if that is missing, the date in the law. */
export const quarterEnd = (context: ReturnContext, quarter: number) =>
  getFormData(context, `LiabilityIntrest_Quarter${quarter + 1}EndDate234C`, true) ||
  rates.instalments[quarter]?.by;

export interface Instalment {
  /** The amount paid since the previous instalment. */
  Amount_actually_paid?: number;
  shortfall: number;
  interest: number;
}

/** The total paid by the due date of each instalment of advance tax. */
const paidByInstalments = (context: ReturnContext, payments: Payment[]) =>
  rates.instalments.map((_, quarter) =>
    paidUntil(payments, getDateInstance(context, quarterEnd(context, quarter), 'dd/mm/yyyy')!),
  );

/**
 * The four instalments of advance tax, each with the interest on what was missing by its due date. `taxBy` gives the
 * tax that counts for an instalment.
 */
export function instalments(
  context: ReturnContext,
  payments: Payment[],
  taxBy: (quarter: number) => number,
): Instalment[] {
  const paidBy = paidByInstalments(context, payments);
  return rates.instalments.map(({ due, tolerated, months }, quarter) => {
    const tax = taxBy(quarter);
    const paid = paidBy[quarter];
    const own = quarter === 0 ? paid : paid - paidBy[quarter - 1];
    const shortfall = paid >= percent(tax, tolerated) ? 0 : percent(tax, due) - paid;
    const interest = interestFor(months, shortfall);
    return { ...(own > 0 && { Amount_actually_paid: own }), shortfall, interest };
  });
}

/** The data for interest under section 234C. */
export interface DeferredTax {
  assessedTax: unknown;
  payments: GivenPayment[];
  /** All income of the year and the tax on it. */
  taxed: TaxedIncome;
  /** Gains, winnings and dividends, which are a part of that income. */
  incomes?: IncomeByPeriods[];
  /** Prices of land that was sold: the buyers deduct tax from them at the time of the sale (section 194-IA). */
  prices?: DeductedFrom[];
  /**
   * Whether all gains, winnings and dividends are exempt, so that no tax on them can be deferred to later instalments.
   */
  areExempt?: unknown;
  /** Tax deducted at source from all income. */
  deducted?: unknown;
}

interface DeductedFrom {
  /** The amounts for each of the five periods of advance tax. */
  amounts: unknown[];
  /** The rate of tax deducted at source, in per cent. */
  deducted?: unknown;
}

export interface IncomeByPeriods extends DeductedFrom {
  /** The tax rate in per cent; undefined for income at normal rates. */
  rate?: unknown;
  surcharge?: SurchargeKind;
  /** The part of the income that is a gain under section 112A. Such gains are taxed only above a limit. */
  under112A?: unknown;
  /** The interest expense that may be deducted from the income, in per cent of the income. */
  interest?: unknown;
}

/**
 * An income that arose after the due date of an instalment. If `tax` is missing, the income is taxed at normal rates.
 */
interface LaterIncome {
  income: number;
  tax?: number;
  surcharge: SurchargeKind;
}

/** The part of an income that arose after the due date of an instalment. */
const amountAfter = (quarter: number, amounts: unknown[]) => sumOf(amounts.slice(quarter + 1).map(getNumber));

const laterIncomes = (context: ReturnContext, quarter: number, incomes: IncomeByPeriods[]): LaterIncome[] =>
  incomes
    .map(({ amounts, rate, surcharge = 'normal', under112A, interest }) => {
      const income = amountAfter(quarter, amounts);
      const free = Math.min(limits.exemptGains112A, getNumber(under112A));
      const taxable = amountAfter(quarter, calculate112AExcempctionFor234C(context, free, amounts));
      return {
        income: income - percent(income, interest),
        tax: rate === undefined ? undefined : percent(taxable, rate),
        surcharge,
      };
    })
    .filter(({ income }) => income > 0);

function withoutLaterIncomes(context: ReturnContext, taxed: TaxedIncome, later: LaterIncome[]): TaxedIncome {
  const special = later.filter(({ tax }) => tax !== undefined);
  const atNormalRates = later.filter(({ tax }) => tax === undefined);
  const incomeOf = (incomes: LaterIncome[]) => sumOf(incomes.map(({ income }) => income));
  const [own, tax] = [getNumber(taxed.normalIncome), getNumber(taxed.taxAtNormalRates)];
  const normal = Math.min(own, incomeOf(atNormalRates));
  const dividends = incomeOf(atNormalRates.filter(({ surcharge }) => surcharge === 'capped'));
  const onRest = normal > 0 ? taxOnOwnIncome(context, taxed, own - normal, taxed.agriculturalIncome) : tax;
  return {
    ...taxed,
    totalIncome: getNumber(taxed.totalIncome) - normal - incomeOf(special),
    normalIncome: own - normal,
    taxAtNormalRates: onRest,
    dividends: Math.max(0, getNumber(taxed.dividends) - dividends),
    special: [
      ...(taxed.special ?? []),
      ...special.map(({ surcharge, income, tax }) => ({ surcharge, income: -income, tax: -tax! })),
    ],
    taxPayable: getNumber(taxed.taxPayable) - tax + onRest - sumOf(special.map(({ tax }) => tax!)),
  };
}

/** The total tax, with surcharge after marginal relief and cess. */
function liability(context: ReturnContext, taxed: TaxedIncome) {
  const withSurcharge = sumOf([getNumber(taxed.taxPayable), ...Object.values(surcharge(context, taxed))]);
  return withSurcharge + percent(withSurcharge, rates.healthAndEducationCess);
}

/**
 * For each instalment, the tax on gains, winnings and dividends that arose after its due date, including the surcharge
 * that they cause on other income. Tax deducted from them at source is subtracted, so the result may be negative.
 */
function taxOnLaterIncome(context: ReturnContext, deferred: DeferredTax): number[] {
  const { taxed, incomes = [], prices = [] } = deferred;
  const ofYear = liability(context, taxed);
  return rates.instalments.map((_, quarter) => {
    if (deferred.areExempt) return 0;
    const untilThen = withoutLaterIncomes(context, taxed, laterIncomes(context, quarter, incomes));
    const deducted = [...incomes, ...prices].map((from) =>
      percent(amountAfter(quarter, from.amounts), from.deducted),
    );
    return ofYear - liability(context, untilThen) - Math.min(sumOf(deducted), getNumber(deferred.deducted));
  });
}

/**
 * The tax from which each instalment is computed. Tax on later income does not count for earlier instalments if it was
 * paid in full and in time: with the remaining instalments or, after the last one, by the end of the year (section
 * 234C(1), first proviso).
 *
 * Example: the year's tax is 1,00,000, of which 40,000 are on a gain in January. Paid in total were 9,000 by 15 June,
 * 27,000 by 15 September, 45,000 by 15 December and 1,00,000 by 15 March. So the first three instalments are computed
 * from 60,000, and nothing was missing. Had only 60,000 been paid by 15 March, all four would be computed from
 * 1,00,000, with interest of 2,020.
 */
function dueByInstalments(
  context: ReturnContext,
  tax: number,
  onLaterIncome: number[],
  payments: Payment[],
): number[] {
  const paidBy = paidByInstalments(context, payments);
  const last = paidBy.length - 1;
  const dueBy: number[] = [];
  let due = tax;
  /** The tax on later income that was not paid in time, and so was due with the earlier instalments. */
  let missed = 0;
  // What is left of all payments. Each payment counts only once: it first covers the tax on income of the latest
  // period, and the rest covers earlier periods.
  let left = paidUntil(payments, readStoredDate(days.yearEnds)!);
  for (let quarter = last; quarter >= 0; quarter--) {
    const own = onLaterIncome[quarter] - (onLaterIncome[quarter + 1] ?? 0);
    const before = Math.max(0, tax - onLaterIncome[quarter]);
    const paid = left - Math.min(paidBy[quarter], before);
    // Less than `own` may be payable, since more tax may have been deducted from other income than is due on it.
    const payable = Math.max(0, due - missed - before, Math.min(own, paid));
    if (roundToTen(context, payable - paid) > 0) missed += own;
    else {
      due -= payable;
      left -= payable;
    }
    dueBy[quarter] = due;
    left = Math.min(left, paidBy[last]);
  }
  return dueBy;
}

/** Interest for deferment of advance tax (section 234C). */
export function interest234C(context: ReturnContext, deferred: DeferredTax): number {
  const tax = getNumber(deferred.assessedTax);
  if (tax < limits.advanceTaxFrom) return 0;
  const payments = paymentsOf(deferred.payments);
  const due = dueByInstalments(context, tax, taxOnLaterIncome(context, deferred), payments);
  return onInstalments(context, payments, (quarter) => due[quarter]);
}

const onInstalments = (...given: Parameters<typeof instalments>) =>
  round(sumOf(instalments(...given).map(({ interest }) => interest)));

/**
 * Interest for deferment of advance tax (section 234C), computed as if all income had arisen evenly over the year: the
 * whole tax counts for every instalment.
 */
export const interest234COnEvenTax = (context: ReturnContext, tax: number, payments: Payment[]): number =>
  tax < limits.advanceTaxFrom ? 0 : onInstalments(context, payments, () => tax);

/**
 * Deducts an exempt amount from the amounts of the periods, beginning with the earliest. Returns what remains of each
 * amount.
 */
export const calculate112AExcempctionFor234C = guarded(
  [],
  (_: ReturnContext, exempt: unknown, quarterlyAmounts: unknown[]): number[] => {
    let left = getNumber(exempt);
    return quarterlyAmounts.map((amount) => {
      const rest = sumOf([left, -getNumber(amount)]);
      left = Math.max(0, rest);
      return Math.max(0, -rest);
    });
  },
);
