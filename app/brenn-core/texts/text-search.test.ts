/*
 * Checks that texts differing in letter case, digits or Hindi dots become equal once normalised,
 * and that a matcher built from typed words picks the right name.
 */
import { expect, test } from 'vitest';
import { normaliseText, textMatcher } from './text-search';

test.each([
  ['हां', 'हाँ'],
  ['गाजियाबाद', 'ग़ाज़ियाबाद'],
  ['\u095eर्म', 'फ\u093cर्म'],
  ['धारा ११', 'धारा 11'],
  ['no', 'No'],
])('%s is %s', (typed, shown) => expect(normaliseText(typed)).toBe(normaliseText(shown)));

test.each([
  ['rk mission', 'Shri R.K. Mission'],
  ['r.k. mission', 'Shri R. K. Mission'],
  ['childrens home nashik', "Children's Home, Nashik"],
  ['nashik children’s', "Children's Home, Nashik"],
  ['st xavier', 'St.Xavier’s'],
  ['jai hind', 'Jai-Hind'],
  ['Jai-Hind', 'Jai Hind'],
  ['S.S. Trust', 'S S Trust'],
  ['s.s.trust', 'SS Trust'],
  ['u/s. 11', 'Section 11'],
])('%s finds %s', (typed, name) => {
  // The second name shares "Home" and "Children" with some of the others, so a matcher that
  // accepts too much fails here.
  expect([name, 'Home for Children Trust, Pune'].filter(textMatcher(typed))).toEqual([name]);
});
