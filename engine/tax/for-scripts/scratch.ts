import type { ReturnContext, Row } from '../../context';
import type { AccretedTaxPayment } from '../accreted-income';

/** What one computation leaves on the tax helper object for the formulas after it. */
export interface Scratch {
  aggrigate: { '234a_interset'?: number; '234b_interset'?: number };
  /** Rows of the computation under section 234B; the very list that the return shows. */
  balanceTaxPayableInfo: Row[];
  assessedTax: number;
  isFor234B: boolean;
  interestAndLateFee: Record<string, number>;
  normalIncomePercentageInfo?: 'NormalRate' | 'Flat_30';
  itr5_AY_21_22_basicException?: number;
}

export interface TaxContext extends ReturnContext {
  /** The tax helper object itself, with whatever scripts have put in the place of its functions. */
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
