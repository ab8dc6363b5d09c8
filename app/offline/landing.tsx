import { useSignal } from '@preact/signals';
import { useEffect } from 'preact/hooks';
import { environment } from '../brenn-core/environment';
import { service } from '../brenn-core/services';
import { t } from '../brenn-core/translate';
import { leadOn, Screen } from '../shell/screen';

const getHeader = () =>
  environment.utilityType || (service.getItrInfo() ? ' Utility(ITR 1-4)' : ' Utility(ITR 5-7)');

/** The first screen: what the program is, its version, and the way on. */
export function LandingComponent() {
  const version = useSignal('');
  useEffect(() => {
    service.setOfflineFlag();
    service
      .getAppVersion()
      ?.start()
      .then((answer) => (version.value = answer))
      .catch(() => {});
  }, []);
  return (
    <Screen label="landing-Page" title={getHeader()} className="landing">
      <p class="landing-purpose">
        {t('Income-tax return of trusts, institutions, political parties and electoral trusts')}
        <br />
        {t('Assessment year {year}', { year: '2024-25' })}
      </p>
      <button
        id="proceed"
        type="button"
        class="btn btn-primary btn-lg"
        autofocus
        onClick={() => leadOn('offline/index_page')}
      >
        {t('Continue')}
      </button>
      {version.value && <p class="landing-version">{t('Version {version}', { version: version.value })}</p>}
    </Screen>
  );
}
