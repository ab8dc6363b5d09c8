import type { ReturnContext, Row } from '../../context';
import type { AccretedTaxPayment } from '../accreted-income';

/** Intermediate results that a computation stores on the tax helper object for later formulas. */
export interface Scratch {
  aggrigate: { '234a_interset'?: number; '234b_interset'?: number };
  /** The rows of the computation under section 234B. The return holds this very list, not a copy. */
  balanceTaxPayableInfo: Row[];
  assessedTax: number;
  isFor234B: boolean;
  interestAndLateFee: Record<string, number>;
  normalIncomePercentageInfo?: 'NormalRate' | 'Flat_30';
  itr5_AY_21_22_basicException?: number;
}

export interface TaxContext extends ReturnContext {
  /** The object `KeltoUtills` itself. If scripts have replaced some of its functions, these are found here. */
  readonly scratch: Scratch & Partial<Replaceable>;
}

interface Replaceable {
  itr7115TDPaymentsHandler(form: string, startDate: unknown, isAsked: boolean): AccretedTaxPayment[];
}

export const emptyScratch = (): Scratch => ({
  aggrigate: {},
  balanceTaxPayableInfo: [],
  assessedTax: 0,
  isFor234B: false,
  interestAndLateFee: {},
});
