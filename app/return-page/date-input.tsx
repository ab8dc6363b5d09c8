/*
 * Edits one date through two inputs: a text field for typing and a native date input that supplies
 * the calendar. Both pass yyyy-mm-dd to the same control, the text field as soon as its text reads
 * as a date. The typed text is kept apart from the control's value, and on leaving the field a
 * readable one gives way to the formatted value.
 */
import { useSignal } from '@preact/signals';
import { useRef } from 'preact/hooks';
import { currentReturn } from '../brenn-core/return-state';
import { t } from '../brenn-core/translate';
import { IconButton, Icon } from '../shell/icons';
import { boundsOf, readDate, withStrokes } from './dates';
import type { InputProps } from './input';
import { boundAttributes, dateSourceAttributes } from './markup';
import { dateText } from './value-text';

/** A date is typed as dd/mm/yyyy or picked in the browser's calendar. */
export function DateInput({ control, common }: InputProps) {
  const calendar = useRef<HTMLInputElement>(null);
  const input = useRef<HTMLInputElement | null>(null);
  /** The text that is being typed, or that means no date. */
  const typed = useSignal<string | null>(null);
  // While this is true, the typed text stays as it is, so 5/3/2024 is not reformatted under the
  // cursor. Afterwards it shows only if the control has no value.
  const typing = useSignal(false);
  const { field } = control;
  const value = String(control.value ?? '');
  const fixed = common.disabled || field.computed;

  const leave = () => {
    typing.value = false;
    const text = typed.peek();
    if (text === null) return;
    const date = readDate(text);
    // 31/02/2024 has the right form but names no day, so `typed` keeps it and the next line
    // reports it.
    if (date || !text.trim()) typed.value = null;
    if (text.trim() && !date) control.typeUnreadable('There is no such date. Write it as dd/mm/yyyy.');
  };

  return (
    <div class="date" {...boundAttributes(field)}>
      <input
        ref={calendar}
        type="date"
        {...dateSourceAttributes(field, `${common.id}-label`)}
        tabIndex={-1}
        aria-hidden="true"
        value={value}
        disabled={fixed}
        onChange={({ currentTarget }) => {
          // Otherwise an unreadable text from before would be reported again at the next blur,
          // despite the picked date.
          typed.value = null;
          control.type(currentTarget.value);
          input.current?.focus();
        }}
      />
      <input
        {...common}
        ref={(element) => {
          input.current = element;
          common.ref(element);
        }}
        type="text"
        inputMode="numeric"
        class={`form-control ${common.class}`}
        placeholder={fixed ? '' : t('dd/mm/yyyy')}
        readOnly={field.computed}
        tabIndex={field.computed ? -1 : undefined}
        autocomplete="off"
        maxLength={10}
        value={typed.value !== null && (typing.value || !value) ? typed.value : dateText(value)}
        onInput={(event) => {
          const element = event.currentTarget;
          // Strokes are added only while typing at the end. After a deletion, 12 would at once
          // become 12/ again.
          const isAdding =
            event.inputType === 'insertText' && element.selectionStart === element.value.length;
          if (isAdding) element.value = withStrokes(element.value, true);
          typing.value = true;
          typed.value = element.value;
          const date = readDate(element.value);
          // An unfinished text such as 12/0 is not passed on, but an emptied field is, as no date.
          if (date || !element.value) control.type(date ?? '');
        }}
        onBlur={() => {
          leave();
          common.onBlur();
        }}
      />
      {!fixed && (
        <IconButton
          label="Open the calendar"
          onClick={() => {
            // Set at each opening, since the bounds can depend on other answers or on today.
            Object.assign(calendar.current!, boundsOf(field, currentReturn()));
            calendar.current!.showPicker();
          }}
        >
          <Icon name="calendar" />
        </IconButton>
      )}
    </div>
  );
}
