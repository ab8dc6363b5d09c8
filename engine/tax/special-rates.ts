import { limits, rates } from '../../law/year';
import type { ReturnContext, Row } from '../context';
import { getNumber, percent, round, sumOf } from '../numbers';

/** The rate in per cent for a section code of Schedule SI; null for a code that has none of its own. */
export const specialRate = (_: ReturnContext, code: unknown): number | null =>
  rates.specialRates.find(([own]) => own === code)?.[1] ?? null;

/** Gains under section 112A: one's own, those of a foreign investor, and those passed through. */
const GAINS_112A = ['2A', '5ADiiiP', 'PTI_LTCG10P112A'];

/** The taxes on incomes by their section codes. Of the gains under section 112A together only what exceeds the limit is taxed. */
function taxesAtSpecialRates(incomes: { code: string; rate: number | null; income: number }[]): number[] {
  let free = limits.exemptGains112A;
  return incomes.map(({ code, rate, income }) => {
    const untaxed = GAINS_112A.includes(code) ? Math.min(free, income) : 0;
    free -= untaxed;
    return round(percent(income - untaxed, rate));
  });
}

/** The tax on a single income at the rate of a section code. */
export const taxAtSpecialRate = (context: ReturnContext, code: string, income: unknown): number =>
  taxesAtSpecialRates([{ code, rate: specialRate(context, code), income: getNumber(income) }])[0];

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
