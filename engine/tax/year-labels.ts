/** Labels of financial years, "2023-24" or a single year. */
import type { ReturnContext } from '../context';

/** The 31 March on which the year ends. */
export const getStatAssmentNextEndYear = (_: ReturnContext, label?: string): string | undefined =>
  label ? `${parseInt(label, 10) + 1}-03-31` : undefined;

export function isConsecutiveYear(_: ReturnContext, label?: string): boolean {
  const [first, second] = String(label)
    .split('-')
    .map((part) => parseInt(part, 10));
  return second === (first + 1) % 100;
}
