import type { ReturnContext, Row } from '../context';
import { readStoredDate } from '../date-reader';
import { getDateInstance, monthDifference } from '../dates';
import { getFormData } from '../form-data';
import { guarded } from '../members';
import { getNumber, percent, round, sumOf } from '../numbers';
import { dateFormaterForTaxPaid } from './dates';
import { generateItr7TaxPayableOnTotalIncome } from './income-tax';
import { isSeniorWithoutBusiness } from './interest';
import { asGiven, interestFor, paidUntil, paymentsOf, type GivenPayment, type Payment } from './paid';
import { setTaxPaymentsForAllItrs } from './payments';
import { ratesOf } from './rates';
import type { TaxContext } from './scratch';
import { getItrType } from './status';

const quarterEnd = (context: ReturnContext, quarter: number) =>
  getFormData(context, `LiabilityIntrest_Quarter${quarter + 1}EndDate234C`, true) ||
  ratesOf(context).instalments[quarter]?.by;

/** The quarter (0 to 3) of a payment, told from the quarter of the payment before it; 4 after the last end date. */
export function getQuarterIndex(context: ReturnContext, quarter: number, paymentDate?: unknown): number {
  if (quarter < 0 || (!paymentDate && (quarter ?? null) === null)) return -1;
  if (!quarterEnd(context, quarter)) return quarter;
  const paid = dateFormaterForTaxPaid(context, paymentDate);
  return monthDifference(context, paid, quarterEnd(context, quarter), 'dd/mm/yyyy') === 0
    ? quarter + 1
    : quarter;
}

interface Instalment {
  /** Paid since the instalment before it. */
  Amount_actually_paid?: number;
  shortfall: number;
  interest: number;
}

/** The four instalments of advance tax, each judged on the tax that was due by its date. */
function instalments(
  context: ReturnContext,
  payments: Payment[],
  taxBy: (day: Date, quarter: number) => number,
): Instalment[] {
  const endOf = (quarter: number) => getDateInstance(context, quarterEnd(context, quarter), 'dd/mm/yyyy')!;
  return ratesOf(context).instalments.map(({ due, tolerated, months }, quarter) => {
    const tax = taxBy(endOf(quarter), quarter);
    const paid = paidUntil(payments, endOf(quarter));
    const own = quarter === 0 ? paid : paid - paidUntil(payments, endOf(quarter - 1));
    const shortfall = paid >= percent(tax, tolerated) ? 0 : percent(tax, due) - paid;
    const interest = interestFor(context, months, shortfall);
    return { ...(own > 0 && { Amount_actually_paid: own }), shortfall, interest };
  });
}

/** What section 234C looks at. */
export interface DeferredTax {
  assessedTax: unknown;
  payments: GivenPayment[];
  /** Gains, winnings and dividends by the five periods of the year. */
  incomes?: IncomeByPeriods[];
  /** All income at normal rates, of which some of these are a part, and who is taxed on it. */
  normalIncome?: unknown;
  status?: unknown;
  subStatus?: unknown;
  /** Line 1 g of Part B-TTI and the surcharge on it. */
  taxPayable: unknown;
  surcharge: unknown;
  /** Tax deducted at source from all income. */
  deducted?: unknown;
}

export interface IncomeByPeriods {
  amounts: unknown[];
  /** In per cent; without one the income is taxed at normal rates. */
  rate?: unknown;
  /** How much of it is gain under section 112A, of which a part is free of tax. */
  under112A?: unknown;
  /** The rate at which tax is deducted from it at source. */
  deducted?: unknown;
}

/**
 * For each instalment the tax on gains, winnings and dividends that came after it, with surcharge and cess and less what
 * was deducted from them.
 */
function taxOnLaterIncome(context: ReturnContext, deferred: DeferredTax): number[] {
  const { exemptGains112A, healthAndEducationCess, instalments } = ratesOf(context);
  const taxPayable = getNumber(deferred.taxPayable);
  const surcharge = taxPayable > 0 ? getNumber(deferred.surcharge) / taxPayable : 0;
  const incomes = (deferred.incomes ?? []).map(({ amounts, under112A, ...rates }) => {
    const free = Math.min(exemptGains112A, getNumber(under112A));
    return { ...rates, amounts: calculate112AExcempctionFor234C(context, free, amounts) };
  });
  const normal = getNumber(deferred.normalIncome);
  const taxOn = (income: number) =>
    generateItr7TaxPayableOnTotalIncome(context, deferred.status, deferred.subStatus, income);

  return instalments.map((_, quarter) => {
    const sumOfLater = (value: (amount: number, income: Omit<IncomeByPeriods, 'amounts'>) => number) =>
      sumOf(incomes.map((income) => value(sumOf(income.amounts.slice(quarter + 1)), income)));
    const atOwnRates = sumOfLater((amount, { rate }) => percent(amount, rate));
    const atNormalRates = sumOfLater((amount, { rate }) => (rate === undefined ? amount : 0));
    const tax = atOwnRates + taxOn(normal) - taxOn(Math.max(0, normal - atNormalRates));
    const deducted = sumOfLater((amount, income) => percent(amount, income.deducted));
    return Math.max(
      0,
      tax * (1 + surcharge) * (1 + healthAndEducationCess / 100) -
        Math.min(deducted, getNumber(deferred.deducted)),
    );
  });
}

/**
 * Interest for deferment of advance tax. Tax on a gain, winning or dividend that came only after an instalment is not
 * missed there when the rest of the year paid it (section 234C(1), first proviso).
 */
export function interest234C(context: ReturnContext, deferred: DeferredTax): number {
  const { advanceTaxFrom, lastDayOfAdvanceTax } = ratesOf(context);
  const tax = getNumber(deferred.assessedTax);
  if (tax < advanceTaxFrom) return 0;
  const payments = paymentsOf(deferred.payments);
  const paidInYear = paidUntil(payments, readStoredDate(lastDayOfAdvanceTax)!);
  const onLaterIncome = taxOnLaterIncome(context, deferred);
  const quarters = instalments(context, payments, (day, quarter) => {
    const later = Math.min(tax, onLaterIncome[quarter]);
    return paidInYear - paidUntil(payments, day) >= later ? tax - later : tax;
  });
  return round(sumOf(quarters.map(({ interest }) => interest)));
}

export const getInterestAnnual_FY21_22 = (
  context: ReturnContext,
  assessedTax: unknown,
  payments: Row[],
  reliefUs89?: unknown,
): Instalment[] => {
  const tax = getNumber(assessedTax) - getNumber(reliefUs89);
  return instalments(context, paymentsOf(payments.map(asGiven)), () => tax);
};

function owesNoAdvanceTax(context: ReturnContext, assessedTax: unknown, age: unknown, business: unknown) {
  const form = getItrType(context);
  const isSenior = getNumber(age) >= 60;
  return (
    getNumber(assessedTax) < ratesOf(context).advanceTaxFrom ||
    (context.formData.ITR_AllConstants_FormType === 'itr1' && isSenior) ||
    (form === 'itr4' && isSeniorWithoutBusiness(context, age, business)) ||
    (form === 'itr2' && (!getNumber(age) || isSeniorWithoutBusiness(context, age, 0)))
  );
}

/** Records what was paid in each quarter and the interest under section 234C, and gives the interest. */
export function setValuesTo234c_FY21_22(
  context: TaxContext,
  assessedTax: unknown,
  reliefUs89: unknown,
  age: unknown,
  businessIncome: unknown,
): number {
  const { scratch } = context;
  if (owesNoAdvanceTax(context, assessedTax, age, businessIncome)) {
    scratch.interestAndLateFee = {};
    return 0;
  }
  const payments = setTaxPaymentsForAllItrs(context, getItrType(context));
  const quarters = getInterestAnnual_FY21_22(context, assessedTax, payments, reliefUs89);
  quarters.forEach(({ Amount_actually_paid: paid }, quarter) => {
    if (paid !== undefined)
      scratch.interestAndLateFee[`Interest234c_Amount_actually_paid_${quarter + 1}`] = paid;
  });
  const interest = sumOf(quarters.map((quarter) => quarter.interest));
  return (scratch.interestAndLateFee.Interest234c_interest = interest);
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
