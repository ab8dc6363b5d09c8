/*
 * Draws the form element that suits the kind of a field and passes what is entered to
 * `control.type`. `Input` collects the shared attributes in `common` and either spreads them on an
 * element or hands them to `NumberInput` or `Choices`. Leaving an element runs `leave`, which may
 * start a look-up.
 */
import { useSignal } from '@preact/signals';
import type { Control } from '../brenn-core/form';
import { t } from '../brenn-core/translate';
import { formatAmount, readAmount, regroup } from './amount';
import { attributesOf } from './markup';
import { showsError } from './messages';
import { optionsOf } from './options';
import { usePage } from './page-context';
import type { ReturnPage } from './return-page';

interface InputProps {
  control: Control;
  id: string;
  /** The ids of the elements that describe the input. */
  describedBy: string;
  /** The ids of the headings that name it, where it has no label of its own. */
  labelledBy?: string;
  readOnly?: boolean;
}

/** The element with which a field is answered, by its kind. */
export function Input({ control, id, describedBy, labelledBy, readOnly }: InputProps) {
  const { field } = control;
  const page = usePage();
  // Drop-downs, checkboxes and radio buttons have no read-only state in HTML, so those are
  // disabled when this is set, while text inputs become read-only and can still be focused.
  const fixed = readOnly || field.computed;
  const common = {
    ...attributesOf(field),
    id,
    // Preact calls this with null when the element goes away, so the control does not hold on to a
    // removed element.
    ref: (element: HTMLElement | null) => void (control.nativeElement = element),
    'aria-describedby': describedBy,
    'aria-labelledby': labelledBy,
    'aria-invalid': showsError(control, page),
    'aria-required': field.required,
    onBlur: () => leave(control, page),
  };

  switch (field.kind) {
    case 'amount':
    case 'count':
    case 'rate':
      return <NumberInput control={control} common={common} readOnly={fixed} />;
    // A control without a value shows the 'select' entry. Picking that entry passes the text
    // 'select' to the control, not null.
    case 'choice':
      return (
        <select
          {...common}
          class="form-select"
          disabled={fixed}
          value={String(control.value ?? 'select')}
          onChange={(event) => control.type(event.currentTarget.value)}
        >
          <option value="select">{t('Select')}</option>
          {optionsOf(field.options).map(({ valueField, displayField }) => (
            <option key={valueField} value={valueField}>
              {displayField}
            </option>
          ))}
        </select>
      );
    case 'yesNo':
    case 'oneOf':
      return <Choices control={control} common={common} readOnly={fixed} />;
    // The stored value may be a boolean or the text 'true', and anything else shows as not ticked.
    // A change passes a boolean.
    case 'tick':
      return (
        <input
          {...common}
          type="checkbox"
          class="form-check-input"
          disabled={fixed}
          checked={control.value === true || control.value === 'true'}
          onChange={(event) => control.type(event.currentTarget.checked)}
        />
      );
    // The remaining kinds share a text input, apart from dates. Capitals are applied before the
    // value reaches the control, so it never receives the lower-case text from here.
    default:
      return (
        <input
          {...common}
          type={field.kind === 'date' ? 'date' : 'text'}
          class="form-control"
          readOnly={fixed}
          maxLength={field.length}
          autocomplete="off"
          value={String(control.value ?? '')}
          onInput={({ currentTarget }) =>
            control.type(field.capitals ? currentTarget.value.toUpperCase() : currentTarget.value)
          }
        />
      );
  }
}

/** Leaving a field marks it touched; then the look-up bound to it runs, with what it is to fill. */
function leave(control: Control, page: ReturnPage) {
  control.markAsTouched();
  const { onBlur } = control.field;
  // The look-up gets the value as text, and an empty text when there is none.
  if (onBlur) page.lookUp(onBlur.operation, String(control.value ?? ''), onBlur.fills);
}

type Common = Record<string, unknown>;

function NumberInput({
  control,
  common,
  readOnly,
}: {
  control: Control;
  common: Common;
  readOnly?: boolean;
}) {
  const { field } = control;
  // Computed fields take a sign even if the field is not marked as signed. A rate has 4 decimals
  // whatever `field.decimals` says.
  const rules = {
    signed: field.signed || field.computed,
    decimals: field.kind === 'rate' ? 4 : field.decimals,
  };
  /** What stands in the field while it is typed into: "12." is no number yet. */
  const typed = useSignal<string | null>(null);
  return (
    <input
      {...common}
      type="text"
      inputMode={rules.decimals ? 'decimal' : 'numeric'}
      class="form-control amount"
      readOnly={readOnly}
      autocomplete="off"
      value={typed.value ?? formatAmount(control.value, rules)}
      onInput={({ currentTarget }) => {
        // The input shows this text as long as it is not null, while the control gets the amount
        // read from it. Formatting the control's value on each key press would take away the point
        // in "12.".
        typed.value = regroup(currentTarget, rules);
        control.type(readAmount(typed.value));
      }}
      onBlur={() => {
        // Resetting this brings back the formatted value of the control. This handler stands after
        // the spread and so replaces the shared `onBlur`, which it must call itself to keep the
        // touched mark and the look-up.
        typed.value = null;
        (common.onBlur as () => void)();
      }}
    />
  );
}

function Choices({ control, common, readOnly }: { control: Control; common: Common; readOnly?: boolean }) {
  const { field } = control;
  // `id` and `ref` belong to one element and must not be repeated on each radio button. The ids
  // get the option's value as a suffix, and the first button takes the ref. The shared `onBlur`
  // stays in `rest`, so it also runs when the focus moves from one option to another.
  const { id, ref, ...rest } = common;
  const options =
    field.kind === 'yesNo'
      ? [
          { valueField: 'Y', displayField: t('Yes') },
          { valueField: 'N', displayField: t('No') },
        ]
      : optionsOf(field.options);
  return (
    <div class="choices">
      {options.map(({ valueField, displayField }, i) => (
        <div class="form-check" key={valueField}>
          <input
            {...rest}
            ref={i === 0 ? (ref as (element: HTMLElement | null) => void) : undefined}
            id={`${id}-${valueField}`}
            type="radio"
            class="form-check-input"
            name={String(id)}
            value={valueField}
            disabled={readOnly}
            checked={control.value === valueField}
            onChange={() => control.type(valueField)}
          />
          <label class="form-check-label" for={`${id}-${valueField}`}>
            {displayField}
          </label>
        </div>
      ))}
    </div>
  );
}
