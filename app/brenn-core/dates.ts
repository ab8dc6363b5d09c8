const MONTHS = ['Jan', 'Feb', 'Mar', 'Apr', 'May', 'Jun', 'Jul', 'Aug', 'Sep', 'Oct', 'Nov', 'Dec'];

/** A moment as "05-Jul-2024", by the clock of this machine. */
export function dayText(moment: string | Date): string {
  const date = new Date(moment);
  return `${String(date.getDate()).padStart(2, '0')}-${MONTHS[date.getMonth()]}-${date.getFullYear()}`;
}

/** The day of a date where the user is, as yyyy-mm-dd. */
export const isoDay = (date: Date) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');

/** "2024" as "2024-25". */
export const yearSpan = (year: string) => `${year}-${String(Number(year) + 1).slice(-2)}`;
