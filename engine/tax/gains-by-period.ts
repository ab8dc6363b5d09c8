import { days, rates } from '../../law/year';
import type { ReturnContext } from '../context';
import { getNumber, sumOf } from '../numbers';

/**
 * The five periods in which the gains of the year arose, as far as the dates of the sales tell it (first proviso to
 * section 234C(1)). Losses come off the earliest gains first: what remains arose last. Nil is left open.
 */
export function gainsByPeriod(
  _: ReturnContext,
  sales: { day: unknown; gain: unknown }[],
  left: unknown,
): (number | null)[] {
  const ends = rates.instalments.map(({ by }) => by);
  const gains = Array.from({ length: ends.length + 1 }, () => 0);
  for (const { day, gain } of sales) {
    // Its gain is taxed by what happened in this year, such as a payment: the user knows when.
    if (String(day ?? '') < days.yearBegins) continue;
    const period = ends.findIndex((end) => String(day ?? '') <= end);
    gains[period === -1 ? ends.length : period] += Math.max(0, getNumber(gain));
  }
  let lost = Math.max(0, sumOf(gains) - getNumber(left));
  return gains.map((gain) => {
    const taken = Math.min(gain, lost);
    lost -= taken;
    return gain - taken || null;
  });
}
