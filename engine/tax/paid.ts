import { rates } from '../../law/year';
import type { ReturnContext, Row } from '../context';
import { readStoredDate } from '../date-reader';
import { getNumber, percent, sumOf } from '../numbers';
import { additionalTaxRate } from './filing';

/** A payment as formulas pass it, before its date and amount are converted. */
export interface GivenPayment {
  date: unknown;
  amount: unknown;
}

export interface Payment {
  date: Date;
  amount: number;
}

/** Converts payments and sorts them by date; those without a date are left out. */
export const paymentsOf = (given: GivenPayment[]): Payment[] =>
  given
    .map(({ date, amount }) => ({ date: readStoredDate(date), amount: getNumber(amount) }))
    .filter((payment): payment is Payment => payment.date !== null)
    .sort((one, other) => one.date.getTime() - other.date.getTime());

/**
 * Payments for an updated return, without the additional tax that they include. That tax is charged on everything but
 * the fee (section 140B(3)).
 */
export function withoutAdditionalTax(
  context: ReturnContext,
  given: GivenPayment[] = [],
  fee?: unknown,
): Payment[] {
  let unpaidFee = getNumber(fee);
  return paymentsOf(given).map(({ date, amount }) => {
    const ofFee = Math.min(unpaidFee, amount);
    unpaidFee -= ofFee;
    return { date, amount: ofFee + (amount - ofFee) / (1 + percent(1, additionalTaxRate(context))) };
  });
}

/** Converts a row of tax payments, with the keys that all forms share. */
export const asGiven = (row: Row): GivenPayment => ({
  date: row.TaxPayments_DateDep,
  amount: row.TaxPayments_Amt,
});

export const paidUntil = (payments: Payment[], day: Date): number =>
  sumOf(payments.filter(({ date }) => date <= day).map(({ amount }) => amount));

/** Rounds an amount down to whole hundreds, on which interest is charged (rule 119A). */
export const wholeHundreds = (amount: number) => Math.max(0, Math.floor(amount / 100) * 100);

/** Simple interest on tax that was unpaid for a number of months. */
export const interestFor = (months: number, unpaid: number): number =>
  months * percent(wholeHundreds(unpaid), rates.interestPerMonth);
