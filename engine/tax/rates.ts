import type { ReturnContext } from '../context';
import { type Rates, rates_2024_25 } from './rates_2024_25';

/** By the first calendar year of the assessment year. */
const RATES: Record<string, Rates> = { 2024: rates_2024_25 };

/** What the law fixes for the year of the open return. */
export function ratesOf({ formData }: ReturnContext): Rates {
  const year = String(formData.ITR_Form_Ass_Year || 2024);
  if (!RATES[year]) throw new Error(`There are no tax rates for assessment year ${year}.`);
  return RATES[year];
}

/** Interest is charged on whole hundreds (rule 119A). */
export const wholeHundreds = (amount: number) => Math.max(0, Math.floor(amount / 100) * 100);
