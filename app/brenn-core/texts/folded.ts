/** As many words as anybody reads at a line; a few more are no wall. */
const MOST = 40;
const FEW = 4;

const countOf = (text: string) => text.split(/\s+/).length;

/** Parts a text at the end of a sentence, where it has more words than anybody reads at once. */
export function folded(text: string): [first: string, rest: string] {
  if (countOf(text) <= MOST + FEW) return [text, ''];
  const sentences = text.split(/(?<=[^\s.][.?!।]) (?=[\p{Lu}\p{Lo}“"₹\d])/u);
  let first = sentences[0];
  for (const sentence of sentences.slice(1)) {
    const more = `${first} ${sentence}`;
    if (countOf(more) > MOST) break;
    first = more;
  }
  return [first, text.slice(first.length + 1)];
}
