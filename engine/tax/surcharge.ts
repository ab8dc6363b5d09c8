import { rates, type SurchargeKind, type SurchargeStep } from '../../law/year';
import type { ReturnContext } from '../context';
import { getNumber, percent, round, sumOf } from '../numbers';
import { taxOnOwnIncome } from './income-tax';
import { STATUS, SUB_STATUS } from './status-codes';

interface IncomeAndTax {
  income: unknown;
  tax: unknown;
}

export interface TaxedIncome {
  status: unknown;
  subStatus: unknown;
  /** For an association whose members are all companies, the rate of surcharge has an upper limit. */
  hasOnlyCompanies?: unknown;
  totalIncome: unknown;
  /** Income at normal rates, without agricultural income, which only raises the rate. */
  normalIncome: unknown;
  agriculturalIncome?: unknown;
  /** The tax on `normalIncome`, after the rebate on agricultural income. */
  taxAtNormalRates: unknown;
  /** The part of the normal income that is dividend. */
  dividends?: unknown;
  /** The rows of Schedule SI. */
  special?: ({ surcharge: SurchargeKind } & IncomeAndTax)[];
  /** The dividends within the row “Other sources at treaty rates” of Schedule SI. */
  treatyDividends?: IncomeAndTax[];
  /** The tax on the total income at all rates. */
  taxPayable: unknown;
}

/** The surcharge on each kind of income, in whole rupees. */
export interface Surcharge {
  onUnexplainedIncome: number;
  /** On gains and dividends, for which the rate of surcharge is limited. */
  onCappedIncome: number;
  onOtherIncome: number;
}

function tableOf(status: unknown, subStatus: unknown): keyof typeof rates.surcharge {
  if (subStatus === SUB_STATUS.foreignCompany) return 'foreignCompany';
  if (subStatus === SUB_STATUS.domesticCompany) return 'domesticCompany';
  return String(status) === STATUS.localAuthority ? 'localAuthority' : 'association';
}

/** Tax before surcharge, and the part of it with a limited rate of surcharge. */
interface Tax {
  all: number;
  capped: number;
}

/**
 * The amounts from which surcharge is computed. `tax` does not include the tax on unexplained income, whose surcharge
 * has a fixed rate.
 */
function amountsOf({ special = [], treatyDividends = [], ...taxed }: TaxedIncome) {
  const [total, normal, onNormal, dividends] = [
    taxed.totalIncome,
    taxed.normalIncome,
    taxed.taxAtNormalRates,
    taxed.dividends,
  ].map(getNumber);
  const of = (kind: SurchargeKind) => special.filter((row) => row.surcharge === kind);
  const sum = (rows: IncomeAndTax[], column: keyof IncomeAndTax) =>
    sumOf(rows.map((row) => getNumber(row[column])));
  const cappedRows = [...of('capped'), ...treatyDividends];
  const onDividends = normal > 0 ? onNormal * Math.min(1, dividends / normal) : 0;
  const unexplained = sum(of('fixed'), 'tax');
  const tax: Tax = {
    all: getNumber(taxed.taxPayable) - unexplained,
    capped: sum(cappedRows, 'tax') + onDividends,
  };
  const capped = sum(cappedRows, 'income') + dividends;
  return { total, normal, onNormal, capped, unexplained, tax };
}

/**
 * The surcharge, whose rate depends on the total income, after marginal relief (Finance Act, section 2). Because of
 * that relief, income slightly above a limit never costs more than the tax at the limit plus the excess income.
 */
export function surcharge(context: ReturnContext, taxed: TaxedIncome): Surcharge {
  const { status, subStatus, hasOnlyCompanies } = taxed;
  const { total, normal, onNormal, capped, unexplained, tax } = amountsOf(taxed);
  const steps: SurchargeStep[] = rates.surcharge[tableOf(status, subStatus)];

  const surchargeOn = (tax: Tax, step: number) => {
    const rate = Math.min(steps[step]?.percent ?? 0, hasOnlyCompanies ? rates.cappedSurcharge : Infinity);
    return {
      other: percent(tax.all - tax.capped, rate),
      capped: percent(tax.capped, Math.min(rate, rates.cappedSurcharge)),
    };
  };
  /**
   * The tax if the income were smaller by an amount, which is taken from normal income first, then from all other
   * income in proportion.
   */
  const taxWithout = (amount: number): Tax => {
    const fromNormal = Math.min(amount, normal);
    const share = total > normal ? 1 - (amount - fromNormal) / (total - normal) : 1;
    const onRest = taxOnOwnIncome(context, taxed, normal - fromNormal, taxed.agriculturalIncome);
    const all = onRest + (tax.all - onNormal) * share;
    return { all, capped: Math.min(tax.capped * share, all) };
  };
  const excessOver = ({ above, withoutCapped }: SurchargeStep) =>
    total - (withoutCapped ? capped : 0) - above;

  const full = surchargeOn(
    tax,
    steps.findLastIndex((step) => excessOver(step) > 0),
  );
  const [other, onCapped] = [round(full.other), round(full.capped)];
  const reliefs = steps.map((step, i) => {
    const excess = excessOver(step);
    const atLimit = taxWithout(excess);
    const below = surchargeOn(atLimit, i - 1);
    return excess > 0 ? tax.all + other + onCapped - (atLimit.all + below.other + below.capped) - excess : 0;
  });
  const relief = round(Math.max(0, ...reliefs));
  return {
    onUnexplainedIncome: round(percent(unexplained, rates.unexplainedIncomeSurcharge)),
    onOtherIncome: Math.max(0, other - relief),
    onCappedIncome: Math.max(0, onCapped - Math.max(0, relief - other)),
  };
}
