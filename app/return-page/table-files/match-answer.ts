import type { FieldData } from '../../../form/define';
import { namesOfAnswers } from '../../brenn-core/return/options';
import { normaliseText } from '../../brenn-core/texts/text-search';

/**
 * The words of a text, in a form in which “Mutual Funds” equals “Mutual fund” and “Jammu & Kashmir” equals “Jammu and
 * Kashmir”.
 */
export const wordsOf = (text: string) =>
  (
    normaliseText(text)
      .replaceAll('&', ' and ')
      .match(/[\p{L}\p{M}\p{N}]+/gu) ?? []
  ).map((word) => word.replace(/(?<=[a-z]{2})s$/, ''));
const joined = (text: string) => wordsOf(text).join('');

const withoutClause = (name: string) => name.replace(/\([^()]*\)/g, ' ');
/**
 * The parts of a name, each of which can identify it, as in “Section 115UA: business trust”. The brackets of a section
 * such as 10(23FBB) do not divide it.
 */
const partsOf = (name: string) => name.split(/[:;,] | [-–—] | \(|\)(?= |$)/);

/**
 * The answer that a text clearly means: the only one with this name, or the only one whose name has the text as a
 * complete part.
 */
export function matchAnswer(field: FieldData, text: string): string | undefined {
  const typed = joined(text);
  if (!typed) return undefined;
  const answers = namesOfAnswers(field);
  const fitting = [
    answers.filter(({ names }) => names.some((name) => joined(name) === typed)),
    answers.filter(({ names, said }) =>
      [...names.map(withoutClause), ...said].some((name) => joined(name) === typed),
    ),
    // A single letter such as “x” is a tick mark and does not mean clause (x).
    answers.filter(
      ({ names }) => typed.length > 1 && names.flatMap(partsOf).some((part) => joined(part) === typed),
    ),
  ].find((found) => found.length > 0);
  return fitting?.length === 1 ? fitting[0].code : undefined;
}
