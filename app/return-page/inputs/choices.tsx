/*
 * Turns a question into one radio button per option and passes clicks and keys on to
 * `control.type`. The attributes that the caller supplies are split: those that describe the
 * question go to the group, the remaining ones to each button. The checked button follows from
 * `control.value`, so the component keeps no state of its own.
 */
import { answersTo } from '../../brenn-core/return/options';
import { t } from '../../brenn-core/texts/translate';
import { usePage } from '../page/context';
import type { InputProps } from './input';

const TAKE_BACK = 'Choose it once more or press Delete to take the answer back';
const ERASES = ['Delete', 'Backspace'];

/**
 * The answers to a question as radio buttons. On a review page they cannot be changed, and the group as a whole
 * receives the focus.
 */
export function Choices({ control, common }: InputProps) {
  const { field } = control;
  // The plain `id` becomes the shared `name`, which makes the browser treat the buttons as one
  // group, while each button gets an id made of `id` and its option's code.
  const { id, ref, disabled, onBlur, 'aria-required': needed, 'aria-invalid': invalid, ...rest } = common;
  const { 'aria-describedby': describedBy, 'aria-labelledby': labelledBy, ...attributes } = rest;
  const { readOnly } = usePage().definition;
  // Whether the question may go back to having no answer. If not, a click on the chosen answer
  // sends the same value again instead of null, and the erasing keys do nothing.
  const mayBeOpen = !needed && !field.initial && !control.computed;
  return (
    <div
      ref={readOnly ? ref : undefined}
      tabIndex={readOnly ? -1 : undefined}
      class={`choices ${readOnly ? 'read' : ''}`}
      role="radiogroup"
      aria-labelledby={labelledBy as string}
      aria-describedby={describedBy as string}
      aria-required={needed as boolean}
      aria-invalid={invalid as boolean}
    >
      {answersTo(field).map(({ valueField, displayField }, i) => (
        <div class="form-check" key={valueField}>
          <input
            {...attributes}
            ref={i === 0 && !readOnly ? ref : undefined}
            id={`${id}-${valueField}`}
            type="radio"
            class={`form-check-input ${common.class}`}
            name={id}
            value={valueField}
            disabled={disabled || control.computed}
            checked={control.value === valueField}
            title={mayBeOpen && !readOnly && control.value === valueField ? t(TAKE_BACK) : undefined}
            onClick={({ detail }) => {
              // A click on the chosen answer removes it, but the second click of a double click does not.
              if (detail < 2 && control.value === valueField) control.type(mayBeOpen ? null : valueField);
            }}
            onKeyDown={({ key }) => mayBeOpen && ERASES.includes(key) && control.type(null)}
            onChange={({ currentTarget }) => currentTarget.checked && control.type(valueField)}
            onBlur={onBlur}
          />
          <label class="form-check-label" for={`${id}-${valueField}`}>
            {displayField}
          </label>
        </div>
      ))}
    </div>
  );
}
