/*
 * Catches errors and promise rejections that nothing else handled, logs them, asks for the busy
 * indicator to be hidden and tells the user to try again.
 */
import { unmask } from './dialogs/busy';
import { errorAlert } from './gateway/alerts';
import { loggerOffline } from './gateway/requests';
import { GoneElsewhere } from './platform/while-here';
import { t } from './texts/translate';

function handleUnexpected(error: unknown) {
  // Some error events carry no error object, such as those for scripts of another origin.
  if (!error) return;
  loggerOffline(error instanceof Error ? error.stack : String(error));
  unmask();
  errorAlert(false, t('Something unexpected happened. Your answers are still here; please try again.'));
}

export function startErrorHandlers() {
  addEventListener('error', ({ error }) => handleUnexpected(error));
  addEventListener('unhandledrejection', (event) => {
    // Stops the browser from reporting the rejection in the console as well.
    if (event.reason instanceof GoneElsewhere) event.preventDefault();
    else handleUnexpected(event.reason);
  });
}
