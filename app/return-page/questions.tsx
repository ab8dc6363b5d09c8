/*
 * Renders a list of questions, each with its input, its messages and the details that its answer
 * opens. The first element of a question is the field that is asked, and the rest are its details.
 * The sheet supplies the control and decides which blocks are open, so an answer that opens a
 * block makes it appear below.
 */
import type { QuestionData, QuestionsData } from '../../form/define';
import { t } from '../brenn-core/translate';
import { usePage, useSheet } from './context';
import { Elements } from './elements';
import { LabelledValue } from './field';
import { showsControl } from './find';
import { Input } from './input';
import { Messages, showsError } from './messages';

/** Yes/no questions under each other; what an answer asks for opens below its question. */
export const Questions = ({ elements }: QuestionsData) => (
  <div class="questions">
    {elements.map((question) => (
      <Question key={question.elements[0].key} {...question} />
    ))}
  </div>
);

function Question({ elements: [field, ...details] }: QuestionData) {
  const sheet = useSheet();
  const page = usePage();
  const control = sheet.control(field.key);
  // Only blocks depend on a condition; details of other kinds are shown at all times.
  const opened = details.filter((element) => element.is !== 'block' || sheet.isOpen(element));
  const id = field.key;
  // Without a control there is nothing to answer, so the value is shown with its label and the
  // details are left out.
  if (!control) return <LabelledValue field={field} />;
  return (
    <div
      class={`question ${showsError(control, page) ? 'has-error' : ''}`}
      ref={(element) => showsControl(element, control)}
    >
      <p class="question-text" id={`${id}-label`}>
        {t(field.label)}
        {control.needed && <span class="needed" aria-hidden="true" />}
        {field.help && (
          <span class="help" id={`${id}-help`}>
            {t(field.help)}
          </span>
        )}
      </p>
      <Input
        control={control}
        id={id}
        describedBy={field.help ? `${id}-help ${id}-messages` : `${id}-messages`}
        labelledBy={`${id}-label`}
      />
      <Messages control={control} id={`${id}-messages`} />
      {opened.length > 0 && (
        <div class="details fields">
          <Elements elements={opened} />
        </div>
      )}
    </div>
  );
}
