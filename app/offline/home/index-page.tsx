import { useEffect, useMemo } from 'preact/hooks';
import { environment } from '../../brenn-core/environment';
import { service } from '../../brenn-core/services';
import { t } from '../../brenn-core/translate';
import { navigate } from '../../brenn-core/router';
import { Screen } from '../../shell/screen';
import { _navigateToItr } from '../open-record';
import { recordList } from './lists';
import { Records } from './record-list';

const getHeader = () =>
  environment.IndexPageContent || (service.getItrInfo() ? ' Utility(ITR 1-4)' : ' Utility(ITR 5-7)');

/** The home screen: the stored drafts and pre-fills, and the way to a new return. */
export function IndexComponent() {
  const drafts = useMemo(() => recordList('draft'), []);
  const prefills = useMemo(() => recordList('prefill'), []);
  useEffect(() => {
    window.temp_isUploadJSON = false;
    window.draftCaller = {
      component: {},
      zone: { run: (work) => work() },
      navigateItrCaller: _navigateToItr,
    };
    // The core has logged a failure; the lists keep what they showed.
    drafts.load().catch(() => {});
    prefills.load().catch(() => {});
  }, []);
  const isEmpty = drafts.records.value?.length === 0 && prefills.records.value?.length === 0;

  return (
    <Screen label="Home" title={getHeader()} className="home">
      <button
        type="button"
        class="btn btn-primary new-return"
        onClick={() => navigate('offline/prefil_returns')}
      >
        {t('New return')}
      </button>
      {isEmpty && (
        <p class="home-empty">{t('No return is stored on this machine yet. Begin with “New return”.')}</p>
      )}
      <Records list={drafts} />
      <Records list={prefills} />
    </Screen>
  );
}
