/** Tax helpers that only scripts call, by name. */
export * from './capital-gains';
export * from './dates';
export * from './house-property';
export { normalTax as generateItr7TaxPayableOnTotalIncome } from '../income-tax';
export * from './interest';
export * from './interest-234c';
export * from './other-forms/advance-tax';
export * from './other-forms/salaries';
export * from './other-forms/slabs';
export * from './pan-checks';
export * from './payments';
export * from './presence';
export * from './repetitions';
export * from './special-rates';
export * from './status';
export * from './table-sums';
export * from './values';
export * from './year-labels';
