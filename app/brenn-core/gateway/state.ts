import type { FormDataService } from '../form-data-service';
import { environment } from '../platform/environment';
import { isDark } from '../platform/theme';
import { onDesktop, setOfflineFlag } from '../platform/where';
import type { ShownOption } from '../return/options';
import type { Security } from '../return/options';
import { state } from '../return/return-state';
import { brennUtilService } from './brenn-util';
import type { ContactDetails } from './login';

/** For whom and for which year the user works offline; saved pre-fills and drafts are built on it. */
export interface OfflineLoginContext {
  assessmentYear: string;
  pan?: string;
  /** The pre-fill came from a file, not from the portal. */
  importFlag?: boolean;
}

/** What the portal's dashboard hands over when a filing starts there. */
export interface PortalHandOver {
  filingTypeCD?: string;
  /** The assessment year comes under either name. */
  assmntYr?: string;
  assessmentyr?: string;
  /** The PAN comes under either name. */
  pan?: string;
  PAN?: string;
  entityNum?: string;
  incomeTaxSecCd?: string | number;
  callbackRoute?: string;
  backURL?: string;
  status?: string;
  payment?: boolean;
}

/** What the operations of the gateway share for the whole run. Nothing of it is stored. */
export const gateway = {
  environment,
  brennUtilService,
  formDataService: undefined as FormDataService | undefined,
  get offlineFlag() {
    return onDesktop();
  },
  set offlineFlag(flag: boolean) {
    setOfflineFlag(flag);
  },
  get themeControl() {
    return isDark.value;
  },
  set themeControl(flag: boolean) {
    isDark.value = flag;
  },
  /** The theme that the portal's pages last chose. */
  isDarkMode: false,
  offlineRequest: undefined as OfflineLoginContext | undefined,
  /** For whom pre-filled data are asked of the portal. */
  get panDetails() {
    const { pan, assessmentYear } = this.offlineRequest ?? {};
    return { pan, assessmentYear };
  },
  brennServiceData: {} as PortalHandOver,
  /** The path last handed to route resolution. */
  routingPath: '',
  /** Started on the portal; its addresses then begin with the assessment year of the filing. */
  isOnline: false,
  assessmentYear: '',
  routePathWithAssYear: '',
  /** Where the way back from a pre-filled summary leads. */
  backImportDownload: '',
  /** Which pages of the pre-filled data the user has confirmed. */
  confirmedFlags: undefined as unknown,
  /** The portal refused the return, which is to be checked again. */
  isrequiredrevalidate: false,
  mappingTemplateStore: {} as Record<string, unknown>,
  /** Whether the review page on view may be printed; a page script can forbid it. */
  mayPrint: (): unknown => true,
  /** The common texts of the current language. */
  otherKeys: {} as Record<string, string>,
  isAutoSave: true,
  /** Its first entry is the placeholder of the drop-down that is being filled. */
  dropdownIntVal: [] as ShownOption[],
  /** The pages whose country list is asked for with the argument 1. */
  pagenames: [] as string[],
  isinDropdownData: [] as Security[],
  filterdIsin: undefined as Security[] | undefined,
  httpOptions: {} as Record<string, string>,
  /** No submission is under way. */
  isSubmitEnableDisable: true,
  /** The number under which the portal has acknowledged the open return. */
  get arnNumber() {
    return state.filed?.Ack_number ?? '';
  },
  get submitArnNumber() {
    return this.arnNumber;
  },
  observationData: { entityNum: '', createdBy: '', submittedBy: '' },
  /**
   * How the portal calls who submits, by the capacity in which the return is verified: the organisation itself through
   * one of its own people, its representative assessee, or somebody whom it has authorised.
   */
  verificationDropdowns: {
    ...Object.fromEntries([...'TMPEDQ'].map((capacity) => [capacity, 'S'])),
    L: 'R',
    A: 'A',
  } as Record<string, string>,
  userContactDetails: {} as ContactDetails,
};

/** An operation of the gateway by the name that the configuration or a page gives. */
export const operation = (name: string) =>
  (gateway as unknown as Record<string, (...args: unknown[]) => unknown>)[name];

/** The operations that the program itself calls by their names, as it has them. */
export const replaceable: object = {};

/**
 * Has the program call an operation as scripts do: what they have put in its place is heard. Of some, scripts find a version
 * that does more for them.
 */
export function overridable<A extends unknown[], R>(
  name: string,
  own: (...args: A) => R,
  theirs = own,
): typeof own {
  Object.assign(replaceable, { [name]: theirs });
  return (...args) => {
    const found = (operation(name) ?? theirs) as typeof own;
    return (found === theirs ? own : found).apply(gateway, args);
  };
}
