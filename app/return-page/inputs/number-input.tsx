import { useSignal } from '@preact/signals';
import { amountFault, formatAmount, isOfAmount, NO_AMOUNT, readRounded, regroup } from '../page/amount';
import { amountRules } from '../page/value-text';
import type { InputProps } from './input';

export function NumberInput({ control, common }: InputProps) {
  const { computed } = control;
  const rules = amountRules(control.field);
  const { decimals = 0 } = rules;
  /** What stands in the field while it is typed into: "12." is no number yet, and paise are rounded at the end. */
  const typed = useSignal<string | null>(null);
  const isShown =
    typed.value !== null && (control.isUnreadable || readRounded(typed.value, rules) === control.value);
  return (
    <input
      {...common}
      type="text"
      inputMode={decimals ? 'decimal' : 'numeric'}
      class={`form-control amount ${common.class}`}
      readOnly={computed}
      tabIndex={computed ? -1 : undefined}
      value={isShown ? typed.value! : formatAmount(control.value, { signed: true, decimals })}
      onBeforeInput={(event) => {
        // A wrong key does nothing; a text that is put in as a whole is taken as a whole or not at all.
        const { inputType, data } = event as InputEvent;
        const { value, selectionStart } = event.currentTarget;
        const before = value.slice(0, selectionStart ?? value.length);
        if (inputType === 'insertText' && data?.length === 1 && !isOfAmount(data, before))
          event.preventDefault();
      }}
      onInput={({ currentTarget }) => {
        typed.value = regroup(currentTarget);
        const fault = amountFault(typed.value, rules);
        const amount = readRounded(typed.value, rules);
        // "-" or "Rs." is the beginning of an amount, and none once the field is left.
        if (fault || (typed.value && amount === null)) control.typeUnreadable(fault);
        else control.type(amount);
      }}
      onBlur={() => {
        if (control.isUnreadable) control.typeUnreadable(amountFault(typed.peek() ?? '', rules) ?? NO_AMOUNT);
        else typed.value = null;
        common.onBlur();
      }}
    />
  );
}
