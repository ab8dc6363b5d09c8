import { retype } from '../platform/undo-history';
import { normaliseSigns } from './signs';

const SIGNS = /[\s\p{Cf}\p{Pd}\u2212]/gu;

/** What belongs to a code of what copied ones bring along, and what does not; see the formats of the form. */
export interface CodeForm {
  keeps?: string;
  drops?: string;
}

/** A code in our digits, without the blanks, dashes and invisible signs that copied ones bring along, but for those that belong to it. */
export const cleanCode = (text: string, { keeps = '', drops }: CodeForm = {}) => {
  const code = normaliseSigns(text).replace(SIGNS, (sign) => (keeps.includes(sign) ? sign : ''));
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

/**
 * Keeps keys out of a full field. By its own limit the browser would also cut what is put in as a whole, with the blanks that
 * come along, and the rest of a code is another code.
 */
export function holdKey(event: InputEvent, length = Infinity) {
  const { value, selectionStart, selectionEnd } = event.currentTarget as HTMLInputElement;
  const isKey = event.inputType === 'insertText' && event.data?.length === 1;
  if (isKey && value.length - (selectionEnd! - selectionStart!) >= length) event.preventDefault();
}

/** Changes the text under the cursor, which stays behind the same sign. */
export function rewrite(element: HTMLInputElement, change: (text: string) => string, inputType?: string) {
  const { value, selectionStart } = element;
  const text = change(value);
  if (text === value) return;
  const before = change(value.slice(0, selectionStart ?? value.length)).length;
  retype(element, text, before, inputType);
  element.setSelectionRange(before, before);
}
