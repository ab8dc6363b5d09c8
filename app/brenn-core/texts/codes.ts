import { retype } from '../platform/undo-history';
import { normaliseSigns } from './signs';

const SIGNS = /[\s\p{Cf}\p{Pd}\u2212]/gu;

/**
 * How to clean a pasted code: the characters that belong to it, and a prefix to remove. The formats in form/formats.ts
 * set both.
 */
export interface CodeForm {
  keeps?: string;
  drops?: string;
}

/**
 * Cleans a pasted code: Hindi and full-width digits become 0–9, and blanks, dashes and invisible characters are removed
 * unless they are part of the code.
 */
export const cleanCode = (text: string, { keeps = '', drops }: CodeForm = {}) => {
  const code = normaliseSigns(text).replace(SIGNS, (sign) => (keeps.includes(sign) ? sign : ''));
  return drops ? code.replace(new RegExp(`^${drops}`), '') : code;
};

/** How a field stores its text, as the formats of the form define it. Only codes have `keeps`. */
export interface TextForm extends CodeForm {
  length?: number;
  capitals?: boolean;
  zeros?: boolean;
}

/** Converts a text from a file to the form in which the field stores it; undefined if it is too long. */
export function readText(text: string, form: TextForm): string | undefined {
  const { keeps, length = Infinity, capitals } = form;
  const read = keeps === undefined ? text : cleanCode(text, form);
  if (read.length > length) return undefined;
  return capitals ? read.toUpperCase() : read;
}

/**
 * Restores leading zeros that a spreadsheet has removed from a code. A code that is also valid without some of these
 * zeros stays as it is, unless `zeros` is set.
 */
export function withZeros(code: string, { length = 0, zeros }: TextForm, isRight: (code: string) => boolean) {
  const full = code.padStart(length, '0');
  const isCut = () => zeros || !(isRight(code) || isRight(full.slice(1)));
  return /^\d+$/.test(code) && isCut() && isRight(full) ? full : code;
}

/**
 * Blocks typing in a full field. The `maxlength` attribute would also cut off the end of a pasted code, before the
 * blanks in it are removed.
 */
export function blockKeyIfFull(event: InputEvent, length = Infinity) {
  const { value, selectionStart, selectionEnd } = event.currentTarget as HTMLInputElement;
  const isKey = event.inputType === 'insertText' && event.data?.length === 1;
  if (isKey && value.length - (selectionEnd! - selectionStart!) >= length) event.preventDefault();
}

/** Changes the text of a field and keeps the cursor behind the same character. */
export function rewrite(element: HTMLInputElement, change: (text: string) => string, inputType?: string) {
  const { value, selectionStart } = element;
  const text = change(value);
  if (text === value) return;
  const before = change(value.slice(0, selectionStart ?? value.length)).length;
  retype(element, text, before, inputType);
  element.setSelectionRange(before, before);
}
