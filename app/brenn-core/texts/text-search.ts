import { normaliseSigns } from './signs';

/** A text as it is compared with what people write: in any letter case and digits, and in Hindi without the dots they leave out. */
export const normaliseText = (text: string) =>
  normaliseSigns(text).normalize('NFD').toLowerCase().replaceAll('\u093c', '').replaceAll('ँ', 'ं');

const LETTERS = String.raw`\p{L}\p{M}\p{N}`;
/** "rk" is found in "R. K.", "jaihind" in "Jai-Hind" and "childrens" in "Children’s". */
const PASSED_OVER = String.raw`(?:\.\s*|[,'\u2018\u2019\u02bc${'`'}\p{Pd}])*`;
/** What stands before and behind a typed word in the text in which it is looked for: there "fund" is also "funds". */
const AS = {
  part: ['', ''],
  beginning: [`(?<![${LETTERS}])`, ''],
  word: [`(?<![${LETTERS}])`, `s?(?![${LETTERS}])`],
};

/** Tells in which texts each of the typed words stands; "u/s 11" is written for section 11. */
export function textMatcher(typed: string, as: keyof typeof AS = 'part') {
  const [before, behind] = AS[as];
  const words = normaliseText(typed)
    .trim()
    .replace(/^u\/s\b/, '')
    .split(/\s+/)
    .map((word) => {
      // "S.S." and "Jai-Hind" may be written there as "S S" and "Jai Hind".
      const parts = word.split(new RegExp(`[^${LETTERS}]+`, 'u')).map((part) => [...part].join(PASSED_OVER));
      return new RegExp(before + parts.join(`[^${LETTERS}]*`) + behind, 'u');
    });
  return (text: string) => {
    const whole = normaliseText(text);
    return words.every((word) => word.test(whole));
  };
}
