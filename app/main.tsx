import '@preact/signals';
import { render } from 'preact';
import 'bootstrap/dist/css/bootstrap.css';
import './styles/index.css';
import './globals';
import { url } from './brenn-core/router';
import { service, startCore } from './brenn-core/services';
import { loadTexts } from './brenn-core/translate';
import { AppComponent } from './shell/app';
import { loadContents } from './shell/contents';
import { dark, setTheme } from './shell/display';

const root = document.querySelector('app-root')!;

// The open return lives in memory: after a reload its pages have nothing to show.
history.replaceState(null, '', `/${location.hash}`);
url.value = '/';
setTheme(dark.value);

try {
  await startCore();
  await Promise.all([loadTexts('shell'), loadTexts('offline'), loadContents()]);
  render(<AppComponent />, root);
} catch (error) {
  console.error('Access Denied');
  service.loggerOffline(error);
  root.querySelector('.no-start')?.classList.add('now');
}
