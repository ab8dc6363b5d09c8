/** Losses of the year against its other income: within capital gains (section 70), then between the heads (section 71). */
import type { ReturnContext } from '../context';
import { getNumber } from '../numbers';
import { ratesOf } from './rates';

/** How much of each loss each income takes up. */
type Shares<L extends string, I extends string> = Record<L, Record<I, number>>;

interface Loss<L extends string, I extends string> {
  name: L;
  amount: number;
  /** The incomes that it may meet, in their order. */
  against: I[];
}

const each = <N extends string>(names: N[], amountOf: (name: N) => number) =>
  Object.fromEntries(names.map((name) => [name, amountOf(name)])) as Record<N, number>;

/** Each loss goes along its incomes; each of them takes the smaller of what is left of both. */
function setOff<L extends string, I extends string>(
  losses: Loss<L, I>[],
  incomes: Record<I, unknown>,
): Shares<L, I> {
  const names = Object.keys(incomes) as I[];
  const left = each(names, (name) => getNumber(incomes[name]));
  const shares = losses.map(({ name, amount, against }) => {
    const taken = each(names, () => 0);
    let open = amount;
    for (const income of against) {
      taken[income] = Math.min(open, left[income]);
      left[income] -= taken[income];
      open -= taken[income];
    }
    return [name, taken];
  });
  return Object.fromEntries(shares);
}

/** The rates of gains as Schedule CG prints them; losses go in this order. */
const SHORT_TERM = ['Stcg15Per', 'Stcg30Per', 'StcgAppRate', 'StcgDTAARate'] as const;
const LONG_TERM = ['Ltcg10Per', 'Ltcg20Per', 'LtcgDTAARate'] as const;
type Gain = (typeof SHORT_TERM | typeof LONG_TERM)[number];

/** They take up losses from the highest rate down, those at treaty rates last. */
const LONG_TERM_GAINS: Gain[] = ['Ltcg20Per', 'Ltcg10Per', 'LtcgDTAARate'];
const ALL_GAINS: Gain[] = [
  'StcgAppRate',
  'Stcg30Per',
  'Ltcg20Per',
  'Stcg15Per',
  'Ltcg10Per',
  'StcgDTAARate',
  'LtcgDTAARate',
];

/**
 * Part E of Schedule CG, from what each rate came to in the year, a loss below zero. Long-term losses go first, since they
 * meet long-term gains alone. The gains at normal rates that bear no tax come last: a loss would be wasted on them.
 */
export function setOffOfGains(
  _: ReturnContext,
  ofYear: Record<Gain, unknown>,
  belowFirstSlab: unknown = 0,
): Shares<Gain, Gain> {
  const lossOf = (name: Gain) => ({ name, amount: Math.max(0, -getNumber(ofYear[name])) });
  const gains = each(ALL_GAINS, (gain) => Math.max(0, getNumber(ofYear[gain])));
  const untaxed = Math.min(gains.StcgAppRate, getNumber(belowFirstSlab));
  const shares = setOff<Gain, Gain | 'untaxed'>(
    [
      ...LONG_TERM.map((rate) => ({ ...lossOf(rate), against: LONG_TERM_GAINS })),
      ...SHORT_TERM.map((rate) => ({ ...lossOf(rate), against: [...ALL_GAINS, 'untaxed' as const] })),
    ],
    { ...gains, StcgAppRate: gains.StcgAppRate - untaxed, untaxed },
  );
  for (const ofLoss of Object.values(shares)) ofLoss.StcgAppRate += ofLoss.untaxed;
  return shares;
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
  'STCG30Per',
  'LTCG20Per',
  'STCG15Per',
  'LTCG10Per',
  'STCGDTAARate',
  'LTCGDTAARate',
] as const;
type Income = (typeof INCOMES)[number];

const without = (...own: Income[]) => INCOMES.filter((income) => !own.includes(income));

/** The most of a loss from house property that other heads take up (section 71(3A)). */
export const houseLossForOtherHeads = (context: ReturnContext, loss: unknown): number =>
  Math.min(ratesOf(context).housePropertyLoss, getNumber(loss));

/**
 * The losses of Schedule CYLA in the order in which they are set off, each with the incomes that it meets in turn. That from
 * other sources goes first, since nothing of it can be carried forward, and race horses stand under the same head. No loss
 * meets income of its own kind here, nor a head that the Act closes to it: those have no row.
 */
const LOSSES = {
  OthSrcLossNoRaceHorseSetoff: [
    'ProfitFrmRaceHorse',
    ...without('OthSrcExclRaceHorseLottery', 'ProfitFrmRaceHorse'),
  ],
  HPlossCurYrSetoff: without('HP'),
  BusLossSetoff: without('BusProfExclSpecProf', 'SpeculationIncome', 'SpecifiedBusIncome'),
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
      against: LOSSES[name],
    })),
    incomes,
  );
