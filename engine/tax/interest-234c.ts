import type { SurchargeKind } from '../../law/year';
import type { ReturnContext } from '../context';
import { readStoredDate } from '../date-reader';
import { getDateInstance } from '../dates';
import { getFormData } from '../form-data';
import { guarded } from '../members';
import { getNumber, percent, round, sumOf } from '../numbers';
import { taxOnOwnIncome } from './income-tax';
import { interestFor, paidUntil, paymentsOf, type GivenPayment, type Payment } from './paid';
import { ratesOf } from './rates';
import { surcharge, type TaxedIncome } from './surcharge';

/** The last day of an instalment. */
export const quarterEnd = (context: ReturnContext, quarter: number) =>
  getFormData(context, `LiabilityIntrest_Quarter${quarter + 1}EndDate234C`, true) ||
  ratesOf(context).instalments[quarter]?.by;

export interface Instalment {
  /** Paid since the instalment before it. */
  Amount_actually_paid?: number;
  shortfall: number;
  interest: number;
}

/** What was paid by the date of each instalment of advance tax. */
const paidByInstalments = (context: ReturnContext, payments: Payment[]) =>
  ratesOf(context).instalments.map((_, quarter) =>
    paidUntil(payments, getDateInstance(context, quarterEnd(context, quarter), 'dd/mm/yyyy')!),
  );

/** The four instalments of advance tax, each judged on the tax that was due by its date. */
export function instalments(
  context: ReturnContext,
  payments: Payment[],
  taxBy: (quarter: number) => number,
): Instalment[] {
  const paidBy = paidByInstalments(context, payments);
  return ratesOf(context).instalments.map(({ due, tolerated, months }, quarter) => {
    const tax = taxBy(quarter);
    const paid = paidBy[quarter];
    const own = quarter === 0 ? paid : paid - paidBy[quarter - 1];
    const shortfall = paid >= percent(tax, tolerated) ? 0 : percent(tax, due) - paid;
    const interest = interestFor(context, months, shortfall);
    return { ...(own > 0 && { Amount_actually_paid: own }), shortfall, interest };
  });
}

/** What section 234C looks at. */
export interface DeferredTax {
  assessedTax: unknown;
  payments: GivenPayment[];
  /** All income of the year with the tax on it. */
  taxed: TaxedIncome;
  /** The gains, winnings and dividends among it. */
  incomes?: IncomeByPeriods[];
  /** Whether these are exempt: then they put off no advance tax. */
  areExempt?: unknown;
  /** Tax deducted at source from all income. */
  deducted?: unknown;
}

export interface IncomeByPeriods {
  /** As it arose in the five periods of the year. */
  amounts: unknown[];
  /** In per cent; without one the income is taxed at normal rates. */
  rate?: unknown;
  /** How much surcharge the tax on it bears. */
  surcharge?: SurchargeKind;
  /** How much of it is gain under section 112A, of which a part is free of tax. */
  under112A?: unknown;
  /** The interest that is deducted from it, in per cent. */
  interest?: unknown;
  /** The rate at which tax is deducted from it at source. */
  deducted?: unknown;
}

/** An income that came after an instalment; without a tax of its own it is taxed at normal rates. */
interface LaterIncome {
  income: number;
  tax?: number;
  surcharge: SurchargeKind;
  deducted: number;
}

/** The incomes of the year without those that came later. */
function without(context: ReturnContext, taxed: TaxedIncome, later: LaterIncome[]): TaxedIncome {
  const special = later.filter(({ tax }) => tax !== undefined);
  const atNormalRates = later.filter(({ tax }) => tax === undefined);
  const incomeOf = (incomes: LaterIncome[]) => sumOf(incomes.map(({ income }) => income));
  const [own, tax] = [getNumber(taxed.normalIncome), getNumber(taxed.taxAtNormalRates)];
  const normal = Math.min(own, incomeOf(atNormalRates));
  const dividends = incomeOf(atNormalRates.filter(({ surcharge }) => surcharge === 'at most 15%'));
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

/**
 * For each instalment what the gains, winnings and dividends that came after it add to the liability, less what was
 * deducted from them. Surcharge, relief and cess are reckoned anew: those that came with them on other income count, too.
 */
function taxOnLaterIncome(context: ReturnContext, deferred: DeferredTax): number[] {
  const { exemptGains112A, healthAndEducationCess, instalments } = ratesOf(context);
  const liability = (taxed: TaxedIncome) => {
    const withSurcharge = sumOf([getNumber(taxed.taxPayable), ...Object.values(surcharge(context, taxed))]);
    return withSurcharge + percent(withSurcharge, healthAndEducationCess);
  };
  const incomes = (deferred.areExempt ? [] : (deferred.incomes ?? [])).map((income) => {
    const free = Math.min(exemptGains112A, getNumber(income.under112A));
    return { ...income, taxable: calculate112AExcempctionFor234C(context, free, income.amounts) };
  });

  return instalments.map((_, quarter) => {
    const after = (amounts: unknown[]) => sumOf(amounts.slice(quarter + 1).map(getNumber));
    const later = incomes
      .map(({ amounts, taxable, rate, surcharge = 'normal', interest, deducted }): LaterIncome => ({
        income: after(amounts) - percent(after(amounts), interest),
        tax: rate === undefined ? undefined : percent(after(taxable), rate),
        surcharge,
        deducted: percent(after(amounts), deducted),
      }))
      .filter(({ income }) => income > 0);
    if (later.length === 0) return 0;
    const deducted = Math.min(sumOf(later.map((income) => income.deducted)), getNumber(deferred.deducted));
    return Math.max(
      0,
      liability(deferred.taxed) - liability(without(context, deferred.taxed, later)) - deducted,
    );
  });
}

/**
 * The tax on what came between each instalment and the next, where it was paid in time: with the instalments that were left,
 * or after the last one by the end of the year. What had been paid before counts as far as it exceeded the tax of that time.
 * `onLaterIncome` is the tax on all that came after each instalment.
 */
function paidInTime(context: ReturnContext, tax: number, onLaterIncome: number[], payments: Payment[]) {
  const paidBy = paidByInstalments(context, payments);
  const last = paidBy.length - 1;
  const paidSinceLast =
    paidUntil(payments, readStoredDate(ratesOf(context).lastDayOfAdvanceTax)!) - paidBy[last];
  const inTime = paidBy.map(() => 0);
  // No rupee pays for two periods: the later ones leave the rest to those before them.
  let left = paidBy[last];
  for (let quarter = last; quarter >= 0; quarter--) {
    const own = onLaterIncome[quarter] - (onLaterIncome[quarter + 1] ?? 0);
    const fromInstalments = quarter === last ? Math.max(0, own - paidSinceLast) : own;
    const forEarlierIncome = Math.min(paidBy[quarter], tax - onLaterIncome[quarter]);
    // Tax has fractions, payments have none.
    if (left - forEarlierIncome < fromInstalments - 0.5) continue;
    inTime[quarter] = own;
    left -= fromInstalments;
  }
  return inTime;
}

/**
 * Interest for deferment of advance tax. Tax on a gain, winning or dividend that was paid in time is not missed in the
 * instalments before it (section 234C(1), first proviso).
 */
export function interest234C(context: ReturnContext, deferred: DeferredTax): number {
  const tax = getNumber(deferred.assessedTax);
  if (tax < ratesOf(context).advanceTaxFrom) return 0;
  const payments = paymentsOf(deferred.payments);
  const onLaterIncome = taxOnLaterIncome(context, deferred);
  const inTime = paidInTime(context, tax, onLaterIncome, payments);
  const quarters = instalments(context, payments, (quarter) => tax - sumOf(inTime.slice(quarter)));
  return round(sumOf(quarters.map(({ interest }) => interest)));
}

/** Uses up an exempt amount quarter by quarter; gives what is left of each. */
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
