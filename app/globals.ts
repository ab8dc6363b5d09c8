import type { FormData } from '../engine/context';
import { createGlobalNames } from '../engine/global-names';
import { agCallbackUtils } from './behaviour/ag-callback-utils';
import * as amounts from './behaviour/amounts';
import * as check from './behaviour/check';
import { resetFormElements, patchValueToForm } from './behaviour/form-controls';
import { FormHandlerUtils } from './behaviour/form-handler-utils';
import { clearTablesAndLabels } from './behaviour/form-parts';
import * as furniture from './behaviour/furniture';
import * as greying from './behaviour/greying';
import { bindHandlers } from './behaviour/handlers';
import { setISINName, updateISINDDOptions } from './behaviour/isin';
import * as layout from './behaviour/layout';
import { helpers, live } from './behaviour/live';
import { screens } from './behaviour/open-return';
import { definePageHooks } from './behaviour/page-hooks';
import { pageAdapter } from './behaviour/page-adapter';
import type { PageHook, Zone } from './behaviour/page-hook';
import { vesk_enablePopOver } from './behaviour/popovers';
import * as prefill from './behaviour/prefill';
import * as routes from './behaviour/routes';
import * as runTime from './behaviour/run-time';
import * as schedulePages from './behaviour/schedule-pages';
import { deleteScheduleEnts, setAside, setDeletedEntsToFormData } from './behaviour/schedules';
import { triggerRectForFormDivs } from './behaviour/sections';
import * as sideBar from './behaviour/side-bar';
import * as tables from './behaviour/tables';
import type { FormDataService } from './brenn-core/form-data-service';
import { pdmsInfo } from './brenn-core/rules';
import { state, type ReturnState } from './brenn-core/return-state';
import type { ServiceInvoker } from './brenn-core/service-invoker';
import { runTime as tableRunTime } from './return-page/run-time';
import { prepareBreadcrum } from './shell/screen';

type Load = (address: string, callback: (content: unknown) => void) => void;

/** What holds for the whole run, whichever return is open. */
const settings = {
  pdmsInfo,
  pagesPathInfo: {} as Record<string, string>,
  breadCrumbInfo: {},
  bankFieldsInfo: {},
  enableBreadcrumbs: true,
  enableDropdownSearch: true,
  duplicateEntsInSem: undefined as Record<string, Record<string, string[]>> | undefined,
};

/** The names under which rules, page scripts and shared behaviour reach the program. */
const functions = {
  ...helpers,
  ...amounts,
  ...check,
  ...furniture,
  ...greying,
  ...layout,
  ...prefill,
  ...routes,
  ...runTime,
  ...schedulePages,
  ...sideBar,
  ...tables,
  ...tableRunTime,
  agCallbackUtils,
  FormHandlerUtils,
  clearDivContent: clearTablesAndLabels,
  definePageHooks,
  deleteScheduleEnts,
  patchValueToForm,
  prepareBreadcrum,
  resetFormElements,
  setDeletedEntsToFormData,
  setISINName,
  triggerRectForFormDivs,
  updateISINDDOptions,
  vesk_enablePopOver,

  callJSMethods: (_page: string) => {},
  loadPageData: (_blank: string) => window.markFormGroupUnTouched.component.loadPageData(),
  renderDropdownSearch: (_container: ParentNode) => {},
};

const engine = createGlobalNames(live, screens);

type Functions = typeof functions & typeof settings & typeof engine;

declare global {
  interface Window extends Functions, ReturnState {
    markFormGroupUnTouched: PageHook;
    formDataService: {
      component: FormDataService;
      zone: Zone;
      loadPdmTemplateCaller(form: string, callback: () => void): void;
      loadJsonFileCaller: Load;
      loadJsonChecker: Load;
    };
    /** Takes over a stored return once its form is computed. */
    draftCaller: {
      component: unknown;
      zone: Zone;
      navigateItrCaller(form: string, year: string, data: FormData): void;
    };
    temp_isUploadJSON: boolean;
    ServiceInvoker: {
      component: ServiceInvoker;
      navigateItrCaller(form: string, year: string, data: FormData): void;
    };
    /** Data of schedules that were unticked, by their tick box; ticking brings them back. */
    readonly deletedScheduleEntsObj: Record<string, FormData>;
  }
}

live.page = pageAdapter;
Object.assign(window, settings, functions);
Object.defineProperties(window, Object.getOwnPropertyDescriptors(engine));
for (const name of Object.keys(state) as (keyof ReturnState)[])
  Object.defineProperty(window, name, {
    get: () => state[name],
    set: (value: never) => void (state[name] = value),
  });
Object.defineProperty(window, 'deletedScheduleEntsObj', { get: setAside });
bindHandlers(document);
