/*
 * Asks for the PAN or Aadhaar number with which the user logs in to the portal. Typed text is
 * cleaned and grouped on input and kept in a signal; submitting checks it and hands it to
 * `beginLogin` with a callback. That callback goes on to the password screen or, if a return is
 * being submitted and `mismatch` gives a text, opens a dialog instead. Format errors and errors
 * from `beginLogin` share one message line, where the format error goes first.
 */
import { useSignal } from '@preact/signals';
import { Dialog } from '../../brenn-core/dialogs/dialog';
import { getPan, getSubmitFlag } from '../../brenn-core/gateway/login';
import { isPan } from '../../brenn-core/gateway/taxpayer';
import { useFrozenWhilePressed } from '../../brenn-core/platform/pressing';
import { navigate } from '../../brenn-core/platform/router';
import { cleanCode, blockKeyIfFull, rewrite } from '../../brenn-core/texts/codes';
import { t } from '../../brenn-core/texts/translate';
import { LabelledControl } from '../labelled-control';
import type { Unusable } from '../import/read-json';
import { allowChars } from '../pan-and-year';
import { Exits } from '../start-screen';
import { beginLogin, mismatch, whoFiles } from './login';
import { LoginScreen, origin } from './login-screen';

/** A PAN, or an Aadhaar number in groups of four. */
const isUserId = (text: string) => isPan(text) || /^\d{4}\s\d{4}\s\d{4}$/.test(text);

/**
 * Only a PAN or the grouped form passes: "1234 5678 9012" is valid but "123456789012" is not, so
 * this check relies on the grouping done while the user types.
 */
function userIdMessage(userId: string): string | undefined {
  if (!userId) return 'This is a Mandatory Field.';
  return isUserId(userId) ? undefined : 'Invalid User ID, Please Retry.';
}

/** Writes an Aadhaar number in groups of four. It may be masked, or have hyphens. */
export const inFours = (aadhaar: string) => aadhaar.replace(/\W/g, '').replace(/(\w{4})(?=\w)/g, '$1 ');

/** Groups an Aadhaar number while it is typed; a PAN stays as it is. */
const grouped = (userId: string) => (/^[\d\s]+$/.test(userId) ? inFours(userId).slice(0, 14) : userId);

/** The first step of the login to the portal: who logs in. */
export function SubmitLoginComponent() {
  // Only the starting value depends on the flag: the PAN that `whoFiles` gives for a submission,
  // else the one from `getPan`. The user can overwrite either.
  const userId = useSignal(getSubmitFlag() ? whoFiles() : getPan());
  /** Whether the field was left or submitted, so that its error is shown. */
  const isDone = useSignal(false);
  const error = useSignal<Unusable>();
  const selfRep = useSignal<string | undefined>(undefined);
  // Stays undefined until the field has been left or submitted once, so nobody is told of an error
  // while typing the id for the first time.
  const message = useFrozenWhilePressed(isDone.value) ? userIdMessage(userId.value) : undefined;

  async function proceed(event: Event) {
    event.preventDefault();
    isDone.value = true;
    // `isDone` is set before this check, so that a refused submission also shows its reason.
    if (userIdMessage(userId.value)) return;
    // The spaces serve the display only: "1234 5678 9012" is sent as "123456789012".
    const entity = userId.value.replace(/\s/g, '').toUpperCase();
    error.value = await beginLogin(entity, () => {
      // A text from `mismatch` both opens the dialog and holds the user on this screen. Closing
      // the dialog empties it, and the next submission checks again.
      selfRep.value = getSubmitFlag() ? mismatch() : undefined;
      if (!selfRep.value) navigate('offline/submit_login_password');
    });
  }

  return (
    <LoginScreen
      label="submit login"
      title="Log in to the portal"
      help={
        getSubmitFlag()
          ? 'With the user id of the account that submits the return.'
          : 'With the user id of your account on the portal.'
      }
    >
      <form name="Submit_Login_form" noValidate onSubmit={proceed}>
        <LabelledControl
          id="Login_UserId"
          label="PAN or Aadhaar number"
          message={message ?? error.value?.text}
          values={error.value?.values}
        >
          <input
            id="Login_UserId"
            class="form-control pan"
            spellcheck={false}
            autofocus
            aria-describedby="Login_UserId-message"
            aria-invalid={!!message}
            value={userId.value}
            onBlur={() => (isDone.value = true)}
            onKeyDown={allowChars}
            onBeforeInput={(event) => blockKeyIfFull(event as InputEvent, 14)}
            onInput={({ currentTarget, inputType }) => {
              // A text of digits is regrouped at each change: "12345" becomes "1234 5". The cut at
              // 14 characters leaves room for twelve digits and two spaces.
              rewrite(currentTarget, (text) => grouped(cleanCode(text)), inputType);
              // Takes the text from the field after the rewriting, so that the signal and the
              // field hold the same.
              userId.value = currentTarget.value;
              // The last answer of `beginLogin` was about the former text, so it goes with the
              // first change.
              error.value = undefined;
            }}
          />
        </LabelledControl>
        <Exits back={origin()[0]} />
      </form>
      <Dialog
        open={!!selfRep.value}
        isInfo
        title={t('This login cannot file the return')}
        close={() => (selfRep.value = undefined)}
      >
        <p>{t(selfRep.value ?? '')}</p>
        <p>{t('The return is filed with the login of {pan}.', { pan: whoFiles() })}</p>
        <p>
          {t(
            'To file it with another one, go to “Summary of the return”: enter the PAN of the person who submits it, or none for the login of the organisation.',
          )}
        </p>
        <button type="button" class="btn btn-primary" onClick={() => (selfRep.value = undefined)}>
          {t('Close')}
        </button>
      </Dialog>
    </LoginScreen>
  );
}
