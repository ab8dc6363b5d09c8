declare const VERSION: string;

/** Appended to addresses of scripts and data files, so that a new version is never served from the cache. */
export const jVersion = typeof VERSION === 'string' ? VERSION : 'test';

/** The local back end, which serves the screens too, and its paths. */
export const serviceConfigurations = {
  baseUrl: location.origin,
  serviceUrl: '/submitEmployeeRecord',
  getDraft: '/getDraft',
  getPrefill: '/getPrefill',
  getById: '/getById',
  savePrefill: '/savePrefill',
  saveDraft: '/saveDraft',
};

/** The configuration of the program. The main process fills in what differs from machine to machine. */
export const environment = {
  production: true,
  assessmentYear: '2024',
  isOffline: true,
  externalEnv: true,
  utilityType: 'Utility(ITR 7)',
  /** Seconds between two automatic saves of the draft. */
  draftInterval: 5,
  /** Encrypts the stored drafts: 16 characters, each installation's own. */
  draftKey: '',
  IndexPageContent: 'Your returns',
  homeOffline: '/index_page',
  externalBack: '',
  serviceApi: {} as Record<string, string>,
  onlineOfflineNavigation: {} as Record<string, string>,
  peakfiletimecheck: undefined as { startDate: string; endDate: string } | undefined,
  /** The addresses of the portal are empty when there is none. */
  master: {
    offlineMaster: serviceConfigurations.baseUrl,
    masterURL: '',
    masterURLB: '',
    masterLoginURL: '',
    masterDropdown: '',
  },
  end: {
    offlineGetDraft: serviceConfigurations.getDraft,
    offlineGetPrefill: serviceConfigurations.getPrefill,
    offlineGetById: serviceConfigurations.getById,
    offlineSavePrefill: serviceConfigurations.savePrefill,
    offlineVersionCheck: '/version',
    login: '/login',
    getPrefill: '/prefill',
    submitReturn: '/itrweb/auth/v0.1/returns',
    onlineDropDown: '/dropdown',
  },
};
