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

/** Groups what was just typed into a field and keeps the cursor behind the same digit. */
export function regroup(input: HTMLInputElement, rules: AmountRules): string {
  const kept = /[\d.-]/g;
  const before = input.value.slice(0, input.selectionStart ?? input.value.length).match(kept)?.length ?? 0;
  const text = formatAmount(input.value, rules);
  let caret = 0;
  for (let passed = 0; caret < text.length && passed < before; caret++) if (text[caret] !== ',') passed++;
  input.value = text;
  input.setSelectionRange(caret, caret);
  return text;
}
