import { ASSESSMENT_YEAR } from '../../../law/year';

declare const VERSION: string;

/** The version, appended to the addresses of scripts and data files so that old ones are not taken from the cache. */
export const jVersion = typeof VERSION === 'string' ? VERSION : 'test';

/** The available forms, each with the id under which the data files list its pages and messages. */
export const pdmsInfo = { itrs: { itr7: 3045751 } as Record<string, number>, defaultSolutionId: 3045751 };

/** The configuration of the program. The main process sets the values that differ between machines. */
export const environment = {
  production: true,
  assessmentYear: String(ASSESSMENT_YEAR),
  /**
   * Whether the program was built for the desktop or for the portal. Use the functions in `where.ts` to read these
   * flags.
   */
  isOffline: true,
  externalEnv: true,
  /** The name of the program. */
  utilityType: 'Utility(ITR 7)',
  /** Seconds between two automatic saves of the draft. */
  draftInterval: 5,
  /** The key that encrypts the stored drafts: 16 characters, different for each installation. */
  draftKey: '',
  /** The secret by which a page recognises the back end after a restart. It is kept only here and never sent. */
  secret: '',
  /** The PANs of stored returns that are encrypted with another key. */
  lockedReturns: [] as string[],
  /** The user's own code lists that can't be read; the program's lists are used instead. */
  unreadableTables: [] as string[],
  IndexPageContent: 'Your returns',
  homeOffline: '/index_page',
  externalBack: '',
  serviceApi: {} as Record<string, string>,
  onlineOfflineNavigation: {} as Record<string, string>,
  peakfiletimecheck: undefined as { startDate: string; endDate: string } | undefined,
  /**
   * The addresses of the local back end, which also serves the screens, and of the portal. Those of the portal are
   * empty if none is configured.
   */
  master: {
    offlineMaster: location.origin,
    masterURL: '',
    masterURLB: '',
    masterLoginURL: '',
    masterDropdown: '',
  },
  end: {
    offlineGetDraft: '/getDraft',
    offlineGetPrefill: '/getPrefill',
    offlineGetById: '/getById',
    offlineSavePrefill: '/savePrefill',
    offlineVersionCheck: '/version',
    login: '/login',
    getPrefill: '/prefill',
    submitReturn: '/itrweb/auth/v0.1/returns',
    onlineDropDown: '/dropdown',
  },
};
