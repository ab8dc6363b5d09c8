import { cleanCode, blockKeyIfFull, rewrite } from '../../brenn-core/texts/codes';
import { t } from '../../brenn-core/texts/translate';
import type { InputProps } from './input';

/** Fields for texts longer than this have several lines. */
const ONE_LINE = 125;
/** Once this share of the maximum length is used, the number of remaining characters is shown. */
const NEARLY_FULL = 0.7;

export function TextInput({ control, common }: InputProps) {
  const { field, computed } = control;
  const { length, capitals } = field;
  const isCode = field.keeps !== undefined;
  const value = String(control.value ?? '');
  const tidy = (text: string) => text.trim().replace(/\s+/g, ' ');
  const inOneLine = (text: string) => text.replace(/\s*\n\s*/g, ' ');
  const take = (element: HTMLInputElement, inputType?: string) => {
    if (isCode) rewrite(element, (text) => cleanCode(text, field), inputType);
    // A pasted text may be too long only because of its spaces, so repeated spaces are removed first.
    else rewrite(element, element.value.length > (length ?? Infinity) ? tidy : inOneLine, inputType);
    if (capitals) rewrite(element, (text) => text.toUpperCase(), inputType);
    control.type(element.value);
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
        value={value}
        onBeforeInput={(event) => blockKeyIfFull(event as InputEvent, length)}
        onInput={(event) => {
          // Text from an input method, for example for Hindi, is incomplete until its composition ends.
          if (!event.isComposing) take(event.currentTarget as HTMLInputElement, event.inputType);
        }}
        onCompositionEnd={(event) => take(event.currentTarget as HTMLInputElement)}
        onBlur={() => {
          if (!control.isProposed && value !== tidy(value)) control.type(tidy(value));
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
