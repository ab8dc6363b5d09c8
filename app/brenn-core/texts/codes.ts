import { inOurSigns } from './signs';

const SIGNS = /[\s\p{Cf}\p{Pd}\u2212]/gu;

/** What belongs to a code of what copied ones bring along, and what does not; see the formats of the form. */
export interface CodeForm {
  keeps?: string;
  drops?: string;
}

/** A code in our digits, without the blanks, dashes and invisible signs that copied ones bring along, but for those that belong to it. */
export const cleanCode = (text: string, { keeps = '', drops }: CodeForm = {}) => {
  const code = inOurSigns(text).replace(SIGNS, (sign) => (keeps.includes(sign) ? sign : ''));
  return drops ? code.replace(new RegExp(`^${drops}`), '') : code;
};

/** How a field holds its text; see the formats of the form. Only that of a code says what it keeps. */
export interface TextForm extends CodeForm {
  length?: number;
  capitals?: boolean;
  zeros?: boolean;
}

/** A text from a file as its field holds it; nothing when it is longer than any. */
export function readText(text: string, form: TextForm): string | undefined {
  const { keeps, length = Infinity, capitals } = form;
  const read = keeps === undefined ? text : cleanCode(text, form);
  if (read.length > length) return undefined;
  return capitals ? read.toUpperCase() : read;
}

/**
 * A number with the zeros in front that it has lost in a spreadsheet. Where it may have any length, the form says whether
 * there are some.
 */
export function withZeros(code: string, { length = 0, zeros }: TextForm, isRight: (code: string) => boolean) {
  const full = code.padStart(length, '0');
  const isCut = () => zeros || !(isRight(code) || isRight(full.slice(1)));
  return /^\d+$/.test(code) && isCut() && isRight(full) ? full : code;
}

/** Puts a code into a field as a whole. The browser would cut it by its blanks, and the rest is another code. */
export function pasteCode(event: ClipboardEvent, form?: CodeForm) {
  const field = event.currentTarget as HTMLInputElement;
  const code = cleanCode(event.clipboardData?.getData('text') ?? '', form);
  event.preventDefault();
  field.setRangeText(code, field.selectionStart ?? 0, field.selectionEnd ?? 0, 'end');
  field.dispatchEvent(new InputEvent('input', { bubbles: true, inputType: 'insertFromPaste' }));
}
