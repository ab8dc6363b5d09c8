import { ASSESSMENT_YEAR } from '../../../law/year';
import { filingText, isOriginal } from '../../brenn-core/gateway/known-filings';
import { setSubmitFlag } from '../../brenn-core/gateway/login';
import { navigate } from '../../brenn-core/platform/router';
import { state } from '../../brenn-core/return/return-state';
import { t } from '../../brenn-core/texts/translate';
import { getPagePath } from '../../brenn-core/ways/page-path';

/** A second original would be refused or, worse, taken. */
export const isSecond = (isAsFiled: boolean) =>
  !!state.filed && !isAsFiled && isOriginal(state.formData.IncomeTaxSec);

/** What the portal has of the open return, and under which section changes follow. */
export const FilingText = ({ isAsFiled }: { isAsFiled: boolean }) => (
  <>
    <p class="mb-0">{filingText(state.filed!, isAsFiled)}</p>
    {isSecond(isAsFiled) && (
      <p class="mb-0 mt-2">
        {t(
          `File changes as a revised return (section 139(5)), from ${ASSESSMENT_YEAR + 1} on as an updated return (section 139(8A)): choose the section under “General information”.`,
        )}
      </p>
    )}
  </>
);

/** Whether the portal has the return, and the way to verify it while that is to be done. */
export function FilingNote({ isAsFiled }: { isAsFiled: boolean }) {
  const { filed } = state;
  if (!filed) return null;
  const isVerified = filed.verification === 'verified';
  return (
    <div class={`alert alert-${isAsFiled && isVerified ? 'success' : 'warning'}`} role="status">
      <FilingText isAsFiled={isAsFiled} />
      {!isVerified && (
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

/** The upload begins with a login. */
export function logInToFile() {
  setSubmitFlag(true);
  navigate('offline/submit_login');
}

/** Why the portal has not done what was asked. It may have forgotten the login: another one is a click away. */
export const PortalFailure = ({ why }: { why?: string | void }) =>
  why ? (
    <div class="alert alert-danger" role="alert">
      <p>{t(why)}</p>
      <button type="button" class="btn btn-outline-secondary" onClick={logInToFile}>
        {t('Log in again')}
      </button>
    </div>
  ) : null;
