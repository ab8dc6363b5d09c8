import type { ReturnContext, Row } from '../context';
import { guarded } from '../members';
import { looselyEqual } from '../numbers';

/** The countries with which India has a treaty under section 90, by their codes in the country list. */
const TREATY_COUNTRIES = new Set<unknown>(
  `355 374 61 43 880 375 32 975 267 55 359 1 86 57 385 357 420 45 20 372 251 679 358 33 995 49 30 852 36 354 62 98
  353 972 5 81 962 7 254 82 965 996 371 218 370 352 389 60 356 230 52 976 382 212 258 95 264 977 31 64 47 968 63 48
  14 974 40 8 966 381 65 421 386 28 35 94 249 46 41 963 886 992 255 66 1868 90 993 256 380 971 44 2 598 998 84 260`.split(
    /\s+/,
  ),
);

/**
 * Sets the section of relief in each row by its country. Existing rows are changed only while the schedule is neither
 * confirmed nor uploaded. Scripts expect the result of the list of treaties alone, so Taiwan and Chile are not treated
 * as in `sectionOfRelief`.
 */
export const setReliefClaimedUsSectionBasedOnCOuntryCodes = guarded(
  undefined,
  (_: ReturnContext, rows: Row[] | undefined, isConfirmed?: unknown, isUploaded?: unknown): void => {
    for (const row of rows ?? []) {
      const isNew = looselyEqual(row.ScheduleTR_isNewRecord, true);
      if (!isNew && (isConfirmed || isUploaded)) continue;
      const code = row.ScheduleTR_CountryCode;
      const hasTreaty = TREATY_COUNTRIES.has(code);
      if (hasTreaty) console.log(`${code} has code`);
      row.ScheduleTR_ReliefClaimedUsSection = hasTreaty ? '90' : '91';
    }
  },
);

/**
 * Two countries that the list of treaties does not cover correctly: the agreement with Taiwan is one between
 * associations (section 90A), and the treaty with Chile applies from this year on.
 */
const TAIWAN = '886';
const CHILE = '56';

/**
 * The section under which relief for tax paid in a country is claimed: 90 with a treaty, 90A with an agreement between
 * associations, 91 with neither.
 */
export function sectionOfRelief(_: ReturnContext, country: unknown): '90' | '90A' | '91' {
  if (country === TAIWAN) return '90A';
  return country === CHILE || TREATY_COUNTRIES.has(String(country)) ? '90' : '91';
}
