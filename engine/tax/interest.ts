import type { ReturnContext, Row } from '../context';
import { dayAfter, monthsThrough, readStoredDate } from '../date-reader';
import { getNumber, percentage, round, sumOf } from '../numbers';
import { dates_2022_23 } from './dates_2022_23';
import { dateOfFiling, dueDateOfReturn, type FilingDates } from './filing';
import { setTaxPaymentsForAllItrs } from './payments';
import { ratesOf, wholeHundreds } from './rates';
import type { TaxContext } from './scratch';
import { getItrStatus, getItrType, getResidentialStatus } from './status';

const interestFor = (context: ReturnContext, months: number, tax: number) =>
  months * percentage(ratesOf(context).interestPerMonth, wholeHundreds(tax));

interface Payment {
  date: Date;
  amount: number;
}

/** What was paid from one day to another, in the order of the dates. */
export function paymentsWithin(context: ReturnContext, from: Date, to: Date): Payment[] {
  return setTaxPaymentsForAllItrs(context, getItrType(context))
    .map((row) => ({ date: readStoredDate(row.TaxPayments_DateDep), amount: getNumber(row.TaxPayments_Amt) }))
    .filter((payment): payment is Payment => !!payment.date && payment.date >= from && payment.date <= to)
    .sort((one, other) => one.date.getTime() - other.date.getTime());
}

const firstOfApril = ({ lastDayOfAdvanceTax }: FilingDates) => dayAfter(readStoredDate(lastDayOfAdvanceTax)!);

/** Tax paid after the financial year and by the due date of the return, which bears no interest under section 234A. */
export const selfAssessmentTaxByDueDate = (context: ReturnContext): number =>
  sumOf(
    paymentsWithin(context, firstOfApril(ratesOf(context)), dueDateOfReturn(context)).map(
      ({ amount }) => amount,
    ),
  );

/** What was owed for the year, beside interest under section 234B, when nothing was paid after March. */
interface Owed {
  tax: number;
  charges(by: Date): number;
}

/**
 * Interest under section 234B from April of the assessment year until today. A payment in between settles the fee
 * and the interest due by then, and lowers the tax on which later months are charged by what is left of it.
 */
function interest234B(context: TaxContext, dates: FilingDates, owed: Owed): number {
  const april = firstOfApril(dates);
  const rate = ratesOf(context).interestPerMonth;
  let { tax } = owed;
  let interest = 0;
  let chargedMonths = 0;
  let settled = 0;
  const today = { date: context.now(), amount: 0 };
  for (const { date, amount } of [...paymentsWithin(context, april, today.date), today]) {
    const months = monthsThrough(april, date) - chargedMonths;
    const step = interestFor(context, months, tax);
    set234BRowData(context, months, rate, step, wholeHundreds(tax));
    chargedMonths += months;
    interest += step;
    const toCharges = Math.min(amount, owed.charges(date) + interest - settled);
    settled += toCharges;
    tax -= amount - toCharges;
  }
  return interest;
}

/** Computes the interest under sections 234A and 234B and leaves both in `aggrigate`. */
const interestIn =
  (datesOf: (context: ReturnContext) => FilingDates) =>
  (context: TaxContext, ...amounts: unknown[]): void => {
    const [assessedTax, fee234F, reliefUs89, paidByDueDate, age, businessIncome, interest234C, advanceTax] =
      amounts;
    const { scratch } = context;
    const dates = datesOf(context);
    const late = dayAfter(dueDateOfReturn(context, dates));
    const filed = dateOfFiling(context);
    const tax = sumOf([getNumber(assessedTax), -getNumber(reliefUs89)]);
    const unpaid = tax - getNumber(advanceTax);
    const interest234A = (by: Date) =>
      by < late ? 0 : interestFor(context, monthsThrough(late, by), unpaid - getNumber(paidByDueDate));
    const charges = (by: Date) =>
      getNumber(interest234C) + (by < late ? 0 : getNumber(fee234F)) + interest234A(by < filed ? by : filed);

    scratch.assessedTax = tax;
    scratch.balanceTaxPayableInfo = [];
    scratch.aggrigate = { '234a_interset': interest234A(filed) };
    const isPaidInAdvance = getNumber(advanceTax) >= percentage(ratesOf(context).advanceTaxShare, tax);
    const interest = isPaidInAdvance ? 0 : interest234B(context, dates, { tax: unpaid, charges });
    getBalanceTaxPayableinfo(context, age, businessIncome, interest);
  };

/**
 * The amounts: assessed tax (after what was deducted at source), fee under section 234F, relief under section 89,
 * tax paid from April to the due date, age, business income, interest under section 234C, advance tax.
 */
export const inti = interestIn(ratesOf);

export const init_FY21_22 = interestIn(() => dates_2022_23);

export const init_FY21_22_234B = init_FY21_22;

const get234A =
  (compute: typeof inti) =>
  (context: TaxContext, ...amounts: unknown[]): number => {
    console.log('assestTaxVal :: ', amounts[0]);
    compute(context, ...amounts);
    return context.scratch.aggrigate['234a_interset'] || 0;
  };

export const get234a_interset = get234A(inti);

export const get234a_interset_FY21_22 = get234A(init_FY21_22);

export function get234b_interset(context: TaxContext, ...amounts: unknown[]): number {
  inti(context, ...amounts);
  return context.scratch.aggrigate['234b_interset'] || 0;
}

export function get234b_interset_FY21_22(context: TaxContext, ...amounts: unknown[]): number {
  context.scratch.isFor234B = true;
  try {
    init_FY21_22_234B(context, ...amounts);
  } finally {
    context.scratch.isFor234B = false;
  }
  return context.scratch.aggrigate['234b_interset'] || 0;
}

const isWithoutBusiness = (income: unknown) => !income || income === '0';

/** Whether a senior citizen without business owes no advance tax. */
export const isSeniorWithoutBusiness = (context: ReturnContext, age: unknown, businessIncome: unknown) =>
  getNumber(age) >= 60 &&
  isWithoutBusiness(businessIncome) &&
  getResidentialStatus(context) !== 'NRI' &&
  getItrStatus(context) === 'I';

/** Applies the threshold of section 234B and puts the result and its rows in their place. */
export function getBalanceTaxPayableinfo(
  context: TaxContext,
  age: unknown,
  businessIncome: unknown,
  interest: unknown,
): Row[] | undefined {
  const { scratch, formData, localFormData } = context;
  const isExempt =
    !['itr3', 'itr7'].includes(getItrType(context) ?? '') &&
    isSeniorWithoutBusiness(context, age, businessIncome);
  if (scratch.assessedTax < ratesOf(context).advanceTaxFrom || isExempt) {
    scratch.aggrigate['234b_interset'] = 0;
    localFormData.Liability234B = [];
    formData.Liability234B = [];
    return undefined;
  }
  scratch.aggrigate['234b_interset'] = Math.max(0, round(interest));
  formData.Liability234B = scratch.balanceTaxPayableInfo;
  if (scratch.isFor234B) localFormData.Liability234B = scratch.balanceTaxPayableInfo;
  return scratch.balanceTaxPayableInfo;
}

export function set234BRowData(
  { scratch }: TaxContext,
  months: number,
  rate: number,
  interest: number,
  balance: number,
): void {
  if (!months || !rate || !interest || !balance) return;
  scratch.balanceTaxPayableInfo.push({
    Liability234B_Numberofmonths: months,
    Liability234B_TotalTaxPayable: round(percentage(rate, balance)),
    Liability234B_IntrestPayable: round(interest),
    Liability234B_BalanceTaxPayable: balance,
  });
}
