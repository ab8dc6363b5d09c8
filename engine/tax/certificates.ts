import type { ReturnContext } from '../context';
import { comparable } from '../counts';
import { sumOf } from '../numbers';

/** A row of a table for tax that was deducted or collected at source. */
interface Certificate {
  /** The identification number of the person who deducted or collected the tax. */
  from: unknown;
  year: unknown;
  tax: number;
  receipt: number;
}

/**
 * If the same certificate was entered twice, one of the receipts may be mistyped. Receipts that differ by up to this
 * many rupees still count as the same.
 */
const TYPING_TOLERANCE = 10;
/** Sums of certificates and of accounts may differ by this many rupees, since only certificates are in whole rupees. */
const ROUNDING_TOLERANCE = 100;

/**
 * The receipts of certificates that look like another one: same person, year and tax, and nearly the same receipt. The
 * first certificate of each kind is not included. The largest receipts come first.
 */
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
 * Finds the first position for which `holds` is true, by binary search: once it is true, it must be true for all later
 * positions. Returns `to` if it is true for none.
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
 * Returns a function that adds up receipts from a given position on. They are sorted from the largest to the smallest,
 * and each receipt that would exceed the limit is skipped. Consecutive receipts that fit are added in one step, since
 * there may be thousands.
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
 * The sum of receipts that were probably entered twice. `certificates` are those of one head of income, `income` is
 * what was entered under that head; without it, all repeated receipts count. Rent and interest are often the same in
 * each quarter, so repeated receipts are a mistake only if the total of all receipts exceeds the income. Then these of
 * them count:
 * - those that add up to the excess
 * - otherwise none if the excess equals the tax, since the income was then entered after tax
 * - otherwise the smallest one that covers the excess or, if none does, the smallest sum of several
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
