import { useSignal } from '@preact/signals';
import { useRef } from 'preact/hooks';
import { proposalsOf } from '../../../engine/proposals';
import type { Control } from '../../brenn-core/return/form';
import { recordAt } from '../../brenn-core/return/place';
import { currentReturn } from '../../brenn-core/return/return-state';
import { isProposedAnswer } from '../../brenn-core/return/rules';
import {
  amountFault,
  formatAmount,
  isOfAmount,
  NO_AMOUNT,
  passComma,
  readRounded,
  regroup,
  replaceZero,
} from '../page/amount';
import { amountRules } from '../page/value-text';
import type { InputProps } from './input';

/**
 * Runs when the last digit of a number is deleted. If a formula proposes the amount, the emptied field counts as 0; if
 * it contained 0 already, the proposal is restored. A required amount is reported as missing instead.
 */
function empty(control: Control, former: unknown) {
  const { field, place, needed } = control;
  control.type(null);
  if (field.kind !== 'amount' || needed || former === null || !isProposedAnswer(field.key)) return;
  const proposal = proposalsOf(recordAt(currentReturn(), place))[field.key] ?? null;
  if (proposal !== null && former === 0) control.setValue(proposal);
  else if (proposal !== null) control.type(0);
}

export function NumberInput({ control, common }: InputProps) {
  const { computed } = control;
  const rules = amountRules(control.field);
  const { decimals = 0 } = rules;
  /** The text in the field while it is edited, because “12.” is not a number yet and paise are rounded at the end. */
  const typed = useSignal<string | null>(null);
  /** The last amount in the field before it was emptied. */
  const former = useRef<unknown>(null);
  const isClicked = useRef(false);
  // A field that the user has emptied stays empty on the screen until he leaves it, whatever its value.
  const isShown =
    typed.value !== null &&
    (!typed.value || control.isUnreadable || readRounded(typed.value, rules) === control.value);
  const text = isShown ? typed.value! : formatAmount(control.value, { signed: true, decimals });
  return (
    <input
      {...common}
      type="text"
      inputMode={decimals ? 'decimal' : 'numeric'}
      class={`form-control amount ${common.class}`}
      readOnly={computed}
      tabIndex={computed ? -1 : undefined}
      value={text}
      // When a dialog is closed, the focus may return to a proposed amount, which is then selected. The first click
      // selects the amount again, so that typing replaces it; a second click places the cursor.
      onMouseDown={({ currentTarget: field }) => {
        const isSelected = field === document.activeElement && field.selectionStart !== field.selectionEnd;
        if (!isClicked.current && isSelected && control.isProposed) field.blur();
        isClicked.current = true;
      }}
      onBeforeInput={(event) => {
        // Keys that can't be part of an amount are ignored. Pasted text is accepted or rejected as a whole.
        const { inputType, data } = event as InputEvent;
        if (inputType.startsWith('insert')) replaceZero(event.currentTarget, typed.peek() !== null);
        const { value, selectionStart } = event.currentTarget;
        const before = value.slice(0, selectionStart ?? value.length);
        if (inputType === 'insertText' && data?.length === 1 && !isOfAmount(data, before))
          event.preventDefault();
        passComma(event.currentTarget, inputType);
      }}
      onInput={({ currentTarget, inputType, isComposing }) => {
        // Text from an input method, for example for Hindi, is incomplete until its composition ends.
        if (isComposing) return;
        if (typed.peek() === null) former.current = control.value;
        typed.value = regroup(currentTarget, inputType);
        const fault = amountFault(typed.value, rules);
        const amount = readRounded(typed.value, rules);
        // An incomplete text such as “-” or “Rs.” is accepted while the user types, and is an error once he leaves the
        // field.
        if (fault || (typed.value && amount === null)) control.typeUnreadable(fault);
        else if (amount === null) empty(control, former.current);
        else {
          control.type(amount);
          if (former.current !== null && !/^delete/.test(inputType)) former.current = amount;
        }
      }}
      // Scripts may set the text and send only this event. The program sends it before it has drawn a new value, while the
      // field still shows its old text, which must not be taken.
      onChange={({ currentTarget: input }) => {
        if (![text, typed.peek()].includes(input.value)) input.dispatchEvent(new InputEvent('input'));
      }}
      onCompositionEnd={({ currentTarget }) => currentTarget.dispatchEvent(new InputEvent('input'))}
      onBlur={() => {
        isClicked.current = false;
        if (control.isUnreadable) control.typeUnreadable(amountFault(typed.peek() ?? '', rules) ?? NO_AMOUNT);
        else typed.value = null;
        common.onBlur();
      }}
    />
  );
}
