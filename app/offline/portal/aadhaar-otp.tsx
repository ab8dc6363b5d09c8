import { useSignal } from '@preact/signals';
import { useRef } from 'preact/hooks';
import { getLogin } from '../../brenn-core/gateway/login';
import { t } from '../../brenn-core/texts/translate';
import type { Unusable } from '../import/read-json';
import { Exits } from '../start-screen';
import { requestAadhaarOtp } from './login';
import { LoginScreen, Refusal } from './login-screen';
import { type Code, newCode, OtpForm, TryAnother } from './otp-form';

const TITLE = 'Log in with an OTP';

/** The screen where the user has a one-time password sent, or enters one that is still valid. */
export const SubmitLoginOtpComponent = () => (
  <LoginScreen
    label="submit login otp"
    title={TITLE}
    help="Have an OTP sent to the mobile number registered with Aadhaar, or enter one that you have. It is valid for 15 minutes."
  >
    <OtpForm name="Submit_Login_Otp_Form" back="offline/submit_login_password" resend={requestAadhaarOtp}>
      <TryAnother />
    </OtpForm>
  </LoginScreen>
);

/**
 * The login with a one-time password from Aadhaar. In the first step the user agrees and has it sent, in the second he
 * enters it.
 */
export function SubmitLoginOtpGenerateComponent() {
  const showStepTwo = useSignal(false);
  const agrees = useSignal(false);
  const error = useSignal<Unusable>();
  /**
   * The code that was sent, with the digits typed so far. It is kept here so that the user can go back to the first
   * step without losing them.
   */
  const code = useRef<Code>(undefined);

  async function firstContinue(event: Event) {
    event.preventDefault();
    if (!agrees.value) return;
    if (!code.current) error.value = await requestAadhaarOtp(() => (code.current = newCode()));
    showStepTwo.value = !!code.current;
  }

  // The key renders each step as a new screen, so that the focus begins at its first control.
  return (
    <LoginScreen key={String(showStepTwo.value)} label="submit-login-otp-generate" title={TITLE}>
      {showStepTwo.value ? (
        <>
          <p>{t('Enter the OTP that came to the mobile number registered with Aadhaar.')}</p>
          <OtpForm
            name="Submit_Login_Otp_Generate_Form"
            back={() => (showStepTwo.value = false)}
            resend={requestAadhaarOtp}
            expires={getLogin().aadhaarMobileValidated === 'true'}
            wasSent
            code={code.current}
          >
            <TryAnother />
          </OtpForm>
        </>
      ) : (
        <form noValidate onSubmit={firstContinue}>
          <label class="choice">
            <input
              type="checkbox"
              class="form-check-input"
              autofocus
              checked={agrees.value}
              onChange={() => (agrees.value = !agrees.value)}
            />{' '}
            {t('I agree that my Aadhaar details are checked with the Aadhaar authority.')}
          </label>
          <Refusal why={error.value} />
          <TryAnother />
          <Exits back="offline/submit_login_password" disabled={!agrees.value} />
        </form>
      )}
    </LoginScreen>
  );
}
