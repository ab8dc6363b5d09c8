import { days, rates } from '../../law/year';
import type { ReturnContext } from '../context';
import { getNumber, sumOf } from '../numbers';

/**
 * Splits the gains of the year over the five periods of advance tax, by the dates of the sales (first proviso to
 * section 234C(1)). If less gain is left than the sales gave, because of losses, the earliest gains are reduced first.
 * Periods without a gain are null.
 */
export function gainsByPeriod(
  _: ReturnContext,
  sales: { day: unknown; gain: unknown }[],
  left: unknown,
): (number | null)[] {
  const ends = rates.instalments.map(({ by }) => by);
  const gains = Array.from({ length: ends.length + 1 }, () => 0);
  for (const { day, gain } of sales) {
    // Skips assets that were sold in an earlier year. Their gain is taxed now because of a later event, such as a
    // payment, and only the user knows its date.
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
