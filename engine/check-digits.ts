/**
 * Checks the check digits of numbers that people copy by hand. An empty or malformed number passes, since other rules
 * report it.
 */

/**
 * Multiplication in the dihedral group D5 (symmetries of a pentagon), on which the check digit of an Aadhaar number is
 * based.
 */
const dihedralProduct = (a: number, b: number) => {
  const rest = a < 5 ? a + (b % 5) : a - (b % 5);
  return (((rest % 5) + 5) % 5) + (a < 5 === b < 5 ? 0 : 5);
};

const SHUFFLE = [1, 5, 7, 6, 2, 8, 3, 0, 9, 4];

/**
 * The value with which a digit enters the checksum. It depends on the position of the digit, counted from the right.
 */
const shuffled = (digit: number, position: number): number =>
  position === 0 ? digit : shuffled(SHUFFLE[digit], position - 1);

export function isAadhaar(text: unknown): boolean {
  if (!/^\d{12}$/.test(String(text))) return true;
  const digits = [...String(text)].reverse().map(Number);
  return digits.reduce((check, digit, i) => dihedralProduct(check, shuffled(digit, i % 8)), 0) === 0;
}

/** The remainder of a text divided by 97, with letters read as numbers (A = 10, Z = 35). */
const remainder97 = (text: string) =>
  [...text].reduce((rest, letter) => {
    const value = parseInt(letter, 36);
    return (rest * (value > 9 ? 100 : 10) + value) % 97;
  }, 0);

export const isLei = (text: unknown): boolean =>
  !/^[A-Z\d]{18}\d{2}$/.test(String(text)) || remainder97(String(text)) === 1;

/**
 * Whether an IBAN has correct check digits. Any other text passes: it is an account number of a country without IBANs.
 */
export function isIban(text: unknown): boolean {
  const iban = String(text).replaceAll(' ', '').toUpperCase();
  if (!/^[A-Z]{2}\d{2}[A-Z\d]{11,30}$/.test(iban)) return true;
  return remainder97(iban.slice(4) + iban.slice(0, 4)) === 1;
}
