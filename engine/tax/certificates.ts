import type { ReturnContext } from '../context';
import { bare } from '../counts';
import { sumOf } from '../numbers';

/** A row of tax deducted. */
interface Certificate {
  /** The number of whoever deducted it. */
  from: unknown;
  year: unknown;
  tax: number;
  receipt: number;
}

/** The receipt of a certificate that is typed twice may differ by so many rupees. */
const NEARLY = 10;
/** Certificates are in whole rupees, and the books are not. */
const ROUNDING = 100;

/** The receipts of those that agree with another one, which is not among them; the largest first. */
function repeatedIn(certificates: Certificate[]): number[] {
  const key = ({ from, year, tax }: Certificate) => [from, year, tax].map(bare).join();
  return certificates
    .filter(({ from, tax }) => from && tax)
    .toSorted((a, b) => b.receipt - a.receipt)
    .filter((each, i, all) =>
      all.slice(0, i).some((other) => key(other) === key(each) && other.receipt - each.receipt <= NEARLY),
    )
    .map(({ receipt }) => receipt);
}

/**
 * The receipts that may have been entered twice, of the certificates of one head and the income that is entered under it. Rent and
 * interest are the same in each quarter, so equal rows are right, unless whole ones make up what exceeds the income. Any other
 * excess is income that is missing, or the tax that was taken off it.
 */
export function receiptsEnteredTwice(_: ReturnContext, certificates: Certificate[], income: number): number {
  const excess = sumOf(certificates.map(({ receipt }) => receipt)) - income;
  if (excess <= ROUNDING) return 0;
  const upToExcess = (sum: number, receipt: number) =>
    sum + receipt > excess + ROUNDING ? sum : sum + receipt;
  const receipts = repeatedIn(certificates);
  const sums = receipts.map((_, first) => receipts.slice(first).reduce(upToExcess, 0));
  return sums.find((sum) => sum >= excess - ROUNDING) ?? 0;
}
