import { rates } from '../../law/year';
import type { ReturnContext, Row } from '../context';
import { readStoredDate } from '../date-reader';
import { getNumber, percent, sumOf } from '../numbers';
import { additionalTaxRate } from './filing';

/** A payment as formulas hand it over. */
export interface GivenPayment {
  date: unknown;
  amount: unknown;
}

export interface Payment {
  date: Date;
  amount: number;
}

/** Payments that have a date, in the order of the dates. */
export const paymentsOf = (given: GivenPayment[]): Payment[] =>
  given
    .map(({ date, amount }) => ({ date: readStoredDate(date), amount: getNumber(amount) }))
    .filter((payment): payment is Payment => payment.date !== null)
    .sort((one, other) => one.date.getTime() - other.date.getTime());

/** What payments for an updated return settle beside the additional tax, which falls on all but the fee (section 140B(3)). */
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

/** A row of tax payments, under the keys that all forms share, as formulas hand it over. */
export const asGiven = (row: Row): GivenPayment => ({
  date: row.TaxPayments_DateDep,
  amount: row.TaxPayments_Amt,
});

export const paidUntil = (payments: Payment[], day: Date): number =>
  sumOf(payments.filter(({ date }) => date <= day).map(({ amount }) => amount));

/** Interest is charged on whole hundreds (rule 119A). */
export const wholeHundreds = (amount: number) => Math.max(0, Math.floor(amount / 100) * 100);

/** Simple interest on tax that was not paid for so many months. */
export const interestFor = (months: number, unpaid: number): number =>
  months * percent(wholeHundreds(unpaid), rates.interestPerMonth);
