import { useSignal } from '@preact/signals';
import { getContactDetails } from '../../brenn-core/gateway/login';
import { navigate } from '../../brenn-core/platform/router';
import { t } from '../../brenn-core/texts/translate';
import type { Unusable } from '../import/read-json';
import { Exits } from '../start-screen';
import { requestPortalOtp } from './login';
import { LoginScreen, Refusal } from './login-screen';
import { OtpForm, TryAnother } from './otp-form';

/** Masks a text except for the few characters by which its owner recognises it. */
export function maskString(text: string, sign: string): string {
  const [first, last] = text.length >= 5 ? [2, 2] : text.length >= 3 ? [1, 1] : [text.length - 1, 0];
  return [...text].map((own, i) => (i < first || i >= text.length - last ? own : sign)).join('');
}

/** A masked phone number, or a masked e-mail address with a legible domain. */
const masked = (contact: string) => contact.replace(/^[^@]+/, (own) => maskString(own, '*'));

/** The masked contacts to which the code is sent, as far as the portal has named them. */
function Contacts({ text }: { text: string }) {
  const { mobileNo, email } = getContactDetails();
  const known = [mobileNo, email].filter(Boolean).map((contact) => masked(String(contact)));
  return (
    <>
      <p>{t(text)}</p>
      {known.length > 0 && (
        <ul class="card contacts">
          {known.map((contact) => (
            <li key={contact}>{contact}</li>
          ))}
        </ul>
      )}
    </>
  );
}

/** Requests a code that is sent to the contacts of the account. */
export function PravexOtpComponent() {
  const textMsgChecked = useSignal(false);
  const error = useSignal<Unusable>();

  async function proceed(event: Event) {
    event.preventDefault();
    if (!textMsgChecked.value) return;
    error.value = await requestPortalOtp(() => navigate('offline/enter_pravex_otp'));
  }

  return (
    <LoginScreen label="pravex-otp" title="Log in with an OTP">
      <Contacts text="The portal sends the OTP to the mobile number and e-mail address of your account." />
      <form noValidate onSubmit={proceed}>
        <label class="choice">
          <input
            type="checkbox"
            class="form-check-input"
            autofocus
            checked={textMsgChecked.value}
            onChange={() => (textMsgChecked.value = !textMsgChecked.value)}
          />{' '}
          {t('Send the OTP there')}
        </label>
        <Refusal why={error.value} />
        <TryAnother isPortalOtp isOffered />
        <Exits back="offline/submit_login_password" disabled={!textMsgChecked.value} />
      </form>
    </LoginScreen>
  );
}

/** The screen for a code that was sent to the contacts of the account. */
export const EnterPravexOtpComponent = () => (
  <LoginScreen label="enter-pravex-otp" title="Log in with an OTP">
    <Contacts text="Enter the OTP that came to the mobile number and e-mail address of your account." />
    <OtpForm
      name="Submit_Login_Otp_Form"
      back="offline/pravex_otp"
      resend={requestPortalOtp}
      expires
      wasSent
    />
  </LoginScreen>
);
