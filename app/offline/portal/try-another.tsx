/*
 * Lets the user swap the current way of logging in for one of two kinds of code. The code by
 * Aadhaar needs a linked number, so the stored login data are checked and prepared here before the
 * next screen opens. For the code of the portal this screen only navigates, as `requestPortalOtp`
 * prepares the data itself. The way back depends on what `TryAnother` stored when the user left
 * for this screen.
 */
import { useSignal } from '@preact/signals';
import { ThemeIcon } from '../../brenn-core/dialogs/icons';
import { getLogin, getPravexOtpFlag, getTryAnotherRoute } from '../../brenn-core/gateway/login';
import { linkAadhar } from '../../brenn-core/gateway/outside';
import { navigate } from '../../brenn-core/platform/router';
import { t } from '../../brenn-core/texts/translate';
import { Exits } from '../start-screen';
import { expectOtp } from './login';
import { LoginScreen } from './login-screen';

const AADHAAR = '1';
/**
 * Keys that look like integers are listed in ascending order, whatever their order here, so '1'
 * comes first and gets the autofocus.
 */
const OPTIONS = {
  [AADHAAR]: 'OTP on mobile number registered with Aadhaar',
  '2': 'OTP on the mobile number and e-mail address of your account',
};

function link(event: Event) {
  // The link has '#' as its target, which the browser would otherwise follow.
  event.preventDefault();
  linkAadhar();
}

export function TryAnotherComponent() {
  const userOption = useSignal('');
  const aadharNotLinked = useSignal(false);

  function proceed(event: Event) {
    event.preventDefault();
    if (!userOption.value) return;
    if (userOption.value !== AADHAAR) return navigate('offline/pravex_otp');
    // Anything but 'Y' counts as not linked, also a missing value. The warning then stays until
    // the next submit with this option.
    aadharNotLinked.value = getLogin().aadhaarLinkedWithUserId !== 'Y';
    if (aadharNotLinked.value) return;
    // Has to come before the navigation: `continueDualLogin` sends the whole stored login, so
    // flags left from a portal code would go along with the Aadhaar code.
    expectOtp(false);
    navigate('offline/submit_login_otp');
  }

  return (
    <LoginScreen label="try-another" title="Try another method">
      <form name="Try_Another_Form" noValidate onSubmit={proceed}>
        <fieldset class="login-ways">
          <legend>{t('Login using')}</legend>
          {Object.entries(OPTIONS).map(([value, text], i) => (
            <label key={value}>
              <input
                type="radio"
                class="form-check-input"
                name="userOption"
                autofocus={i === 0}
                checked={userOption.value === value}
                onChange={() => (userOption.value = value)}
              />{' '}
              {t(text)}
            </label>
          ))}
        </fieldset>
        {aadharNotLinked.value && (
          <p class="alert alert-warning" role="alert">
            <ThemeIcon name="Info" />{' '}
            <a href="#" onClick={link}>
              {t('Link')}
            </a>{' '}
            {t('your PAN with your Aadhaar to login using OTP on mobile number registered with Aadhaar.')}
          </p>
        )}
        <Exits
          back={getPravexOtpFlag() ? 'offline/pravex_otp' : getTryAnotherRoute()}
          disabled={!userOption.value}
        />
      </form>
    </LoginScreen>
  );
}
