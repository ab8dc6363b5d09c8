import { inOurSigns } from './signs';

/** A text as it is compared with what people write: in any letter case and digits, and in Hindi without the dots they leave out. */
export const asWritten = (text: string) =>
  inOurSigns(text).normalize('NFD').toLowerCase().replaceAll('\u093c', '').replaceAll('ँ', 'ं');

/** "rk" is found in "R. K.", "jaihind" in "Jai-Hind" and "childrens" in "Children’s". */
const asSearched = (text: string) => asWritten(text).replace(/\.\s*|[,'\u2018\u2019\u02bc`\p{Pd}]/gu, '');

/** Tells in which texts each of the typed words stands; "u/s 11" is written for section 11. */
export function finds(typed: string) {
  const words = typed
    .trim()
    .replace(/^u\/s\b/i, '')
    .split(/\s+/)
    .map((word) => ({ text: asSearched(word), isJoined: /[.\p{Pd}]/u.test(word) }));
  return (text: string) => {
    const whole = asSearched(text);
    // "S.S." and "Jai-Hind" may be written there as "S S" and "Jai Hind".
    const joined = whole.replace(/\s/g, '');
    return words.every((word) => (word.isJoined ? joined : whole).includes(word.text));
  };
}
