/*
 * Keeps a text field and a calendar in step with one date answer. While the user types, the raw
 * text is held in a local signal and each change reaches the control as a date, as an empty answer
 * or as unreadable. Leaving the field first runs `control.commit`, then either keeps the
 * unreadable text with an error or drops it, so that the formatted answer appears. A day picked in
 * the calendar sets the answer directly.
 */
import { useSignal } from '@preact/signals';
import { useRef } from 'preact/hooks';
import { ruleState } from '../../../engine/rules/state';
import { Icon, IconButton } from '../../brenn-core/dialogs/icons';
import { rowView } from '../../brenn-core/return/place';
import { currentReturn } from '../../brenn-core/return/return-state';
import { rewrite } from '../../brenn-core/texts/codes';
import { dateText, readDate, readWrittenDate, withStrokes } from '../../brenn-core/texts/dates';
import { t } from '../../brenn-core/texts/translate';
import { boundAttributes, dateSourceAttributes } from '../page/markup';
import { boundsOf } from '../page/validator';
import { Calendar } from './calendar';
import type { InputProps } from './input';

/** A field for a date, which is typed as dd/mm/yyyy or picked in a calendar. */
export function DateInput({ control, common }: InputProps) {
  const widget = useRef<HTMLDivElement>(null);
  /** The text in the field while it is edited, or if it is not a date. */
  const typed = useSignal<string | null>(null);
  const open = useSignal(false);
  const { field } = control;
  const value = String(control.value ?? '');
  const fixed = common.disabled || control.computed;
  // A text that is left over in a field without the focus gives way to the formatted answer,
  // unless the control is still unreadable.
  const isTyped =
    typed.value !== null && (control.isUnreadable || document.activeElement === control.nativeElement);

  // Text that consists only of blanks counts as empty and clears the answer; it is not reported as
  // unreadable.
  const type = (text: string) => {
    typed.value = text;
    const date = readDate(text);
    if (date || !text.trim()) control.type(date ?? '');
    else control.typeUnreadable();
  };
  // A two-digit year is read only when the field is left, since the user may still be typing one of four digits.
  control.commit = () => {
    const date = readWrittenDate(typed.peek() ?? '');
    if (date) control.type(date);
  };
  const leave = () => {
    // This must come before the check of `isUnreadable`, because it may still turn a short text
    // into a date. `common.onBlur` comes last, so that a look-up gets the final answer.
    control.commit();
    if (typed.peek() && control.isUnreadable)
      control.typeUnreadable('There is no such date. Write it as dd/mm/yyyy.');
    else typed.value = null;
    common.onBlur();
  };
  const close = () => {
    open.value = false;
  };

  const picker = () => {
    const view = currentReturn();
    return (
      <Calendar
        field={control.nativeElement!}
        value={readWrittenDate(value) ?? ''}
        today={ruleState.now()}
        {...boundsOf(field, view, rowView(view, control.place))}
        onPick={(day) => {
          // The focus returns to the field below, where any text still held in `typed` would be
          // shown instead of the picked day.
          typed.value = null;
          control.type(day);
          control.nativeElement!.focus();
          close();
        }}
        onClose={() => {
          control.nativeElement!.focus();
          close();
        }}
      />
    );
  };

  return (
    <div ref={widget} class="date" {...boundAttributes(field)}>
      <input
        {...dateSourceAttributes(field, `${common.id}-label`)}
        type="text"
        hidden
        value={dateText(value)}
      />
      <input
        {...common}
        type="text"
        inputMode="numeric"
        class={`form-control ${common.class}`}
        placeholder={fixed ? '' : t('dd/mm/yyyy')}
        readOnly={control.computed}
        tabIndex={control.computed ? -1 : undefined}
        value={isTyped ? typed.value! : dateText(value)}
        onInput={(event) => {
          const element = event.currentTarget;
          // Strokes are added only after a character typed at the end. If deleting did this too, a
          // stroke that was just removed could come straight back.
          const isAdding =
            event.inputType === 'insertText' && element.selectionStart === element.value.length;
          if (isAdding) rewrite(element, withStrokes, event.inputType);
          // Reads the element again, since `rewrite` may have changed its text.
          type(element.value);
        }}
        onKeyDown={(event) => {
          if (event.key !== 'ArrowDown' || fixed) return;
          event.preventDefault();
          open.value = true;
        }}
        onBlur={leave}
      />
      {!fixed && (
        <IconButton
          label="Open the calendar"
          // The Tab key skips this button, so that it does not interrupt typing; the down arrow key opens the
          // calendar, too.
          tabIndex={-1}
          aria-expanded={open.value}
          onClick={() => (open.value ? close() : (open.value = true))}
        >
          <Icon name="calendar" />
        </IconButton>
      )}
      {open.value && picker()}
    </div>
  );
}
