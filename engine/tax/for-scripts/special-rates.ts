import { limits } from '../../../law/year';
import type { ReturnContext } from '../../context';
import { getFormData, rowsIn } from '../../form-data';
import { guarded } from '../../members';
import { getNumber, looselyEqual, percent, sumOf } from '../../numbers';

/**
 * The income and the tax at one rate of Schedule SI. `tax_on_income_tobe_considered` adds up the tax, so the last
 * record has the total.
 */
export interface SpecialRateRecord {
  rate: number;
  income: number;
  income_tobe_considered: number;
  tax: number;
  tax_on_income_tobe_considered: number;
}

/**
 * The tax rates that belong to the sixteen arguments of `calculatedTaxes`. The tenth argument is the net income, which
 * has no rate.
 */
const RATES_OF_TOTALS = [1, 4, 5, 10, 15, 20, 25, 30, 60, null, 10, 10, 22, 40, 50, 12.5];
const NET_INCOME = 9;
const TOTALS_112A = [10, 11];

/**
 * Computes the tax of Schedule SI for each rate. If the net income is lower than all incomes together, the incomes at
 * the highest rates are left untaxed first. Gains under section 112A, including those under section 115AD, are taxed
 * only above a common limit.
 */
export function calculatedTaxes(_: ReturnContext, ...totals: unknown[]): SpecialRateRecord[] {
  const incomes = RATES_OF_TOTALS.map((rate, i) => ({ rate, income: getNumber(totals[i]), i }))
    .filter(({ rate, income }) => rate !== null && income > 0)
    .sort((one, other) => one.rate! - other.rate!);
  let left = getNumber(totals[NET_INCOME]);
  let exempt = limits.exemptGains112A;
  let taxSoFar = 0;
  return incomes.map(({ rate, income, i }) => {
    const considered = Math.min(income, Math.max(0, left));
    left -= considered;
    const untaxed = TOTALS_112A.includes(i) ? Math.min(exempt, considered) : 0;
    exempt -= untaxed;
    const tax = percent(considered - untaxed, rate);
    taxSoFar = sumOf([taxSoFar, tax]);
    return {
      rate: rate!,
      income,
      income_tobe_considered: considered,
      tax,
      tax_on_income_tobe_considered: taxSoFar,
    };
  });
}

/** Swaps the eleventh and twelfth amounts, which the functions below receive in the opposite order. */
const inOrder = (amounts: unknown[]) => [
  ...amounts.slice(0, 10),
  amounts[11],
  amounts[10],
  ...amounts.slice(12),
];

export const getIncome_tobe_considerLastCol = guarded(0, (context: ReturnContext, ...amounts: unknown[]) =>
  getNumber(calculatedTaxes(context, ...inOrder(amounts)).at(-1)!.tax_on_income_tobe_considered),
);

/**
 * The sum of one field over all rates. The name of the field is passed between the twelfth and the thirteenth amount.
 */
export const getIncome_tobe_considerTotal = guarded(0, (context: ReturnContext, ...given: unknown[]) => {
  const field = given[12] as keyof SpecialRateRecord;
  const amounts = [...given.slice(0, 12), ...given.slice(13)];
  return sumOf(calculatedTaxes(context, ...inOrder(amounts)).map((record) => getNumber(record[field])));
});

/**
 * Deducts an amount from the incomes at special rates, one section code after the other, and returns what remains of
 * each. `order` gives the codes: a record (or its JSON text) with the key of the code column and the list of codes.
 */
export function scheduleSIAfterAdjustMentOfMinChargeTax(
  context: ReturnContext,
  table: string,
  amount: unknown,
  order: unknown,
  amountField: string,
): Record<string, number> | 0 {
  const rows = rowsIn(getFormData(context, table, true));
  const codeOrder = readOrder(order);
  if (rows.length === 0 || !codeOrder) return 0;
  const [codeField, codes] = codeOrder;
  let toAbsorb = getNumber(amount);
  let isAbsorbed = false;
  const remaining: Record<string, number> = {};
  for (const code of codes) {
    const row = rows.find((candidate) => looselyEqual(candidate[codeField], code));
    if (!row) continue;
    const income = getNumber(row[amountField]);
    const rest: number = isAbsorbed ? income : sumOf([income, -toAbsorb]);
    if (!isAbsorbed) toAbsorb = -rest;
    isAbsorbed ||= rest > 0;
    remaining[code] = isAbsorbed ? rest : 0;
  }
  return remaining;
}

const readOrder = guarded(undefined, (order: unknown): [string, string[]] | undefined => {
  const record = typeof order === 'string' ? JSON.parse(order) : order;
  return Object.entries(record)[0] as [string, string[]];
});
