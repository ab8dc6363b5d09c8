import { days, rates } from '../../law/year';
import type { ReturnContext } from '../context';
import { getNumber, sumOf } from '../numbers';

/**
 * Splits the gains of the year by the five periods of advance tax, as far as the dates of the sales are known (first
 * proviso to section 234C(1)). Losses reduce the earliest gains first. Periods without a gain are null.
 */
export function gainsByPeriod(
  _: ReturnContext,
  sales: { day: unknown; gain: unknown }[],
  left: unknown,
): (number | null)[] {
  const ends = rates.instalments.map(({ by }) => by);
  const gains = Array.from({ length: ends.length + 1 }, () => 0);
  for (const { day, gain } of sales) {
    // An asset sold in an earlier year, whose gain is taxed now because of a later event such as a payment: only the
    // user knows the date of that.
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
