import type { FieldData } from '../../../form/define';
import { calledBy } from '../../brenn-core/return/options';
import { normaliseText } from '../../brenn-core/texts/text-search';

/** "Mutual Funds" is written for "Mutual fund", and "Jammu & Kashmir" for "Jammu and Kashmir". */
export const wordsOf = (text: string) =>
  (
    normaliseText(text)
      .replaceAll('&', ' and ')
      .match(/[\p{L}\p{M}\p{N}]+/gu) ?? []
  ).map((word) => word.replace(/(?<=[a-z]{2})s$/, ''));
const joined = (text: string) => wordsOf(text).join('');

const withoutClause = (name: string) => name.replace(/\([^()]*\)/g, ' ');
/** "Section 115UA: business trust" is both. The numbers in a section such as 10(23FBB) are no parts of their own. */
const partsOf = (name: string) => name.split(/[:;,] | [-–—] | \(|\)(?= |$)/);

/** The answer that a text means beyond doubt: the only one that is called so, or has it for a whole part of its name. */
export function matchAnswer(field: FieldData, text: string): string | undefined {
  const typed = joined(text);
  if (!typed) return undefined;
  const answers = calledBy(field);
  const fitting = [
    answers.filter(({ names }) => names.some((name) => joined(name) === typed)),
    answers.filter(({ names, said }) =>
      [...names.map(withoutClause), ...said].some((name) => joined(name) === typed),
    ),
    // An "x" is a mark, and not clause (x).
    answers.filter(
      ({ names }) => typed.length > 1 && names.flatMap(partsOf).some((part) => joined(part) === typed),
    ),
  ].find((found) => found.length > 0);
  return fitting?.length === 1 ? fitting[0].code : undefined;
}
