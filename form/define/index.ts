export * from './conditions';
export * from './fields';
export * from './formulas';
export * from './page-data';
export * from './pages';
export * from './questionnaire';
export * from './rules';
export * from './tax-law';
