/**
 * Check digits of numbers that people copy by hand. Each function answers for a text of the right form only:
 * an empty one, or one whose form is wrong, is the matter of other rules and passes.
 */

/** The multiplication of the symmetries of a pentagon, on which the check digit of an Aadhaar number rests. */
const dihedralProduct = (a: number, b: number) => {
  const rest = a < 5 ? a + (b % 5) : a - (b % 5);
  return (((rest % 5) + 5) % 5) + (a < 5 === b < 5 ? 0 : 5);
};

const SHUFFLE = [1, 5, 7, 6, 2, 8, 3, 0, 9, 4];

/** A digit as it counts at its position from the right. */
const shuffled = (digit: number, position: number): number =>
  position === 0 ? digit : shuffled(SHUFFLE[digit], position - 1);

export function isAadhaar(text: unknown): boolean {
  if (!/^\d{12}$/.test(String(text))) return true;
  const digits = [...String(text)].reverse().map(Number);
  return digits.reduce((check, digit, i) => dihedralProduct(check, shuffled(digit, i % 8)), 0) === 0;
}

/** The remainder by 97 of a text in which A counts as 10 and Z as 35. */
const remainder97 = (text: string) =>
  [...text].reduce((rest, letter) => {
    const value = parseInt(letter, 36);
    return (rest * (value > 9 ? 100 : 10) + value) % 97;
  }, 0);

export const isLei = (text: unknown): boolean =>
  !/^[A-Z\d]{18}\d{2}$/.test(String(text)) || remainder97(String(text)) === 1;

/** A text that does not begin like an IBAN is the account number of a country that has none. */
export function isIban(text: unknown): boolean {
  const iban = String(text).replaceAll(' ', '').toUpperCase();
  if (!/^[A-Z]{2}\d{2}[A-Z\d]{11,30}$/.test(iban)) return true;
  return remainder97(iban.slice(4) + iban.slice(0, 4)) === 1;
}
