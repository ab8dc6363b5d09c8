/** The operations of the gateway that only page scripts and the configuration call, by name. */
export * from './alerts';
export * from './bank-accounts';
export * from './code-lists';
export * from './deep-compare';
export * from './filing';
export * from './journeys';
export * from './look-ups';
export * from './requests';
export * from './routes';
export * from './texts';
export * from './theme';
export * from './utility';
