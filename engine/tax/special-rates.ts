import type { ReturnContext, Row } from '../context';
import { getFormData, rowsIn } from '../form-data';
import { guarded } from '../members';
import { getNumber, looselyEqual, percent, round, sumOf } from '../numbers';
import { ratesOf } from './rates';

/** The rate in per cent for a section code of Schedule SI; null for a code that has none of its own. */
export const specialRate = (context: ReturnContext, code: unknown): number | null =>
  ratesOf(context).specialRates.find(([own]) => own === code)?.[1] ?? null;

/** Gains under section 112A: one's own, those of a foreign investor, and those passed through. */
const GAINS_112A = ['2A', '5ADiiiP', 'PTI_LTCG10P112A'];

/** The taxes on incomes by their section codes. Of the gains under section 112A together only what exceeds the limit is taxed. */
function taxesAtSpecialRates(context: ReturnContext, incomes: [code: string, income: number][]): number[] {
  let free = ratesOf(context).exemptGains112A;
  return incomes.map(([code, income]) => {
    const untaxed = GAINS_112A.includes(code) ? Math.min(free, income) : 0;
    free -= untaxed;
    return round(percent(income - untaxed, specialRate(context, code)));
  });
}

/** The tax on a single income at the rate of a section code. */
export const taxAtSpecialRate = (context: ReturnContext, code: string, income: unknown): number =>
  taxesAtSpecialRates(context, [[code, getNumber(income)]])[0];

/** Which gains Schedule CYLA hands on at each rate, by section codes: each takes up to its own gain, the last the rest. */
const GAINS = {
  STCG15Per: ['5ADiiP', 'PTI_STCG15P', '1A'],
  STCG30Per: ['PTI_STCG30P', '5ADii'],
  LTCG10Per: [...GAINS_112A, 'PTI_LTCG10P', '21ciii', '5AB1b', '5AC1c', '5ADiii', '22'],
  LTCG20Per: ['PTI_LTCG20P', '21'],
};

/** What Schedule SI is made of. */
export interface SpecialIncomes {
  /** What the losses of the year left of the gains at each rate. */
  gainsLeft?: Partial<Record<keyof typeof GAINS, unknown>>;
  /** Other incomes, and the gains before losses, by section codes. */
  incomes?: Record<string, unknown>;
  /** Tables of Schedule OS, whose rows have section codes. */
  sources?: { code: unknown; income: unknown }[][];
  /** Incomes at treaty rates with the tax on them. */
  atTreatyRates?: Record<string, { income: unknown; tax: unknown }>;
}

/** The incomes at special rates by section codes: losses fall on those gains first that no exemption awaits. */
function incomesByCode({ gainsLeft = {}, incomes = {}, sources = [], atTreatyRates = {} }: SpecialIncomes) {
  const found = new Map<unknown, number>();
  const add = (code: unknown, income: unknown) =>
    found.set(code, sumOf([found.get(code) ?? 0, getNumber(income)]));
  for (const { code, income } of sources.flat()) add(code, income);
  for (const [code, { income }] of Object.entries(atTreatyRates)) add(code, income);
  for (const [code, income] of Object.entries(incomes)) add(code, income);
  for (const [rate, codes] of Object.entries(GAINS)) {
    let left = getNumber(gainsLeft[rate as keyof typeof GAINS]);
    for (const code of codes) {
      const taken = code === codes.at(-1) ? left : Math.min(left, round(found.get(code)));
      found.set(code, taken);
      left -= taken;
    }
  }
  return found;
}

/** The rows of Schedule SI: one for each section code with income, in the order of the form. */
export function specialRateRows(context: ReturnContext, given: SpecialIncomes): Row[] {
  const found = incomesByCode(given);
  const rows = ratesOf(context)
    .specialRates.map(([code, rate, surcharge = 'normal']) => ({
      code,
      rate,
      surcharge,
      income: round(found.get(code)),
    }))
    .filter(({ income }) => income > 0);
  const taxes = taxesAtSpecialRates(
    context,
    rows.map(({ code, income }) => [code, income]),
  );
  return rows.map(({ code, rate, surcharge, income }, i) => {
    const tax = rate === null ? round(given.atTreatyRates?.[code]?.tax) : taxes[i];
    return {
      SplCodeRateTax_SectionCode: code,
      SplCodeRateTax_SplRate: rate ?? Math.round((tax / income) * 10000) / 100,
      SplCodeRateTax_Surcharge: surcharge,
      SplCodeRateTax_SplRateInc: income,
      SplCodeRateTax_SplRateIncTax: tax,
    };
  });
}

/** One rate of the schedule; the last record carries the tax on all of them. */
export interface SpecialRateRecord {
  rate: number;
  income: number;
  income_tobe_considered: number;
  tax: number;
  tax_on_income_tobe_considered: number;
}

/** The rates of the sixteen amounts that `calculatedTaxes` takes, in their order; the net income has none. */
const RATES_OF_TOTALS = [1, 4, 5, 10, 15, 20, 25, 30, 60, null, 10, 10, 22, 40, 50, 12.5];
const NET_INCOME = 9;
const TOTALS_112A = [10, 11];

/**
 * Schedule SI by rates. When less than all of the income is to be taxed, what is exempt is taken from the highest
 * rates; gains as under section 112A, here or under section 115AD, are taxed above their common limit.
 */
export function calculatedTaxes(context: ReturnContext, ...totals: unknown[]): SpecialRateRecord[] {
  const incomes = RATES_OF_TOTALS.map((rate, i) => ({ rate, income: getNumber(totals[i]), i }))
    .filter(({ rate, income }) => rate !== null && income > 0)
    .sort((one, other) => one.rate! - other.rate!);
  let left = getNumber(totals[NET_INCOME]);
  let exempt = ratesOf(context).exemptGains112A;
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

/** The readers of `calculatedTaxes` receive its eleventh and twelfth amounts the other way round. */
const inOrder = (amounts: unknown[]) => [
  ...amounts.slice(0, 10),
  amounts[11],
  amounts[10],
  ...amounts.slice(12),
];

export const getIncome_tobe_considerLastCol = guarded(0, (context: ReturnContext, ...amounts: unknown[]) =>
  getNumber(calculatedTaxes(context, ...inOrder(amounts)).at(-1)!.tax_on_income_tobe_considered),
);

/** The sum of one field over all rates; its name stands between the twelfth and the thirteenth amount. */
export const getIncome_tobe_considerTotal = guarded(0, (context: ReturnContext, ...given: unknown[]) => {
  const field = given[12] as keyof SpecialRateRecord;
  const amounts = [...given.slice(0, 12), ...given.slice(13)];
  return sumOf(calculatedTaxes(context, ...inOrder(amounts)).map((record) => getNumber(record[field])));
});

/**
 * Lets incomes at special rates absorb an amount in the order of their section codes; gives what is left of each.
 * The order is a record (or its JSON text) from the key of the code field to the list of codes.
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
