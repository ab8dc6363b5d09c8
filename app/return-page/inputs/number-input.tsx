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
 * The last digit has gone. Where a formula proposes an amount, an emptied one is nil from then on, and whoever empties a nil
 * has the program's figure back. An amount that is needed is asked for instead.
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
  /** What stands in the field while it is typed into: "12." is no number yet, and paise are rounded at the end. */
  const typed = useSignal<string | null>(null);
  /** What is emptied with its last digit: the amount that stood there, or that was typed since. */
  const former = useRef<unknown>(null);
  const isClicked = useRef(false);
  // An emptied field stays empty under its user's fingers, whatever it holds.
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
      // A dialog gives a proposal the focus back: the first click selects it again, and only the second places the cursor.
      onMouseDown={({ currentTarget: field }) => {
        const isSelected = field === document.activeElement && field.selectionStart !== field.selectionEnd;
        if (!isClicked.current && isSelected && control.isProposed) field.blur();
        isClicked.current = true;
      }}
      onBeforeInput={(event) => {
        // A wrong key does nothing; a text that is put in as a whole is taken as a whole or not at all.
        const { inputType, data } = event as InputEvent;
        if (inputType.startsWith('insert')) replaceZero(event.currentTarget, typed.peek() !== null);
        const { value, selectionStart } = event.currentTarget;
        const before = value.slice(0, selectionStart ?? value.length);
        if (inputType === 'insertText' && data?.length === 1 && !isOfAmount(data, before))
          event.preventDefault();
        passComma(event.currentTarget, inputType);
      }}
      onInput={({ currentTarget, inputType, isComposing }) => {
        // What an input method composes is taken once that is done.
        if (isComposing) return;
        if (typed.peek() === null) former.current = control.value;
        typed.value = regroup(currentTarget, inputType);
        const fault = amountFault(typed.value, rules);
        const amount = readRounded(typed.value, rules);
        // "-" or "Rs." is the beginning of an amount, and none once the field is left.
        if (fault || (typed.value && amount === null)) control.typeUnreadable(fault);
        else if (amount === null) empty(control, former.current);
        else {
          control.type(amount);
          if (former.current !== null && !/^delete/.test(inputType)) former.current = amount;
        }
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
