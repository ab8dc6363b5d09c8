/*
 * Draws a field in the form that its sheet calls for. If the sheet has a control for it, the
 * label, input, help and messages are shown; otherwise only the label and the value, or nothing if
 * the field takes no input. A control whose field takes no input is reduced to its messages. All
 * ids derive from one base id, which ties label, help and messages to the input.
 */
import { useId } from 'preact/hooks';
import type { FieldData } from '../../../form/define';
import { hasInput, isQuestion, type Control } from '../../brenn-core/return/form';
import { answersTo } from '../../brenn-core/return/options';
import { inEverydayWords } from '../../brenn-core/texts/everyday';
import { t } from '../../brenn-core/texts/translate';
import { useAnswer, usePage, useSheet } from '../page/context';
import { showsControl } from '../page/element-models';
import { Figure } from './answer';
import { Input } from './input';
import { LongText } from './long-text';
import { Messages, useShowsError } from './messages';
import { Value } from './value';

/** A field of the page's body or of a row editor. */
export function Field({ field }: { field: FieldData }) {
  const sheet = useSheet();
  const control = sheet.control(field.key);
  if (control) return <ControlView control={control} id={field.key} />;
  return hasInput(field) ? <LabelledValue field={field} /> : null;
}

export function LabelledValue({ field }: { field: FieldData }) {
  const value = useAnswer(field.key);
  const id = useId();
  return (
    <div class={`field field-value field-${field.kind}`}>
      <span class="field-label" id={id}>
        {inEverydayWords(t(field.label), usePage().definition.everydayWords)}
      </span>
      <Value field={field} value={value} />
    </div>
  );
}

interface ControlProps {
  control: Control;
  id?: string;
  /** The ids of the headings that label the field in a table, where it has no label of its own. */
  labelledBy?: string;
}

/**
 * Both limits are exclusive: a text field with a `length` of 75 stays narrow, one with 76 becomes
 * wide. A text field without a `length` counts as 0.
 */
const LONG = { answer: 75, question: 45 };
/** Whether a field is made twice as wide, because its answer, its question or one of its options is long. */
const isLong = (field: FieldData) =>
  field.kind === 'text'
    ? (field.length ?? 0) > LONG.answer
    : isQuestion(field) &&
      [field.label, ...answersTo(field).map(({ displayField }) => displayField)].some(
        (text) => text.length > LONG.question,
      );

export function ControlView({ control, id: ownId, labelledBy }: ControlProps) {
  const isWrong = useShowsError(control);
  const { readOnly } = usePage().definition;
  // Called even if the caller gives an id, because hooks must run in the same order at each
  // render. The generated id differs between instances, so one field can appear several times.
  const newId = useId();
  const id = ownId ?? newId;
  const { field } = control;
  const messages = <Messages control={control} id={`${id}-messages`} />;
  if (!hasInput(field)) return <div class="field field-check">{messages}</div>;

  // The label of a question has no `for`, because the buttons in `Choices` have ids of their own
  // and none has the plain `id`. The group is named through `aria-labelledby` instead.
  const isGroup = isQuestion(field);
  // `DateInput` builds the same id from `common.id`, so the suffix must stay the same in both
  // places.
  const labelId = `${id}-label`;
  return (
    <div
      ref={(element) => showsControl(element, control)}
      class={`field field-${field.kind} ${readOnly ? 'field-value' : ''} ${isLong(field) ? 'long' : ''} ${isWrong ? 'has-error' : ''}`}
    >
      {!labelledBy && (
        <label class="field-label" id={labelId} for={isGroup ? undefined : id}>
          {t(field.label)}
          {control.needed && <span class="needed" aria-hidden="true" />}
        </label>
      )}
      <div class="field-input">
        {readOnly && !isGroup ? (
          <Figure control={control} field={field} labelledBy={labelId} />
        ) : (
          <Input
            control={control}
            id={id}
            describedBy={field.help ? `${id}-help ${id}-messages` : `${id}-messages`}
            labelledBy={labelledBy ?? labelId}
          />
        )}
        {field.help && (
          <div class="field-help">
            <LongText text={field.help} id={`${id}-help`} />
          </div>
        )}
        {messages}
      </div>
    </div>
  );
}
