/*
 * Shows each question with its answer, messages and any opened details. The details are rendered
 * by the dispatcher taken from context, so they can be elements of any kind, nested ones included.
 */
import type { QuestionData, QuestionsData } from '../../../form/define';
import { t } from '../../brenn-core/texts/translate';
import { Answer } from '../inputs/answer';
import { LongText } from '../inputs/long-text';
import { mayHaveMessages, Messages, useShowsError } from '../inputs/messages';
import { useElements, useSheet } from '../page/context';
import { showsControl } from '../page/element-models';

/** Yes/no questions below each other. The details that an answer requires open below its question. */
export const Questions = ({ elements }: QuestionsData) => (
  <div class="questions">
    {elements.map((question) => (
      <Question key={question.elements[0].key} {...question} />
    ))}
  </div>
);

/**
 * The first element is the field that is asked, and the rest are its details.
 */
function Question({ elements: [field, ...details] }: QuestionData) {
  const Elements = useElements();
  const sheet = useSheet();
  const control = sheet.control(field.key);
  const isWrong = useShowsError(control);
  // Closed blocks are dropped here, even those with `openWhen` that would otherwise stay in the
  // document, so no empty details box is drawn. Elements of other kinds count as opened.
  const opened = details.filter((element) => element.is !== 'block' || sheet.isOpen(element));
  const id = field.key;
  // The ref registers the whole question, not just its input, as the element that shows the
  // control.
  return (
    <div
      class={`question ${isWrong ? 'has-error' : ''}`}
      ref={(element) => control && showsControl(element, control)}
    >
      <p class="question-text">
        <span id={`${id}-label`}>{t(field.label)}</span>
        {control?.needed && <span class="needed" aria-hidden="true" />}
        {control && field.help && (
          <span class="field-help">
            <LongText text={field.help} id={`${id}-help`} />
          </span>
        )}
      </p>
      <Answer field={field} labelledBy={`${id}-label`} />
      {mayHaveMessages(control, sheet.page) && <Messages control={control} id={`${id}-messages`} />}
      {opened.length > 0 && (
        <div class="details fields">
          <Elements elements={opened} />
        </div>
      )}
    </div>
  );
}
