/** Tax helpers for scripts that go by the law of the year. */
export { normalTax as generateItr7TaxPayableOnTotalIncome } from '../income-tax';
export * from './interest';
export * from './interest-234c';
export {
  calcWithTaxesPaidITR5And6,
  getInterestForDeftPaymentOfAdvTaxITR5And6,
  getTaxSlabAmountITR5,
  ITR5And6calcTaxOnNormalIncome,
} from './other-forms/advance-tax';
export * from './special-rates';
