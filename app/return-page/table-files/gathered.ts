import type { Mistake } from './csv';

/** The same mistake of several lines, with what it was made in. */
interface Gathered extends Omit<Mistake, 'line' | 'cell'> {
  lines: string;
}

/** As many lines as anybody looks up before he reads the file again, and as many cells as show what is meant. */
const MOST_LINES = 12;
const MOST_CELLS = 5;
const listed = (items: string[], most: number, between: string) =>
  [...items.slice(0, most), ...(items.length > most ? ['…'] : [])].join(between);

/** "2–31, 33" */
function rangesOf(lines: number[]) {
  const ranges: [first: number, last: number][] = [];
  for (const line of lines) {
    const range = ranges.at(-1);
    if (range && line <= range[1] + 1) range[1] = line;
    else ranges.push([line, line]);
  }
  return ranges.map(([first, last]) => (first === last ? String(first) : `${first}–${last}`));
}

/** Each mistake once, with all lines that have it, in the order in which they are told. */
export function gathered(mistakes: Mistake[]): Gathered[] {
  const alike = new Map<string, Mistake[]>();
  for (const mistake of mistakes) {
    const key = JSON.stringify([mistake.column, mistake.text]);
    const same = alike.get(key);
    if (same) same.push(mistake);
    else alike.set(key, [mistake]);
  }
  return [...alike.values()].map((all) => {
    const [{ column, text, answers }] = all;
    const cells = [...new Set(all.flatMap(({ cell }) => cell?.trim() ?? []))];
    return {
      lines: listed(rangesOf(all.map(({ line }) => line)), MOST_LINES, ', '),
      column,
      text: text.replace('{text}', () => listed(cells, MOST_CELLS, '”, “')),
      answers,
    };
  });
}
