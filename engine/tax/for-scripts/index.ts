/** Tax helpers that no rule of the form calls: scripts do, by name. */
export * from './capital-gains';
export * from './dates';
export * from './house-property';
export * from './other-forms/advance-tax';
export * from './other-forms/salaries';
export * from './other-forms/slabs';
export * from './pan-checks';
export * from './payments';
export * from './presence';
export * from './repetitions';
export * from './status';
export * from './table-sums';
export * from './values';
export * from './year-labels';
