import 'bootstrap/dist/css/bootstrap.css';
import './styles/index.css';
import { render } from 'preact';
import { AppComponent, atLanding, program } from './app';
import { startErrorHandlers } from './brenn-core/error-handlers';
import { runKeyKnown } from './brenn-core/platform/connection';
import { environment } from './brenn-core/platform/environment';
import { loggerOffline } from './brenn-core/gateway/requests';
import { ignoreStrayDoubleClicks } from './brenn-core/platform/double-clicks';
import { disableAutocomplete } from './brenn-core/platform/disable-autocomplete';
import { keepHistoryInField } from './brenn-core/platform/undo-history';
import { url } from './brenn-core/platform/router';
import { setOfflineFlag } from './brenn-core/platform/where';
import { keepSectionNumbersTogether } from './brenn-core/texts/section-numbers';
import { loadSettings } from './brenn-core/platform/settings';
import { language, loadTexts, setLanguage } from './brenn-core/texts/translate';
import { readyLists } from './offline/home/lists';
import { listenToShell, onShellMessage } from './shell/desktop';
import { startTheme } from './shell/display';
import { checkNetwork } from './shell/network';

const noStart = document.querySelector<HTMLElement>('.no-start')!;

/** Throws if the configured portal can't be reached. Without a portal, being connected to a network is enough. */
const portalAnswers = async () => {
  const { masterURL } = environment.master;
  if (masterURL) await fetch(masterURL, { method: 'HEAD', mode: 'no-cors' });
  return true;
};

const landingPageLeft = () =>
  new Promise<void>((resolve) => url.subscribe((address) => address !== '/' && resolve()));

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

/** Waits for the fonts, so that the text does not jump when they arrive. */
const fontsLoaded = (letters: string) =>
  Promise.allSettled(
    [400, 500, 600].map((weight) => document.fonts.load(`${weight} 1em "IBM Plex Sans Devanagari"`, letters)),
  );

/**
 * If the address was copied from another tab, it lacks the key of this run, and the back end refuses all requests. The
 * page then explains this after a second.
 */
function tellOfMissingKey() {
  const late = setTimeout(() => {
    noStart.replaceChildren(document.querySelector<HTMLTemplateElement>('#no-key')!.content);
    noStart.hidden = false;
  }, 1000);
  void runKeyKnown().then(() => clearTimeout(late));
}

/** Whether the page was left while it was starting. Its requests are then cancelled, so their errors are not logged. */
let isLeft = false;
addEventListener('beforeunload', () => (isLeft = true), { once: true });

try {
  startErrorHandlers();
  tellOfMissingKey();
  // The landing page sets this flag when it opens; after a reload or on another address it has to be set here.
  if (!atLanding()) setOfflineFlag();
  keepSectionNumbersTogether();
  disableAutocomplete();
  keepHistoryInField();
  ignoreStrayDoubleClicks();
  startTheme();
  setLanguage(language.value);
  const texts = Promise.all([loadTexts('shell'), loadTexts('offline')]);
  const isEnglish = language.value === 'en';
  await Promise.all([loadSettings(), fontsLoaded(isEnglish ? 'a' : 'aक'), isEnglish || texts]);
  render(<AppComponent />, document.querySelector('app-root')!);
  noStart.remove();
  const homeKnown = Promise.all([landingPageLeft(), readyLists()]);
  onShellMessage('reload', () => location.reload());
  void listenToShell();
  checkNetwork(() => portalAnswers().catch(() => false));
  await homeKnown;
  await nextFrame();
  const rest = await import('./program');
  await rest.start();
  program.value = rest;
} catch (error) {
  console.error('Access Denied');
  setOfflineFlag();
  if (!isLeft) loggerOffline(String((error as Error).stack));
  document.body.prepend(noStart);
  noStart.hidden = false;
}
