/** Reads and writes dates in the formats that occur in a return. Every date is a calendar date at local midnight. */
const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

export interface DateParts {
  year: string;
  month: string;
  day: string;
}

const YEAR_FIRST = /^(?<year>\d{4})[-/.](?<month>\d{1,2}|[a-z]{3,})[-/.](?<day>\d{1,2})$/i;
const DAY_FIRST = /^(?<day>\d{1,2})[-/.](?<month>\d{1,2}|[a-z]{3,})[-/.](?<year>\d{2}|\d{4})$/i;
const MONTH_FIRST = /^(?<month>\d{1,2}|[a-z]{3,})[-,/](?<day>\d{1,2})[-,/](?<year>\d{2}|\d{4})$/i;
const DAY_MONTH_NAME = /^(?<day>\d{1,2})[-/](?<month>[a-z]{3,})[-/](?<year>\d{2}|\d{4})$/i;

function partsOf(text: string, shapes: RegExp[]): DateParts | undefined {
  for (const shape of shapes) {
    const groups = shape.exec(text.trim())?.groups;
    if (groups) return { year: groups.year, month: groups.month, day: groups.day };
  }
}

/** Splits a date text into year, month and day. The text is never read as month first: “03/04/2024” is 3 April. */
export const splitDateString = (text: string) => partsOf(text, [YEAR_FIRST, DAY_FIRST]);

/** The number of a month, from 1 to 12; 0 if the text names no month. */
export function monthNumber(month: string): number {
  if (/^\d+$/.test(month)) return Number(month) <= 12 ? Number(month) : 0;
  return MONTHS.findIndex((name) => month.slice(0, 3).toLowerCase() === name.toLowerCase()) + 1;
}

export function fullYear(year: string): number {
  if (year.length !== 2) return Number(year);
  return Number(year) + (Number(year) < 50 ? 2000 : 1900);
}

/** Converts year, month and day to a date; null if there is no such day, like 30 February. */
export function dateOf({ year, month, day }: DateParts): Date | null {
  const date = new Date(2000, 0, 1);
  date.setFullYear(fullYear(year), monthNumber(month) - 1, Number(day));
  return date.getMonth() + 1 === monthNumber(month) && date.getDate() === Number(day) ? date : null;
}

const ANY_LENGTHS = { year: [2, 4], month: [1, 2], day: [1, 2] };

/** Splits a date text into year, month and day; undefined if the text does not fit the format. */
export function partsIn(text: string, format: string, lengths = ANY_LENGTHS): DateParts | undefined {
  const words: string[] =
    String(format)
      .toLowerCase()
      .match(/[a-z]+/g) ?? [];
  const digits = text.match(/\d+/g) ?? [];
  if (words.length !== 3 || digits.length !== 3) return undefined;
  const part = (name: keyof DateParts) => digits[words.findIndex((word) => word[0] === name[0])] ?? '';
  const fits = (name: keyof DateParts) => lengths[name].includes(part(name).length);
  const parts = { year: part('year'), month: part('month'), day: part('day') };
  return fits('year') && fits('month') && fits('day') ? parts : undefined;
}

/** Reads a date text in the given format; null if the text does not fit the format. */
export function dateIn(text: string, format: string): Date | null {
  const parts = partsIn(text, format);
  return parts ? dateOf(parts) : null;
}

/** Writes a date in a format such as dd/mm/yyyy. In the format, `Mon` stands for the name of the month. */
export function dateAs(date: Date, format: string): string {
  const words: Record<string, string> = {
    dd: String(date.getDate()).padStart(2, '0'),
    mm: String(date.getMonth() + 1).padStart(2, '0'),
    Mon: MONTHS[date.getMonth()],
    yyyy: String(date.getFullYear()),
  };
  return format.replace(/[A-Za-z]+/g, (word) => words[word]);
}

/**
 * Reads a date whose format is not known: milliseconds, a date object, or a text such as “04/03/2024” (3 April),
 * “3-Apr-2024” or “2024-04-03”.
 */
export function readDate(value: unknown): Date | null {
  const isMilliseconds = typeof value === 'number' || /^-?\d{9,}$/.test(String(value));
  if (isMilliseconds) return validOrNull(new Date(Number(value)));
  if (value instanceof Date) return validOrNull(new Date(value));
  const parts = typeof value === 'string' && partsOf(value, [MONTH_FIRST, DAY_MONTH_NAME, YEAR_FIRST]);
  return parts ? dateOf(parts) : null;
}

const validOrNull = (date: Date) => (Number.isNaN(date.getTime()) ? null : date);

/** Reads a date as the return stores it: a text that begins with the year or with the day, or a date object. */
export function readStoredDate(value: unknown): Date | null {
  const parts = typeof value === 'string' ? splitDateString(value) : undefined;
  return parts ? dateOf(parts) : readDate(value);
}

/** The days between two dates. Different times of day add a fraction, but a change to or from summer time does not. */
export function daysBetween(from: Date, to: Date): number {
  return (calendarTime(to) - calendarTime(from)) / 86400000;
}

const calendarTime = (date: Date) => date.getTime() - date.getTimezoneOffset() * 60000;

export function yearsBetween(birth: Date, at: Date): number {
  const birthdayAhead =
    at.getMonth() < birth.getMonth() ||
    (at.getMonth() === birth.getMonth() && at.getDate() < birth.getDate());
  return at.getFullYear() - birth.getFullYear() - (birthdayAhead ? 1 : 0);
}

/**
 * The number of calendar months from one date to another. The first and the last month both count, so 31 May to 1 June
 * gives 2.
 */
export const monthsThrough = (from: Date, to: Date) =>
  (to.getFullYear() - from.getFullYear()) * 12 + to.getMonth() - from.getMonth() + 1;

export const lastDayOfMonth = (day: Date) => new Date(day.getFullYear(), day.getMonth() + 1, 0);

export const dayAfter = (day: Date) => new Date(day.getFullYear(), day.getMonth(), day.getDate() + 1);
