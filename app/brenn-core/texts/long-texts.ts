/** About this many words of a long text are shown at first. A text with at most `FEW` words more is shown whole. */
const MOST = 31;
const FEW = 2;

const countOf = (text: string) => text.split(/\s+/).length;
export const sentencesOf = (text: string) => text.split(/(?<=[^\s.][.?!।]) (?=[\p{Lu}\p{Lo}“"₹\d])/u);

/**
 * Splits a long text at the end of a sentence; the rest is shown on request. A Hindi text is split after the same
 * sentence as its English original.
 */
export function splitLongText(text: string, english = text): [first: string, rest: string] {
  if (countOf(english) <= MOST + FEW) return [text, ''];
  const [begin, ...others] = sentencesOf(english);
  let words = countOf(begin);
  const tooMuch = others.findIndex((sentence) => (words += countOf(sentence)) > MOST);
  const sentences = sentencesOf(text);
  const shown = tooMuch < 0 ? sentences.length : tooMuch + 1;
  return [sentences.slice(0, shown).join(' '), sentences.slice(shown).join(' ')];
}
