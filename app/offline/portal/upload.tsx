import { useSignal } from '@preact/signals';
import { useEffect } from 'preact/hooks';
import { checkReturn } from '../../brenn-core/check';
import { getPagePath } from '../../brenn-core/page-path';
import { state } from '../../brenn-core/return-state';
import { navigate } from '../../brenn-core/router';
import { service } from '../../brenn-core/services';
import { t } from '../../brenn-core/translate';
import { Exits } from '../start-screen';
import { mismatch } from './login';
import { LoginScreen, origin } from './login-screen';

/** Sections 139(1) and 139(4): a year has one such return. All others may follow it. */
const ORIGINAL = ['11', '12'];

/** Whose return is about to be uploaded, after the login for it. */
export function upload_returnComponent() {
  const failure = useSignal<string | undefined>(undefined);
  const { AssesseeName_SurNameOrOrgName: name, verification_assesseeVerPAN: verifier } = state.formData;
  const rows = [
    ['Name', name],
    ['PAN', service.getFilePath().personalPAN],
    ['Verified by', verifier],
  ];
  const verification = getPagePath('complete_ur_verification_ITR7');
  const filedAs = useSignal(state.filed.ackNum);
  // This machine may know of it although the return was begun anew.
  useEffect(() => void service.recallFiling().then(() => (filedAs.value = state.filed.ackNum)), []);
  /** A second original would be refused or, worse, taken. */
  const isFiled = !!filedAs.value && ORIGINAL.includes(String(state.formData.IncomeTaxSec));

  /** Another return may be open by now than the one for which the user has logged in and looked at the check. */
  async function fault() {
    const wrongLogin = mismatch();
    if (wrongLogin) return wrongLogin;
    await checkReturn();
    return state.formErrors.length > 0
      ? 'The return has mistakes. Correct them before you file it.'
      : undefined;
  }
  async function upload(event: Event) {
    event.preventDefault();
    if (isFiled) return navigate(verification);
    const found = await fault();
    failure.value = found ? t(found) : await service.submitReturn(verification);
  }
  return (
    <LoginScreen
      label="upload_return"
      title="Upload the return"
      help={
        isFiled
          ? undefined
          : 'The return goes to the portal as it was checked. After that you choose how to verify it.'
      }
    >
      <form noValidate onSubmit={upload}>
        <dl class="card summary">
          {rows.map(
            ([title, value]) =>
              !!value && (
                <div key={String(title)}>
                  <dt>{t(String(title))}</dt>
                  <dd>{String(value)}</dd>
                </div>
              ),
          )}
        </dl>
        {isFiled && (
          <p class="alert alert-warning">
            {t(
              'The portal has this return already, under the number {number}. File changes as a revised return: choose section 139(5) under “General information”.',
              { number: filedAs.value },
            )}
          </p>
        )}
        {failure.value && (
          <p class="alert alert-danger" role="alert">
            {failure.value}
          </p>
        )}
        <Exits back={origin()[0]}>
          <button type="submit" class="btn btn-primary" autofocus>
            {t(isFiled ? 'Verify the return' : 'Upload the return')}
          </button>
        </Exits>
      </form>
    </LoginScreen>
  );
}
