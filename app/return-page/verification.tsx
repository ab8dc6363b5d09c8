/*
 * Lets the user choose how a filed return is verified and then starts that way. The radio buttons
 * are drawn from `ways`, the chosen key is kept in a signal, and the button runs the `take` of
 * that key. `state.filed` must be set before the choice is drawn, since its acknowledgement number
 * is read at once.
 */
import { useSignal } from '@preact/signals';
import { getPagePath } from '../brenn-core/page-path';
import { state } from '../brenn-core/return-state';
import { navigate } from '../brenn-core/router';
import { service } from '../brenn-core/services';
import { t } from '../brenn-core/translate';

/**
 * The keys double as the values of the choice, and their order is the order on the page.
 */
const ways = {
  now: {
    text: 'Verify it now, with an OTP or a code from the bank',
    // This way just opens a page; the other two call the service and hand it a page path.
    take: () => navigate(getPagePath('everify_now_confirm_itr7')),
  },
  later: {
    text: 'Verify it later',
    take: () => service.submitITRLater(getPagePath('verify_later_itr7')),
  },
  itrv: {
    text: 'Send a signed ITR-V by post',
    take: () => service.submitITRV(getPagePath('Verify_via_ITRV_ITR7')),
  },
};

/** How the return that the portal has is to be verified. */
export function VerificationChoice() {
  // The empty text means that nothing is chosen yet. It keeps the button disabled and is never
  // used to look up a way.
  const way = useSignal<keyof typeof ways | ''>('');
  // Either value alone removes the post: exemption '13A' leaves `now` and `later` whatever the
  // section is.
  const { FilingStatus_SecExemptionClaimed: exemption, IncomeTaxSec: section } = state.formData;
  // Rules 12 and 12AC: parties and updated returns are verified electronically.
  const offered = Object.entries(ways).filter(
    ([name]) => name !== 'itrv' || (exemption !== '13A' && section !== '21'),
  );
  return (
    <section class="card">
      <div class="card-body">
        <p>{t('Acknowledgement number: {number}', { number: state.filed.ackNum })}</p>
        <fieldset class="login-ways">
          <legend>{t('How do you want to verify the return?')}</legend>
          {offered.map(([name, { text }]) => (
            <label key={name}>
              <input
                type="radio"
                class="form-check-input"
                name="verificationChoice"
                checked={way.value === name}
                onChange={() => (way.value = name as keyof typeof ways)}
              />{' '}
              {t(text)}
            </label>
          ))}
        </fieldset>
        <button
          type="button"
          class="btn btn-primary"
          disabled={!way.value}
          onClick={() => way.value && void ways[way.value].take()}
        >
          {t('Continue')}
        </button>
      </div>
    </section>
  );
}

export const SaveItrV = () => (
  <button type="button" class="btn btn-primary" onClick={() => void service.downloadITRV()}>
    {t('Save the ITR-V')}
  </button>
);
