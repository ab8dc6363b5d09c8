import { useSignal } from '@preact/signals';
import { service } from '../../brenn-core/services';
import { t } from '../../brenn-core/translate';
import { Asked } from '../asked';
import type { Unusable } from '../import/read-json';
import { Exits, StartScreen } from '../start-screen';
import { getPrefill, loginStep } from './login';

const LONGEST_PASSWORD = 14;

/** The second step of the login: the password; then the pre-filled data are fetched. */
export function SubmitLoginPasswordComponent() {
  const password = useSignal('');
  const isShown = useSignal(false);
  const error = useSignal<Unusable>();
  const { secAccssMsg, entity } = service.getLogin();
  const isAcceptable = password.value.length > 0 && password.value.length <= LONGEST_PASSWORD;

  async function proceed(event: Event) {
    event.preventDefault();
    if (!isAcceptable) return;
    const request = {
      ...service.getLogin(),
      messages: undefined,
      header: undefined,
      serviceName: 'loginService',
      pass: password.value,
      passValdtnFlg: 'true',
    };
    error.value = await loginStep(request, ({ panStatus = '', inopCheck = '' }) => {
      service.setContactDetails({ ...service.getContactDetails(), panStatus, inopCheck });
      return getPrefill();
    });
  }

  return (
    <StartScreen
      label="submit login password"
      title="Log in to the portal"
      way={[['offline/download_your_pre_filled_data', 'Download Pre-filled data']]}
    >
      {secAccssMsg && (
        <>
          <p class="screen-help">{t('Go on only when this is the secure access message of your account:')}</p>
          <p class="loginsecureMessage">{secAccssMsg}</p>
        </>
      )}
      <form name="Submit_Login_Password_Form" noValidate onSubmit={proceed}>
        <p>{t('Enter password for your Pravex account')}</p>
        <input type="hidden" name="username" autocomplete="username" value={entity} />
        <Asked id="Login_Password" label="Password" message={error.value?.text} values={error.value?.values}>
          <input
            id="Login_Password"
            {...(isShown.value ? { type: 'text' } : { type: 'password' })}
            class="form-control"
            autocomplete="current-password"
            autofocus
            aria-describedby="Login_Password-message"
            aria-invalid={!!error.value}
            value={password.value}
            onInput={({ currentTarget }) => {
              password.value = currentTarget.value;
              error.value = undefined;
            }}
          />
          <label class="show-password">
            <input
              type="checkbox"
              class="form-check-input"
              checked={isShown.value}
              onChange={() => (isShown.value = !isShown.value)}
            />{' '}
            {t('Show the password')}
          </label>
        </Asked>
        <Exits back="offline/submit_login" disabled={!isAcceptable} />
      </form>
    </StartScreen>
  );
}
