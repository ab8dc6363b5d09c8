/*
 * Runs everydayOn on a page with one Hindi note and compares the explanation it returns.
 */
import { expect, test } from 'vitest';
import { note, page } from '../../form/define';
import { everydayOn } from './everyday-words';

// The word पूर्ति must not match पूर्त, since a vowel sign continues the word.
test.each([
  ['संदान, अन्य संदानों और पूर्त न्यास से', 'संदान = दान, पूर्त = धर्मार्थ'],
  ['जल की पूर्ति, प्रपत्र 10खख', '10खख = 10BB'],
  ['आय', undefined],
])('"%s" is explained by %s', (hindi, everyday) => {
  expect(everydayOn(page('a/b', { title: ['Income', 'आय'], body: [note('…', hindi)] }))).toBe(everyday);
});
