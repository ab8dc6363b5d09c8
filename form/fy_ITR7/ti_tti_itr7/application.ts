/** What became of the income to be applied: what line 6 of Part B1, its checks and Schedule 115BBI reckon with. */
import { formula, higherOf, notBelowZero, percentOf, rounded, total } from '../../define';
import { Schedule115BBI } from '../new_schedules_itr7/115bbi';
import { PartB_TI, TIAdditions, TIDeductions } from './ti-1';

/** What may be set apart for no purpose in particular (section 11(1)(a)). */
export const fifteenPercent = rounded(percentOf(15, PartB_TI.IncToBeApplied));

/** Spent, but no application (section 11(1), Explanation 3). */
export const disallowedPayments = total(
  TIAdditions.AmtDsllwblUs111RWS40AIA,
  TIAdditions.AmtDsllwblUs111RWS40A3,
);

/** What lines 6 i to iv leave, disallowed payments with it. What was spent abroad is taxed in Schedule 115BBI. */
export const notApplied = notBelowZero(
  formula`${PartB_TI.IncToBeApplied} - ${total(
    TIDeductions.AmtAppliedtForCharitablePurpose,
    TIDeductions.AmtAppForCharitablePurposeRepayment,
    TIDeductions.AmtAppliedSpecifiedMode,
    TIDeductions.AmtDeemedForCharitable,
    Schedule115BBI.IncSec111C,
  )} + ${disallowedPayments}`,
);

/** What of that Form 10 can keep free of tax: money that is spent can't be accumulated. */
export const leftForForm10 = notBelowZero(
  formula`${notApplied} - ${higherOf(TIDeductions.AmtAccumulatedForCharitable, disallowedPayments)}`,
);

/** Neither applied, nor accumulated as the Act allows. */
export const unapplied = notBelowZero(
  formula`${PartB_TI.IncToBeApplied} - ${TIDeductions.TotalDeductions} - ${Schedule115BBI.IncSec111C}`,
);
