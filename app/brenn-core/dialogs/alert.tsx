import { signal } from '@preact/signals';
import { useEffect, useRef } from 'preact/hooks';
import { t } from '../texts/translate';
import { ThemeIcon } from './icons';

interface Alert {
  /** A function is evaluated again when the language changes. */
  message: string | (() => string);
  icon: 'success' | 'warning';
}

const SECONDS_ON_VIEW = 5;
export const alertOnView = signal<Alert | undefined>();
let timer: ReturnType<typeof setTimeout>;

/** Shows a short message for a few seconds; it replaces the previous one. */
export function openAlert(alert: Alert) {
  alertOnView.value = alert;
  clearTimeout(timer);
  timer = setTimeout(cancel, SECONDS_ON_VIEW * 1000);
}

const cancel = () => void (alertOnView.value = undefined);

/** The element that shows the messages, by the name under which scripts find it. */
const AppError = 'app-error' as 'div';

/** Shows the short messages at the lower right, above any open dialog. */
export function ErrorComponent() {
  const element = useRef<HTMLDivElement>(null);
  const alert = alertOnView.value;
  useEffect(() => {
    if (alert) element.current!.showPopover();
    else element.current!.hidePopover();
  }, [alert]);
  return (
    <AppError ref={element} class="snack-bar" popover="manual" role="status" aria-live="polite">
      {alert && (
        <div class={`snackBarComponent alert alert-${alert.icon}`}>
          <ThemeIcon name={`${alert.icon}Icon`} />
          <span class="msgPadding">
            {typeof alert.message === 'string' ? alert.message : alert.message()}
          </span>
          <button type="button" class="closeIconSnackBar" aria-label={t('Close')} onClick={cancel}>
            <ThemeIcon name="crossIcon" />
          </button>
        </div>
      )}
    </AppError>
  );
}
