type Field = HTMLInputElement;

/** What a user's last change has left in each field. */
const left = new WeakMap<Field, string>();
/** What the program has written into fields that keep a history from before: Ctrl+Z goes back as far as that. */
const spoilt = new WeakMap<Field, string>();

/**
 * A field that changes its type begins anew: nothing is left for Ctrl+Z. One of several lines has no type, and what is just
 * being dragged would be lost.
 */
function forgetHistory(field: Field, inputType: string) {
  if (!field.matches('input') || /Drag|Drop/.test(inputType)) return spoilt.set(field, field.value);
  spoilt.delete(field);
  const { type, selectionStart, selectionEnd } = field;
  field.type = type === 'tel' ? 'text' : 'tel';
  field.type = type;
  field.setSelectionRange(selectionStart, selectionEnd);
}

/**
 * A browser keeps one history for all fields: Ctrl+Z would change one that is out of sight by now. Into a text that the
 * program has written since, it would put pieces of what was typed before.
 */
export function keepHistoryInField() {
  const note = ({ target }: Event) => left.set(target as Field, (target as Field).value);
  const hold = (event: InputEvent) => {
    const field = event.target as Field;
    const isWritten = left.has(field) && left.get(field) !== field.value;
    if (isWritten) {
      forgetHistory(field, event.inputType);
      left.delete(field);
    }
    if (!event.inputType.startsWith('history')) return;
    // What was typed since can be done again.
    const isLast =
      spoilt.get(field) === field.value && !(left.has(field) && event.inputType === 'historyRedo');
    if (isWritten || isLast || field !== document.activeElement) event.preventDefault();
  };
  addEventListener('input', note, true);
  addEventListener('beforeinput', hold, true);
}

/** What Ctrl+Z takes back alone. A text that is dropped may have left another field by the same step. */
const isOwnStep = (inputType?: string) => /^(insert|delete)(?!FromDrop|ByDrag)/.test(inputType ?? '');

/** Puts a text in the place of what was just typed, as one step for Ctrl+Z. */
export function retype(field: Field, text: string, caret: number, inputType?: string) {
  if (isOwnStep(inputType)) {
    const keep = (event: Event) => event.stopImmediatePropagation();
    field.addEventListener('input', keep, true);
    document.execCommand('undo');
    // What is the same before and behind the cursor stays: Ctrl+Z selects what was replaced.
    const { value } = field;
    const behind = value.endsWith(text.slice(caret)) ? text.length - caret : 0;
    const most = Math.min(value.length, text.length) - behind;
    let before = 0;
    while (before < most && value[before] === text[before]) before++;
    field.setSelectionRange(before, value.length - behind);
    document.execCommand('insertText', false, text.slice(before, text.length - behind));
    field.removeEventListener('input', keep, true);
  }
  // Not every browser has done it by now.
  field.value = text;
}
