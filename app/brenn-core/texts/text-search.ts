import { normaliseSigns } from './signs';

/** Normalises a text for comparison: letter case, digits, and the dots that people leave out in Hindi. */
export const normaliseText = (text: string) =>
  normaliseSigns(text).normalize('NFD').toLowerCase().replaceAll('\u093c', '').replaceAll('ँ', 'ं');

const LETTERS = String.raw`\p{L}\p{M}\p{N}`;
/**
 * Characters that may stand between typed letters: "rk" is found in "R. K.", "jaihind" in "Jai-Hind" and "childrens" in
 * "Children’s".
 */
const PASSED_OVER = String.raw`(?:\.\s*|[,'\u2018\u2019\u02bc${'`'}\p{Pd}])*`;
/** What may precede and follow a typed word, as regular expressions. As a whole word, "fund" also matches "funds". */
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
      // The text may have "S S" for a typed "S.S.", and "Jai Hind" for "Jai-Hind".
      const parts = word.split(new RegExp(`[^${LETTERS}]+`, 'u')).map((part) => [...part].join(PASSED_OVER));
      return new RegExp(before + parts.join(`[^${LETTERS}]*`) + behind, 'u');
    });
  return (text: string) => {
    const whole = normaliseText(text);
    return words.every((word) => word.test(whole));
  };
}
