import type { Signal } from '@preact/signals';
import { useRef } from 'preact/hooks';
import { normaliseSigns } from '../../brenn-core/texts/signs';
import { t } from '../../brenn-core/texts/translate';

const NAMES = ['first', 'second', 'third', 'fourth', 'fifth', 'sixth'].map((place) => `otp_${place}`);

/** The digits of a one-time password before any is typed. */
export const emptyOtp = () => NAMES.map(() => '');
export const isWhole = (digits: string[]) => digits.every((digit) => /^\d$/.test(digit));

/** Six boxes of one digit each. The focus moves on with each digit, and a pasted code fills all boxes. */
export function OtpBoxes({ digits }: { digits: Signal<string[]> }) {
  const group = useRef<HTMLFieldSetElement>(null);
  const focus = (place: number) => group.current!.querySelectorAll('input')[place]?.focus();

  function typed(input: HTMLInputElement, place: number) {
    const found = normaliseSigns(input.value).replace(/\D/g, '');
    if (input.value && !found) {
      // If something other than a digit was typed, the box keeps its digit.
      input.value = digits.value[place];
      return;
    }
    const added = found ? [...found].slice(0, NAMES.length) : [''];
    // A complete code fills the boxes from the first one on, wherever it is pasted.
    const from = added.length < NAMES.length ? place : 0;
    digits.value = digits.value.map((digit, i) => added[i - from] ?? digit);
    input.value = digits.value[place];
    focus(found ? Math.min(from + added.length, NAMES.length - 1) : place - 1);
  }

  return (
    <fieldset ref={group} class="otp">
      <legend>{t('OTP')}</legend>
      {NAMES.map((name, place) => (
        <input
          key={name}
          name={name}
          class="form-control"
          inputMode="numeric"
          autofocus={place === 0}
          aria-label={t('Digit {place} of 6', { place: place + 1 })}
          value={digits.value[place]}
          onFocus={({ currentTarget }) => currentTarget.select()}
          // The digit in the box is selected, so that typing replaces it wherever the cursor is.
          onBeforeInput={({ currentTarget }) => currentTarget.select()}
          onInput={({ currentTarget }) => typed(currentTarget, place)}
          onKeyDown={(event) => {
            if (event.key !== 'Backspace' || digits.value[place]) return;
            event.preventDefault();
            focus(place - 1);
          }}
        />
      ))}
    </fieldset>
  );
}
