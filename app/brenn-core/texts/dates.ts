import { dateAs, dateOf, splitDateString } from '../../../engine/date-reader';
import { normaliseSigns } from './signs';
import { language } from './translate';

/**
 * A moment as "05-Jul-2024", in Hindi as "5 जुलाई 2024", by the clock of this machine. A day of the return (yyyy-mm-dd) is no
 * moment: it is the same on every clock.
 */
export function dayText(moment: string | Date) {
  const isDay = /^\d{4}-\d\d-\d\d$/.test(String(moment));
  const date = new Date(isDay ? `${moment as string}T00:00` : moment);
  return language.value === 'hi'
    ? date.toLocaleDateString('hi-IN', { day: 'numeric', month: 'long', year: 'numeric' })
    : dateAs(date, 'dd-Mon-yyyy');
}

/** A moment with the time of the day, by the clock of this machine: "05-Jul-2024, 14:30". */
export function momentText(moment: string | Date): string {
  const date = new Date(moment);
  const [hours, minutes] = [date.getHours(), date.getMinutes()].map((part) => String(part).padStart(2, '0'));
  return `${dayText(date)}, ${hours}:${minutes}`;
}

/** The day of a date where the user is, as yyyy-mm-dd. */
export const isoDay = (date: Date) => dateAs(date, 'yyyy-mm-dd');

/** yyyy-mm-dd as people write it: dd/mm/yyyy. */
export const dateText = (value: unknown) =>
  String(value ?? '')
    .split('-')
    .reverse()
    .join('/');

/** A time that says how far its clock is ahead of UTC. */
const IN_ZONE = /[T\s](\d\d?):(\d\d)[\d:.\s]*(?:Z|UTC|GMT|([+-])(\d\d):?(\d\d)?)$/i;
const INDIA_AHEAD = 5 * 60 + 30;

/** How many days later it is in India by then: from 18:30 UTC on the next day has begun there. */
function daysToIndia(text: string): number {
  const found = IN_ZONE.exec(text);
  if (!found) return 0;
  const minutes = (from: number) => 60 * Number(found[from] ?? 0) + Number(found[from + 1] ?? 0);
  const ahead = found[3] === '-' ? -minutes(4) : minutes(4);
  return Math.floor((minutes(1) - ahead + INDIA_AHEAD) / (24 * 60));
}

/**
 * A date as people and spreadsheets write it, as yyyy-mm-dd: 15/3/2024, 15032024, 2024-03-15, 15-Mar-24 or 15 March 2024.
 * Nothing when there is no such day.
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

/** A date that is being typed, as yyyy-mm-dd; nothing until a day, a month and a whole year stand there. */
export const readDate = (text: string) =>
  /^\s*\d{1,2}\D?\d{1,2}\D?\d{4}\s*$/.test(normaliseSigns(text)) ? readWrittenDate(text) : undefined;

/** Puts the strokes between day, month and year while the digits are typed; who types signs himself has his own. */
export function withStrokes(text: string) {
  const own = text.replace(/^(\d\d)\/(\d\d)\/-$/, '$1$2-').replace(/\/([/.\-\s])$/, '$1');
  return /^\d\d(\/\d\d)?$/.test(own) ? `${own}/` : own;
}
