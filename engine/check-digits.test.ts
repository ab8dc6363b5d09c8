/*
 * Tests the check digits of three kinds of numbers with correct samples, and with the same samples
 * after two neighbouring digits were exchanged.
 */
import { expect, test } from 'vitest';
import { isAadhaar, isIban, isLei } from './check-digits';

test.each([
  ['an Aadhaar number', isAadhaar, '234567890124', '234567890142'],
  ['an LEI', isLei, '5493001KJTIIGC8Y1R12', '5493001KJTIIGC8Y1R21'],
  ['an IBAN', isIban, 'DE89370400440532013000', 'DE89370400440523013000'],
  ['a short IBAN', isIban, 'NO9386011117947', 'NO9386011117974'],
])('%s is right, with two digits exchanged it is not', (_, isRight, right, wrong) => {
  expect(isRight(right)).toBe(true);
  expect(isRight(wrong)).toBe(false);
});

// '12345' fits none of the three patterns, and null is read as the text 'null'.
test('what is empty or of another form is no matter of the check digits', () => {
  for (const text of [null, undefined, '', '12345']) {
    expect([isAadhaar(text), isLei(text), isIban(text)]).toEqual([true, true, true]);
  }
});
