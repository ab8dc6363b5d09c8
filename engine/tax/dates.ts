import type { ReturnContext } from '../context';
import { dateOf, readStoredDate } from '../date-reader';
import { convert, convertDateFormat, convertDateToISOShort } from '../dates';
import { getNumber } from '../numbers';

/** The date a number of days later, as "yyyy-mm-dd"; 0 if there is no date to start from. */
export function addDaysToDay(
  context: ReturnContext,
  date: unknown,
  days: unknown,
  format?: string,
): string | 0 {
  const moved = convert(context, convertDateFormat(context, date, format));
  moved.setDate(moved.getDate() + getNumber(days));
  return Number.isNaN(moved.getTime())
    ? 0
    : (convertDateToISOShort(context, moved, '', 'yyyy-mm-dd') as string);
}

/**
 * The day on which the portal received a return or a report, from the last six digits (ddmmyy) of its acknowledgement
 * number; null if the number has another format.
 */
export function dayOfReceipt(context: ReturnContext, number: unknown): string | null {
  const digits = /^\d{9}(\d\d)(\d\d)(\d\d)$/.exec(String(number));
  const date = digits && dateOf({ day: digits[1], month: digits[2], year: `20${digits[3]}` });
  return date && (convertDateToISOShort(context, date, '', 'yyyy-mm-dd') as string);
}

/** The first day of the next month; null if there is no date. */
export function nextMonth(context: ReturnContext, date: unknown): string | null {
  const day = readStoredDate(date);
  day?.setMonth(day.getMonth() + 1, 1);
  return day && (convertDateToISOShort(context, day, '', 'yyyy-mm-dd') as string);
}

/**
 * The date a number of months later; null if there is no date to start from. If that month has no such day, the result
 * is in the next one: 31 January gives 2 or 3 March.
 */
export function monthsAfter(context: ReturnContext, date: unknown, months: number): string | null {
  const day = readStoredDate(date);
  day?.setMonth(day.getMonth() + months);
  return day && (convertDateToISOShort(context, day, '', 'yyyy-mm-dd') as string);
}
