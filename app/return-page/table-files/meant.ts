import type { FieldData } from '../../../form/define';
import { calledBy } from '../../brenn-core/return/options';
import { asWritten } from '../../brenn-core/texts/as-written';

/** "Mutual Funds" is written for "Mutual fund", and "Jammu & Kashmir" for "Jammu and Kashmir". */
const wordsOf = (text: string) =>
  (
    asWritten(text)
      .replaceAll('&', ' and ')
      .match(/[\p{L}\p{M}\p{N}]+/gu) ?? []
  ).map((word) => word.replace(/(?<=[a-z]{2})s$/, ''));
const joined = (text: string) => wordsOf(text).join('');

const withoutClause = (name: string) => name.replace(/\([^()]*\)/g, ' ');
/** "Business or profession" is also called "profession", and "Schedule HP: house property" "house property". */
const partsOf = (name: string) => [name, ...name.split(/: | or | या /)];
const beginningsOf = (name: string) => wordsOf(name).map((_, i, words) => words.slice(0, i + 1).join(''));

/** They begin "Income claimed to be exempt" and say nothing of it. */
const SAYS_NOTHING = ['income', 'आय'];

/** The answer that a text means beyond doubt: the only one that is called so, or else the only one that begins so. */
export function answerMeant(field: FieldData, text: string): string | undefined {
  const typed = joined(text);
  if (!typed) return undefined;
  const answers = calledBy(field);
  const fitting = [
    answers.filter(({ names }) => names.some((name) => joined(name) === typed)),
    answers.filter(({ names, said }) =>
      [...names.map(withoutClause), ...said].some((name) => joined(name) === typed),
    ),
    SAYS_NOTHING.includes(typed)
      ? []
      : answers.filter(({ names }) =>
          names.map(withoutClause).flatMap(partsOf).flatMap(beginningsOf).includes(typed),
        ),
  ].find((found) => found.length > 0);
  return fitting?.length === 1 ? fitting[0].code : undefined;
}
