/*
 * Checks that spellings differing only in Hindi dots, digits or letter case compare as equal.
 */
import { expect, test } from 'vitest';
import { asWritten } from './as-written';

test.each([
  ['हां', 'हाँ'],
  ['गाजियाबाद', 'ग़ाज़ियाबाद'],
  ['\u095eर्म', 'फ\u093cर्म'],
  ['धारा ११', 'धारा 11'],
  ['no', 'No'],
])('%s is %s', (typed, shown) => expect(asWritten(typed)).toBe(asWritten(shown)));
