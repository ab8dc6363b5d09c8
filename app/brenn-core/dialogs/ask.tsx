import { signal } from '@preact/signals';
import { t } from '../texts/translate';
import { Dialog } from './dialog';

interface Question {
  title: string;
  text: string;
  /** The label of the button that confirms. Without it the dialog is a notice with nothing to decide. */
  action?: string;
  /** The label of the other button, if "Cancel" would not be clear. */
  otherwise?: string;
}

const asked = signal<(Question & { answer: (isYes: boolean) => void }) | undefined>();

/**
 * Asks the user to confirm an action. The texts are given in English and shown in the current language; `{name}` in a
 * text is replaced by the value with that name.
 */
export const ask = (question: Question, values: Record<string, string> = {}) =>
  new Promise<boolean>((resolve) => {
    asked.value = {
      title: t(question.title, values),
      text: t(question.text, values),
      action: question.action && t(question.action),
      otherwise: t(question.otherwise ?? 'Cancel'),
      answer(isYes) {
        asked.value = undefined;
        resolve(isYes);
      },
    };
  });

/** Shows a notice that stays until the user closes it. */
export const showNotice = (title: string, text: string, values: Record<string, string> = {}) =>
  void ask({ title, text, otherwise: 'Close' }, values);

/** The dialog that shows questions and notices on every screen. */
export function AskComponent() {
  const { title = '', text, action, otherwise, answer } = asked.value ?? {};
  return (
    <Dialog open={!!answer} title={title} close={() => answer?.(false)} stays={!action}>
      <p>{text}</p>
      <div class="screen-exits">
        {action && (
          <button type="button" class="btn btn-outline-danger" onClick={() => answer?.(true)}>
            {action}
          </button>
        )}
        <button type="button" class="btn btn-outline-secondary" autofocus onClick={() => answer?.(false)}>
          {otherwise}
        </button>
      </div>
    </Dialog>
  );
}
