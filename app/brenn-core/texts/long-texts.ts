/** As many words as anybody reads at a line; a few more are no wall. */
const MOST = 31;
const FEW = 2;

const countOf = (text: string) => text.split(/\s+/).length;
export const sentencesOf = (text: string) => text.split(/(?<=[^\s.][.?!।]) (?=[\p{Lu}\p{Lo}“"₹\d])/u);

/** Parts a text at the end of a sentence, where it has more words than anybody reads at once: in Hindi where its English is parted. */
export function splitLongText(text: string, english = text): [first: string, rest: string] {
  if (countOf(english) <= MOST + FEW) return [text, ''];
  const [begin, ...others] = sentencesOf(english);
  let words = countOf(begin);
  const tooMuch = others.findIndex((sentence) => (words += countOf(sentence)) > MOST);
  const sentences = sentencesOf(text);
  const shown = tooMuch < 0 ? sentences.length : tooMuch + 1;
  return [sentences.slice(0, shown).join(' '), sentences.slice(shown).join(' ')];
}
