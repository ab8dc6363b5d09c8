import type { FormData } from '../../../engine/context';
import { getNumber } from '../../../engine/numbers';
import { returnIf } from './rules';

/**
 * Returns how much more tax is due if the answer to `question` is No. `tax` is the key of the tax, `named` that of a
 * deduction that could then be claimed, if any, and `unspent` that of its highest amount.
 */
export function moreTaxIfNo([question, tax, named, unspent]: string[], view: FormData) {
  const answers = { [question]: 'N' };
  const then = returnIf(answers);
  const covered = named ? returnIf({ ...answers, [named]: then[unspent] }) : then;
  return getNumber(covered[tax]) - getNumber(view[tax]);
}

/**
 * The tax that can be saved by having the delay of the audit report condoned; 0 unless the exemption is lost through
 * this delay alone.
 */
export function taxSavedByCondoning(view: FormData) {
  if (!view.Ends_condonable) return 0;
  const form10 = ['TIDeductions_AmtFulfilledUs11_2', 'TIDeductions_MostAccumulated'];
  const keys = ['SecPrivisoSec10of23COr130f10Flag', 'ComputationOfTaxLiability_GrossTaxLiability'];
  return Math.max(0, -moreTaxIfNo([...keys, ...(view.Ends_byForm10 ? form10 : [])], view));
}
