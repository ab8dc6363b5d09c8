import 'bootstrap/dist/css/bootstrap.css';
import './styles/index.css';
import './globals';
import { render } from 'preact';
import { loadContents } from './brenn-core/contents';
import { environment } from './brenn-core/environment';
import { url } from './brenn-core/router';
import { holdSectionNumbers } from './brenn-core/section-numbers';
import { service, startCore } from './brenn-core/services';
import { language, loadTexts, setLanguage } from './brenn-core/translate';
import { AppComponent } from './app';
import { listenToShell, onShellMessage } from './shell/desktop';
import { startTheme } from './shell/display';
import { checkNetwork } from './shell/network';

const root = document.querySelector('app-root')!;

// The open return lives in memory: after a reload its pages have nothing to show.
history.replaceState(null, '', `/${location.hash}`);
url.value = '/';

/** Without a portal there is nothing to reach but the network itself. */
const portalAnswers = async () => {
  const { masterURL } = environment.master;
  if (masterURL) await fetch(masterURL, { method: 'HEAD', mode: 'no-cors' });
  return true;
};

try {
  holdSectionNumbers();
  startTheme();
  setLanguage(language.value);
  await Promise.all([startCore(), loadTexts('shell'), loadTexts('offline'), loadContents()]);
  render(<AppComponent />, root);
  onShellMessage('reload', () => location.reload());
  void listenToShell();
  checkNetwork(() => portalAnswers().catch(() => false));
} catch (error) {
  console.error('Access Denied');
  service.setOfflineFlag();
  service.loggerOffline(String((error as Error).stack));
  root.querySelector('.no-start')?.classList.add('now');
}
