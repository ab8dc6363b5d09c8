import type { FormData } from '../../engine/context';
import type { DataStoreEntry } from '../../engine/mapper/data-store';
import { ruleState } from '../../engine/rules/state';
import { loading, unmask } from './dialogs/busy';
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

/** The script of a page. It is loaded before the page is shown, since its buttons have to work from the first click. */
export const pageScript = (pageId: string) => loadOnce<string>(`js/pageScripts/${pageId}.js`, AS_TEXT);

/** The service that screens, pages and scripts share: data files, page scripts, routes and the busy indicator. */
export class FormDataService extends PageRoutes {
  /** Whether the questionnaire clears its answers when its first page is shown. */
  clearWzrdState = false;
  form: Group | undefined;

  /** Places in which scripts keep data of their own. The program does not use them. */
  formData = {};
  prevEvent = '';
  formValues = [];
  eventInfo = {};
  tempWizData = {};
  clearwizardQuestion = false;

  readonly environment = environment;
  get dialogId() {
    return loading.value ? 'loading' : undefined;
  }

  /** Loads the routes of the pages and the texts that are shown for stored codes; no page can be shown before. */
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

  /** Loads a JSON file and passes it to the callback; false if the file can't be loaded or is an empty object. */
  loadJsonChecker(address: string, callback: (content: unknown) => void) {
    request('GET', address)
      .then((content) => (isEmptyMap(content) ? false : content))
      .catch(() => false)
      .then(callback);
  }
  readonly loadJsonFile = this.loadJsonChecker;

  /** Loads the rules of a form and calls back once, even if loading fails. */
  loadPdmTemplate(form: string, callback: () => void) {
    loadRules(form)
      .catch((error) => console.error(error))
      .then(callback);
  }

  /** Runs the script of a page and then, even if it failed, the steps that finish every page. */
  async loadScript(pageId: string, _renderer: unknown, document: Document, callback?: () => void) {
    const page = onView.markFormGroupUnTouched;
    try {
      const script = await pageScript(pageId);
      // The user has opened another page while the script was loading, so this page needs no further steps.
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

  /** Runs the script with the rule information again and removes the previous one. */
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
  /** Makes drop-downs that a script has added searchable; the program's own are searchable from the start. */
  enableDropdownSearchOffLine() {
    hook('renderDropdownSearch', document);
  }
}

function runScript(document: Document, text: string) {
  const script = document.createElement('script');
  // The content security policy allows only scripts with this nonce.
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
