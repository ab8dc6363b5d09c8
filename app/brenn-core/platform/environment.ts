import { ASSESSMENT_YEAR } from '../../../law/year';

declare const VERSION: string;

/** Appended to addresses of scripts and data files, so that a new version is never served from the cache. */
export const jVersion = typeof VERSION === 'string' ? VERSION : 'test';

/** The forms that the program knows, by their solution id in the data files. */
export const pdmsInfo = { itrs: { itr7: 3045751 } as Record<string, number>, defaultSolutionId: 3045751 };

/** The configuration of the program. The main process fills in what differs from machine to machine. */
export const environment = {
  production: true,
  assessmentYear: String(ASSESSMENT_YEAR),
  /** What it was built for; `where.ts` says what follows from it. */
  isOffline: true,
  externalEnv: true,
  /** Its name. */
  utilityType: 'Utility(ITR 7)',
  /** Seconds between two automatic saves of the draft. */
  draftInterval: 5,
  /** Encrypts the stored drafts: 16 characters, each installation's own. */
  draftKey: '',
  /** By this a page knows the program again after a new start. It is kept nowhere but here, and never sent. */
  secret: '',
  /** The PANs of stored returns that need another key. */
  lockedReturns: [] as string[],
  /** The user's own lists that can't be read; the program's stand in. */
  unreadableTables: [] as string[],
  IndexPageContent: 'Your returns',
  homeOffline: '/index_page',
  externalBack: '',
  serviceApi: {} as Record<string, string>,
  onlineOfflineNavigation: {} as Record<string, string>,
  peakfiletimecheck: undefined as { startDate: string; endDate: string } | undefined,
  /** The local back end serves the screens too. The addresses of the portal are empty when there is none. */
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
