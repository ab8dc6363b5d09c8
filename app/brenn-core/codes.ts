const SIGNS = /[\s\p{Cf}\p{Pd}\u2212]/gu;

/** A code without the blanks, dashes and invisible signs that copied ones bring along, but for those that belong to it. */
export const cleanCode = (text: string, keeps = '') =>
  text.replace(SIGNS, (sign) => (keeps.includes(sign) ? sign : ''));

/** Puts a code into a field as a whole. The browser would cut it by its blanks, and the rest is another code. */
export function pasteCode(event: ClipboardEvent, keeps?: string) {
  const field = event.currentTarget as HTMLInputElement;
  const code = cleanCode(event.clipboardData?.getData('text') ?? '', keeps);
  event.preventDefault();
  field.setRangeText(code, field.selectionStart ?? 0, field.selectionEnd ?? 0, 'end');
  field.dispatchEvent(new InputEvent('input', { bubbles: true, inputType: 'insertFromPaste' }));
}
