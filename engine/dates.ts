import { _prepareDate2 } from './browser';
import type { ReturnContext } from './context';
import {
  dateAs,
  dateIn,
  daysBetween,
  monthsThrough,
  partsIn,
  readDate,
  readStoredDate,
  splitDateString,
  yearsBetween,
} from './date-reader';
import { getFormData } from './form-data';

export { getBrowserName, getDateFormatForIphoneChrome, _prepareDate2 } from './browser';

/** The date that a text denotes: today for an empty text, 1 January 1970 for 0, null for a text that cannot be read. */
export function getDateInstance(context: ReturnContext, date: unknown, format?: string): Date | null {
  if (date === 0 || date === '0' || date === false) return new Date(0);
  if (isEmpty(date)) return context.now();
  return (typeof date === 'string' && format && dateIn(date, format)) || readStoredDate(date);
}

const isEmpty = (date: unknown) => date === undefined || date === null || date === '';

/** Pads a day or month to two digits, a year (kind "y") to four. */
export const prependZero = (_: ReturnContext, value: number | string, kind?: string): string =>
  String(value).padStart(kind === 'y' ? 4 : 2, '0');

const FULL_LENGTHS = { year: [2, 4], month: [2], day: [2] };

/**
 * Converts a date text in the given format to one that `convert` reads. A text in another format is returned unchanged.
 */
export function _convertDateFormat(context: ReturnContext, text: string, format: string): string {
  const parts = partsIn(text, format, FULL_LENGTHS);
  return parts ? _prepareDate2(context, parts.year, parts.month, parts.day, '-') : text;
}

/** Like `_convertDateFormat`, but also accepts days and months of one digit and names of months. */
export function convertDateFormat(context: ReturnContext, date: unknown, format?: string): unknown {
  if (typeof date !== 'string') return date;
  const parts = (format && partsIn(date, format)) || splitDateString(date);
  return parts ? _prepareDate2(context, parts.year, parts.month, parts.day, '-') : date;
}

/** Reads a date without a given format. Returns an invalid date if the value can't be read as one. */
export const convert = (_: ReturnContext, date: unknown): Date => readDate(date) ?? new Date(NaN);

/**
 * Compares two dates: negative if the first is earlier, 0 if they are equal, positive if it is later; NaN if one cannot
 * be read.
 */
export const compare = (context: ReturnContext, one: unknown, other: unknown): number =>
  convert(context, one).getTime() - convert(context, other).getTime();

const read = (context: ReturnContext, date: unknown, format?: string) =>
  convert(context, convertDateFormat(context, date, format));

const SHORT_FORMAT = /^(mm([/.-])dd\2yyyy|dd([/.-])mm\3yyyy|yyyy([/.-])mm\4dd)$/;
const LONG_FORMAT = /^(Mon([/.-])dd\2yyyy|dd([/.-])Mon\3yyyy|yyyy([/.-])Mon\4dd)$/;

const converterTo =
  (formats: RegExp) => (context: ReturnContext, date: unknown, inputFormat: string, outputFormat: string) => {
    const instance = getDateInstance(context, date, inputFormat);
    return instance && formats.test(outputFormat) ? dateAs(instance, outputFormat) : undefined;
  };

export const convertDateToISOShort = converterTo(SHORT_FORMAT);

export const convertToLongDateFormat = converterTo(LONG_FORMAT);

/** Whether dates pass a test; false if any of them is missing or cannot be read. */
function holds(
  context: ReturnContext,
  dates: unknown[],
  format: string | undefined,
  test: (...times: number[]) => boolean,
): boolean {
  const read = (date: unknown) => (isEmpty(date) ? null : getDateInstance(context, date, format));
  const times = dates.map((date) => read(date)?.getTime() ?? NaN);
  return !times.some(Number.isNaN) && test(...times);
}

export const isBetween = (
  context: ReturnContext,
  from: unknown,
  to: unknown,
  date: unknown,
  format?: string,
) => holds(context, [from, to, date], format, (first, last, time) => first <= time && time <= last);

/** Whether a date is earlier than the given one, or the same. */
export const isBefore = (context: ReturnContext, given: unknown, date: unknown, format?: string) =>
  holds(context, [given, date], format, (limit, time) => time <= limit);

export const isAfter = (
  context: ReturnContext,
  given: unknown,
  date: unknown,
  format?: string,
  sameDay?: unknown,
) => holds(context, [given, date], format, (limit, time) => time > limit || (!!sameDay && time === limit));

const atLeastZero = (count: number) => Math.max(0, count) || 0;

/**
 * The number of calendar months from one date to another. The first and the last month both count, so 31 May to 1 June
 * gives 2.
 */
export function monthDifference(context: ReturnContext, from: unknown, to: unknown, format?: string): number {
  const [first, last] = [read(context, from, format), read(context, to, format)];
  return first > last ? 0 : atLeastZero(monthsThrough(first, last));
}

export function monthAndDateDifference(context: ReturnContext, from: unknown, to: unknown, format?: string) {
  const [first, last] = [read(context, from, format), read(context, to, format)];
  return {
    months: atLeastZero(monthsThrough(first, last)),
    days: atLeastZero(last.getDate() - first.getDate()),
  };
}

export function daysDifference(context: ReturnContext, from: unknown, to: unknown, format?: string): number {
  if (!from || !to) return 0;
  return atLeastZero(Math.ceil(daysBetween(read(context, from, format), read(context, to, format))));
}

/** The given date; if it is 0 or empty, the date in a field of the return. */
function givenOrStored(context: ReturnContext, date: unknown, format: string, field?: string): Date {
  const isMissing = !date || date === '0' || (typeof date === 'string' && date.trim() === '');
  return read(context, isMissing ? getFormData(context, field) : date, format);
}

export const getAge = (context: ReturnContext, birthDate: unknown, format: string, field?: string): number =>
  atLeastZero(yearsBetween(givenOrStored(context, birthDate, format, field), context.now()));

export const getAgeFromDate = (
  context: ReturnContext,
  birthDate: unknown,
  atDate: unknown,
  format: string,
  birthField?: string,
  atField?: string,
): number =>
  atLeastZero(
    yearsBetween(
      givenOrStored(context, birthDate, format, birthField),
      givenOrStored(context, atDate, format, atField),
    ),
  );
