/*
 * Puts a control's label, help text and messages around its `Input`. `Field` finds the control by
 * the field's key in the page's form and passes it to `ControlView`, which the cells of a grid use
 * directly with headings of their own. Ids built from `id` connect the parts.
 */
import type { FieldData } from '../../form/define';
import type { Control } from '../brenn-core/form';
import { t } from '../brenn-core/translate';
import { Input } from './input';
import { Messages, showsError } from './messages';
import { usePage } from './page-context';

/** A field of the page's own form. */
export function Field({ field }: { field: FieldData }) {
  const page = usePage();
  return <ControlView control={page.form.controls[field.key] as Control} id={field.key} />;
}

interface ControlProps {
  control: Control;
  id: string;
  /** In a grid or a list the heading says what the field is. */
  labelledBy?: string;
}

/** Label, input and messages of one control. */
export function ControlView({ control, id, labelledBy }: ControlProps) {
  const page = usePage();
  const { field } = control;
  const messages = <Messages control={control} id={`${id}-messages`} />;
  // These two kinds get no label and no input, only their messages.
  if (field.kind === 'check' || field.kind === 'shown')
    return <div class="field field-check">{messages}</div>;

  // A `for` can point to only one input, so a set of radio buttons is named by the legend of its
  // fieldset instead.
  const isGroup = field.kind === 'yesNo' || field.kind === 'oneOf';
  const Box = isGroup ? 'fieldset' : 'div';
  const Label = isGroup ? 'legend' : 'label';
  // The help id is listed only when the help element is rendered, so the reference never points to
  // nothing.
  const describedBy = field.help ? `${id}-help ${id}-messages` : `${id}-messages`;
  return (
    <Box class={`field field-${field.kind} ${showsError(control, page) ? 'has-error' : ''}`}>
      {!labelledBy && (
        <Label class="field-label" {...(!isGroup && { for: id })}>
          {t(field.label)}
          {field.required && !field.computed && <span class="needed" aria-hidden="true" />}
        </Label>
      )}
      <div class="field-input">
        <Input
          control={control}
          id={id}
          describedBy={describedBy}
          labelledBy={labelledBy}
          readOnly={page.definition.readOnly}
        />
        {field.help && (
          <div id={`${id}-help`} class="field-help">
            {t(field.help)}
          </div>
        )}
        {messages}
      </div>
    </Box>
  );
}
