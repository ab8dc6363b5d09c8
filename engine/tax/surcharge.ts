import type { ReturnContext } from '../context';
import { getNumber, percent, round, sumOf } from '../numbers';
import { generateItr7TaxPayableOnTotalIncome } from './income-tax';
import { ratesOf } from './rates';
import type { Rates, SurchargeStep } from './rates_2024_25';

/** The income of the year with the tax on it, before surcharge. What is missing counts 0. */
export interface TaxedIncome {
  status: unknown;
  subStatus: unknown;
  normalIncome?: unknown;
  taxAtNormalRates?: unknown;
  /** The part of the normal income that is dividend. */
  dividend?: unknown;
  /** At special rates and at the maximum marginal rate, but for the two kinds below. */
  specialIncome?: unknown;
  specialTax?: unknown;
  /** Under sections 111A, 112, 112A and 115AD(1)(b), and dividends at special rates. */
  cappedIncome?: unknown;
  cappedTax?: unknown;
  /** Under section 115BBE. */
  deemedIncome?: unknown;
  deemedTax?: unknown;
}

export interface Surcharge {
  onDeemedIncome: number;
  onCappedIncome: number;
  /** On all other tax, after marginal relief. */
  onOtherIncome: number;
  marginalRelief: number;
  total: number;
}

/** Whose surcharge table applies. */
function tableOf(status: unknown, subStatus: unknown): keyof Rates['surcharge'] {
  if (subStatus === '7ii') return 'foreignCompany';
  if (subStatus === '7i') return 'domesticCompany';
  return String(status) === '4' ? 'localAuthority' : 'association';
}

interface Part {
  income: number;
  /** Tax on what is left of the part when so much of its income is taken away. */
  taxWithout(amount: number): number;
}

const proportional = (income: number, tax: number): Part => ({
  income,
  taxWithout: (amount) => (amount > 0 ? (tax * (income - amount)) / income : tax),
});

type Parts = Record<'normal' | 'special' | 'capped', Part>;

/** The parts that bear surcharge by total income. */
function partsOf(context: ReturnContext, taxed: TaxedIncome): Parts {
  const amount = (key: keyof TaxedIncome) => Math.max(0, getNumber(taxed[key]));
  const normalIncome = amount('normalIncome');
  const taxAtNormalRates = amount('taxAtNormalRates');
  const dividend = Math.min(amount('dividend'), normalIncome);
  const taxOnDividend = dividend > 0 ? (taxAtNormalRates * dividend) / normalIncome : 0;
  const taxOn = (income: number) =>
    generateItr7TaxPayableOnTotalIncome(context, taxed.status, taxed.subStatus, income);
  const normal: Part = {
    income: normalIncome - dividend,
    taxWithout: (less) =>
      Math.max(0, taxAtNormalRates - taxOnDividend - taxOn(normalIncome) + taxOn(normalIncome - less)),
  };
  return {
    normal,
    special: proportional(amount('specialIncome'), amount('specialTax')),
    capped: proportional(amount('cappedIncome') + dividend, amount('cappedTax') + taxOnDividend),
  };
}

/** Tax when the income is smaller by an amount, which normal income lacks first and capped income last. */
function taxWithout({ normal, special, capped }: Parts, less: number) {
  const fromNormal = Math.min(less, normal.income);
  const fromSpecial = Math.min(less - fromNormal, special.income);
  const fromCapped = Math.min(less - fromNormal - fromSpecial, capped.income);
  return {
    other: normal.taxWithout(fromNormal) + special.taxWithout(fromSpecial),
    capped: capped.taxWithout(fromCapped),
  };
}

/**
 * Surcharge on the tax of the year, in whole rupees. Marginal relief sees to it that an income a little above a
 * limit does not cost more than the limit itself and the excess together.
 */
export function surcharge(context: ReturnContext, taxed: TaxedIncome): Surcharge {
  const rates = ratesOf(context);
  const steps: SurchargeStep[] = rates.surcharge[tableOf(taxed.status, taxed.subStatus)];
  const parts = partsOf(context, taxed);
  const uncapped = parts.normal.income + parts.special.income + getNumber(taxed.deemedIncome);
  const excessOver = ({ above, withoutCapped }: SurchargeStep) =>
    uncapped + (withoutCapped ? 0 : parts.capped.income) - above;
  const surchargeOn = (tax: { other: number; capped: number }, percentage: number) => ({
    other: percent(tax.other, percentage),
    capped: percent(tax.capped, Math.min(percentage, rates.cappedSurcharge)),
  });
  const payable = (less: number, percentage: number) => {
    const tax = taxWithout(parts, less);
    return sumOf([...Object.values(tax), ...Object.values(surchargeOn(tax, percentage))]);
  };

  const at = steps.findLastIndex((step) => excessOver(step) > 0);
  const [rate, rateBelow] = [steps[at]?.percent ?? 0, steps[at - 1]?.percent ?? 0];
  const excess = at < 0 ? 0 : excessOver(steps[at]);
  const marginalRelief = round(Math.max(0, payable(0, rate) - payable(excess, rateBelow) - excess));

  const full = surchargeOn(taxWithout(parts, 0), rate);
  const reliefOnOther = Math.min(marginalRelief, round(full.other));
  const onOtherIncome = round(full.other) - reliefOnOther;
  const onCappedIncome = Math.max(0, round(full.capped) - marginalRelief + reliefOnOther);
  const onDeemedIncome = round(percent(taxed.deemedTax, rates.deemedIncomeSurcharge));
  const total = onOtherIncome + onCappedIncome + onDeemedIncome;
  return { onDeemedIncome, onCappedIncome, onOtherIncome, marginalRelief, total };
}
