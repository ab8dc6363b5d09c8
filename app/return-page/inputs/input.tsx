import type { FunctionComponent } from 'preact';
import { useCallback, useLayoutEffect } from 'preact/hooks';
import { isProposed } from '../../../engine/proposals';
import { operation } from '../../brenn-core/gateway/state';
import { answer, type Control } from '../../brenn-core/return/form';
import { optionsOf } from '../../brenn-core/return/options';
import { recordAt } from '../../brenn-core/return/place';
import { currentReturn } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { useSheet } from '../page/context';
import { fieldAttributes } from '../page/markup';
import { Choices } from './choices';
import { Combobox } from './combobox';
import { DateInput } from './date-input';
import { useShowsError } from './messages';
import { NumberInput } from './number-input';
import { useOffer } from './offer';
import { TextInput } from './text-input';

export interface InputProps {
  control: Control;
  /** The attributes of the element that receives the focus, whatever the kind of the input. */
  common: {
    id: string;
    ref: (element: HTMLElement | null) => void;
    disabled: boolean;
    class: string;
    onBlur: () => void;
    [attribute: string]: unknown;
  };
}

/** Drop-downs with more options than this are searched by typing. */
const FEW = 12;

const inputs: Record<string, FunctionComponent<InputProps>> = {
  amount: NumberInput,
  count: NumberInput,
  rate: NumberInput,
  date: DateInput,
  yesNo: Choices,
  oneOf: Choices,
  tick: Tick,
  text: TextInput,
  choice: (props) =>
    optionsOf(props.control.field.options).length > FEW ? <Combobox {...props} /> : <Select {...props} />,
};

interface Props {
  control: Control;
  id: string;
  describedBy: string;
  labelledBy: string;
}

export function Input({ control, id, describedBy, labelledBy }: Props) {
  const { field, disabled } = control;
  const { notes, page } = useSheet();
  const ref = useCallback((element: HTMLElement | null) => void (control.nativeElement = element), [control]);
  const Kind = inputs[field.kind];
  const isWrong = useShowsError(control);
  const onFocus = () => selectProposal(control, control.nativeElement!);
  const onBlur = () => leave(control);
  // `commit` runs before the page is saved, so that the look-up for a complete code is made even if the user has not
  // left the field. Some inputs set a `commit` of their own.
  if (field.onBlur) control.commit = () => void (control.valid && onBlur());
  // A value that the program fills in at the cursor is selected, so that typing replaces it.
  useLayoutEffect(() => {
    const element = control.nativeElement;
    if (element instanceof HTMLInputElement && element === document.activeElement && !control.dirty)
      element.select();
  }, [control.value]);
  return (
    <Kind
      control={control}
      common={{
        ...fieldAttributes(field),
        id,
        ref,
        disabled: disabled || page.definition.readOnly,
        class: disabled ? 'veskskipvalidation' : '',
        'aria-describedby': [describedBy, ...notes.of(field.key)].join(' '),
        'aria-labelledby': labelledBy,
        // Not marked as invalid while the user types: every answer is wrong until it is complete, and screen readers
        // announce the change.
        'aria-invalid': isWrong && page.answering.value !== control,
        'aria-required': control.needed || undefined,
        onFocus,
        onBlur,
      }}
    />
  );
}

/** Selects a proposed value as its field receives the focus, so that typing replaces it. */
function selectProposal({ isFilledIn, place, field }: Control, element: HTMLElement) {
  if (!element.matches('input[type=text], textarea')) return;
  if (isFilledIn || isProposed(recordAt(currentReturn(), place), field.key))
    (element as HTMLInputElement).select();
}

/** Marks the field as touched, then runs its look-up, which fills in other fields. */
function leave(control: Control) {
  control.markAsTouched();
  const { onBlur } = control.field;
  if (onBlur) operation(onBlur.operation)(String(answer(control) ?? ''), onBlur.fills);
  control.markAsLeft();
}

function Select({ control, common }: InputProps) {
  return (
    <select
      {...common}
      class={`form-select ${common.class}`}
      disabled={common.disabled || control.computed}
      value={String(answer(control) ?? 'select')}
      onChange={(event) => control.type(event.currentTarget.value)}
    >
      <option value="select">{t('Select')}</option>
      {useOffer(control).map(({ valueField, displayField }) => (
        <option key={valueField} value={valueField}>
          {displayField}
        </option>
      ))}
    </select>
  );
}

function Tick({ control, common }: InputProps) {
  return (
    <input
      {...common}
      type="checkbox"
      class={`form-check-input ${common.class}`}
      disabled={common.disabled || control.computed}
      checked={control.value === true || control.value === 'true'}
      onChange={(event) => control.type(event.currentTarget.checked)}
    />
  );
}
