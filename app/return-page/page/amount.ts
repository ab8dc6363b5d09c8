import { retype } from '../../brenn-core/platform/undo-history';
import { normaliseSigns } from '../../brenn-core/texts/signs';

/** Amounts as people in India read them: 1,25,000. */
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

/** Text with only what an amount may hold, grouped. */
export function formatAmount(value: unknown, { signed, decimals = 0 }: AmountRules = {}): string {
  const text = String(value ?? '');
  const [whole, ...rest] = text.replace(/[^\d.]/g, '').split('.');
  const fraction = decimals > 0 && rest.length > 0 ? `.${rest.join('').slice(0, decimals)}` : '';
  const sign = signed && text.trim().startsWith('-') ? '-' : '';
  return `${sign}${grouped(whole)}${fraction}`;
}

/** The number that a typed text means; null when it holds none. */
export function readAmount(text: string): number | null {
  const plain = text.replaceAll(',', '');
  return /\d/.test(plain) ? Number(plain) : null;
}

/** The number that a typed text means to its field: most count whole rupees. */
export function readRounded(text: string, { decimals = 0 }: AmountRules): number | null {
  const value = readAmount(text);
  return value === null ? null : Number(value.toFixed(decimals)) + 0;
}

/** Digits in groups of an amount. Other blanks may part two amounts, or rupees and paise. */
const GROUPED_BY_BLANKS = /^-?\d{1,3}( \d\d\d?)* \d{3}(\.|$)/;

/** The amount in a text as people write it: "Rs. 1,25,000/-", or "(500)" below zero. Nothing when it means none. */
export function amountIn(text: string): string | undefined {
  const bare = normaliseSigns(text)
    .trim()
    .replace(/^\((.*)\)$/, '-$1')
    .replace(/₹|rs\.?|inr|रु\.?|\/-$|(?<!\d)\s|\s(?!\d)/gi, '');
  const amount = GROUPED_BY_BLANKS.test(bare) ? bare.replaceAll(' ', '') : bare;
  return /^[-+]?[\d,]*(\.\d*)?$/.test(amount) ? amount : undefined;
}

/** "45000,00" has a comma before its paise. Who types it sees what it becomes; from a file it would count a hundredfold. */
export const hasCommaAsPoint = (text: string) => /,(?!\d{3}(\.|$))[^,]*$/.test(amountIn(text) ?? '');

/**
 * Whether a key adds something to an amount: a minus only before its digits, for many end an amount with "/-". A letter does,
 * for "5 lakh" must not become 5.
 */
export const isOfAmount = (typed: string, before: string) =>
  /^[\d.,\p{L}\p{M}]$/u.test(normaliseSigns(typed)) || (normaliseSigns(typed) === '-' && !/\d/.test(before));

/** The highest whole number that the return takes. */
const HIGHEST = 999_999_999_999_999;

export const NO_AMOUNT = 'This is not an amount. Write it in digits, such as 1,25,000.';

/** Why a field cannot take a typed text; nothing when it can. */
export function amountFault(text: string, { signed }: AmountRules): string | undefined {
  const amount = amountIn(text);
  if (amount === undefined) return NO_AMOUNT;
  const value = readAmount(amount) ?? 0;
  if (value < 0 && !signed) return 'This amount cannot be below zero.';
  if (Math.abs(value) > HIGHEST) return 'This amount is too high.';
}

/** A comma that is deleted comes back at once, so Delete and Backspace pass it and take the digit beyond. */
export function passComma(input: HTMLInputElement, inputType: string) {
  const { value, selectionStart, selectionEnd } = input;
  if (readAmount(amountIn(value) ?? '') === null) return;
  const isForward = inputType === 'deleteContentForward';
  if (selectionStart !== selectionEnd || !(isForward || inputType === 'deleteContentBackward')) return;
  const caret = selectionStart! + (isForward ? 1 : -1);
  if (value[Math.min(caret, selectionStart!)] === ',') input.setSelectionRange(caret, caret);
}

/**
 * A 0 gives way to what is put into its field: before it, 5 would make 50. Who has just typed the 0 himself goes on behind
 * it, as in 0.5.
 */
export function replaceZero(input: HTMLInputElement, isTyped: boolean) {
  if (input.value === '0' && !(isTyped && input.selectionStart === 1)) input.select();
}

/** Groups what was just typed into a field and keeps the cursor behind the same digit. What means no amount stays, or none yet. */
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
