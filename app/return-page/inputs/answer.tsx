import type { FieldData, Sign } from '../../../form/define';
import { isFigure, type Control } from '../../brenn-core/return/form';
import { t } from '../../brenn-core/texts/translate';
import { useAnswer, useSheet } from '../page/context';
import { fieldAttributes } from '../page/markup';
import { Input } from './input';
import { WithSchedules } from './schedule-links';
import { Value } from './value';

interface AnswerProps {
  field: FieldData;
  labelledBy: string;
}

/** The answer in a line: its input, or the computed value. */
export function Answer({ field, labelledBy }: AnswerProps) {
  const sheet = useSheet();
  const control = sheet.control(field.key);
  if (!control || (control.computed && !sheet.page.definition.readOnly))
    return <Figure field={field} control={control} labelledBy={labelledBy} />;
  const id = field.key;
  return (
    <Input
      control={control}
      id={id}
      describedBy={field.help ? `${id}-help ${id}-messages` : `${id}-messages`}
      labelledBy={labelledBy}
    />
  );
}

/** A computed figure. It can receive the focus, because the list of errors may lead to it. */
export const Figure = ({ field, control, labelledBy }: AnswerProps & { control?: Control }) => (
  <output
    {...(control && fieldAttributes(field))}
    ref={(element: HTMLElement | null) => void (control && (control.nativeElement = element))}
    id={field.key}
    class={isFigure(field) ? 'figure' : ''}
    tabIndex={control ? -1 : undefined}
    aria-labelledby={labelledBy}
    aria-describedby={control && `${field.key}-messages`}
    // Every key press changes several figures, and a screen reader would announce them all.
    aria-live="off"
  >
    <Value field={field} value={useAnswer(field.key)} />
  </output>
);

/** The text of a line, preceded by “add” or “subtract” where that is not obvious. */
export const Said = ({ text, sign, id }: { text: string; sign?: Sign; id: string }) => (
  <>
    {sign && <span class="sign">{t(sign)} </span>}
    <span id={id}>
      <WithSchedules text={text} />
    </span>
  </>
);
