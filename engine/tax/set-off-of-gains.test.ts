/*
 * Tries setOffOfGains on 500 sets of random gains and losses and collects those that break a rule,
 * so a failure prints the amounts at fault. It takes no view on the order of set-off, just on its
 * limits.
 */
import { expect, test } from 'vitest';
import { createTaxHelpers } from '../helpers';
import { returnOf } from '../test-return';

const tax = createTaxHelpers(returnOf({}));

const RATES = [
  'Stcg15Per',
  'Stcg30Per',
  'StcgAppRate',
  'StcgDTAARate',
  'Ltcg10Per',
  'Ltcg20Per',
  'LtcgDTAARate',
] as const;
type Amounts = Record<(typeof RATES)[number], number>;
const amounts = (amountOf: (rate: (typeof RATES)[number]) => number) =>
  Object.fromEntries(RATES.map((rate) => [rate, amountOf(rate)])) as Amounts;

/** Random numbers that are the same in every run. */
let seed = 7;
/**
 * A multiplicative generator; the seed must not be 0, or it would stay 0.
 */
const random = () => (seed = (seed * 48271) % 2147483647) / 2147483647;

test('no loss is set off twice, no gain takes up more than itself, and none is spared that a loss may meet', () => {
  const add = (sum: number, amount: number) => sum + amount;
  const wrong = Array.from({ length: 500 }, () =>
    amounts(() => (random() < 0.3 ? 0 : Math.round((random() - 0.5) * 1_000_000))),
  ).filter((ofYear) => {
    const shares = tax.setOffOfGains(ofYear, Math.round(random() * 1_000_000));
    // Sums a row of the shares, by loss; the next line sums a column, by gain.
    const setOff = amounts((loss) => Object.values(shares[loss]).reduce(add, 0));
    const takenUp = amounts((gain) => RATES.map((loss) => shares[loss][gain]).reduce(add, 0));
    const lost = amounts((rate) => Math.max(0, -ofYear[rate]) - setOff[rate]);
    const left = amounts((rate) => Math.max(0, ofYear[rate]) - takenUp[rate]);
    // A pair that may meet must have the loss or the gain used up; a long-term loss against a
    // short-term gain must have no share.
    const isSettled = RATES.every((loss) =>
      RATES.every((gain) =>
        loss.startsWith('S') || gain.startsWith('L')
          ? lost[loss] === 0 || left[gain] === 0
          : shares[loss][gain] === 0,
      ),
    );
    return !isSettled || Math.min(...Object.values(lost), ...Object.values(left)) < 0;
  });
  expect(wrong).toEqual([]);
});
