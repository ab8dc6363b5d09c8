import { signal } from '@preact/signals';
import type { FormData } from '../../engine/context';
import { environment, jVersion } from './environment';
import { loadRules } from './rules';
import { url } from './router';
import { state } from './return-state';

/** Whether the modal "Loading" box is on screen. */
export const loading = signal(false);

/** On these screens the portal's online area shows a progress of its own. */
const WITHOUT_MASK = new Set([
  'verify_your_personal_info',
  'ITR4_verify_your_personal_info',
  'dashboard',
  'add_bank_account_itr4',
  'select_status',
  'eVerify',
  'complete_your_verification',
  'complete_verification_ITR4',
  'verify_your_personal_info_ITR2',
  'verify_your_personal_info_ITR3',
]);

type Routes = Record<
  string,
  Record<string, { value?: { page: string }; conditions?: Record<string, { value: { page: string } }> }>
>;

/** What every screen, page and plain script shares: data files, page scripts and the busy indicator. */
export class FormDataService {
  metaData: Routes = {};
  /** Settles once the routing data are there; no page is shown before. */
  readonly ready: Promise<void>;

  constructor() {
    this.ready = this.loadRequiredJson(environment.assessmentYear || '2021');
    window.formDataService = {
      component: this,
      zone: { run: (work) => work() },
      loadPdmTemplateCaller: (form, callback) => this.loadPdmTemplate(form, callback),
      loadJsonFileCaller: (address, callback) => this.loadJsonChecker(address, callback),
      loadJsonChecker: (address, callback) => this.loadJsonChecker(address, callback),
    };
  }

  async loadRequiredJson(_year: string) {
    const load = (file: string) => fetch(`/assets/json/${file}?v=${jVersion}`).then((reply) => reply.json());
    const [routes, paths] = await Promise.all([load('MetaData.json'), load('pages_path_info.json')]);
    this.metaData = routes.default;
    window.pagesPathInfo = paths;
  }

  /** Hands on a JSON file, or false when it cannot be had or holds nothing. */
  loadJsonChecker(address: string, callback: (content: unknown) => void) {
    fetch(address)
      .then((reply) => (reply.ok ? reply.json() : false))
      .catch(() => false)
      .then((content) => callback(isEmptyMap(content) ? false : content));
  }

  /** Makes the rules of a form ready, then calls back once. */
  loadPdmTemplate(form: string, callback: () => void) {
    loadRules(form).finally(callback);
  }

  /** Runs a page's own script and then, whatever came of it, the steps that finish every page. */
  async loadScript(pageId: string, document: Document, callback?: () => void) {
    try {
      const reply = await fetch(`/assets/js/pageScripts/${pageId}.js?v=${jVersion}`);
      if (!reply.ok) throw new Error(`status ${reply.status}`);
      const script = document.createElement('script');
      script.nonce = document.querySelector('script')?.nonce;
      script.append(await reply.text());
      document.body.append(script);
      console.log(`${pageId} scripts loaded successfully..!`);
      window.agCallbackUtils.startHyperLoop();
    } catch (error) {
      console.error(`Error while loading ${pageId} scripts :: `, error);
    }
    this.loadScriptCallBack(pageId, callback);
  }

  loadScriptCallBack(pageId: string, callback?: () => void) {
    try {
      console.log('inside load script call back');
      window.setFormatter();
      console.log(`${pageId} page currency formatted successfully..!`);
      if (window.enableDropdownSearch) setTimeout(() => window.renderDropdownSearch(document), 100);
      callback?.();
      document.querySelector('.btnErrorList')?.classList.toggle('disp-none', state.formErrors.length === 0);
    } catch (error) {
      console.error('inside load script call bck errr', error);
    } finally {
      this.unmask();
    }
  }

  maskVal() {
    return (
      !environment.isOffline && environment.externalEnv && WITHOUT_MASK.has(url.value.split('/').at(-1)!)
    );
  }
  mask() {
    if (!this.maskVal()) setTimeout(() => (loading.value = true));
  }
  maskWithoutTimer() {
    if (!this.maskVal()) loading.value = true;
  }
  unmask() {
    if (url.value !== '/dashboard') setTimeout(() => (loading.value = false));
  }

  saveFormData(values: FormData) {
    Object.assign(state.formData, values);
  }
  getFormData() {
    return state.formData;
  }
}

const isEmptyMap = (content: unknown) =>
  typeof content === 'object' &&
  content !== null &&
  !Array.isArray(content) &&
  Object.keys(content).length === 0;
