/*
 * Checks set-off within capital gains and between heads, first on worked cases and then on random
 * amounts. The cases start from records of zeros and state just the amounts that matter, and cells
 * turns the resulting table into short lines to compare. The random test leaves the order of
 * set-off aside and checks limits that hold for whatever amounts are drawn.
 */
import { expect, test } from 'vitest';
import { createTaxHelpers } from '../helpers';
import { returnOf } from '../test-return';

const tax = createTaxHelpers(returnOf({}));

/** What was set off, without the empty cells. */
const cells = (shares: Record<string, Record<string, number>>) =>
  Object.entries(shares).flatMap(([loss, incomes]) =>
    Object.entries(incomes).flatMap(([income, share]) => (share > 0 ? [`${loss} ${income} ${share}`] : [])),
  );

/**
 * The helper takes its columns from a full record, so the cases are spread over these zeros.
 */
const ofYear = {
  ...{ Stcg15Per: 0, Stcg30Per: 0, StcgAppRate: 0, StcgDTAARate: 0 },
  ...{ Ltcg10Per: 0, Ltcg20Per: 0, LtcgDTAARate: 0 },
};

// In the third case the long-term loss of 1,00,000 leaves 50,000 of the gain at 20 %. The
// short-term loss of 80,000 takes that first and finds its other 30,000 in the gain at 15 %.
test.each([
  // a short-term loss goes against the gain at the highest rate first
  [
    { StcgAppRate: -100000, Stcg15Per: 60000, Ltcg20Per: 80000 },
    ['StcgAppRate Stcg15Per 20000', 'StcgAppRate Ltcg20Per 80000'],
  ],
  // a long-term loss never against a short-term gain
  [{ Ltcg20Per: -200000, Stcg15Per: 150000, Ltcg10Per: 50000 }, ['Ltcg20Per Ltcg10Per 50000']],
  // and before the short-term one, which finds others
  [
    { Ltcg10Per: -100000, Ltcg20Per: 150000, StcgAppRate: -80000, Stcg15Per: 50000 },
    ['Ltcg10Per Ltcg20Per 100000', 'StcgAppRate Stcg15Per 30000', 'StcgAppRate Ltcg20Per 50000'],
  ],
])('capital gains and losses %j', (amounts, expected) =>
  expect(cells(tax.setOffOfGains({ ...ofYear, ...amounts }, 0)).sort()).toEqual([...expected].sort()),
);

/**
 * These two records also give the random test below its names of losses and incomes.
 */
const noLoss = { HPlossCurYrSetoff: 0, BusLossSetoff: 0, OthSrcLossNoRaceHorseSetoff: 0 };
const noIncome = {
  ...{ HP: 0, BusProfExclSpecProf: 0, SpeculationIncome: 0, SpecifiedBusIncome: 0 },
  ...{ OthSrcExclRaceHorseLottery: 0, ProfitFrmRaceHorse: 0, STCGAppRate: 0, STCG30Per: 0, STCG15Per: 0 },
  ...{ STCGDTAARate: 0, LTCG20Per: 0, LTCG10Per: 0, LTCGDTAARate: 0 },
};

// In the second case other sources go first and take 60,000 of the business income. The house
// loss, cut to 2,00,000, takes the remaining 40,000 and then 1,60,000 of the gain at 20 %.
// Expected lines must be written in sorted order, as just the actual ones are sorted here.
test.each([
  // not more than 2,00,000 of a loss from house property
  [
    { HPlossCurYrSetoff: 350000 },
    { BusProfExclSpecProf: 500000 },
    ['HPlossCurYrSetoff BusProfExclSpecProf 200000'],
  ],
  [
    { HPlossCurYrSetoff: 350000, OthSrcLossNoRaceHorseSetoff: 60000 },
    { BusProfExclSpecProf: 100000, LTCG20Per: 200000, STCG15Per: 100000 },
    [
      'HPlossCurYrSetoff BusProfExclSpecProf 40000',
      'HPlossCurYrSetoff LTCG20Per 160000',
      'OthSrcLossNoRaceHorseSetoff BusProfExclSpecProf 60000',
    ],
  ],
  // race horses stand under the head of other sources
  [
    { OthSrcLossNoRaceHorseSetoff: 90000 },
    { ProfitFrmRaceHorse: 50000, HP: 100000 },
    ['OthSrcLossNoRaceHorseSetoff HP 40000', 'OthSrcLossNoRaceHorseSetoff ProfitFrmRaceHorse 50000'],
  ],
  // no loss meets income of its own kind here
  [{ BusLossSetoff: 10000 }, { SpeculationIncome: 10000 }, []],
])('losses %j against %j', (losses, incomes, expected) =>
  expect(cells(tax.setOffBetweenHeads({ ...noLoss, ...losses }, { ...noIncome, ...incomes })).sort()).toEqual(
    expected,
  ),
);

test('whatever the amounts, nothing is set off twice, no income falls below zero, and no loss is left that could be set off', () => {
  let seed = 7;
  const amount = () => {
    seed = (seed * 48271) % 2147483647;
    // Zeros are mixed in so that absent losses and incomes occur, and amounts up to 3,99,999 take
    // house losses past their limit.
    return seed % 3 === 0 ? 0 : seed % 400000;
  };
  const random = <N extends string>(names: Record<N, number>) =>
    Object.fromEntries(Object.keys(names).map((name) => [name, amount()])) as Record<N, number>;
  const sum = (amounts: number[]) => amounts.reduce((one, other) => one + other, 0);
  // The incomes that a loss must not meet. They are written out here and not taken from the code
  // under test, so a change of the rule has to be made in both places. Race horses are missing
  // from the last list because that loss may reduce them.
  const ownKind = {
    HPlossCurYrSetoff: ['HP'],
    BusLossSetoff: ['BusProfExclSpecProf', 'SpeculationIncome', 'SpecifiedBusIncome'],
    OthSrcLossNoRaceHorseSetoff: ['OthSrcExclRaceHorseLottery'],
  };

  for (let round = 0; round < 500; round++) {
    const [losses, incomes] = [random(noLoss), random(noIncome)];
    const shares = tax.setOffBetweenHeads(losses, incomes);
    const names = Object.keys(incomes) as (keyof typeof incomes)[];
    const left = Object.fromEntries(
      names.map((name) => [name, incomes[name] - sum(Object.values(shares).map((share) => share[name]))]),
    );
    // The smallest value is exactly 0: nothing is negative, and cells of a loss's own kind are 0
    // in each round.
    expect(Math.min(...Object.values(left), ...Object.values(shares).flatMap(Object.values))).toBe(0);
    for (const loss of Object.keys(losses) as (keyof typeof losses)[]) {
      // Of a house loss, just the part within the limit counts as open; the rest is not expected
      // to be set off.
      const most = loss === 'HPlossCurYrSetoff' ? Math.min(200000, losses[loss]) : losses[loss];
      const open = most - sum(Object.values(shares[loss]));
      const others = names.filter((name) => !ownKind[loss].includes(name));
      expect(open).toBeGreaterThanOrEqual(0);
      // Either the loss is used up or the incomes it may meet are; if both were left, some set-off
      // was missed.
      expect(Math.min(open, sum(others.map((name) => left[name])))).toBe(0);
      expect(sum(ownKind[loss].map((name) => shares[loss][name as keyof typeof incomes]))).toBe(0);
    }
  }
});
