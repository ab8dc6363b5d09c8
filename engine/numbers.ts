/** The number that a number or an amount as typed ("₹ 1,25,000.50") stands for; 0 for anything else. */
export function getNumber(value: unknown): number {
  if (typeof value === 'number') return Number.isFinite(value) ? value : 0;
  if (typeof value !== 'string') return 0;
  const text = value.replace(/[\s,₹]/g, '');
  return /^[-+]?(\d+(\.\d*)?|\.\d+)$/.test(text) ? Number(text) : 0;
}

/** Equal across kinds, as stored values are compared: "1" equals 1, an empty text equals 0. */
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

/** The digits of a number written out in full, before and after the point. */
function writtenOut(value: number): { whole: string; fraction: string } {
  const [digits, exponent] = String(Math.abs(value)).split('e');
  const [whole, fraction = ''] = digits.split('.');
  const shift = Number(exponent ?? 0);
  if (shift < 0) return { whole: '0', fraction: '0'.repeat(-shift - 1) + whole + fraction };
  const moved = fraction.padEnd(shift, '0');
  return { whole: whole + moved.slice(0, shift), fraction: moved.slice(shift) };
}

/** The part after the point as it is written: 100.1 gives 0.1, not what a subtraction would leave. */
function fractionOf(value: number): number {
  return Number.isInteger(value) ? 0 : Math.sign(value) * Number(`0.${writtenOut(value).fraction}`);
}

/** The exact sum of amounts: whole rupees and fractions are added apart, the fractions to 12 places. */
export function sumOf(amounts: Iterable<number>): number {
  let whole = 0;
  let fraction = 0;
  for (const amount of amounts) {
    fraction = Math.round((fraction + fractionOf(amount)) * 1e12) / 1e12;
    whole += Math.trunc(amount) + Math.trunc(fraction);
    fraction -= Math.trunc(fraction);
  }
  // 3 + 0.28 gives 3.2800000000000002.
  return Number((whole + fraction).toFixed(12));
}

/** Takes off what floating point adds to the last digits of a product. */
const withoutFloatNoise = (value: number) => Number(value.toPrecision(15));

export const percent = (amount: unknown, rate: unknown) =>
  withoutFloatNoise((getNumber(amount) * getNumber(rate)) / 100);

export const percentage = (rate: unknown, amount: unknown) => percent(amount, rate);

/** To whole rupees, halves upward. */
export const round = (amount: unknown) => Math.round(withoutFloatNoise(getNumber(amount))) || 0;

/** Cuts digits off toward zero; a negative precision cuts before the point, none keeps the whole part. */
export function roundDown(value: unknown, precision = 0): number {
  const number = getNumber(value);
  const { whole, fraction } = writtenOut(number);
  const cut = Math.max(0, -precision);
  const kept = whole.slice(0, Math.max(0, whole.length - cut));
  const digits = kept ? kept + '0'.repeat(cut) : '0';
  return Math.sign(number) * Number(`${digits}.${fraction.slice(0, Math.max(0, precision))}`) || 0;
}

/** Raises the last kept digit when anything stands behind it. To whole units -1.5 gives -1, else -1.25 grows to -1.3. */
export function roundUp(value: unknown, precision = 0): number {
  const number = getNumber(value);
  if (precision === 0) return Math.ceil(number) || 0;
  const down = roundDown(number, precision);
  return down === number ? number : sumOf([down, Math.sign(number) * Number(`1e${-precision}`)]);
}
