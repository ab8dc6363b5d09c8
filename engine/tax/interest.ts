import { days, limits, rates } from '../../law/year';
import type { ReturnContext } from '../context';
import { dayAfter, monthsThrough, readStoredDate } from '../date-reader';
import { getNumber, percent, round } from '../numbers';
import { dateOfFiling, dueDateOfReturn, firstFiled, type FilingDates } from './filing';
import { interest234COnEvenTax } from './interest-234c';
import { interestFor, paidUntil, paymentsOf, withoutAdditionalTax, type GivenPayment } from './paid';

/** The tax and payments from which interest for late payment is computed. */
export interface Owed {
  /** Tax of the year after relief and tax deducted or collected at source. */
  assessedTax: unknown;
  advanceTax: unknown;
  /** All payments during the year and after it. */
  payments: GivenPayment[];
  /** For an updated return: the refund that the earlier return claimed, and (`refund`) the refund that was paid. */
  refundClaimed?: unknown;
  refund?: unknown;
  /** For an updated return: the payments under section 140B, and (`feeUs140B`) the late fee that they include. */
  paidUs140B?: GivenPayment[];
  feeUs140B?: unknown;
  /** For an updated return: whether the earlier return was fully paid. */
  isEarlierSettled?: unknown;
  fee234F: unknown;
  interest234C: unknown;
}

interface Interest {
  interest234A: number;
  interest234B: number;
  /** For the interest under section 234B: how much tax was unpaid for how many months, step by step. */
  steps: { months: number; unpaid: number }[];
  /** How much of the fee and the interest was covered by payments after the end of the year. */
  settled: number;
}

/**
 * Works out the tax of the earlier return, which an updated return does not contain. It is found from the payments that
 * were made while the earlier return could still be revised: the highest tax that these payments, less the refund,
 * cover together with the interest and the fee.
 */
function earlierReturn(context: ReturnContext, owed: Owed, dates?: FilingDates) {
  const payments = paymentsOf(owed.payments);
  const [first, last] = [firstFiled(context), readStoredDate(days.lastForLateAndRevised)!];
  const paidSince = payments.findLast(({ date }) => date > first && date <= last);
  const until = paidSince?.date ?? first;
  const refund = getNumber(owed.refundClaimed);
  const kept = paidUntil(payments, until) - refund;
  const fee234F = getNumber(owed.fee234F) - getNumber(owed.feeUs140B);
  const evenTax = (tax: number) => interest234COnEvenTax(context, tax, payments);
  // Some of the interest under section 234C is due to incomes that arose in single periods. This part was the same in
  // the earlier return, and only the rest depends on its tax.
  const uneven = getNumber(owed.interest234C) - evenTax(getNumber(owed.assessedTax));
  const withTax = (assessedTax: number) => {
    const interest234C = Math.max(0, uneven + evenTax(assessedTax));
    const own = { assessedTax, fee234F, interest234C, advanceTax: owed.advanceTax, payments: owed.payments };
    const { interest234A, interest234B } = interestOn(context, own, dates, until);
    const charges = fee234F + interest234A + interest234B + interest234C;
    return { credited: assessedTax + refund, interest234B, charges, unpaid: assessedTax + charges - kept };
  };
  // The search begins with a negative tax: if more was deducted at source than was due, the assessed tax is below zero.
  let [covered, tooMuch] = [-refund - fee234F, kept + 1].map(Math.floor);
  while (tooMuch - covered > 1) {
    const tax = Math.floor((covered + tooMuch) / 2);
    if (withTax(tax).unpaid > 0) tooMuch = tax;
    else covered = tax;
  }
  // The balance is rounded to ten rupees before it is paid, so the payments may be a few rupees short. Interest rises
  // in steps, so a tax that is one rupee higher may fit the payments more closely. It is then chosen.
  const [all, short] = [covered, tooMuch].map(withTax);
  const nearest = short.unpaid < -all.unpaid ? short : all;
  const missing = Math.max(0, nearest.unpaid);
  return { ...nearest, until, interest234B: Math.max(0, nearest.interest234B - missing) };
}

/**
 * Interest under sections 234A and 234B, from April to the month of filing. Section 234A charges the tax that was
 * unpaid on the due date, whatever was paid later. Under section 234B a payment first covers the fee and the interest
 * accrued by the end of its month, and only the rest reduces the tax that bears interest in later months (section
 * 140A(1)). For an updated return, interest is charged on the tax that it adds to the earlier one, including a refund
 * (section 140B(4)).
 */
export function interestOn(
  context: ReturnContext,
  owed: Owed,
  dates?: FilingDates,
  end = dateOfFiling(context),
): Interest {
  const [assessed, advance, fee, interest234C, refund] = [
    owed.assessedTax,
    owed.advanceTax,
    owed.fee234F,
    owed.interest234C,
    owed.refund,
  ].map(getNumber);
  const [due, first] = [dueDateOfReturn(context, dates), firstFiled(context)];
  const isLate = first >= dayAfter(due);
  const isShort =
    assessed >= limits.advanceTaxFrom && advance < percent(assessed + refund, rates.advanceTaxShare);
  const yearEnd = readStoredDate(dates?.lastDayOfAdvanceTax ?? days.yearEnds)!;
  const payments = paymentsOf([
    ...owed.payments,
    ...withoutAdditionalTax(context, owed.paidUs140B, owed.feeUs140B),
  ]).filter(({ date }) => date > yearEnd && monthsThrough(date, end) > 0);
  const unpaidWhenDue = Math.max(0, assessed - advance - paidUntil(payments, due));
  const earlier = owed.isEarlierSettled && first < end ? earlierReturn(context, owed, dates) : undefined;
  const steps: Interest['steps'] = [];
  let unpaid = Math.max(0, assessed + refund - (earlier?.credited ?? advance));
  let interest234B = earlier?.interest234B ?? 0;
  let charged = 0;
  let settled = earlier?.charges ?? 0;

  /** The interest under section 234A, from the due date of the return until the given day. */
  const forDelayUntil = (day: Date) => {
    const months = monthsThrough(dayAfter(due), day < first ? day : first);
    return isLate ? interestFor(Math.max(0, months), unpaidWhenDue) : 0;
  };
  /** Adds the interest under section 234B for the months since the last call, until the given day. */
  const chargeUntil = (day: Date) => {
    const months = monthsThrough(dayAfter(yearEnd), day) - charged;
    if (!isShort || months <= 0) return;
    charged += months;
    interest234B += interestFor(months, unpaid);
    if (steps.at(-1)?.unpaid === unpaid) steps.at(-1)!.months += months;
    else steps.push({ months, unpaid });
  };
  for (const { date, amount } of payments.filter(({ date }) => !earlier || date > earlier.until)) {
    chargeUntil(date);
    const charges = interest234C + interest234B + (date > due ? fee + forDelayUntil(date) : 0) - settled;
    const toCharges = Math.min(amount, charges);
    settled += toCharges;
    unpaid = Math.max(0, unpaid - amount + toCharges);
  }
  chargeUntil(end);
  return { interest234A: round(forDelayUntil(end)), interest234B: round(interest234B), steps, settled };
}

/** Interest for late filing (section 234A). */
export const interest234A = (context: ReturnContext, owed: Owed): number =>
  interestOn(context, owed).interest234A;

/** Interest for unpaid advance tax (section 234B). */
export const interest234B = (context: ReturnContext, owed: Owed): number =>
  interestOn(context, owed).interest234B;

/** The part of the fee and of all interest that was covered by earlier payments (section 140A(1), Explanation). */
export const settledCharges = (context: ReturnContext, owed: Owed): number =>
  interestOn(context, owed).settled;
