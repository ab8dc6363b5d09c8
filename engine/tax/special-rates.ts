import { limits, rates } from '../../law/year';
import type { ReturnContext, Row } from '../context';
import { getNumber, percent, round, sumOf } from '../numbers';

/** The tax rate for a section code of Schedule SI, in per cent; null if the code has no fixed rate. */
export const specialRate = (_: ReturnContext, code: unknown): number | null =>
  rates.specialRates.find(([own]) => own === code)?.[1] ?? null;

/**
 * The codes of gains under section 112A: the taxpayer's own, those of foreign investors, and those passed through by a
 * fund.
 */
const GAINS_112A = ['2A', '5ADiiiP', 'PTI_LTCG10P112A'];

/** The tax on each income at its rate. All gains under section 112A share one exempt amount. */
function taxesAtSpecialRates(incomes: { code: string; rate: number | null; income: number }[]): number[] {
  let free = limits.exemptGains112A;
  return incomes.map(({ code, rate, income }) => {
    const untaxed = GAINS_112A.includes(code) ? Math.min(free, income) : 0;
    free -= untaxed;
    return round(percent(income - untaxed, rate));
  });
}

export const taxAtSpecialRate = (context: ReturnContext, code: string, income: unknown): number =>
  taxesAtSpecialRates([{ code, rate: specialRate(context, code), income: getNumber(income) }])[0];

/**
 * The section codes of the gains in each row of Schedule CYLA. The gain that remains after losses is divided among
 * these codes in order: each code gets at most its own gain, the last one all that is left.
 */
const GAINS = {
  STCG15Per: ['5ADiiP', 'PTI_STCG15P', '1A'],
  STCG30Per: ['PTI_STCG30P', '5ADii'],
  LTCG10Per: [...GAINS_112A, 'PTI_LTCG10P', '21ciii', '5AB1b', '5AC1c', '5ADiii', '22'],
  LTCG20Per: ['PTI_LTCG20P', '21'],
};

/** The incomes from which Schedule SI is computed. */
export interface SpecialIncomes {
  /** The gains at each rate that remain after the losses of the year. */
  gainsLeft?: Partial<Record<keyof typeof GAINS, unknown>>;
  /** Other incomes, and the gains before losses, by section codes. */
  incomes?: Record<string, unknown>;
  /** The rows of the tables in Schedule OS that have section codes. */
  sources?: { code: unknown; income: unknown }[][];
  atTreatyRates?: Record<string, { income: unknown; tax: unknown }>;
}

/**
 * The incomes at special rates by section code. Losses are first deducted from gains that have no exempt amount, so
 * that as much as possible of the exemption can be used.
 */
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
export function specialRateRows(_: ReturnContext, given: SpecialIncomes): Row[] {
  const found = incomesByCode(given);
  const rows = rates.specialRates
    .map(([code, rate, surcharge = 'normal']) => ({
      code,
      rate,
      surcharge,
      income: round(found.get(code)),
    }))
    .filter(({ income }) => income > 0);
  const taxes = taxesAtSpecialRates(rows);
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
