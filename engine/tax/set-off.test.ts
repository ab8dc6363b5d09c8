import { expect, test } from 'vitest';
import { createTaxHelpers } from '../helpers';
import { returnOf } from '../test-return';

const tax = createTaxHelpers(returnOf({}));

/** What was set off, without the empty cells. */
const cells = (shares: Record<string, Record<string, number>>) =>
  Object.entries(shares).flatMap(([loss, incomes]) =>
    Object.entries(incomes).flatMap(([income, share]) => (share > 0 ? [`${loss} ${income} ${share}`] : [])),
  );

const ofYear = {
  ...{ Stcg15Per: 0, Stcg30Per: 0, StcgAppRate: 0, StcgDTAARate: 0 },
  ...{ Ltcg10Per: 0, Ltcg20Per: 0, LtcgDTAARate: 0 },
};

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
  expect(cells(tax.setOffOfGains({ ...ofYear, ...amounts })).sort()).toEqual([...expected].sort()),
);

const noLoss = { otherSources: 0, house: 0, business: 0 };
const noIncome = {
  ...{ HP: 0, BusProfExclSpecProf: 0, SpeculationIncome: 0, SpecifiedBusIncome: 0 },
  ...{ OthSrcExclRaceHorseLottery: 0, ProfitFrmRaceHorse: 0, STCGAppRate: 0, STCG30Per: 0, STCG15Per: 0 },
  ...{ STCGDTAARate: 0, LTCG20Per: 0, LTCG10Per: 0, LTCGDTAARate: 0 },
};

test.each([
  // not more than 2,00,000 of a loss from house property
  [{ house: 350000 }, { BusProfExclSpecProf: 500000 }, ['house BusProfExclSpecProf 200000']],
  [
    { house: 350000, otherSources: 60000 },
    { BusProfExclSpecProf: 100000, LTCG20Per: 200000, STCG15Per: 100000 },
    ['house BusProfExclSpecProf 40000', 'house LTCG20Per 160000', 'otherSources BusProfExclSpecProf 60000'],
  ],
  // race horses stand under the head of other sources
  [
    { otherSources: 90000 },
    { ProfitFrmRaceHorse: 50000, HP: 100000 },
    ['otherSources HP 40000', 'otherSources ProfitFrmRaceHorse 50000'],
  ],
  // no loss meets income of its own kind here
  [{ business: 10000 }, { SpeculationIncome: 10000 }, []],
])('losses %j against %j', (losses, incomes, expected) =>
  expect(cells(tax.setOffBetweenHeads({ ...noLoss, ...losses }, { ...noIncome, ...incomes })).sort()).toEqual(
    expected,
  ),
);
