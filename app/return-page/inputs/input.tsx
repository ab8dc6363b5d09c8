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
  /** What the element that takes the focus carries, whatever its kind. */
  common: {
    id: string;
    ref: (element: HTMLElement | null) => void;
    disabled: boolean;
    class: string;
    onBlur: () => void;
    [attribute: string]: unknown;
  };
}

/** More options than the eye takes in at once are searched by typing. */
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
  /** The ids of the elements that describe the input. */
  describedBy: string;
  /** The ids of the texts that name it. */
  labelledBy: string;
}

/** The element with which a field is answered, by its kind. */
export function Input({ control, id, describedBy, labelledBy }: Props) {
  const { field, disabled } = control;
  const { notes, page } = useSheet();
  const ref = useCallback((element: HTMLElement | null) => void (control.nativeElement = element), [control]);
  const Kind = inputs[field.kind];
  const isWrong = useShowsError(control);
  const onFocus = () => selectProposal(control, control.nativeElement!);
  const onBlur = () => leave(control);
  // What follows from a whole code is there before it is saved. Some kinds have more to take.
  if (field.onBlur) control.commit = () => void (control.valid && onBlur());
  // What the program fills in where the cursor stands is selected: who types replaces it.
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
        // It is read out as it changes, and a right answer looks wrong until it is whole.
        'aria-invalid': isWrong && page.answering.value !== control,
        'aria-required': control.needed || undefined,
        onFocus,
        onBlur,
      }}
    />
  );
}

/** What nobody has answered is selected: who comes to type would else do so into the middle of it, or behind. */
function selectProposal({ isFilledIn, place, field }: Control, element: HTMLElement) {
  if (!element.matches('input[type=text], textarea')) return;
  if (isFilledIn || isProposed(recordAt(currentReturn(), place), field.key))
    (element as HTMLInputElement).select();
}

/** Leaving a field marks it touched; then the look-up bound to it runs, with what it is to fill. */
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
