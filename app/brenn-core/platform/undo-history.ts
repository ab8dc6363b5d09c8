type Field = HTMLInputElement;

/** The text of each field after the user's last change. */
const lastInput = new WeakMap<Field, string>();
/** The text that the program has written into fields whose undo history could not be cleared. Undo must stop there. */
const undoLimit = new WeakMap<Field, string>();

/**
 * Clears the undo history of a field by changing its type for a moment. That is impossible for a textarea, and would
 * lose text that is being dragged.
 */
function clearHistory(field: Field, inputType: string) {
  if (!field.matches('input') || /Drag|Drop/.test(inputType)) return undoLimit.set(field, field.value);
  undoLimit.delete(field);
  const { type, selectionStart, selectionEnd } = field;
  field.type = type === 'tel' ? 'text' : 'tel';
  field.type = type;
  field.setSelectionRange(selectionStart, selectionEnd);
}

/**
 * Restricts undo to the focused field. The browser has one undo history for all fields: Ctrl+Z would change fields that
 * are out of sight, and insert parts of old input into text that the program has written since.
 */
export function keepHistoryInField() {
  const note = ({ target }: Event) => lastInput.set(target as Field, (target as Field).value);
  const hold = (event: InputEvent) => {
    const field = event.target as Field;
    const isWritten = lastInput.has(field) && lastInput.get(field) !== field.value;
    if (isWritten) {
      clearHistory(field, event.inputType);
      lastInput.delete(field);
    }
    if (!event.inputType.startsWith('history')) return;
    // Undo stops at the text that the program has written. What the user has typed after it and undone can still be
    // redone.
    const isLast =
      undoLimit.get(field) === field.value && !(lastInput.has(field) && event.inputType === 'historyRedo');
    if (isWritten || isLast || field !== document.activeElement) event.preventDefault();
  };
  addEventListener('input', note, true);
  addEventListener('beforeinput', hold, true);
}

/**
 * Whether the last change was a single undo step in this field. Dropped text may have been removed from another field
 * in the same step.
 */
const isOwnStep = (inputType?: string) => /^(insert|delete)(?!FromDrop|ByDrag)/.test(inputType ?? '');

/** Replaces what was just typed by another text, as a single undo step. */
export function retype(field: Field, text: string, caret: number, inputType?: string) {
  if (isOwnStep(inputType)) {
    const keep = (event: Event) => event.stopImmediatePropagation();
    field.addEventListener('input', keep, true);
    document.execCommand('undo');
    // Only the part that differs is replaced, because Ctrl+Z selects the replaced text.
    const { value } = field;
    const behind = value.endsWith(text.slice(caret)) ? text.length - caret : 0;
    const most = Math.min(value.length, text.length) - behind;
    let before = 0;
    while (before < most && value[before] === text[before]) before++;
    field.setSelectionRange(before, value.length - behind);
    document.execCommand('insertText', false, text.slice(before, text.length - behind));
    field.removeEventListener('input', keep, true);
  }
  // Some browsers don't support `execCommand`.
  field.value = text;
}
