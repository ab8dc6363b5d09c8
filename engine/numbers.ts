/** Converts a number or an amount as typed ("₹ 1,25,000.50") to a number; anything else gives 0. */
export function getNumber(value: unknown): number {
  if (typeof value === 'number') return Number.isFinite(value) ? value : 0;
  if (typeof value !== 'string') return 0;
  const text = value.replace(/[\s,₹]/g, '');
  return /^[-+]?(\d+(\.\d*)?|\.\d+)$/.test(text) ? Number(text) : 0;
}

/** Compares stored values of different types: "1" equals 1, and an empty text equals 0. */
export function looselyEqual(one: unknown, other: unknown): boolean {
  return one == other;
}

export const COMPARISONS: Record<string, (one: number, other: number) => boolean> = {
  '==': (one, other) => one === other,
  '<=': (one, other) => one <= other,
  '>=': (one, other) => one >= other,
  '<': (one, other) => one < other,
  '>': (one, other) => one > other,
};

/**
 * The digits of a number before and after the decimal point. Numbers that JavaScript writes with an exponent, such as
 * 1e-7, are written out.
 */
function writtenOut(value: number): { whole: string; fraction: string } {
  const [digits, exponent] = String(Math.abs(value)).split('e');
  const [whole, fraction = ''] = digits.split('.');
  const shift = Number(exponent ?? 0);
  if (shift < 0) return { whole: '0', fraction: '0'.repeat(-shift - 1) + whole + fraction };
  const moved = fraction.padEnd(shift, '0');
  return { whole: whole + moved.slice(0, shift), fraction: moved.slice(shift) };
}

/** The exact part after the decimal point: 100.1 gives 0.1. Subtracting 100 would leave a rounding error. */
function fractionOf(value: number): number {
  return Number.isInteger(value) ? 0 : Math.sign(value) * Number(`0.${writtenOut(value).fraction}`);
}

/** The exact sum of amounts. Whole rupees and fractions are added separately, the fractions to 12 decimals. */
export function sumOf(amounts: Iterable<number>): number {
  let whole = 0;
  let fraction = 0;
  for (const amount of amounts) {
    fraction = Math.round((fraction + fractionOf(amount)) * 1e12) / 1e12;
    whole += Math.trunc(amount) + Math.trunc(fraction);
    fraction -= Math.trunc(fraction);
  }
  // Rounded, because 3 + 0.28 gives 3.2800000000000002.
  return Number((whole + fraction).toFixed(12));
}

/** Removes the floating-point error from the last digits of a product. */
const withoutFloatNoise = (value: number) => Number(value.toPrecision(15));

export const percent = (amount: unknown, rate: unknown) =>
  withoutFloatNoise((getNumber(amount) * getNumber(rate)) / 100);

export const percentage = (rate: unknown, amount: unknown) => percent(amount, rate);

/** Rounds to whole rupees; half a rupee is rounded up. */
export const round = (amount: unknown) => Math.round(withoutFloatNoise(getNumber(amount))) || 0;

/**
 * Rounds toward zero to the given number of decimals. A negative number rounds before the decimal point: -1 gives whole
 * tens.
 */
export function roundDown(value: unknown, precision = 0): number {
  const number = getNumber(value);
  const { whole, fraction } = writtenOut(number);
  const cut = Math.max(0, -precision);
  const kept = whole.slice(0, Math.max(0, whole.length - cut));
  const digits = kept ? kept + '0'.repeat(cut) : '0';
  return Math.sign(number) * Number(`${digits}.${fraction.slice(0, Math.max(0, precision))}`) || 0;
}

/**
 * Rounds up to a whole number: -1.5 gives -1. With a `precision`, it rounds away from zero: to one decimal, -1.25 gives
 * -1.3.
 */
export function roundUp(value: unknown, precision = 0): number {
  const number = getNumber(value);
  if (precision === 0) return Math.ceil(number) || 0;
  const down = roundDown(number, precision);
  return down === number ? number : sumOf([down, Math.sign(number) * Number(`1e${-precision}`)]);
}
