import { useSignal } from '@preact/signals';
import { getPagePath } from '../../brenn-core/page-path';
import { state } from '../../brenn-core/return-state';
import { service } from '../../brenn-core/services';
import { t } from '../../brenn-core/translate';
import { Exits } from '../start-screen';
import { LoginScreen, origin } from './login-screen';

/** Whose return is about to be uploaded, after the login for it. */
export function upload_returnComponent() {
  const failure = useSignal<string | undefined>(undefined);
  const { AssesseeName_SurNameOrOrgName: name, verification_assesseeVerPAN: verifier } = state.formData;
  const rows = [
    ['Name', name],
    ['PAN', service.getFilePath().personalPAN],
    ['Verified by', verifier],
  ];
  async function upload(event: Event) {
    event.preventDefault();
    failure.value = await service.submitReturn(getPagePath('complete_ur_verification_ITR7'));
  }
  return (
    <LoginScreen
      label="upload_return"
      title="Upload the return"
      help="The return goes to the portal as it was checked. After that you choose how to verify it."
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
        {failure.value && (
          <p class="alert alert-danger" role="alert">
            {failure.value}
          </p>
        )}
        <Exits back={origin()[0]}>
          <button type="submit" class="btn btn-primary" autofocus>
            {t('Upload the return')}
          </button>
        </Exits>
      </form>
    </LoginScreen>
  );
}
