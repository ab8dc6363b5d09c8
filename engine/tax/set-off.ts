/** Losses of the year against its other income: within capital gains (section 70), then between the heads (section 71). */
import { limits, rateOf } from '../../law/year';
import type { ReturnContext } from '../context';
import { getNumber } from '../numbers';
import { slabsBeside } from './income-tax';

/** How much of each loss each income takes up. */
type Shares<L extends string, I extends string> = Record<L, Record<I, number>>;

interface Loss<L extends string, I extends string> {
  name: L;
  amount: number;
  /** The incomes that it may meet, in their order; each of them down to what is named. */
  against: { income: I; downTo?: number }[];
}

const byName = <N extends string>(names: N[], amountOf: (name: N) => number) =>
  Object.fromEntries(names.map((name) => [name, amountOf(name)])) as Record<N, number>;

/** Each loss goes along its incomes; each of them takes the smaller of what is left of both. */
function setOff<L extends string, I extends string>(
  losses: Loss<L, I>[],
  incomes: Record<I, unknown>,
): Shares<L, I> {
  const names = Object.keys(incomes) as I[];
  const left = byName(names, (name) => getNumber(incomes[name]));
  const shares = losses.map(({ name, amount, against }) => {
    const taken = byName(names, () => 0);
    let open = amount;
    for (const { income, downTo = 0 } of against) {
      const share = Math.min(open, Math.max(0, left[income] - downTo));
      taken[income] += share;
      left[income] -= share;
      open -= share;
    }
    return [name, taken];
  });
  return Object.fromEntries(shares);
}

/** The rates of gains as Schedule CG prints them; losses go in this order. */
const SHORT_TERM = ['Stcg15Per', 'Stcg30Per', 'StcgAppRate', 'StcgDTAARate'] as const;
const LONG_TERM = ['Ltcg10Per', 'Ltcg20Per', 'LtcgDTAARate'] as const;
type Gain = (typeof SHORT_TERM | typeof LONG_TERM)[number];

/** What a rupee of gain bears, in per cent, and its row in Schedule CYLA. Treaty rates apply only where they are lower. */
const OWN_RATES = [
  { income: 'Stcg30Per', row: 'STCG30Per', percent: rateOf('5ADii') },
  { income: 'Ltcg20Per', row: 'LTCG20Per', percent: rateOf('21') },
  { income: 'Stcg15Per', row: 'STCG15Per', percent: rateOf('1A') },
  { income: 'Ltcg10Per', row: 'LTCG10Per', percent: rateOf('2A') },
  { income: 'StcgDTAARate', row: 'STCGDTAARate', percent: 0 },
  { income: 'LtcgDTAARate', row: 'LTCGDTAARate', percent: 0 },
] as const;

const highestFirst = (one: { percent: number }, other: { percent: number }) => other.percent - one.percent;

/**
 * Part E of Schedule CG, from what each rate came to in the year, a loss below zero. Long-term losses go first, since they
 * meet long-term gains alone. Each rupee of loss goes where a rupee of gain is taxed highest: section 70 leaves that open.
 * Gains at normal rates lie on top of the other income at these rates, so they count slab by slab.
 */
export function setOffOfGains(
  context: ReturnContext,
  ofYear: Record<Gain, unknown>,
  otherIncome: unknown,
  agriculturalIncome?: unknown,
): Shares<Gain, Gain> {
  const normal = 'StcgAppRate' as const;
  const bySlabs = slabsBeside(context, agriculturalIncome).map(({ above, percent }) => ({
    income: normal,
    percent,
    downTo: Math.max(0, above - getNumber(otherIncome)),
  }));
  const taxed = [...bySlabs, ...OWN_RATES].sort(highestFirst);
  const gains = [...taxed, { income: normal }];
  const longTermGains = gains.filter(({ income }) => income.startsWith('Ltcg'));
  const lossOf = (name: Gain) => ({ name, amount: Math.max(0, -getNumber(ofYear[name])) });
  return setOff(
    [
      ...LONG_TERM.map((rate) => ({ ...lossOf(rate), against: longTermGains })),
      ...SHORT_TERM.map((rate) => ({ ...lossOf(rate), against: gains })),
    ],
    byName([...SHORT_TERM, ...LONG_TERM], (gain) => Math.max(0, getNumber(ofYear[gain]))),
  );
}

/** The rows of Schedule CYLA, in the order in which they take up losses: income at normal rates, then gains as above. */
const INCOMES = [
  'HP',
  'BusProfExclSpecProf',
  'SpeculationIncome',
  'SpecifiedBusIncome',
  'OthSrcExclRaceHorseLottery',
  'ProfitFrmRaceHorse',
  'STCGAppRate',
  ...[...OWN_RATES].sort(highestFirst).map(({ row }) => row),
] as const;
type Income = (typeof INCOMES)[number];

const allIncomesExcept = (...own: Income[]) => INCOMES.filter((income) => !own.includes(income));

/** The most of a loss from house property that other heads take up (section 71(3A)). */
export const houseLossForOtherHeads = (_: ReturnContext, loss: unknown): number =>
  Math.min(limits.housePropertyLoss, getNumber(loss));

/**
 * The losses of Schedule CYLA in the order in which they are set off, each with the incomes that it meets in turn. That from
 * other sources goes first, since nothing of it can be carried forward, and race horses stand under the same head. No loss
 * meets income of its own kind here, nor a head that the Act closes to it: those have no row.
 */
const LOSSES = {
  OthSrcLossNoRaceHorseSetoff: [
    'ProfitFrmRaceHorse',
    ...allIncomesExcept('OthSrcExclRaceHorseLottery', 'ProfitFrmRaceHorse'),
  ],
  HPlossCurYrSetoff: allIncomesExcept('HP'),
  BusLossSetoff: allIncomesExcept('BusProfExclSpecProf', 'SpeculationIncome', 'SpecifiedBusIncome'),
} satisfies Record<string, Income[]>;
type HeadLoss = keyof typeof LOSSES;

/** Schedule CYLA, by the names of its rows and columns. */
export const setOffBetweenHeads = (
  context: ReturnContext,
  losses: Record<HeadLoss, unknown>,
  incomes: Record<Income, unknown>,
): Shares<HeadLoss, Income> =>
  setOff(
    (Object.keys(LOSSES) as HeadLoss[]).map((name) => ({
      name,
      amount:
        name === 'HPlossCurYrSetoff'
          ? houseLossForOtherHeads(context, losses[name])
          : getNumber(losses[name]),
      against: LOSSES[name].map((income) => ({ income })),
    })),
    incomes,
  );
