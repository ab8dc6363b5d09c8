const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** A moment as "05-Jul-2024", by the clock of this machine. */
export function dayText(moment: string | Date): string {
  const date = new Date(moment);
  return `${String(date.getDate()).padStart(2, '0')}-${MONTHS[date.getMonth()]}-${date.getFullYear()}`;
}

/** The same with the time of the day: "05-Jul-2024, 14:30". */
export function momentText(moment: string | Date): string {
  const date = new Date(moment);
  const [hours, minutes] = [date.getHours(), date.getMinutes()].map((part) => String(part).padStart(2, '0'));
  return `${dayText(date)}, ${hours}:${minutes}`;
}

/** The day of a date where the user is, as yyyy-mm-dd. */
export const isoDay = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');

/** "2024" as "2024-25". */
export const yearSpan = (year: string) => `${year}-${String(Number(year) + 1).slice(-2)}`;

/** yyyy-mm-dd as people write it: dd/mm/yyyy. */
export const dateText = (value: unknown) =>
  String(value ?? '')
    .split('-')
    .reverse()
    .join('/');

/** A day, month and year as yyyy-mm-dd; nothing when there is no such day. */
export function readDate(text: string): string | undefined {
  const [, day, month, year] = text.trim().match(/^(\d{1,2})[/.\-\s]?(\d{1,2})[/.\-\s]?(\d{4})$/) ?? [];
  if (!year) return undefined;
  const date = `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}`;
  const found = new Date(`${date}T00:00Z`);
  return !Number.isNaN(+found) && found.toISOString().startsWith(date) ? date : undefined;
}

/** The same as people and spreadsheets also write it: 2024-03-15, 15-Mar-24, 15 March 2024 or 15/3/24. */
export function readWrittenDate(text: string): string | undefined {
  const [, year, month, day] = text.trim().match(/^(\d{4})[-/.](\d{1,2})[-/.](\d{1,2})(?!\d)/) ?? [];
  if (year) return readDate(`${day}/${month}/${year}`);
  const inDigits = text.trim().replace(/[a-z]{3,}\.?/i, (name) => {
    const found = MONTHS.findIndex((short) => name.toLowerCase().startsWith(short.toLowerCase()));
    return found === -1 ? name : String(found + 1);
  });
  const century = (years: string) => (Number(years) < 50 ? '20' : '19');
  return readDate(inDigits.replace(/(\D)(\d\d)$/, (_, before, years) => before + century(years) + years));
}

/** Puts the strokes between day, month and year while the digits are typed; who types signs himself has his own. */
export function withStrokes(text: string) {
  const own = text.replace(/^(\d\d)\/(\d\d)\/-$/, '$1$2-').replace(/\/([/.\-\s])$/, '$1');
  return /^\d\d(\/\d\d)?$/.test(own) ? `${own}/` : own;
}
