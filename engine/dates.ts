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

/** The date that a text denotes; an empty one is today, 0 the epoch, an unreadable one null. */
export function getDateInstance(context: ReturnContext, date: unknown, format?: string): Date | null {
  if (date === 0 || date === '0' || date === false) return new Date(0);
  if (isEmpty(date)) return context.now();
  return (typeof date === 'string' && format && dateIn(date, format)) || readStoredDate(date);
}

const isEmpty = (date: unknown) => date === undefined || date === null || date === '';

/** Two digits for a day or month, four for a year (kind "y"). */
export const prependZero = (_: ReturnContext, value: number | string, kind?: string): string =>
  String(value).padStart(kind === 'y' ? 4 : 2, '0');

const FULL_LENGTHS = { year: [2, 4], month: [2], day: [2] };

/** A text in the given format as the text that `convert` reads; one that does not fit stays as it is. */
export function _convertDateFormat(context: ReturnContext, text: string, format: string): string {
  const parts = partsIn(text, format, FULL_LENGTHS);
  return parts ? _prepareDate2(context, parts.year, parts.month, parts.day, '-') : text;
}

/** As `_convertDateFormat`, but a day or month of one digit and a month's name are understood too. */
export function convertDateFormat(context: ReturnContext, date: unknown, format?: string): unknown {
  if (typeof date !== 'string') return date;
  const parts = (format && partsIn(date, format)) || splitDateString(date);
  return parts ? _prepareDate2(context, parts.year, parts.month, parts.day, '-') : date;
}

/** The date of a value as the date reader reads it; an invalid date when it denotes none. */
export const convert = (_: ReturnContext, date: unknown): Date => readDate(date) ?? new Date(NaN);

/** Negative, 0 or positive as the first date is earlier, the same or later; not a number when one is unreadable. */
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

/** Compares dates of which none may be missing or unreadable. */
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

/** Calendar months from one date to another, both end months counted. */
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

/** A date as given, or the one in the return when 0 or nothing is given. */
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
