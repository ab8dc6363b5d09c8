/**
 * Set-off of the year's losses against its other income: within capital gains (section 70), then between heads (section
 * 71).
 */
import { limits, rateOf } from '../../law/year';
import type { ReturnContext } from '../context';
import { getNumber } from '../numbers';
import { slabsBeside } from './income-tax';

/** The part of each loss that is set off against each income. */
type Shares<L extends string, I extends string> = Record<L, Record<I, number>>;

interface Loss<L extends string, I extends string> {
  name: L;
  amount: number;
  /**
   * The incomes that the loss can be set off against, in this order. `downTo` is the part of an income that must
   * remain.
   */
  against: { income: I; downTo?: number }[];
}

const byName = <N extends string>(names: N[], amountOf: (name: N) => number) =>
  Object.fromEntries(names.map((name) => [name, amountOf(name)])) as Record<N, number>;

/** Sets off each loss against its incomes in turn, until the loss or the incomes are used up. */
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

/** The columns of Schedule CG for gains at each rate, in the order in which losses are set off. */
const SHORT_TERM = ['Stcg15Per', 'Stcg30Per', 'StcgAppRate', 'StcgDTAARate'] as const;
const LONG_TERM = ['Ltcg10Per', 'Ltcg20Per', 'LtcgDTAARate'] as const;
type Gain = (typeof SHORT_TERM | typeof LONG_TERM)[number];

/**
 * The tax rates of gains in per cent, and their rows in Schedule CYLA. A treaty rate applies only where it is lower
 * than the others, so it counts as 0 here, and losses reduce these gains last.
 */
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
 * Part E of Schedule CG: sets off the losses of the year against its gains, given the result for each rate (negative
 * for a loss). Long-term losses go first, since they can only be set off against long-term gains. Each loss is set off
 * where the tax rate is highest, as section 70 leaves the order open. Gains at normal rates are taxed on top of the
 * other income, so their part in each slab counts as a gain with a rate of its own.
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

/**
 * The rows of Schedule CYLA, in the order in which losses are set off against them: income at normal rates, then gains
 * from the highest rate down.
 */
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

/** The part of a loss from house property that can be set off against other heads (section 71(3A)). */
export const houseLossForOtherHeads = (_: ReturnContext, loss: unknown): number =>
  Math.min(limits.housePropertyLoss, getNumber(loss));

/**
 * The losses of Schedule CYLA in the order in which they are set off, each with the incomes that it can reduce. Losses
 * from other sources go first, since they cannot be carried forward; they can also reduce income from race horses,
 * which is under the same head. Other losses are not set off within their own head here, nor against heads that the Act
 * excludes.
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

/**
 * Sets off losses of one head against income of others, as in Schedule CYLA. The result has the names of the schedule's
 * columns (losses) and rows (incomes).
 */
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
