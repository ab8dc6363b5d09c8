/*
 * Checks where splitLongText folds a text, and that its two parts together still give the whole.
 */
import { expect, test } from 'vitest';
import { splitLongText } from './long-texts';

const sentence = (words: number, end = '.') => `A${' word'.repeat(words - 1)}${end}`;

// The limits are 31 words, or 33 for a text left whole: 20 + 13 stays, while 16 + 15 + 15 folds
// after 31. The Hindi rows follow the English count, so two sentences of 31 words each are shown
// there.
test.each<[what: string, text: string, first: string, english?: string]>([
  [
    'stays whole up to a few more words',
    `${sentence(20)} ${sentence(13)}`,
    `${sentence(20)} ${sentence(13)}`,
  ],
  [
    'folds behind the last sentence that fits',
    `${sentence(16)} ${sentence(15)} ${sentence(15)}`,
    `${sentence(16)} ${sentence(15)}`,
  ],
  ['shows a first sentence whole, however long', `${sentence(50)} ${sentence(9)}`, sentence(50)],
  [
    'folds in Hindi where its English does',
    `${'शब्द '.repeat(30)}है। ${'शब्द '.repeat(30)}है। शब्द।`,
    `${'शब्द '.repeat(30)}है। ${'शब्द '.repeat(30)}है।`,
    `${sentence(16)} ${sentence(15)} ${sentence(15)}`,
  ],
  [
    'is whole in Hindi where its English is',
    `${'शब्द '.repeat(50)}है। शब्द।`,
    `${'शब्द '.repeat(50)}है। शब्द।`,
    'A word.',
  ],
])('a text %s', (_, text, first, english) => {
  const [shown, rest] = splitLongText(text, english);
  expect(shown).toBe(first);
  // An empty rest is dropped first, as joining it would add a blank at the end.
  expect([shown, rest].filter(Boolean).join(' ')).toBe(text);
});
