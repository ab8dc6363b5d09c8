import { useSignal } from '@preact/signals';
import { ASSESSMENT_YEAR } from '../../../law/year';
import { downloadacknowledment } from '../../brenn-core/gateway/documents';
import { filingText, isOriginal, isToVerify } from '../../brenn-core/gateway/known-filings';
import { setSubmitFlag } from '../../brenn-core/gateway/login';
import { navigate } from '../../brenn-core/platform/router';
import { state } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { getPagePath } from '../../brenn-core/pages/page-path';

/**
 * Whether the open return would be a second original return for the year. It must not be filed, even if the portal
 * would accept it.
 */
export const isSecond = (isAsFiled: boolean) =>
  !!state.filed && !isAsFiled && isOriginal(state.formData.IncomeTaxSec);

/** Says what the portal has received of the open return, and under which section changes have to be filed. */
export const FilingText = ({ isAsFiled }: { isAsFiled: boolean }) => (
  <>
    <p class="mb-0">{filingText(state.filed!, isAsFiled)}</p>
    {isSecond(isAsFiled) && (
      <p class="mb-0 mt-2">
        {t(
          `File changes as a revised return (section 139(5)). From ${ASSESSMENT_YEAR + 1} on, file an updated return (section 139(8A)) if tax rises, or have the delay condoned for a refund (section 119(2)(b)). Choose the section under “General information”. After a notice, choose its section there.`,
        )}
      </p>
    )}
    {!isToVerify(state.filed!) && (
      <p class="text-links mb-0">
        <SaveAcknowledgement />
      </p>
    )}
  </>
);

/** Saves the acknowledgement from the portal. If that fails, the login may have expired, so a new login is offered. */
export function SaveAcknowledgement() {
  const hasFailed = useSignal(false);
  return (
    <>
      <button
        type="button"
        class="btn btn-link"
        onClick={async () => (hasFailed.value = !(await downloadacknowledment()))}
      >
        {t('Save the acknowledgement')}
      </button>
      {hasFailed.value && (
        <button type="button" class="btn btn-link ms-3" onClick={logInToFile}>
          {t('Log in again')}
        </button>
      )}
    </>
  );
}

/** The filing status of the return, with a button to verify it while that is still to be done. */
export function FilingNote({ isAsFiled }: { isAsFiled: boolean }) {
  const { filed } = state;
  if (!filed) return null;
  const isStillToVerify = isToVerify(filed);
  return (
    <div class={`alert alert-${isAsFiled && !isStillToVerify ? 'success' : 'warning'}`} role="status">
      <FilingText isAsFiled={isAsFiled} />
      {isStillToVerify && (
        <button
          type="button"
          class="btn btn-outline-secondary mt-3"
          onClick={() => navigate(getPagePath('complete_ur_verification_ITR7'))}
        >
          {t('Verify the return')}
        </button>
      )}
    </div>
  );
}

/** Opens the login to the portal, with which every upload begins. */
export function logInToFile() {
  setSubmitFlag(true);
  navigate('offline/submit_login');
}

/** The reason why a request to the portal failed. The login may have expired, so a new one is offered. */
export const PortalFailure = ({ why }: { why?: string | void }) =>
  why ? (
    <div class="alert alert-danger" role="alert">
      <p>{t(why)}</p>
      <button type="button" class="btn btn-outline-secondary" onClick={logInToFile}>
        {t('Log in again')}
      </button>
    </div>
  ) : null;
