import { cleanCode, pasteCode } from '../../brenn-core/texts/codes';
import { t } from '../../brenn-core/texts/translate';
import type { InputProps } from './input';

/** Longer texts get lines of their own. */
const ONE_LINE = 125;
/** The part of the room from which on the user wants to know what is left. */
const NEARLY_FULL = 0.7;

export function TextInput({ control, common }: InputProps) {
  const { field, computed } = control;
  const { length, capitals } = field;
  const isCode = field.keeps !== undefined;
  const value = String(control.value ?? '');
  const take = (element: HTMLInputElement) => {
    if (isCode) rewrite(element, (text) => cleanCode(text, field));
    if (capitals) rewrite(element, (text) => text.toUpperCase());
    control.type(element.value.replace(/\s*\n\s*/g, ' '));
  };
  const Element = (length ?? 0) > ONE_LINE ? 'textarea' : 'input';
  return (
    <>
      <Element
        {...(common as object)}
        {...(Element === 'input' && { type: 'text' })}
        class={`form-control ${common.class}`}
        readOnly={computed}
        tabIndex={computed ? -1 : undefined}
        maxLength={length}
        value={value}
        onInput={(event) => {
          // What an input method is still composing is no answer yet.
          if (!event.isComposing) take(event.currentTarget as HTMLInputElement);
        }}
        onPaste={(event) => {
          if (isCode) return pasteCode(event, field);
          // The browser would cut what is too long.
          const element = event.currentTarget as HTMLInputElement;
          const text = event.clipboardData?.getData('text') ?? '';
          const [start, end] = [element.selectionStart ?? 0, element.selectionEnd ?? 0];
          if (!length || element.value.length - (end - start) + text.length <= length) return;
          event.preventDefault();
          element.setRangeText(text.trim(), start, end, 'end');
          take(element);
        }}
        onCompositionEnd={(event) => take(event.currentTarget as HTMLInputElement)}
        onBlur={() => {
          const tidy = value.trim().replace(/\s+/g, ' ');
          if (value !== tidy) control.type(tidy);
          common.onBlur();
        }}
      />
      {length && length > ONE_LINE && value.length > length * NEARLY_FULL && (
        <div class="field-help vesk_remaining_characters_div">
          {t('Characters left:')} <span class="vesk_remaining_char_count">{length - value.length}</span>
        </div>
      )}
    </>
  );
}

/** Changes the text under the cursor, which stays behind the same sign. */
export function rewrite(element: HTMLInputElement, change: (text: string) => string) {
  const { value, selectionStart } = element;
  const text = change(value);
  if (text === value) return;
  const before = change(value.slice(0, selectionStart ?? value.length)).length;
  element.value = text;
  element.setSelectionRange(before, before);
}
