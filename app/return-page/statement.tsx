/*
 * Lays out a computation as numbered lines, headings and ordinary fields. Each line looks up its
 * control in the sheet and shows either an input or, for a computed field or one without a
 * control, the figure that the sheet reads from the return. The ids of label, help and messages
 * are all derived from the field's key, which ties the parts of a line together for assistive
 * technology.
 */
import type { FieldData, LineData, StatementData, StatementHeadingData } from '../../form/define';
import { isFigure, type Control } from '../brenn-core/form';
import { t } from '../brenn-core/translate';
import { usePage, useSheet } from './context';
import { Field } from './field';
import { showsControl } from './find';
import { Input } from './input';
import { fieldAttributes } from './markup';
import { Messages, showsError } from './messages';
import { Value } from './value';

/** A computation as it is printed: every line with its number, what it says, and its amount in the column where it counts. */
export function Statement({ elements }: StatementData) {
  // The heading with the currency appears as soon as one line holds a figure. Fields that stand
  // outside a line do not count.
  const hasAmounts = elements.some((element) => element.is === 'line' && isFigure(element.elements[0]));
  return (
    <div class="statement">
      {hasAmounts && (
        <div class="statement-head">
          <span>{t('Amount in ₹')}</span>
        </div>
      )}
      {elements.map((element, i) => {
        if (element.is === 'line') return <Line key={i} line={element} />;
        return element.is === 'heading' ? (
          <LineHeading key={i} {...element} />
        ) : (
          <Field key={i} field={element} />
        );
      })}
    </div>
  );
}

const LineHeading = ({ number, text }: StatementHeadingData) => (
  <div class="line heading">
    <span class="line-no">{number}</span>
    <span class="line-text">{t(text)}</span>
  </div>
);

/**
 * Texts to be translated for the sign of a line, looked up by the value of `sign`.
 */
export const SIGNS = { add: 'add', less: 'less' };

/**
 * One line of the computation. The indent grows by 1.25rem a level, so a depth of 2 gives 2.5rem,
 * and a depth of 0 sets no style.
 */
function Line({ line }: { line: LineData }) {
  const { number, depth, inner, sign, sum, source, elements } = line;
  // Only the first element of a line is drawn.
  const [field] = elements;
  const sheet = useSheet();
  const page = usePage();
  // Missing at run time when the definition is read-only, since the sheet then creates no
  // controls. That is why the uses below check for it, although the type does not demand it.
  const control = sheet.control(field.key);
  const id = field.key;
  const isAnswered = control && !field.computed;
  const hasError = control && showsError(control, page);
  // A `label` with `for` is used only where the input answers to the field's id. Choices and
  // figures get a `span` instead, and are named through `labelledBy`.
  const Text = isAnswered && field.kind !== 'yesNo' && field.kind !== 'oneOf' ? 'label' : 'span';
  return (
    <div
      ref={(element) => control && showsControl(element, control)}
      class={[
        'line',
        inner && 'of-a-sum',
        sum,
        !isFigure(field) && 'of-words',
        hasError && 'has-error',
        field.computed && 'is-computed',
      ]
        .filter(Boolean)
        .join(' ')}
    >
      <span class="line-no">{number}</span>
      <Text id={`${id}-label`} class="line-text" {...(Text === 'label' && { for: id })}>
        <span style={depth ? { paddingInlineStart: `${depth * 1.25}rem` } : undefined}>
          {sign && <span class="sign">{t(SIGNS[sign])} </span>}
          {t(field.label)}
          {control?.needed && <span class="needed" aria-hidden="true" />}
          {source && <span class="source">{t(source)}</span>}
        </span>
        {field.help && (
          <span id={`${id}-help`} class="field-help">
            {t(field.help)}
          </span>
        )}
      </Text>
      <span class="line-amount">
        {isAnswered ? (
          <Input
            control={control}
            id={id}
            describedBy={field.help ? `${id}-help ${id}-messages` : `${id}-messages`}
            labelledBy={`${id}-label`}
          />
        ) : (
          <Figure field={field} value={sheet.read(field.key)} control={control} id={id} />
        )}
      </span>
      {control && <Messages control={control} id={`${id}-messages`} />}
    </div>
  );
}

/** What the program fills in. The error list may lead to it, so it can have the focus. */
export const Figure = ({
  field,
  value,
  control,
  id,
  labelledBy = `${id}-label`,
}: {
  field: FieldData;
  /**
   * A numeric zero is printed as 0 here and does not pass through `Value`.
   */
  value: unknown;
  /**
   * With a control, the output registers itself as the control's element and gets a `tabIndex` of
   * -1, so scripts can focus it but the Tab key passes it by.
   */
  control?: Control;
  id: string;
  labelledBy?: string;
}) => (
  <output
    {...(control && fieldAttributes(field))}
    ref={(element: HTMLElement | null) => void (control && (control.nativeElement = element))}
    id={id}
    tabIndex={control ? -1 : undefined}
    aria-labelledby={labelledBy}
  >
    {value === 0 ? '0' : <Value field={field} value={value} />}
  </output>
);
