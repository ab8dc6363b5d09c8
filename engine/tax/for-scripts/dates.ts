import type { ReturnContext, Row } from '../../context';
import { daysBetween, readDate, yearsBetween } from '../../date-reader';
import { convert, convertDateToISOShort, getDateInstance } from '../../dates';
import { rowsIn } from '../../form-data';
import { guarded } from '../../members';
import { COMPARISONS, getNumber } from '../../numbers';

const dayFirst = (context: ReturnContext, date: unknown) =>
  convertDateToISOShort(context, date, 'dd/mm/yyyy', 'dd/mm/yyyy') ?? '';

/** Formats milliseconds, a date or a date text as "dd/mm/yyyy". */
export function dateFormaterForTaxPaidByMills(context: ReturnContext, value: unknown): string {
  const date = readDate(value);
  const text = date ? dayFirst(context, date) : '';
  console.log(`Date formatter :: ${text}`);
  return text;
}

/** Formats a date or a stored date text as "dd/mm/yyyy". */
export const dateFormaterForTaxPaid = (context: ReturnContext, date: unknown): string =>
  dayFirst(context, date);

/** Reverses a date text with the day first, so that the year comes first. */
export function getISODate(_: ReturnContext, text: string, format?: string): string {
  const separator = { 'dd/mm/yyyy': '/', 'dd-mm-yyyy': '-' }[format ?? ''];
  return separator && text ? String(text).split(separator).reverse().join('/') : (text ?? '');
}

export const getAgeByDate = guarded(
  0,
  (context: ReturnContext, birthDate: string, birthFormat: string, date: string, format: string) =>
    yearsBetween(
      convert(context, getISODate(context, birthDate, birthFormat)),
      convert(context, getISODate(context, date, format)),
    ) || 0,
);

const daysCompared =
  (counted: number) =>
  (
    context: ReturnContext,
    start: unknown,
    end: unknown,
    startFormat: string,
    endFormat: string,
    limit: unknown,
    comparison: string,
  ): boolean | 0 => {
    const from = getDateInstance(context, start, startFormat);
    const to = getDateInstance(context, end, endFormat);
    if (!from || !to || from > to) return 0;
    return COMPARISONS[comparison]?.(Math.ceil(daysBetween(from, to)) + counted, getNumber(limit)) ?? 0;
  };

/** Compares the number of days from one date to another, both included, with a limit. */
export const getDifferenceBtwDates = daysCompared(1);

export const getDifferenceBtwDatesIncludeStart = daysCompared(2);

const holdingTime = (sale: string, result: string) => (context: ReturnContext, table: string) => {
  const field = (row: Row, name: string) => convert(context, row[`${sale}_${name}`]);
  for (const row of rowsIn(context.formData[table]))
    row[`${sale}_${result}`] = daysBetween(field(row, 'DateofPurchase'), field(row, 'DateofSale'));
  return null;
};

/** These functions write into each sale of land or buildings how many days the asset was held. */
export const getDaysInBWTwoDatesForShortTerm = holdingTime(
  'ShortTermCapGainFor23_SaleofLandBuildDtls',
  'Temp_608',
);

export const getDaysInBWTwoDatesForLongTerm = holdingTime(
  'LongTermCapGain23_SaleofLandBuildDtls',
  'Temp_607',
);
