/** Converts labels of financial years, such as "2023-24" or "2023". */
import type { ReturnContext } from '../../context';

/** The 31 March on which the year ends; an empty text if the label names no year. */
export function getStatAssmentNextEndYear(_: ReturnContext, label?: string): string | undefined {
  if (!label) return undefined;
  const first = parseInt(label, 10);
  return first ? `${first + 1}-03-31` : '';
}

export function isConsecutiveYear(_: ReturnContext, label?: string): boolean {
  const [first, second] = String(label)
    .split('-')
    .map((part) => parseInt(part, 10));
  return second === (first + 1) % 100;
}
