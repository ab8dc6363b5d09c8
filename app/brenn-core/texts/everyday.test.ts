// @vitest-environment happy-dom
import { afterEach, expect, test } from 'vitest';
import { inEverydayWords } from './everyday';
import { language } from './translate';

// The language is shared by the whole module, so Hindi must not leak into a later test.
afterEach(() => void (language.value = 'en'));

// The second row carries the plural ending over to the everyday word; the third has no pair and
// stays.
test.each([
  ['प्रतिदाय', 'रिफंड (प्रतिदाय)'],
  ['प्राप्त संदानों का योग', 'प्राप्त दानों (संदानों) का योग'],
  ['आयकर', 'आयकर'],
])('the headline %s is told as %s', (text, told) => {
  language.value = 'hi';
  expect(inEverydayWords(text, 'संदान = दान, प्रतिदाय = रिफंड')).toBe(told);
});
