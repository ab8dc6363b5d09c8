import type { FormData } from '../engine/context';
import { createGlobalNames } from '../engine/for-scripts/global-names';
import type { Screens } from '../engine/for-scripts/open-return';
import { guarded, offer } from '../engine/members';
import { ruleState, type RuleState } from '../engine/rules/state';
import { agCallbackUtils } from './behaviour/ag-callback-utils';
import * as amounts from './behaviour/amounts';
import { breadCrumbSupport } from './behaviour/breadcrumb';
import * as excludedAnswers from './behaviour/excluded-answers';
import { patchValueToForm, reloadDatepicker, resetFormElements } from './behaviour/form-controls';
import { FormHandlerUtils } from './behaviour/form-handler-utils';
import { clearDivDataFromForm, clearTablesAndLabels } from './behaviour/form-parts';
import * as greying from './behaviour/greying';
import { bindHandlers } from './behaviour/handlers';
import { getFormData, helpers, live } from './behaviour/live';
import * as excludedParts from './behaviour/not-drawn/excluded-parts';
import * as fields from './behaviour/not-drawn/fields';
import * as filledTables from './behaviour/not-drawn/filled-tables';
import { setISINName, updateISINDDOptions } from './behaviour/not-drawn/isin';
import * as labels from './behaviour/not-drawn/labels';
import { triggerRectForFormDivs } from './behaviour/not-drawn/sections';
import * as sharedRows from './behaviour/not-drawn/shared-rows';
import * as sideBar from './behaviour/not-drawn/side-bar';
import { stepperSupport } from './behaviour/not-drawn/stepper';
import * as tableRows from './behaviour/not-drawn/table-rows';
import {
  basedOnDueDateHideAndShow_139Of8A,
  popoverIconShowNhidebasedOn139Of8a,
  setYesOrNo139,
} from './behaviour/not-drawn/updated-return';
import * as usedOptions from './behaviour/not-drawn/used-options';
import { pageAdapter } from './behaviour/page-adapter';
import { followPages, searching } from './behaviour/page-life';
import { vesk_enablePopOver } from './behaviour/popovers';
import * as prefill from './behaviour/prefill-derived';
import * as pressedControl from './behaviour/pressed-control';
import * as routes from './behaviour/routes';
import * as runTime from './behaviour/run-time';
import * as schedulePages from './behaviour/schedule-pages';
import { namedAlike } from './behaviour/schedules';
import * as schemaDefaults from './behaviour/schema-defaults';
import { easeInOutQuad, scrollingAlso } from './behaviour/scroll';
import * as tableFiles from './behaviour/table-files';
import * as tables from './behaviour/tables';
import { ask } from './brenn-core/dialogs/ask';
import { mask, unmask } from './brenn-core/dialogs/busy';
import { openingFailed, sources } from './brenn-core/open-return';
import { jVersion, pdmsInfo } from './brenn-core/platform/environment';
import { url } from './brenn-core/platform/router';
import {
  applyI18N,
  checkOpenReturn,
  listFindings,
  missingErrorPdmKeys,
  jsonOfOpenReturn,
} from './brenn-core/return/check';
import { regScheduleList, scheduleList } from './brenn-core/return/contents';
import { getPdmTemplate, templateInfo } from './brenn-core/return/rules';
import { forScripts, state, type ReturnState } from './brenn-core/return/return-state';
import { deleteScheduleEnts, setAside, setDeletedEntsToFormData } from './brenn-core/return/schedules';
import { service, type ServiceInvoker } from './brenn-core/service-invoker';
import { formDataService } from './brenn-core/services';
import { onView } from './brenn-core/pages/on-view';
import { callACallbackFunction, definePageHooks } from './brenn-core/pages/page-hooks';
import { paths } from './brenn-core/pages/page-path';
import { navigateToITR } from './offline/begin-return';
import * as home from './offline/open-record';
import { pageOnView, registerScreen, type PageHook, type Zone } from './return-page/page/page-on-view';
import { prepareBreadcrum } from './shell/screen';

type Load = (address: string, callback: (content: unknown) => void) => void;

/** A copy of the functions of the home screen. Scripts can replace the functions in it. */
const homeScreen = offer({}, home);

/** Objects that stay the same whichever return is open. */
const settings = {
  ServiceInvoker: {
    component: service,
    navigateItrCaller: (...opened: Parameters<typeof service._navigateToItr>) =>
      service._navigateToItr(...opened),
  },
  formDataService: {
    component: formDataService,
    zone: { run: (work) => work() } as Zone,
    loadPdmTemplateCaller: (form: string, callback: () => void) =>
      formDataService.loadPdmTemplate(form, callback),
    loadJsonFileCaller: ((address, callback) => formDataService.loadJsonFile(address, callback)) as Load,
    loadJsonChecker: ((address, callback) => formDataService.loadJsonChecker(address, callback)) as Load,
  },
  pdmsInfo: Object.assign(pdmsInfo, { getPdmTemplate }),
  jVersion,
  breadCrumbInfo: {},
  bankFieldsInfo: {},
  enableBreadcrumbs: true,
  /** Merges a stored draft into the computed empty return and shows it. */
  draftCaller: {
    component: homeScreen as unknown,
    zone: { run: (work) => work() } as Zone,
    navigateItrCaller: (...opened: Parameters<typeof home._navigateToItr>) =>
      homeScreen._navigateToItr(...opened),
  },
};

/** The functions that rules, page scripts and shared behaviour call by their global names. */
const functions = {
  ...helpers,
  getFormData,
  ...amounts,
  ...excludedAnswers,
  ...excludedParts,
  ...fields,
  ...filledTables,
  ...greying,
  ...labels,
  ...pressedControl,
  ...prefill,
  ...routes,
  ...runTime,
  ...schedulePages,
  ...schemaDefaults,
  ...sharedRows,
  ...sideBar,
  ...tableFiles,
  ...tableRows,
  ...tables,
  ...usedOptions,
  KeltoUtills: offer(helpers.KeltoUtills, {
    basedOnDueDateHideAndShow_139Of8A,
    popoverIconShowNhidebasedOn139Of8a,
  }),
  agCallbackUtils,
  applyI18N,
  ask,
  breadCrumbSupport,
  FormHandlerUtils,
  callACallbackFunction,
  checkReturn: checkOpenReturn,
  clearDivContent: clearTablesAndLabels,
  clearDivDataFromForm,
  definePageHooks,
  deleteScheduleEnts,
  doSchemaAndPdmValidations: listFindings,
  easeInOutQuad,
  missingErrorPdmKeys,
  patchValueToForm,
  prepareBreadcrum,
  reloadDatepicker,
  resetFormElements,
  regScheduleList,
  returnJson: jsonOfOpenReturn,
  scheduleList,
  setDeletedEntsToFormData,
  setISINName,
  setYesOrNo139,
  stepperSupport,
  templateInfo,
  triggerRectForFormDivs,
  updateISINDDOptions,
  vesk_enablePopOver,

  loadPageData: (_blank: string) => pageOnView()?.loadPageData(),
};

/** The functions and data of the screens that are used when a script opens a return. */
export const screens: Screens = {
  ...sources,
  state,
  csvMask: mask,
  csvUnMask: unmask,
  clearPreviousPrefillOnLoad: () => {},
  navigateItrCaller: (isOnline, form, year, rawData) =>
    (isOnline ? window.ServiceInvoker : window.draftCaller).navigateItrCaller(
      form,
      year!,
      rawData as FormData,
    ),
  openingFailed,
};

const engine = createGlobalNames(live, screens);

const ofTheEngines = ['_vf', '_vfGlobalData', 'jsonMapper'] as const;

const ofTheGateway = ['isDarkMode', 'isOnline', 'mappingTemplateStore'] as const;

type Functions = typeof functions & typeof settings & typeof engine;

type Shared = Functions &
  ReturnState &
  typeof paths &
  typeof forScripts &
  typeof namedAlike &
  typeof searching;

declare global {
  interface Window
    extends
      Shared,
      Pick<RuleState, (typeof ofTheEngines)[number] | 'dataStore'>,
      Pick<ServiceInvoker, (typeof ofTheGateway)[number]> {
    markFormGroupUnTouched: PageHook;
    _vfCache: typeof live.requestCache;
    /** The data of unticked schedules, by their tick box; they are restored when the schedule is ticked again. */
    deletedScheduleEntsObj: Record<string, FormData>;
  }
}

const ownCaller = settings.draftCaller.navigateItrCaller;
/**
 * Shows a draft whose data have just become the open return. If a script has replaced `navigateItrCaller` or
 * `_navigateToItr`, the replacement is called instead.
 */
home.firstPage.show = (...draft) => {
  const { navigateItrCaller } = window.draftCaller;
  const isOwn = navigateItrCaller === ownCaller && homeScreen._navigateToItr === home._navigateToItr;
  const takeOver = guarded(false, () => {
    navigateItrCaller(...draft);
    return true;
  });
  if (isOwn || !takeOver()) navigateToITR(draft[0]);
};

const HOME = '/offline/index_page';
const ASKING_FOR_PAN = ['download_your_pre_filled_data', 'import_pre_filled_checkexists', 'new_return'];
url.subscribe((address) => {
  if (address === HOME) registerScreen(homeScreen);
  else if (ASKING_FOR_PAN.some((name) => address === `/offline/${name}`)) registerScreen({});
});

live.page = pageAdapter;
service.mayPrint = () => agCallbackUtils.showAnchorToggle();
followPages();
offer(window, functions);
Object.assign(window, settings, { scrollTo: scrollingAlso(window.scrollTo) });
Object.defineProperties(window, Object.getOwnPropertyDescriptors(engine));

/** Makes properties of an object available as global variables, or as properties of another object. */
function share<T extends object>(owner: T, names: readonly (keyof T)[], place: object = window) {
  for (const name of names)
    Object.defineProperty(place, name, {
      get: () => owner[name],
      // Scripts clear lists with null, but the program always expects a list.
      set: (value) => void (owner[name] = value ?? (Array.isArray(owner[name]) ? [] : value)),
    });
}
share(state, Object.keys(state) as (keyof ReturnState)[]);
share(service, ofTheGateway);
share(ruleState, ofTheEngines);
share(paths, ['pagesPathInfo', 'isOfflineUtility', 'getPagePath']);
share(onView, ['markFormGroupUnTouched']);
share(forScripts, ['temp_isUploadJSON', 'DownloadPrefilled', 'importPrefilled']);
share(namedAlike, ['duplicateEntsInSem']);
share(searching, ['enableDropdownSearch']);
/** All pages need this list, so a script can't replace it by a value that is not a list. */
Object.defineProperty(window, 'dataStore', {
  get: () => ruleState.dataStore,
  set(own: unknown) {
    if (Array.isArray(own)) ruleState.dataStore = own;
    else console.error('dataStore stays as it is: this is no list', own);
  },
});
Object.defineProperty(window, '_vfCache', {
  get: () => live.requestCache,
  set: (own) => void (live.requestCache = own),
});
Object.defineProperty(window, 'deletedScheduleEntsObj', {
  get: setAside,
  set: (kept) => void (state.formData.deletedScheduleEntsObj = kept),
});
/**
 * The program keeps references to these objects. If a script assigns a new object, its content is therefore copied into
 * the existing one.
 */
for (const name of [
  'arrFields',
  'backupKeys',
  'missingErrorPdmKeys',
  'pdmsInfo',
  'regScheduleList',
  'scheduleList',
] as const) {
  const list = window[name];
  Object.defineProperty(window, name, {
    get: () => list,
    set(own: object) {
      const held = Object.getOwnPropertyDescriptors(own);
      for (const key of Object.keys(list)) Reflect.deleteProperty(list, key);
      Object.defineProperties(list, held);
    },
  });
}
const { qivQuerySelectorAll } = runTime;
for (const { prototype } of [Document, Element]) Object.assign(prototype, { qivQuerySelectorAll });
bindHandlers(document);
