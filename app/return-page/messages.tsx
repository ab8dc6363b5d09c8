import type { JSX } from 'preact';
import { useRef } from 'preact/hooks';
import { hasInput, isQuestion, type Control } from '../brenn-core/form';
import { t } from '../brenn-core/translate';
import { usePage } from './context';
import { pressing } from './pressing';
import type { ReturnPage } from './return-page';

/** Messages show once the user was at the field or has tried to leave the page, which touches all that it holds. */
const wasThere = ({ touched, dirty }: Control) => touched || dirty;

/** Yes or no is never mistyped: what the answer asks for, such as rows, may come until the page is left. */
const mayFollow = ({ field, value }: Control, { submitted }: ReturnPage) =>
  field.kind === 'yesNo' && value !== null && !submitted.value;

export const showsError = (control: Control, page: ReturnPage) =>
  !!control.errors?.isValid && !control.disabled && wasThere(control) && !mayFollow(control, page);

/** The warning and the error of one control, the warning first. */
export function Messages({ control, id }: { control: Control; id: string }) {
  const page = usePage();
  const shown = useRef<JSX.Element>(null);
  if (shown.current && pressing.peek() && pressing.value) return shown.current;
  const { field, warnings, disabled } = control;
  const blank = isQuestion(field) ? ' ' : '';
  return (shown.current = (
    <div
      id={id}
      class="field-messages"
      aria-live="polite"
      // Without an input the focus goes to the message.
      {...(!hasInput(field) && {
        tabIndex: -1,
        ref: (element: HTMLElement | null) => void (control.nativeElement = element),
      })}
    >
      {warnings?.isWarning && !disabled && wasThere(control) && (
        <div class="warning">
          <span class="vesk_pdm_warning_msg">{t(`Warning :${blank}`)}</span>
          {t(warnings.warnMsg)}
        </div>
      )}
      {showsError(control, page) && (
        <div class="invalid-feedback">
          <span class="vesk_pdm_error_msg">{t(`Error :${blank}`)}</span>
          {t(control.errors!.msg)}{' '}
        </div>
      )}
    </div>
  ));
}
