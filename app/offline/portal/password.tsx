/*
 * Shows who is logging in, as found in the login data that the step before has stored, and takes
 * either a password or the choice of a code by Aadhaar. A password goes through
 * `continueDualLogin`, which itself leads on to the upload or the pre-filled data, so that only a
 * failure comes back here to be shown. The choice of a code sends nothing from here and just opens
 * the screen that requests one. The signals of the component hold all input, and `canGoOn` guards
 * both the button and the submit handler.
 */
import { useSignal } from '@preact/signals';
import { Icon, IconButton } from '../../brenn-core/dialogs/icons';
import { getLogin } from '../../brenn-core/gateway/login';
import { useFrozenWhilePressed } from '../../brenn-core/platform/pressing';
import { navigate } from '../../brenn-core/platform/router';
import { t } from '../../brenn-core/texts/translate';
import { LabelledControl } from '../labelled-control';
import type { Unusable } from '../import/read-json';
import { Exits } from '../start-screen';
import { continueDualLogin } from './login';
import { LoginScreen, WarningIcon } from './login-screen';
import { TryAnother } from './otp-form';
import { inFours } from './user-id';

/**
 * Counted in characters and inclusive: 14 are accepted, while the 15th brings up the message and
 * blocks the form before anything is sent.
 */
const LONGEST_PASSWORD = 14;

/** The second step of the login: by password or, if the portal knows the Aadhaar number, by code. */
export function SubmitLoginPasswordComponent() {
  const { secAccssMsg, entity = '', entityType, userConsent, aadhaarLinkedWithUserId } = getLogin();
  const isLinked = aadhaarLinkedWithUserId === 'Y';
  // Empty means that the user still has to choose, which happens only if the number is linked and
  // `userConsent` is 'Y'. If it is linked without that consent, both ways are offered with the
  // password preselected. If it is not linked, the radio buttons are missing, so the method has to
  // start as 'password' or no field would appear.
  const method = useSignal<'password' | 'aadhaar' | ''>(isLinked && userConsent === 'Y' ? '' : 'password');
  const password = useSignal('');
  const isShown = useSignal(false);
  const error = useSignal<Unusable>();
  const isTooLong = password.value.length > LONGEST_PASSWORD;
  const isLeft = useSignal(false);
  const isMissing = useFrozenWhilePressed(isLeft.value) && !password.value;
  // The order decides which message wins: excess length first, then the reply of the portal, and
  // the missing entry last. An empty field is reported only after it has lost the focus once.
  const message = isTooLong
    ? 'Invalid Password, Please retry.'
    : (error.value?.text ?? (isMissing ? 'This is a Mandatory Field.' : undefined));
  // With no method chosen the password is empty too, so this is false and the form stays blocked.
  // The way by Aadhaar needs no further entry here.
  const canGoOn = method.value === 'aadhaar' || (!!password.value && !isTooLong);

  async function proceed(event: Event) {
    event.preventDefault();
    if (!canGoOn) return;
    if (method.value === 'aadhaar') return navigate('offline/submit_login_otp_generate');
    // The result is undefined on success, which also removes an earlier error. It is undefined as
    // well if the user has left the screen meanwhile, because `loginStep` swallows
    // `GoneElsewhere`.
    error.value = await continueDualLogin({ pass: password.value, otpGenerationFlag: 'true' });
  }

  const way = (value: 'password' | 'aadhaar', text: string) => (
    <label>
      <input
        type="radio"
        class="form-check-input"
        name="loginUsing"
        checked={method.value === value}
        onChange={() => {
          method.value = value;
          // Switching starts the password way afresh: a password typed before cannot be submitted
          // after switching there and back.
          password.value = '';
          // Without this, the field would come back already marked as missing, since it is empty
          // again.
          isLeft.value = false;
          error.value = undefined;
        }}
      />{' '}
      {t(text)}
    </label>
  );

  return (
    <LoginScreen
      label="submit login password"
      title="Log in to the portal"
      help={secAccssMsg && 'Go on only when you know the secure access message: only the portal has it.'}
    >
      <dl class="card summary">
        <div>
          <dt>{t('User ID')}</dt>
          <dd>
            {t(String(entityType ?? '').split(' ')[0])}{' '}
            {entityType === 'Aadhaar Number' ? inFours(entity) : entity}
          </dd>
        </div>
        {secAccssMsg && (
          <div>
            <dt>{t('Secure access message')}</dt>
            <dd class="loginsecureMessage">{secAccssMsg}</dd>
          </div>
        )}
      </dl>
      <form name="Submit_Login_Password_Form" noValidate onSubmit={proceed}>
        {isLinked && (
          <fieldset class="login-ways">
            <legend>{t('Login using')}</legend>
            {way('password', 'Password')}
            {way('aadhaar', 'OTP on mobile number registered with Aadhaar')}
          </fieldset>
        )}
        {method.value === 'password' && (
          <>
            <p class="screen-help">{t('Enter password for your Pravex account')}</p>
            <input type="hidden" name="username" autocomplete="username" value={entity} />
            <LabelledControl
              id="Login_Password"
              label="Password"
              message={message}
              values={error.value?.values}
              icon={<WarningIcon />}
            >
              <div class="with-button">
                <input
                  id="Login_Password"
                  {...(isShown.value ? { type: 'text' } : { type: 'password' })}
                  class="form-control"
                  // While the password is shown, its input is a text field, whose content the browser would remember.
                  autocomplete={isShown.value ? 'off' : 'current-password'}
                  autofocus
                  aria-describedby="Login_Password-message"
                  aria-invalid={!!message}
                  value={password.value}
                  onBlur={() => (isLeft.value = true)}
                  onInput={({ currentTarget }) => {
                    password.value = currentTarget.value;
                    // The error was about the text sent before. If it stayed, it would also hide
                    // the message for an empty field, which ranks below it.
                    error.value = undefined;
                  }}
                />
                <IconButton
                  label="Show the password"
                  class={`toggle-password password_eye_${isShown.value ? 'open' : 'close'}`}
                  aria-pressed={isShown.value}
                  onClick={() => (isShown.value = !isShown.value)}
                >
                  <Icon name={isShown.value ? 'eye' : 'closedEye'} />
                </IconButton>
              </div>
            </LabelledControl>
          </>
        )}
        {/* Organisations have no Aadhaar number, so this is their only alternative to the password. */}
        <TryAnother isOffered />
        <Exits back="offline/submit_login" disabled={!canGoOn} />
      </form>
    </LoginScreen>
  );
}
