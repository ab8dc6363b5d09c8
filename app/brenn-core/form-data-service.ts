import type { FormData } from '../../engine/context';
import type { DataStoreEntry } from '../../engine/mapper/data-store';
import { ruleState } from '../../engine/rules/state';
import { loading, mask, maskVal, maskWithoutTimer, unmask } from './dialogs/busy';
import { loadAsset, loadOnce } from './platform/assets';
import { request } from './platform/call';
import { environment, jVersion } from './platform/environment';
import type { Group } from './return/form';
import { state } from './return/return-state';
import { loadRules } from './return/rules';
import { pageIsReady, scriptHasRun } from './pages/page-events';
import { onView } from './pages/on-view';
import { hook } from './pages/page-hooks';
import { paths } from './pages/page-path';
import { PageRoutes } from './pages/page-routes';

export { loading };

const AS_TEXT = { responseType: 'text' } as const;

/** The script of a page. Who shows the page has it at hand by then: its buttons are to work from the first click on. */
export const pageScript = (pageId: string) => loadOnce<string>(`js/pageScripts/${pageId}.js`, AS_TEXT);

/** What every screen, page and plain script shares: data files, page scripts, routes and the busy indicator. */
export class FormDataService extends PageRoutes {
  /** The questionnaire is to forget its answers when its first page is shown. */
  clearWzrdState = false;
  /** The form of the screen that has told of it. */
  form: Group | undefined;

  readonly environment = environment;
  /** Set while the busy sign is on screen. */
  get dialogId() {
    return loading.value ? 'loading' : undefined;
  }
  readonly mask = mask;
  readonly maskWithoutTimer = maskWithoutTimer;
  readonly maskVal = maskVal;
  readonly unmask = unmask;

  /** Loads what the year's form is routed by, and how its coded answers are shown; no page is shown before. */
  async loadRequiredJson(year: string) {
    const load = <T>(file: string) => request<T>('GET', `/assets/${file}?v=${year}-${jVersion}`);
    const [routes, found, dataStore] = await Promise.all([
      load<{ default: PageRoutes['metaData'] }>('json/MetaData.json'),
      load<Record<string, string>>('json/pages_path_info.json'),
      load<DataStoreEntry[]>('js/dataStore.json'),
    ]);
    this.metaData = routes.default;
    ruleState.dataStore = dataStore;
    paths.pagesPathInfo = found;
  }

  /** Hands on a JSON file, or false when it cannot be had or is an empty map. */
  loadJsonChecker(address: string, callback: (content: unknown) => void) {
    request('GET', address)
      .then((content) => (isEmptyMap(content) ? false : content))
      .catch(() => false)
      .then(callback);
  }
  readonly loadJsonFile = this.loadJsonChecker;

  /** Makes the rules of a form ready, then calls back once. */
  loadPdmTemplate(form: string, callback: () => void) {
    loadRules(form)
      .catch((error) => console.error(error))
      .then(callback);
  }

  /** Runs a page's own script and then, whatever came of it, the steps that finish every page. */
  async loadScript(pageId: string, _renderer: unknown, document: Document, callback?: () => void) {
    const page = onView.markFormGroupUnTouched;
    try {
      const script = await pageScript(pageId);
      // Another page is on view by now, and has a script of its own.
      if (onView.markFormGroupUnTouched !== page) return;
      runScript(document, script);
      console.log(`${pageId} scripts loaded successfully..!`);
      scriptHasRun.announce();
    } catch (error) {
      console.error(`Error while loading ${pageId} scripts :: `, error);
    }
    this.loadScriptCallBack(pageId, callback);
  }

  loadScriptCallBack(pageId: string, callback?: () => void) {
    console.log('inside load script call back');
    try {
      pageIsReady.announce();
      console.log(`${pageId} page currency formatted successfully..!`);
      callback?.();
      document.querySelector('.btnErrorList')?.classList.toggle('disp-none', state.formErrors.length === 0);
    } catch (error) {
      console.error('inside load script call bck errr', error);
    }
    unmask();
  }

  /** Runs the script of the rule information anew, in place of the one before. */
  async loadPdm() {
    const id = 'pdm_info_script_543246';
    try {
      const script = await loadAsset<string>('js/pdm_info.js', AS_TEXT);
      document.getElementById(id)?.remove();
      runScript(document, script).id = id;
      console.log(' scripts loaded successfully..!');
    } catch (error) {
      console.error('Error while loading scripts :: ', error);
    }
  }

  saveFormData(values: FormData) {
    Object.assign(state.formData, values);
  }
  getFormData() {
    return state.formData;
  }
  setFormData(form: Group) {
    this.form = form;
  }
  /** Those of the program can be searched as they are drawn; this is for what a script has brought. */
  enableDropdownSearchOffLine() {
    hook('renderDropdownSearch', document);
  }
}

function runScript(document: Document, text: string) {
  const script = document.createElement('script');
  // By this mark the window knows our own scripts; it runs no others.
  script.nonce = document.querySelector('script')?.nonce ?? '';
  script.append(text);
  document.body.append(script);
  return script;
}

const isEmptyMap = (content: unknown) =>
  typeof content === 'object' &&
  content !== null &&
  !Array.isArray(content) &&
  Object.keys(content).length === 0;
