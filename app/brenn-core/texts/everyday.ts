import { language } from './translate';

const PART = String.raw`[\p{L}\p{M}\d]`;

/**
 * A headline with the Hindi words that people say, and behind each the one of the Act: "रिफंड (प्रतिदाय)". Which they are its page
 * tells: "प्रतिदाय = रिफंड, संदान = दान".
 */
export function inEverydayWords(text: string, words = ''): string {
  if (language.value !== 'hi' || !words) return text;
  return words.split(', ').reduce((said, pair) => {
    const [ofTheAct, everyday] = pair.split(' = ');
    const word = new RegExp(`(?<!${PART})${ofTheAct}(ों)?(?!${PART})`, 'u');
    return said.replace(word, (whole, ending = '') => `${everyday}${ending} (${whole})`);
  }, text);
}
