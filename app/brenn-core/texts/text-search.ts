import { normaliseSigns } from './signs';

/** Normalises a text for comparison: letter case, digits, and the dots that people leave out in Hindi. */
export const normaliseText = (text: string) =>
  normaliseSigns(text).normalize('NFD').toLowerCase().replaceAll('\u093c', '').replaceAll('ँ', 'ं');

const LETTERS = String.raw`\p{L}\p{M}\p{N}`;
/**
 * Characters that the search ignores between two letters: “rk” finds “R. K.”, “jaihind” finds “Jai-Hind”, and
 * “childrens” finds “Children’s”.
 */
const PASSED_OVER = String.raw`(?:\.\s*|[,'\u2018\u2019\u02bc${'`'}\p{Pd}])*`;
/**
 * Regular expressions for what may come before and after a typed word in the text. A search for whole words finds the
 * plural, too: “fund” finds “funds”.
 */
const AS = {
  part: ['', ''],
  beginning: [`(?<![${LETTERS}])`, ''],
  word: [`(?<![${LETTERS}])`, `s?(?![${LETTERS}])`],
};

/**
 * Returns a function that tells whether a text contains all typed words. The "u/s" in "u/s 11" (under section 11) is
 * ignored.
 */
export function textMatcher(typed: string, as: keyof typeof AS = 'part') {
  const [before, behind] = AS[as];
  const words = normaliseText(typed)
    .trim()
    .replace(/^u\/s\b/, '')
    .split(/\s+/)
    .map((word) => {
      // “S.S.” also finds “S S”, and “Jai-Hind” also finds “Jai Hind”.
      const parts = word.split(new RegExp(`[^${LETTERS}]+`, 'u')).map((part) => [...part].join(PASSED_OVER));
      return new RegExp(before + parts.join(`[^${LETTERS}]*`) + behind, 'u');
    });
  return (text: string) => {
    const whole = normaliseText(text);
    return words.every((word) => word.test(whole));
  };
}
