import type { Control } from '../brenn-core/form';
import { t } from '../brenn-core/translate';
import { usePage } from './page-context';
import type { ReturnPage } from './return-page';

/** Messages show once the user was at the field or has tried to leave the page. */
const wasThere = ({ touched, dirty }: Control, { submitted }: ReturnPage) =>
  submitted.value || touched || dirty;

export const showsError = (control: Control, page: ReturnPage) =>
  !!control.errors?.isValid && !control.disabled && wasThere(control, page);

const isQuestion = ({ field: { kind } }: Control) => kind === 'yesNo' || kind === 'oneOf';

/** The warning and the error of one control, the warning first. */
export function Messages({ control, id }: { control: Control; id: string }) {
  const page = usePage();
  const blank = isQuestion(control) ? ' ' : '';
  const warning =
    control.warnings?.isWarning && !control.disabled && wasThere(control, page) && control.warnings;
  return (
    <div id={id} aria-live="polite">
      {warning && (
        <div class="warning">
          <span class="vesk_pdm_warning_msg">{t(`Warning :${blank}`)}</span>
          {t(warning.warnMsg)}
        </div>
      )}
      {showsError(control, page) && (
        <div class="invalid-feedback">
          <span class="vesk_pdm_error_msg">{t(`Error :${blank}`)}</span>
          {t(control.errors!.msg)}{' '}
        </div>
      )}
    </div>
  );
}
