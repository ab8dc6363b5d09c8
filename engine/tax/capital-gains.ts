import { firstIndexedYear, yearSpan } from '../../law/year';
import type { ReturnContext } from '../context';
import { getDateInstance } from '../dates';
import { getFormData } from '../form-data';
import { guarded } from '../members';
import { getNumber } from '../numbers';

const DEFAULT_INDICES = 'LongTermCapGain23_SaleofLandBuildDtls';

/** The first year with a cost inflation index. Earlier years use its index. */
const FIRST_YEAR = yearSpan(firstIndexedYear).replace('-', '_');

/** The cost inflation index of a financial year ("2005_06"); null if there is none. */
function indexOf(context: ReturnContext, prefix: string, year: string): number | null {
  const stored = (known: string) =>
    getNumber(getFormData(context, `${prefix}_Land_Buildng_FY_${known}`, true));
  return stored(year) || (year < FIRST_YEAR && stored(FIRST_YEAR)) || null;
}

/** The financial year of a date, in the format of the keys of the indices. */
function financialYearOf(date: Date): string {
  const first = date.getMonth() < 3 ? date.getFullYear() - 1 : date.getFullYear();
  return `${first}_${String(first + 1).slice(-2)}`;
}

/**
 * The indexed cost of an asset. If one of the years has no index, the result is null, since any amount would be wrong.
 */
const indexedFrom = (yearOf: (context: ReturnContext, start: string, format: string) => string) =>
  guarded(
    0,
    (
      context: ReturnContext,
      cost: unknown,
      start: unknown,
      endDate: unknown,
      prefix: string = DEFAULT_INDICES,
      startFormat: string = 'dd/mm/yyyy',
      endFormat: string = 'dd/mm/yyyy',
    ): number | null => {
      if (!cost || !start || !endDate) return 0;
      const end = getDateInstance(context, endDate, endFormat)!;
      const from = indexOf(context, prefix, yearOf(context, start as string, startFormat));
      const to = indexOf(context, prefix, financialYearOf(end));
      return from && to && (getNumber(cost) * to) / from;
    },
  );

export const calculateLandBuildingAmt = indexedFrom((context, date, format) =>
  financialYearOf(getDateInstance(context, date, format)!),
);

/** The indexed cost of an asset that was bought in the given financial year ("2005-06"). */
export const calculateLandBuildingAmtWithEndyear = indexedFrom((_, label) => label.replace('-', '_'));
