import type { ReturnContext } from '../context';
import { getNumber, sumOf } from '../numbers';
import { ratesOf } from './rates';

/**
 * The five periods in which the gains of the year arose, as far as the dates of the sales tell it (first proviso to
 * section 234C(1)). What losses have taken of the gains is taken off the latest of them. Nil is left open.
 */
export function gainsByPeriod(
  context: ReturnContext,
  sales: { day: unknown; gain: unknown }[],
  left: unknown,
): (number | null)[] {
  const ends = ratesOf(context).instalments.map(({ by }) => by);
  const gains = Array.from({ length: ends.length + 1 }, () => 0);
  for (const { day, gain } of sales) {
    const period = ends.findIndex((end) => String(day ?? '') <= end);
    gains[period === -1 ? ends.length : period] += getNumber(gain);
  }
  const arisen = gains.map((gain) => Math.max(0, gain));
  let lost = sumOf(arisen) - getNumber(left);
  return arisen
    .reverse()
    .map((gain) => {
      const taken = Math.min(gain, Math.max(0, lost));
      lost -= taken;
      return gain - taken || null;
    })
    .reverse();
}
