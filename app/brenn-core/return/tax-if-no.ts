import type { FormData } from '../../../engine/context';
import { getNumber } from '../../../engine/numbers';
import { returnIf } from './rules';

/** Behind the question and the tax may follow a line that is still open, and the figure that it could hold then. */
export function moreTaxIfNo([question, tax, named, unspent]: string[], view: FormData) {
  const answers = { [question]: 'N' };
  const then = returnIf(answers);
  const covered = named ? returnIf({ ...answers, [named]: then[unspent] }) : then;
  return getNumber(covered[tax]) - getNumber(view[tax]);
}

/** What condoning the delay of the audit report would save, where that alone costs the exemption. */
export function savedByCondoning(view: FormData) {
  if (!view.Ends_condonable) return 0;
  const form10 = ['TIDeductions_AmtFulfilledUs11_2', 'TIDeductions_MostAccumulated'];
  const keys = ['SecPrivisoSec10of23COr130f10Flag', 'ComputationOfTaxLiability_GrossTaxLiability'];
  return Math.max(0, -moreTaxIfNo([...keys, ...(view.Ends_byForm10 ? form10 : [])], view));
}
