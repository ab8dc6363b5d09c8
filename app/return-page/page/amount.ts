import { retype } from '../../brenn-core/platform/undo-history';
import { normaliseSigns } from '../../brenn-core/texts/signs';

/** Groups digits as in India: 1,25,000. */
const grouped = (digits: string) => {
  const whole = digits.replace(/^0+(?=\d)/, '');
  const last = whole.slice(-3);
  const before = whole.slice(0, -3).replace(/\B(?=(\d\d)+$)/g, ',');
  return before ? `${before},${last}` : last;
};

export interface AmountRules {
  signed?: boolean;
  decimals?: number;
}

/** Formats a value as an amount with grouped digits, and drops all other characters. */
export function formatAmount(value: unknown, { signed, decimals = 0 }: AmountRules = {}): string {
  const text = String(value ?? '');
  const [whole, ...rest] = text.replace(/[^\d.]/g, '').split('.');
  const fraction = decimals > 0 && rest.length > 0 ? `.${rest.join('').slice(0, decimals)}` : '';
  const sign = signed && text.trim().startsWith('-') ? '-' : '';
  return `${sign}${grouped(whole)}${fraction}`;
}

/** Reads the number in a typed text; null if it has no digits. */
export function readAmount(text: string): number | null {
  const plain = text.replaceAll(',', '');
  return /\d/.test(plain) ? Number(plain) : null;
}

/** Reads a typed number and rounds it to the decimals of its field, for most to whole rupees. */
export function readRounded(text: string, { decimals = 0 }: AmountRules): number | null {
  const value = readAmount(text);
  return value === null ? null : Number(value.toFixed(decimals)) + 0;
}

/**
 * An amount grouped by blanks, such as 1 25 000. In other texts, such as “1500 50”, a blank may separate two amounts,
 * or rupees and paise.
 */
const GROUPED_BY_BLANKS = /^-?\d{1,3}( \d\d\d?)* \d{3}(\.|$)/;

/** Extracts the amount from a text such as "Rs. 1,25,000/-", or "(500)" for one below zero. */
export function amountIn(text: string): string | undefined {
  const bare = normaliseSigns(text)
    .trim()
    .replace(/^\((.*)\)$/, '-$1')
    .replace(/₹|rs\.?|inr|रु\.?|\/-$|(?<!\d)\s|\s(?!\d)/gi, '');
  const amount = GROUPED_BY_BLANKS.test(bare) ? bare.replaceAll(' ', '') : bare;
  return /^[-+]?[\d,]*(\.\d*)?$/.test(amount) ? amount : undefined;
}

/**
 * Whether a comma is used as the decimal point, as in "45000,00". Without this check, such an amount from a file would
 * be read as 45,00,000.
 */
export const hasCommaAsPoint = (text: string) => /,(?!\d{3}(\.|$))[^,]*$/.test(amountIn(text) ?? '');

/**
 * Whether a typed character is kept in an amount field. A minus is kept only before the digits, since many people end
 * an amount with "/-". Letters are kept and reported as an error, since "5 lakh" must not become 5.
 */
export const isOfAmount = (typed: string, before: string) =>
  /^[\d.,\p{L}\p{M}]$/u.test(normaliseSigns(typed)) || (normaliseSigns(typed) === '-' && !/\d/.test(before));

/** The return accepts no amount with more than 15 digits. */
const HIGHEST = 999_999_999_999_999;

export const NO_AMOUNT = 'This is not an amount. Write it in digits, such as 1,25,000.';

export function amountFault(text: string, { signed }: AmountRules): string | undefined {
  const amount = amountIn(text);
  if (amount === undefined) return NO_AMOUNT;
  const value = readAmount(amount) ?? 0;
  if (value < 0 && !signed) return 'This amount cannot be below zero.';
  if (Math.abs(value) > HIGHEST) return 'This amount is too high.';
}

/** Makes Delete and Backspace skip a comma, which would be inserted again, and delete the digit next to it. */
export function passComma(input: HTMLInputElement, inputType: string) {
  const { value, selectionStart, selectionEnd } = input;
  if (readAmount(amountIn(value) ?? '') === null) return;
  const isForward = inputType === 'deleteContentForward';
  if (selectionStart !== selectionEnd || !(isForward || inputType === 'deleteContentBackward')) return;
  const caret = selectionStart! + (isForward ? 1 : -1);
  if (value[Math.min(caret, selectionStart!)] === ',') input.setSelectionRange(caret, caret);
}

/**
 * Selects a 0 so that the next digit replaces it: typed before the 0, a 5 would make 50. A 0 that the user has just
 * typed stays, since he may be typing 0.5.
 */
export function replaceZero(input: HTMLInputElement, isTyped: boolean) {
  if (input.value === '0' && !(isTyped && input.selectionStart === 1)) input.select();
}

/** Groups the digits in a field after each key, and keeps the cursor behind the same digit. */
export function regroup(input: HTMLInputElement, inputType?: string): string {
  const amount = amountIn(input.value);
  if (amount === undefined || readAmount(amount) === null) return input.value;
  const typed = normaliseSigns(input.value.slice(0, input.selectionEnd ?? input.value.length));
  const before = typed.match(/[\d.-]/g)?.length ?? 0;
  const text = formatAmount(amount, { signed: true, decimals: Infinity });
  let caret = 0;
  for (let passed = 0; caret < text.length && passed < before; caret++) if (text[caret] !== ',') passed++;
  if (text !== input.value) retype(input, text, caret, inputType);
  input.setSelectionRange(caret, caret);
  return text;
}
