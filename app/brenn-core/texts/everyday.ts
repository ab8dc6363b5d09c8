import { language } from './translate';

const PART = String.raw`[\p{L}\p{M}\d]`;

/**
 * Replaces words of the Act in a Hindi heading by everyday ones, with the original in brackets: "रिफंड (प्रतिदाय)". The
 * page lists the pairs: "प्रतिदाय = रिफंड, संदान = दान".
 */
export function inEverydayWords(text: string, words = ''): string {
  if (language.value !== 'hi' || !words) return text;
  return words.split(', ').reduce((said, pair) => {
    const [ofTheAct, everyday] = pair.split(' = ');
    const word = new RegExp(`(?<!${PART})${ofTheAct}(ों)?(?!${PART})`, 'u');
    return said.replace(word, (whole, ending = '') => `${everyday}${ending} (${whole})`);
  }, text);
}
