const SIGNS = /[\s\p{Cf}\p{Pd}\u2212]/gu;

/** What belongs to a code of what copied ones bring along, and what does not; see the formats of the form. */
export interface CodeForm {
  keeps?: string;
  drops?: string;
}

/** A code without the blanks, dashes and invisible signs that copied ones bring along, but for those that belong to it. */
export const cleanCode = (text: string, { keeps = '', drops }: CodeForm = {}) => {
  const code = text.replace(SIGNS, (sign) => (keeps.includes(sign) ? sign : ''));
  return drops ? code.replace(new RegExp(`^${drops}`), '') : code;
};

/** Puts a code into a field as a whole. The browser would cut it by its blanks, and the rest is another code. */
export function pasteCode(event: ClipboardEvent, form?: CodeForm) {
  const field = event.currentTarget as HTMLInputElement;
  const code = cleanCode(event.clipboardData?.getData('text') ?? '', form);
  event.preventDefault();
  field.setRangeText(code, field.selectionStart ?? 0, field.selectionEnd ?? 0, 'end');
  field.dispatchEvent(new InputEvent('input', { bubbles: true, inputType: 'insertFromPaste' }));
}
