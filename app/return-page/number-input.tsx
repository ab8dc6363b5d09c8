/*
 * Draws the input of an amount and holds the text being typed apart from the control's value. Each
 * input event regroups the text and hands the control its number, or a message for a forbidden
 * negative. On blur the text gives way to the formatted value if both are the same number.
 */
import { useSignal } from '@preact/signals';
import { formatAmount, readAmount, regroup } from './amount';
import type { InputProps } from './input';
import { amountRules } from './value-text';

/** As many as the return takes, with their commas. */
const DIGITS = '99,99,99,99,99,99,999'.length;

export function NumberInput({ control, common }: InputProps) {
  const { computed } = control.field;
  const { signed, decimals = 0 } = amountRules(control.field);
  /** What stands in the field while it is typed into: "12." is no number yet. */
  const typed = useSignal<string | null>(null);
  // A value set from elsewhere replaces the typed text, while an unreadable entry stays in view.
  const isShown = typed.value !== null && (control.isUnreadable || readAmount(typed.value) === control.value);
  return (
    <input
      {...common}
      type="text"
      inputMode={decimals ? 'decimal' : 'numeric'}
      class={`form-control amount ${common.class}`}
      readOnly={computed}
      tabIndex={computed ? -1 : undefined}
      maxLength={DIGITS + 1 + (decimals && decimals + 1)}
      autocomplete="off"
      value={isShown ? typed.value! : formatAmount(control.value, { signed: true, decimals })}
      onInput={({ currentTarget }) => {
        // The minus is kept even where the field takes none, so that -5 meets the message below
        // instead of turning into 5.
        typed.value = regroup(currentTarget, { signed: true, decimals });
        const value = readAmount(typed.value);
        if (value !== null && value < 0 && !signed)
          control.typeUnreadable('This amount cannot be below zero.');
        else control.type(value);
      }}
      onBlur={() => {
        if (readAmount(typed.value ?? '') === control.value) typed.value = null;
        common.onBlur();
      }}
    />
  );
}
