import type { FormData } from '../../../engine/context';
import { getNumber } from '../../../engine/numbers';
import { returnIf } from './rules';

/**
 * How much more tax is due if the answer to a question is No. The keys are those of the question and of the tax;
 * optionally also those of a line that is still empty and of the highest amount that it could then have.
 */
export function moreTaxIfNo([question, tax, named, unspent]: string[], view: FormData) {
  const answers = { [question]: 'N' };
  const then = returnIf(answers);
  const covered = named ? returnIf({ ...answers, [named]: then[unspent] }) : then;
  return getNumber(covered[tax]) - getNumber(view[tax]);
}

/**
 * The tax that is saved if the delay of the audit report is condoned, provided that the delay alone costs the
 * exemption.
 */
export function taxSavedByCondoning(view: FormData) {
  if (!view.Ends_condonable) return 0;
  const form10 = ['TIDeductions_AmtFulfilledUs11_2', 'TIDeductions_MostAccumulated'];
  const keys = ['SecPrivisoSec10of23COr130f10Flag', 'ComputationOfTaxLiability_GrossTaxLiability'];
  return Math.max(0, -moreTaxIfNo([...keys, ...(view.Ends_byForm10 ? form10 : [])], view));
}
