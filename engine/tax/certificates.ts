import type { ReturnContext } from '../context';
import { comparable } from '../counts';
import { sumOf } from '../numbers';

/** A row for tax that was deducted or collected at source. */
interface Certificate {
  /** The identification number of the person who deducted or collected the tax. */
  from: unknown;
  year: unknown;
  tax: number;
  receipt: number;
}

/** If a certificate was entered twice, the two receipts may differ by this many rupees. */
const TYPING_TOLERANCE = 10;
/** Tolerance for comparing sums, since certificates are in whole rupees but accounts are not. */
const ROUNDING_TOLERANCE = 100;

/** The receipts of certificates that repeat another one, without the first of each kind; the largest first. */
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

/**
 * Binary search for the first position where a test holds, given that it then holds for all later ones. If there is
 * none, the end is returned.
 */
function firstBetween(from: number, to: number, holds: (at: number) => boolean): number {
  while (from < to) {
    const middle = (from + to) >> 1;
    if (holds(middle)) to = middle;
    else from = middle + 1;
  }
  return from;
}

/**
 * Adds up receipts from a given position on, the largest first, and skips each that would exceed the limit. Consecutive
 * receipts that fit are added in one step, since there may be thousands.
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
 * The sum of receipts that were probably entered twice, from the certificates of one head and the income entered under
 * it. Equal rows alone are no mistake, since rent and interest are the same in each quarter; they are one if the
 * receipts exceed the income. Of the repeated receipts those are chosen that add up to the excess; else the smallest
 * one that covers it; else as few as possible that do. If the excess equals the tax, the income was entered after tax,
 * and no receipt is doubtful. Without an income to compare with, all repeated receipts are doubtful.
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
