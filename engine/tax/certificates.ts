import type { ReturnContext } from '../context';
import { bare } from '../counts';
import { sumOf } from '../numbers';

/** A row of tax deducted or collected. */
interface Certificate {
  /** The number of whoever deducted or collected it. */
  from: unknown;
  year: unknown;
  tax: number;
  receipt: number;
  /** The head of income of the receipt. */
  head: string;
}

/** The receipt of a certificate that is typed twice may differ by so many rupees. */
const NEARLY = 10;
/** Certificates are in whole rupees, and the books are not. */
const ROUNDING = 100;
const QUARTERS = 4;

/** Those that agree with another one, which is not among them. */
const repeatedIn = (certificates: Certificate[]) =>
  certificates
    .toSorted((a, b) => a.tax - b.tax || a.receipt - b.receipt)
    .filter(
      ({ tax, receipt }, i, { [i - 1]: last }) => tax === last?.tax && receipt - last.receipt <= NEARLY,
    );

/** Whole receipts that make up the excess, as few as will do: who looks for that amount finds it in the rows. */
function makingUp(excess: number, receipts: number[]): number {
  if (excess <= ROUNDING || receipts.length === 0) return 0;
  const sorted = receipts.toSorted((a, b) => a - b);
  const enough = sorted.findIndex((receipt) => receipt >= excess - ROUNDING);
  const [receipt] = sorted.splice(enough, 1);
  return receipt + makingUp(excess - receipt, sorted);
}

/**
 * The receipts that may have been entered twice. Rent and interest are the same in each quarter, so nothing is there twice where
 * the certificates come to the income that is entered under their head. Where they come to more, it is in doubt. Where they come to
 * less, or none is entered, the rows of a deductor are right if they make up whole years of quarters or months.
 */
export function receiptsEnteredTwice(
  _: ReturnContext,
  certificates: Certificate[],
  income: Record<string, number>,
): number {
  const byDeductor = new Map<string, Certificate[]>();
  for (const certificate of certificates) {
    const { from, year, tax } = certificate;
    const key = [from, year].map(bare).join();
    if (from && tax) byDeductor.set(key, [...(byDeductor.get(key) ?? []), certificate]);
  }
  const lists = [...byDeductor.values()].map((list) => {
    const repeated = repeatedIn(list);
    return { repeated, beyondYears: repeated.slice(0, list.length % QUARTERS) };
  });
  const inDoubt = [...new Set(certificates.map(({ head }) => head))].map((head) => {
    const under = (list: Certificate[]) =>
      list.filter((each) => each.head === head).map(({ receipt }) => receipt);
    const ofHead = (list: Certificate[]) => sumOf(under(list));
    const excess = income[head] ? ofHead(certificates) - income[head] : -Infinity;
    if (Math.abs(excess) <= ROUNDING) return 0;
    if (excess > 0) return makingUp(excess, under(lists.flatMap(({ repeated }) => repeated)));
    return ofHead(lists.flatMap(({ beyondYears }) => beyondYears));
  });
  return sumOf(inDoubt);
}
