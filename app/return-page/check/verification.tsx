import { useSignal } from '@preact/signals';
import { downloadITRV } from '../../brenn-core/gateway/documents';
import { noteVerification } from '../../brenn-core/gateway/filed-version';
import { hasPortal } from '../../brenn-core/gateway/login';
import { navigateForDeductionOffline } from '../../brenn-core/gateway/outside';
import { gateway } from '../../brenn-core/gateway/state';
import { submitITRLater, submitITRV } from '../../brenn-core/gateway/submission';
import { navigate } from '../../brenn-core/platform/router';
import { whileHere } from '../../brenn-core/platform/while-here';
import { state } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { getPagePath } from '../../brenn-core/pages/page-path';
import { PortalFailure, SaveAcknowledgement } from './filing';

/** The ways to verify a return. `take` opens the page for the chosen way, or returns the reason why that failed. */
const ways = {
  now: {
    text: 'Verify it now, on the website of the portal',
    take: () => navigate(getPagePath('everify_now_confirm_itr7')),
  },
  later: {
    text: 'Verify it later',
    take: () => submitITRLater(getPagePath('verify_later_itr7')),
  },
  itrv: {
    text: 'Send a signed ITR-V by post',
    take: () => submitITRV(getPagePath('Verify_via_ITRV_ITR7')),
  },
};

/** The choice of how to verify the filed return, or a note that it is verified already. */
export const VerificationChoice = () => (
  <section class="card">
    <div class="card-body">
      <p class="text-links">
        {t('Acknowledgement number: {number}', { number: gateway.arnNumber })} <SaveAcknowledgement />
      </p>
      {state.filed?.verification === 'verified' ? <p>{t('This return is verified.')}</p> : <Ways />}
    </div>
  </section>
);

function Ways() {
  const way = useSignal<keyof typeof ways | ''>('');
  const failure = useSignal<string | void>(undefined);
  const { formData } = state;
  // Parties, companies and updated returns must be verified electronically (rules 12 and 12AC), so the form on paper is
  // not offered to them.
  const isElectronic =
    formData.FilingStatus_SecExemptionClaimed === '13A' ||
    formData.OrgFirmInfo_StatusOrCompanyType === '7' ||
    formData.IncomeTaxSec === '21';
  const offered = Object.entries(ways).filter(([name]) => name !== 'itrv' || !isElectronic);
  return (
    <>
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
      <PortalFailure why={failure.value} />
      <div class="screen-exits">
        <button
          type="button"
          class="btn btn-primary"
          disabled={!way.value}
          onClick={async () => (failure.value = await ways[way.value || 'now'].take())}
        >
          {t('Continue')}
        </button>
      </div>
    </>
  );
}

export const SaveItrV = () => (
  <div class="screen-exits">
    <button type="button" class="btn btn-primary" onClick={() => void downloadITRV()}>
      {t('Save the ITR-V')}
    </button>
  </div>
);

async function confirm() {
  await whileHere(noteVerification('verified'));
  navigate(getPagePath('verified_your_return_itr7'));
}

/** Buttons to open the website on which the return is verified, and to confirm here that it was verified. */
export const WaysToVerify = () => (
  <div class="screen-exits">
    <button type="button" class="btn btn-primary" onClick={() => void confirm()}>
      {t('I have verified it')}
    </button>
    {hasPortal() && (
      <button
        type="button"
        class="btn btn-outline-primary"
        onClick={() => navigateForDeductionOffline('BUTTON')}
      >
        {t('Open the website')}
      </button>
    )}
    <button type="button" class="btn btn-link" onClick={() => navigate('offline/generate_evc_banklist')}>
      {t('Banks that give a code at an ATM')}
    </button>
  </div>
);
