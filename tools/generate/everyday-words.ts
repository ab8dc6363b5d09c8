import type { OptionList, Page } from '../../form/define';
import { everydayWords } from '../../form/tables/everyday-words';
import { fieldsOn } from './layout';
import { textsOf } from './texts';

const PART = String.raw`[\p{L}\p{M}\d]`;

/** The legal terms in a text, with their everyday words. */
const saidIn = (hindi: string) =>
  everydayWords.filter(([word]) => new RegExp(`(?<!${PART})${word}(?:ों)?(?!${PART})`, 'u').test(hindi));

/** The note on the Hindi version of a page that explains its legal terms: "संदान = दान, पूर्त = धर्मार्थ". */
export function everydayOn({ title, help, body }: Page) {
  const texts = [title, help, ...textsOf(body)].map((text) => text?.[1]);
  const offered = fieldsOn(body).flatMap(({ options }) => options?.options.map(([, , hindi]) => hindi));
  const said = saidIn([...texts, ...offered].join('\n'));
  return said.map((pair) => pair.join(' = ')).join(', ') || undefined;
}

const LETTERS: Record<string, string> = {
  ...{ A: 'ए', B: 'बी', C: 'सी', D: 'डी', E: 'ई' },
  ...{ F: 'एफ', G: 'जी', H: 'एच', I: 'आई' },
};
/** The sections that a text names, with their letters spelt in Hindi, as users may type them: "12एबी" for "12AB". */
const asSpoken = (text: string) =>
  (text.match(/\d+[A-I]+/g) ?? []).map((section) => section.replace(/[A-I]/g, (letter) => LETTERS[letter]));

/** Adds words to the options of a list by which the user can also find them. */
export const findable = (options: OptionList['options']): OptionList['options'] =>
  options.map(([code, english, hindi, words = '']) => {
    const also = [
      words,
      ...saidIn(hindi).map(([, everyday]) => everyday),
      ...asSpoken(`${english} ${words}`),
    ].filter(Boolean);
    return also.length > 0 ? [code, english, hindi, also.join('; ')] : [code, english, hindi];
  });
