import { persons } from '../../law/year';
import type { ReturnContext, Row } from '../context';
import { dayAfter, monthsThrough, readStoredDate } from '../date-reader';
import { getNumber, percent, round, sumOf } from '../numbers';
import { dates_2022_23 } from './dates_2022_23';
import { dateOfFiling, dueDateOfReturn, firstFiled, type FilingDates } from './filing';
import {
  interestFor,
  ownPayments,
  paidUntil,
  paymentsOf,
  withoutAdditionalTax,
  type GivenPayment,
} from './paid';
import { ratesOf, wholeHundreds } from './rates';
import type { TaxContext } from './scratch';
import { getItrStatus, getItrType, getResidentialStatus } from './status';

/** What interest for late payment is charged on. */
export interface Owed {
  /** Tax of the year after relief and what others deducted or collected. */
  assessedTax: unknown;
  advanceTax: unknown;
  /** All payments of the year and after it. */
  payments: GivenPayment[];
  /** What an earlier return of the year brought back, before an updated one. */
  refund?: unknown;
  /** What was paid under section 140B for an updated return, and the fee that it holds. */
  paidUs140B?: GivenPayment[];
  feeUs140B?: unknown;
  fee234F: unknown;
  interest234C: unknown;
}

interface Interest {
  interest234A: number;
  interest234B: number;
  /** The months of section 234B in which as much was unpaid. */
  steps: { months: number; unpaid: number }[];
}

/**
 * Interest under sections 234A and 234B, from April to the month of filing. Section 234A charges what was unpaid on the due
 * date, whatever was paid later. For section 234B a payment settles fee and interest run up by the end of its month, and
 * only the rest of it lowers the tax on which later months are charged (section 140A(1)); a refund has raised that tax
 * (section 140B(4)).
 */
function interestOn(context: ReturnContext, owed: Owed, dates: FilingDates = ratesOf(context)): Interest {
  const { advanceTaxFrom, advanceTaxShare } = ratesOf(context);
  const [assessed, advance, fee, interest234C, refund] = [
    owed.assessedTax,
    owed.advanceTax,
    owed.fee234F,
    owed.interest234C,
    owed.refund,
  ].map(getNumber);
  const [due, first, end] = [dueDateOfReturn(context, dates), firstFiled(context), dateOfFiling(context)];
  const isLate = first >= dayAfter(due);
  const isShort = assessed >= advanceTaxFrom && advance < percent(assessed + refund, advanceTaxShare);
  const yearEnd = readStoredDate(dates.lastDayOfAdvanceTax)!;
  const payments = paymentsOf([
    ...owed.payments,
    ...withoutAdditionalTax(context, owed.paidUs140B, owed.feeUs140B),
  ]).filter(({ date }) => date > yearEnd && monthsThrough(date, end) > 0);
  const unpaidWhenDue = Math.max(0, assessed - advance - paidUntil(payments, due));
  const steps: Interest['steps'] = [];
  let unpaid = Math.max(0, assessed + refund - advance);
  let interest234B = 0;
  let charged = 0;
  let settled = 0;

  /** Section 234A. */
  const forDelayUntil = (day: Date) => {
    const months = monthsThrough(dayAfter(due), day < first ? day : first);
    return isLate ? interestFor(context, Math.max(0, months), unpaidWhenDue) : 0;
  };
  /** Section 234B. */
  const chargeUntil = (day: Date) => {
    const months = monthsThrough(dayAfter(yearEnd), day) - charged;
    if (!isShort || months <= 0) return;
    charged += months;
    interest234B += interestFor(context, months, unpaid);
    if (steps.at(-1)?.unpaid === unpaid) steps.at(-1)!.months += months;
    else steps.push({ months, unpaid });
  };
  for (const { date, amount } of payments) {
    chargeUntil(date);
    const charges = interest234C + interest234B + (date > due ? fee + forDelayUntil(date) : 0) - settled;
    const toCharges = Math.min(amount, charges);
    settled += toCharges;
    unpaid = Math.max(0, unpaid - amount + toCharges);
  }
  chargeUntil(end);
  return { interest234A: round(forDelayUntil(end)), interest234B: round(interest234B), steps };
}

/** For default in furnishing the return. */
export const interest234A = (context: ReturnContext, owed: Owed): number =>
  interestOn(context, owed).interest234A;

/** For default in payment of advance tax. */
export const interest234B = (context: ReturnContext, owed: Owed): number =>
  interestOn(context, owed).interest234B;

/** Computes the interest under sections 234A and 234B on the payments of the return and leaves both in `aggrigate`. */
const interestIn =
  (datesOf: (context: ReturnContext) => FilingDates) =>
  (context: TaxContext, ...amounts: unknown[]): void => {
    const [assessedTax, fee234F, reliefUs89, , age, businessIncome, interest234C, advanceTax] = amounts;
    const { scratch } = context;
    const tax = sumOf([getNumber(assessedTax), -getNumber(reliefUs89)]);
    const payments = ownPayments(context);
    const owed = { assessedTax: tax, advanceTax, payments, fee234F, interest234C };
    const { interest234A, interest234B, steps } = interestOn(context, owed, datesOf(context));
    const rate = ratesOf(context).interestPerMonth;

    scratch.assessedTax = tax;
    scratch.balanceTaxPayableInfo = [];
    scratch.aggrigate = { '234a_interset': interest234A };
    for (const { months, unpaid } of steps)
      set234BRowData(context, months, rate, interestFor(context, months, unpaid), wholeHundreds(unpaid));
    getBalanceTaxPayableinfo(context, age, businessIncome, interest234B);
  };

/**
 * The amounts: assessed tax (after what was deducted at source), fee under section 234F, relief under section 89, tax
 * paid by the due date (which follows from the payments), age, business income, interest under section 234C, advance tax.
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
  getNumber(age) >= persons.senior &&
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
    Liability234B_TotalTaxPayable: round(percent(balance, rate)),
    Liability234B_IntrestPayable: round(interest),
    Liability234B_BalanceTaxPayable: balance,
  });
}
