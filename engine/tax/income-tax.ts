import { limits, rates } from '../../law/year';
import type { ReturnContext } from '../context';
import { getNumber, percent, round, roundDown } from '../numbers';
import { taxBySlabs, taxInSlab, type Slab } from './slabs';
import { STATUS, SUB_STATUS } from './status-codes';

const BY_SLABS = [SUB_STATUS.party, SUB_STATUS.trust];
const WITHOUT_SLABS = [SUB_STATUS.domesticCompany, SUB_STATUS.sharesUnknown];

/** Societies, trusts and artificial persons are taxed by slabs, all others at one rate. */
const isTaxedBySlabs = (status: string, subStatus: string) =>
  status === STATUS.artificialPerson || (status === STATUS.association && BY_SLABS.includes(subStatus));

/** Tax on the total income at normal rates, not rounded. */
export function normalTax(
  context: ReturnContext,
  statusOrCompanyType: unknown,
  subStatus: unknown,
  totalIncome: unknown,
): number {
  const [status, sub] = [String(statusOrCompanyType), String(subStatus)];
  const income = getNumber(totalIncome);
  const { foreignCompany, withoutSlabs, slabs } = rates;
  if (sub === SUB_STATUS.foreignCompany) return percent(income, foreignCompany);
  if (status === STATUS.localAuthority || WITHOUT_SLABS.includes(sub)) return percent(income, withoutSlabs);
  if (!isTaxedBySlabs(status, sub)) return 0;
  const limitOf = (above: number) => getNumber(context.formData[`ITR7Constant_slab${above}`]) || above;
  const slab = slabs.findLast(({ above }) => income > limitOf(above));
  return slab ? taxInSlab(income, slab, slabs) : 0;
}

/** Rounds total income and tax payable or refundable to ten rupees, after dropping paise (sections 288A and 288B). */
export const roundToTen = (_: ReturnContext, amount: unknown): number => {
  const rupees = roundDown(amount);
  return Math.sign(rupees) * Math.round(Math.abs(rupees) / 10) * 10 || 0;
};

export const healthAndEducationCess = (_: ReturnContext, taxAndSurcharge: unknown): number =>
  round(percent(taxAndSurcharge, rates.healthAndEducationCess));

/**
 * Tax on income that has lost its exemption (section 164(2)), without surcharge and cess: they are computed on all tax
 * together.
 */
export const taxAtMaximumMarginalRate = (_: ReturnContext, income: unknown): number =>
  round(percent(income, rates.maximumMarginalRate));

/**
 * The rebate that removes the tax on agricultural income (Finance Act, section 2(2)). A person who is taxed by slabs
 * gets a rebate of the tax on his agricultural income plus the exempt amount, so that this income only raises the rate
 * on the rest. All others get the whole tax on agricultural income back. `total` includes the agricultural income.
 */
export function agriculturalRebate(
  context: ReturnContext,
  status: unknown,
  subStatus: unknown,
  agriculturalIncome: unknown,
  total: unknown,
): number {
  const taxOn = (income: number) => round(normalTax(context, status, subStatus, income));
  const [agricultural, all] = [getNumber(agriculturalIncome), getNumber(total)];
  const [{ above: free }] = rates.slabs;
  const raisesRate =
    isTaxedBySlabs(String(status), String(subStatus)) &&
    agricultural > limits.agriculturalIncome &&
    all - agricultural > free;
  return raisesRate ? taxOn(agricultural + free) : taxOn(all) - taxOn(all - agricultural);
}

/**
 * The slabs for the other income of a person who also has agricultural income. The exempt amount is the same, but the
 * higher rates begin earlier.
 */
export function slabsBeside(
  _: ReturnContext,
  agriculturalIncome: unknown,
  slabs: Slab[] = rates.slabs,
): Slab[] {
  const agricultural = getNumber(agriculturalIncome);
  const counts = agricultural > limits.agriculturalIncome ? agricultural : 0;
  return slabs.map((slab) => ({ ...slab, above: Math.max(slabs[0].above, slab.above - counts) }));
}

/** Tax under section 115BAC(1A) on the other income of a person with agricultural income. */
export const taxByNewSlabs = (context: ReturnContext, income: unknown, agriculturalIncome: unknown): number =>
  round(taxBySlabs(income, slabsBeside(context, agriculturalIncome, rates.newSlabs)));

/** Tax at normal rates on income other than agricultural income, which only raises the rate. */
export function taxOnOwnIncome(
  context: ReturnContext,
  { status, subStatus }: { status: unknown; subStatus: unknown },
  income: number,
  agriculturalIncome: unknown,
): number {
  const all = income + getNumber(agriculturalIncome);
  return (
    normalTax(context, status, subStatus, all) -
    agriculturalRebate(context, status, subStatus, agriculturalIncome, all)
  );
}

/**
 * Indian tax on income from abroad, at the average rate on all income (section 91, rule 128(5)). Losses and exemptions
 * in India must not raise that rate, so the total income counts as at least the foreign income.
 */
export function taxPayableInIndia(
  _: ReturnContext,
  income: unknown,
  { grossTax, totalIncome, foreignIncome }: Record<'grossTax' | 'totalIncome' | 'foreignIncome', unknown>,
): number {
  const all = Math.max(getNumber(totalIncome), getNumber(foreignIncome));
  return all > 0 ? round((getNumber(income) * getNumber(grossTax)) / all) : 0;
}
