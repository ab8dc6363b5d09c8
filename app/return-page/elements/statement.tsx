/*
 * Prints a computation line by line and folds away the lines of sums that are nil. `nilSums` gives
 * the positions of such sums, those the user has unfolded are taken out, and `partsOf` turns the
 * remainder into the set of elements to hide. Positions always refer to the full `elements` array,
 * so it must not be filtered before it is mapped.
 */
import { useComputed, useSignal } from '@preact/signals';
import type { ComponentChildren } from 'preact';
import type { LineData, StatementData, StatementHeadingData } from '../../../form/define';
import { isFigure, isQuestion } from '../../brenn-core/return/form';
import { t } from '../../brenn-core/texts/translate';
import { Answer, Said } from '../inputs/answer';
import { Field } from '../inputs/field';
import { LongText } from '../inputs/long-text';
import { Messages, useShowsError } from '../inputs/messages';
import { WithSchedules } from '../inputs/schedule-links';
import { usePage, useSheet } from '../page/context';
import { showsControl } from '../page/element-models';
import { moveByArrows } from './arrows';
import { nilSums, partsOf } from './nil-parts';

/** A computation as it is printed: every line with its number, its text and its amount. */
export function Statement({ elements }: StatementData) {
  const sheet = useSheet();
  const { definition, isMending } = usePage();
  // Positions of the sums that the user has unfolded. An entry has no effect while its sum is not
  // nil, and keeps the lines visible if it becomes nil again.
  const opened = useSignal<number[]>([]);
  // No lines are folded away on a review page, or when the user comes from the list of errors, which may lead to any
  // line.
  const nil = useComputed(() =>
    definition.readOnly || isMending.value ? '' : nilSums(elements, sheet).join(),
  );
  // The positions travel as a string, because a signal compares by identity and a new array would
  // render the statement again each time. "3,7" becomes 3 and 7. Without any sum, the filter
  // removes the one empty piece that `split` returns, which would otherwise turn into position 0.
  const folded = nil.value.split(',').filter(Boolean).map(Number);
  // A sum is not in its own range, so it stays visible with its button. A sum at place 4 with four
  // parts hides places 0 to 3.
  const hidden = partsOf(
    elements,
    folded.filter((place) => !opened.value.includes(place)),
  );
  // A line without a control passes the first test, so only the sheet can then hide it.
  const isThere = (line: LineData) => !sheet.control(line.elements[0].key)?.notAsked && sheet.isOpen(line);
  // Searched on each render, since the line that comes first changes as lines open and close.
  const first = elements.find((element) => element.is === 'line' && isThere(element));
  const hasAmounts = elements.some((element) => element.is === 'line' && isFigure(element.elements[0]));
  return (
    <div class="statement" onKeyDown={moveByArrows}>
      {hasAmounts && <div class="statement-head">{t('Amount in ₹')}</div>}
      {elements.map((element, i) => {
        // A range may contain headings and fields, which `nilSums` treats as nil. Headings vanish
        // with the lines, but fields stay.
        if (hidden.has(element) && element.is !== 'field') return null;
        if (element.is === 'line')
          return (
            isThere(element) && (
              <Line key={i} line={element} isFirst={element === first}>
                {folded.includes(i) && (
                  <Unfold
                    isOpen={opened.value.includes(i)}
                    toggle={(isOpen) =>
                      (opened.value = isOpen ? [...opened.value, i] : opened.value.filter((at) => at !== i))
                    }
                  />
                )}
              </Line>
            )
          );
        if (element.is === 'heading') return <LineHeading key={i} {...element} />;
        return <Field key={i} field={element} />;
      })}
    </div>
  );
}

/** A button that shows or hides the lines of a sum that is nil. */
const Unfold = ({ isOpen, toggle }: { isOpen: boolean; toggle: (isOpen: boolean) => void }) => (
  <button type="button" class="source to-schedule" aria-expanded={isOpen} onClick={() => toggle(!isOpen)}>
    {t(isOpen ? 'Hide its lines' : 'Show its lines')}
  </button>
);

const LineHeading = ({ number, text }: StatementHeadingData) => (
  <div class="line heading">
    <span class="line-no">{number}</span>
    <span class="line-text">{t(text)}</span>
  </div>
);

interface LineProps {
  line: LineData;
  isFirst: boolean;
  /**
   * The button that unfolds a nil sum, placed inside the text of its line.
   */
  children?: ComponentChildren;
}

function Line({ line, isFirst, children }: LineProps) {
  const { number, depth, inner, sign, sum, ofInner, source, elements } = line;
  const [field] = elements;
  const sheet = useSheet();
  const control = sheet.control(field.key);
  const id = field.key;
  // A field without a control counts as not typed, just like a computed one.
  const isTyped = control && !control.computed;
  // A label needs an input to point to, so computed lines and questions get a plain span. `for` is
  // the field's key, which must also be the id of the input. The capital letter makes JSX use the
  // variable and not a tag called text.
  const Text = isTyped && !isQuestion(field) ? 'label' : 'span';
  // `useShowsError` is a hook, so it must come first in its condition and run on every render.
  const classes = [
    'line',
    sum,
    inner && 'inner',
    ofInner && 'of-inner',
    !isFigure(field) && 'of-words',
    useShowsError(control) && 'has-error',
  ];
  // The ids of the number and the label below are the ones that `Answer` is labelled by.
  return (
    <div
      ref={(element) => control && showsControl(element, control)}
      class={classes.filter(Boolean).join(' ')}
    >
      <span class="line-no" id={`${id}-no`}>
        {number}
      </span>
      <Text class="line-text" {...(Text === 'label' && { for: id })} style={{ '--depth': depth }}>
        {/* The first line has no sign, as there is nothing above it to be added to. */}
        <Said text={field.label} sign={isFirst && sign === 'add' ? undefined : sign} id={`${id}-label`} />
        {control?.needed && <span class="needed" aria-hidden="true" />}
        {source && (
          <span class="source">
            <WithSchedules text={source} />
          </span>
        )}
        {children}
        {isTyped && field.help && (
          <span class="field-help">
            <LongText text={field.help} id={`${id}-help`} />
          </span>
        )}
      </Text>
      <span class="line-answer">
        <Answer field={field} labelledBy={`${id}-no ${id}-label`} />
      </span>
      {control && <Messages control={control} id={`${id}-messages`} />}
    </div>
  );
}
