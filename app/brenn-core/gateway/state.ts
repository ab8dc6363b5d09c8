import type { FormDataService } from '../form-data-service';
import { environment } from '../platform/environment';
import { isDark } from '../platform/theme';
import { onDesktop, setOfflineFlag } from '../platform/where';
import type { Security, ShownOption } from '../return/options';
import { state } from '../return/return-state';
import { t } from '../texts/translate';
import { brennUtilService } from './brenn-util';
import type { ContactDetails } from './login';

/**
 * The taxpayer and year that were chosen for working offline. Requests to save pre-filled data or drafts are based on
 * this object.
 */
export interface OfflineLoginContext {
  assessmentYear: string;
  pan?: string;
  /** Whether the pre-filled data came from a file, not from the portal. */
  importFlag?: boolean;
}

/** The data that the portal's dashboard passes when a filing is started there. */
export interface PortalHandOver {
  filingTypeCD?: string;
  /** The portal passes the assessment year under either of these names. */
  assmntYr?: string;
  assessmentyr?: string;
  /** The portal passes the PAN under either of these names. */
  pan?: string;
  PAN?: string;
  entityNum?: string;
  incomeTaxSecCd?: string | number;
  callbackRoute?: string;
  backURL?: string;
  status?: string;
  payment?: boolean;
}

/** The first entry of a drop-down, which stands for no answer. */
export const placeholder: ShownOption = {
  valueField: 'select',
  get displayField() {
    return t('Select');
  },
};

/** State that the operations of the gateway share until the program ends. It is not stored. */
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
  /** Whether the portal's pages use the dark theme. */
  isDarkMode: false,
  offlineRequest: undefined as OfflineLoginContext | undefined,
  /** The taxpayer and year for which pre-filled data are requested from the portal. */
  get panDetails() {
    const { pan, assessmentYear } = this.offlineRequest ?? {};
    return { pan, assessmentYear };
  },
  brennServiceData: {} as PortalHandOver,
  /** The path that was last opened through `getPathMetod`. */
  routingPath: '',
  /** Whether the filing was started on the portal. The addresses of its pages then begin with the assessment year. */
  isOnline: false,
  assessmentYear: '',
  routePathWithAssYear: '',
  /** The route for "Back" on the summary of pre-filled data. */
  backImportDownload: '',
  /** The pages of pre-filled data that the user has confirmed. */
  confirmedFlags: undefined as unknown,
  /** Whether the portal has refused the return, so that it has to be checked again. */
  isrequiredrevalidate: false,
  mappingTemplateStore: {} as Record<string, unknown>,
  /** Whether the shown review page may be printed; a page script can forbid it. */
  mayPrint: (): unknown => true,
  /** The common texts of the current language. */
  otherKeys: {} as Record<string, string>,
  isAutoSave: true,
  /** Only the first entry is used: the placeholder of the drop-down that is being filled. */
  dropdownIntVal: [placeholder],
  /**
   * Set by scripts: the pages for which `loadCountry` is called with the argument 1. The program's own function ignores
   * it.
   */
  pagenames: [] as string[],
  isinDropdownData: [] as Security[],
  filterdIsin: undefined as Security[] | undefined,
  httpOptions: {} as Record<string, string>,
  /** True while no submission is in progress. */
  isSubmitEnableDisable: true,
  /** The acknowledgement number of the open return. */
  get arnNumber() {
    return state.filed?.Ack_number ?? '';
  },
  get submitArnNumber() {
    return this.arnNumber;
  },
  observationData: { entityNum: '', createdBy: '', submittedBy: '' },
  /**
   * The portal's letter for the person who submits, by the capacity in which the return is verified: S for one of the
   * organisation's own people, R for its representative assessee, A for an authorised person.
   */
  verificationDropdowns: {
    ...Object.fromEntries([...'TMPEDQ'].map((capacity) => [capacity, 'S'])),
    L: 'R',
    A: 'A',
  } as Record<string, string>,
  userContactDetails: {} as ContactDetails,
};

/** An operation of the gateway by its name, which comes from the configuration or a page. */
export const operation = (name: string) =>
  (gateway as unknown as Record<string, (...args: unknown[]) => unknown>)[name];
