import type { ReturnContext } from '../context';
import { getNumber, percent, round, roundDown, sumOf } from '../numbers';
import { ratesOf } from './rates';

const BY_SLABS = ['5v', '5i'];
const AT_30_PERCENT = ['7i', '5vii'];

/** Societies, trusts and artificial persons pay by slabs, the others one rate on all. */
const isTaxedBySlabs = (status: string, subStatus: string) =>
  status === '6' || (status === '5' && BY_SLABS.includes(subStatus));

/** Tax on total income at the normal rates, with its fractions. */
export function generateItr7TaxPayableOnTotalIncome(
  context: ReturnContext,
  statusOrCompanyType: unknown,
  subStatus: unknown,
  totalIncome: unknown,
): number {
  const [status, sub] = [String(statusOrCompanyType), String(subStatus)];
  const income = getNumber(totalIncome);
  if (sub === '7ii') return percent(income, 40);
  if (status === '4' || AT_30_PERCENT.includes(sub)) return percent(income, 30);
  if (!isTaxedBySlabs(status, sub)) return 0;
  const limitOf = (above: number) => getNumber(context.formData[`ITR7Constant_slab${above}`]) || above;
  const slab = ratesOf(context).slabs.findLast(({ above }) => income > limitOf(above));
  return slab ? sumOf([percent(income - slab.above, slab.percent), slab.plus]) : 0;
}

/** Total income, and tax payable or refundable, to the nearest ten rupees; paise are ignored (sections 288A, 288B). */
export const roundToTen = (_: ReturnContext, amount: unknown): number => {
  const rupees = roundDown(amount);
  return Math.sign(rupees) * Math.round(Math.abs(rupees) / 10) * 10 || 0;
};

export const healthAndEducationCess = (context: ReturnContext, taxAndSurcharge: unknown): number =>
  round(percent(taxAndSurcharge, ratesOf(context).healthAndEducationCess));

/** Tax on income that lost its exemption (section 164(2)); surcharge and cess are added with the other tax. */
export const taxAtMaximumMarginalRate = (context: ReturnContext, income: unknown): number =>
  round(percent(income, ratesOf(context).maximumMarginalRate));

/** Agricultural income as far as it counts for the rate: 0 where it does not. */
export function agriculturalIncomeForRate(
  context: ReturnContext,
  status: unknown,
  subStatus: unknown,
  totalIncome: unknown,
  agriculturalIncome: unknown,
): number {
  const { slabs, agriculturalIncome: smallest } = ratesOf(context);
  const counts =
    isTaxedBySlabs(String(status), String(subStatus)) &&
    getNumber(totalIncome) > slabs[0].above &&
    getNumber(agriculturalIncome) > smallest;
  return counts ? getNumber(agriculturalIncome) : 0;
}

/** The tax that falls on the agricultural income itself, once it has been counted for the rate. */
export function rebateOnAgriculturalIncome(
  context: ReturnContext,
  status: unknown,
  subStatus: unknown,
  totalIncome: unknown,
  agriculturalIncome: unknown,
): number {
  const counted = agriculturalIncomeForRate(context, status, subStatus, totalIncome, agriculturalIncome);
  const free = ratesOf(context).slabs[0].above;
  return counted && generateItr7TaxPayableOnTotalIncome(context, status, subStatus, counted + free);
}

/** Relief under sections 90, 90A and 91: the foreign tax, but not more than the Indian tax on the same income. */
export function reliefForForeignTax(
  _: ReturnContext,
  foreignIncome: unknown,
  foreignTax: unknown,
  indianTax: unknown,
  totalIncome: unknown,
): number {
  const share = getNumber(foreignIncome) / getNumber(totalIncome);
  return Number.isFinite(share) ? round(Math.min(getNumber(foreignTax), getNumber(indianTax) * share)) : 0;
}

/** Anonymous donations that are taxed at 30 % (section 115BBC). */
export function taxableAnonymousDonations(
  context: ReturnContext,
  anonymous: unknown,
  allDonations: unknown,
): number {
  const { percentOfDonations, amount } = ratesOf(context).anonymousDonations;
  const untaxed = Math.max(amount, percent(allDonations, percentOfDonations));
  return Math.max(0, round(getNumber(anonymous) - untaxed));
}
