import type { ReturnContext, Row } from '../context';
import { readStoredDate } from '../date-reader';
import { getDateInstance, monthDifference } from '../dates';
import { getFormData } from '../form-data';
import { guarded } from '../members';
import { getNumber, percentage, sumOf } from '../numbers';
import { dateFormaterForTaxPaid } from './dates';
import { isSeniorWithoutBusiness } from './interest';
import { setTaxPaymentsForAllItrs } from './payments';
import { ratesOf, wholeHundreds } from './rates';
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

function paidUntil(payments: Row[], day: Date): number {
  const isPaid = (row: Row) => (readStoredDate(row.TaxPayments_DateDep) ?? Infinity) <= day;
  return sumOf(payments.filter(isPaid).map((row) => getNumber(row.TaxPayments_Amt)));
}

interface Instalment {
  /** Paid since the instalment before it. */
  Amount_actually_paid?: number;
  shortfall: number;
  interest: number;
}

/**
 * The four instalments of advance tax. Each is judged on the tax due less the tax on income that came only after
 * it (capital gains, winnings, dividends): the proviso to section 234C.
 */
function instalments(
  context: ReturnContext,
  taxDue: number,
  payments: Row[],
  onLaterIncome: unknown[] = [],
): Instalment[] {
  const { instalments: rules, interestPerMonth } = ratesOf(context);
  const paidBy = (quarter: number) =>
    paidUntil(payments, getDateInstance(context, quarterEnd(context, quarter), 'dd/mm/yyyy')!);
  return rules.map(({ due, tolerated, months }, quarter) => {
    const tax = taxDue - getNumber(onLaterIncome[quarter]);
    const paid = paidBy(quarter);
    const own = quarter === 0 ? paid : paid - paidBy(quarter - 1);
    const shortfall = paid >= percentage(tolerated, tax) ? 0 : percentage(due, tax) - paid;
    const interest = months * percentage(interestPerMonth, wholeHundreds(shortfall));
    return { ...(own > 0 && { Amount_actually_paid: own }), shortfall, interest };
  });
}

/**
 * Interest under section 234C: on the tax due after what was deducted at source and relieved, and for each of the
 * four instalments the part of it that falls on gains, winnings and dividends of after its date. Tax on what came
 * after the last instalment is due by the end of the year.
 */
export function interestUs234C(context: ReturnContext, taxDue: unknown, ...onLaterIncome: unknown[]): number {
  const { advanceTaxFrom, lastDayOfAdvanceTax, interestPerMonth } = ratesOf(context);
  const tax = getNumber(taxDue);
  if (tax < advanceTaxFrom) return 0;
  const payments = setTaxPaymentsForAllItrs(context, getItrType(context));
  const quarters = instalments(context, tax, payments, onLaterIncome);
  const unpaid = tax - paidUntil(payments, readStoredDate(lastDayOfAdvanceTax)!);
  const unpaidOnLast = Math.min(getNumber(onLaterIncome[quarters.length - 1]), unpaid);
  return sumOf([
    ...quarters.map(({ interest }) => interest),
    percentage(interestPerMonth, wholeHundreds(unpaidOnLast)),
  ]);
}

export const getInterestAnnual_FY21_22 = (
  context: ReturnContext,
  assessedTax: unknown,
  payments: Row[],
  reliefUs89?: unknown,
): Instalment[] => instalments(context, getNumber(assessedTax) - getNumber(reliefUs89), payments);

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
