/*
 * Checks the English and Hindi texts for dates and amounts.
 */
import { expect, test } from 'vitest';
import { en, hi } from './in-words';

// Strings are formatted as dates; numbers above 1000000 become lakh or crore.
test.each([
  ['2024-10-07', '7 October 2024', '7 अक्टूबर 2024'],
  [250000, '₹ 2,50,000', '₹ 2,50,000'],
  [5000000, '₹ 50 lakh', '₹ 50 लाख'],
  [12500000, '₹ 1.25 crore', '₹ 1.25 करोड़'],
])('%s in texts', (value, english, hindi) => expect([en(value), hi(value)]).toEqual([english, hindi]));
