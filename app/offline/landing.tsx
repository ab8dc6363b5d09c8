import { useSignal } from '@preact/signals';
import { useLayoutEffect } from 'preact/hooks';
import { yearSpan } from '../../law/year';
import { getAppVersion } from '../brenn-core/gateway/records';
import { environment } from '../brenn-core/platform/environment';
import { navigate } from '../brenn-core/platform/router';
import { landingHeading, setOfflineFlag } from '../brenn-core/platform/where';
import { t } from '../brenn-core/texts/translate';
import { Screen } from '../shell/screen';
import { lookForUpdate, restart, update } from './update';

/** Shows the version number that the back end returns. If it returns a text instead, that text is translated. */
const versionText = (version: string) =>
  /^\d/.test(version) ? t('Version {version}', { version }) : t(version);

/** The first screen: what the program is, its version, an update if there is one, and the way on. */
export function LandingComponent() {
  const version = useSignal('');
  useLayoutEffect(() => {
    setOfflineFlag();
    getAppVersion()
      ?.start()
      .then((answer) => (version.value = answer))
      .catch(() => {});
    lookForUpdate().catch(() => {});
  }, []);
  return (
    <Screen label="landing-Page" title={landingHeading()} className="landing">
      <p class="landing-purpose">
        {t('The income-tax return of trusts, institutions and political parties')}
        <br />
        {t('Assessment year {year}', { year: yearSpan(environment.assessmentYear) })}
      </p>
      {update.value.is !== 'downloaded' && (
        <button
          id="proceed"
          type="button"
          class="btn btn-primary btn-lg"
          autofocus
          onClick={() => navigate('offline/index_page')}
        >
          {t('Continue')}
        </button>
      )}
      {version.value && <p class="landing-version">{versionText(version.value)}</p>}
      <UpdateState />
    </Screen>
  );
}

function UpdateState() {
  const state = update.value;
  return (
    <>
      <p id="message" role="status">
        {state.is === 'unknown' && t('As far as the program knows, this is the newest version.')}
        {state.is === 'current' && t('This is the newest version.')}
        {state.is === 'available' && t('A newer version is ready for you.')}
        {(state.is === 'asked' || state.is === 'running') &&
          t('Your download is in progress. Please wait...')}
        {state.is === 'downloaded' && t('Download completed.')}
        {state.is === 'failed' && t('The update failed. This version keeps working; please try again later.')}
      </p>
      {state.is === 'running' && (
        <>
          <div id="progress" class="progress">
            <div class="progress-bar" style={{ width: state.download.percentage }}>
              {state.download.percentage}
            </div>
          </div>
          <p id="time">
            {t('Estimated time:')}
            {state.download.estimatedTime}
            {'\u00a0 | \u00a0 '}
            {t('Speed:')}
            {state.download.speed} KBPS
          </p>
        </>
      )}
      {(state.is === 'available' || state.is === 'failed') && (
        <button id="restart" type="button" class="btn btn-outline-primary" onClick={restart}>
          {t('Update and restart')}
        </button>
      )}
    </>
  );
}
