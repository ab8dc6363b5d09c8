import { dateAs, dateOf, splitDateString } from '../../../engine/date-reader';
import { normaliseSigns } from './signs';
import { language } from './translate';

/**
 * A date as "05-Jul-2024", in Hindi as "5 जुलाई 2024". A time is converted to the time zone of this machine; a plain
 * date (yyyy-mm-dd) is the same in every time zone.
 */
export function dayText(moment: string | Date) {
  const isDay = /^\d{4}-\d\d-\d\d$/.test(String(moment));
  const date = new Date(isDay ? `${moment as string}T00:00` : moment);
  return language.value === 'hi'
    ? date.toLocaleDateString('hi-IN', { day: 'numeric', month: 'long', year: 'numeric' })
    : dateAs(date, 'dd-Mon-yyyy');
}

/** Date and time in the time zone of this machine: "05-Jul-2024, 14:30". */
export function momentText(moment: string | Date): string {
  const date = new Date(moment);
  const [hours, minutes] = [date.getHours(), date.getMinutes()].map((part) => String(part).padStart(2, '0'));
  return `${dayText(date)}, ${hours}:${minutes}`;
}

/** The local day of a date, as yyyy-mm-dd. */
export const isoDay = (date: Date) => dateAs(date, 'yyyy-mm-dd');

/** Converts yyyy-mm-dd to dd/mm/yyyy. */
export const dateText = (value: unknown) =>
  String(value ?? '')
    .split('-')
    .reverse()
    .join('/');

/** Finds a time with a time zone, such as “T18:30:00Z” or “18:30 +05:30”. */
const IN_ZONE = /[T\s](\d\d?):(\d\d)[\d:.\s]*(?:Z|UTC|GMT|([+-])(\d\d):?(\d\d)?)$/i;
const INDIA_AHEAD = 5 * 60 + 30;

/**
 * The number of days to add to a date with a time zone to get the date in India: from 18:30 UTC on, the next day has
 * begun there.
 */
function daysToIndia(text: string): number {
  const found = IN_ZONE.exec(text);
  if (!found) return 0;
  const minutes = (from: number) => 60 * Number(found[from] ?? 0) + Number(found[from + 1] ?? 0);
  const ahead = found[3] === '-' ? -minutes(4) : minutes(4);
  return Math.floor((minutes(1) - ahead + INDIA_AHEAD) / (24 * 60));
}

/**
 * Reads a date as people and spreadsheets write it, and returns it as yyyy-mm-dd: 15/3/2024, 15032024, 2024-03-15,
 * 15-Mar-24 or 15 March 2024. Undefined if there is no such day.
 */
export function readWrittenDate(text: string): string | undefined {
  const moment = normaliseSigns(text).trim();
  const written = moment
    .replace(/[T\s]\d{1,2}:.*$/, '')
    .replace(/^(\d\d)(\d\d)(\d{4})$/, '$1-$2-$3')
    .replace(/[.\s]+/g, '-');
  const parts = splitDateString(written);
  const date = parts && dateOf(parts);
  date?.setDate(date.getDate() + daysToIndia(moment));
  return date && date.getFullYear() > 999 ? isoDay(date) : undefined;
}

/** Reads a date that is being typed; undefined until it has a day, a month and a whole year. */
export const readDate = (text: string) =>
  /^\s*\d{1,2}\D?\d{1,2}\D?\d{4}\s*$/.test(normaliseSigns(text)) ? readWrittenDate(text) : undefined;

/**
 * Adds the slashes between day, month and year while digits are typed; separators that the user types himself are kept.
 */
export function withStrokes(text: string) {
  const own = text.replace(/^(\d\d)\/(\d\d)\/-$/, '$1$2-').replace(/\/([/.\-\s])$/, '$1');
  return /^\d\d(\/\d\d)?$/.test(own) ? `${own}/` : own;
}
