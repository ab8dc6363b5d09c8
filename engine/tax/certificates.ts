import type { ReturnContext } from '../context';
import { comparable } from '../counts';
import { sumOf } from '../numbers';

/** A row of tax deducted or collected. */
interface Certificate {
  /** The number of whoever deducted or collected it. */
  from: unknown;
  year: unknown;
  tax: number;
  receipt: number;
}

/** The receipt of a certificate that is typed twice may differ by so many rupees. */
const TYPING_TOLERANCE = 10;
/** Certificates are in whole rupees, and the books are not. */
const ROUNDING_TOLERANCE = 100;

/** The receipts of those that agree with another one, which is not among them; the largest first. */
function repeatedIn(certificates: Certificate[]): number[] {
  const before = new Map<string, number>();
  return certificates
    .filter(({ from, tax }) => from && tax)
    .toSorted((a, b) => b.receipt - a.receipt)
    .flatMap(({ from, year, tax, receipt }) => {
      const key = [from, year, tax].map(comparable).join();
      const nearest = before.get(key) ?? Infinity;
      before.set(key, receipt);
      return nearest - receipt <= TYPING_TOLERANCE ? receipt : [];
    });
}

/** The first position between two for which a test holds, which then holds for all later ones; the end if there is none. */
function firstBetween(from: number, to: number, holds: (at: number) => boolean): number {
  while (from < to) {
    const middle = (from + to) >> 1;
    if (holds(middle)) to = middle;
    else from = middle + 1;
  }
  return from;
}

/**
 * What whole receipts come to that are taken in their order, the largest first, each if it still fits below a limit: a function of
 * the first of them. Those that fit one after the other are taken at once: there may be thousands.
 */
function largestSumWithin(receipts: number[], limit: number) {
  const sums = [0];
  for (const receipt of receipts) sums.push(sums.at(-1)! + receipt);
  const end = receipts.length;
  return (first: number) => {
    let sum = 0;
    const nextFrom = (from: number) => firstBetween(from, end, (i) => sum + receipts[i] <= limit);
    for (let at = nextFrom(first); at < end; at = nextFrom(at)) {
      const start = at;
      at = firstBetween(start + 1, end, (i) => sum + sums[i + 1] - sums[start] > limit);
      sum += sums[at] - sums[start];
    }
    return sum;
  };
}

/**
 * The receipts that may have been entered twice, of the certificates of one head and the income that is entered under it. Rent and
 * interest are the same in each quarter, so equal rows are right as long as that income covers them. Of what exceeds it whole rows
 * are in doubt: those that make it up, else the smallest one that covers it, else the fewest that do, as some income comes without
 * tax. No row is where the excess is the tax: that was taken off the income. Equal receipts that are compared with no income are all
 * in doubt.
 */
export function receiptsEnteredTwice(_: ReturnContext, certificates: Certificate[], income?: number): number {
  const claimed = certificates.filter(({ receipt }) => receipt > 0);
  const receipts = repeatedIn(claimed);
  const repeated = sumOf(receipts);
  if (income === undefined) return repeated;
  const excess = sumOf(claimed.map(({ receipt }) => receipt)) - income;
  if (excess <= ROUNDING_TOLERANCE) return 0;
  const sumFrom = largestSumWithin(receipts, excess + ROUNDING_TOLERANCE);
  const first = receipts.findIndex((_, first) => sumFrom(first) >= excess - ROUNDING_TOLERANCE);
  if (first !== -1) return sumFrom(first);
  const isTax = Math.abs(excess - sumOf(claimed.map(({ tax }) => tax))) <= ROUNDING_TOLERANCE;
  if (isTax || excess > repeated) return 0;
  return (
    receipts.findLast((receipt) => receipt >= excess) ??
    repeated - largestSumWithin(receipts, repeated - excess)(0)
  );
}
