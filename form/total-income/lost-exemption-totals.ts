import { notBelowZero, formula, higherOf } from '../define';
import { AnonymousDonations } from '../schedules/contributions/fields';
import { PartB_TI3 as Part, Disallowed, Additions } from './lost-exemption-fields';

/** Expenditure that section 13(10) allows. No deficit of the trust is a loss (section 13(11)). */
export const allowedExpenditure = notBelowZero(
  formula`${Part.TotExpIncrdInInd} - ${Disallowed.TotExpToBeDisallowed}`,
);

/** Lines 1 to 5. Anonymous donations that section 115BBC taxes stay in them, whatever was spent. */
export const trustIncome = formula`${higherOf(
  AnonymousDonations.AnonymousDonations115BBC,
  formula`${Part.TotIncomeForPY} - ${allowedExpenditure}`,
)} + ${Additions.TotAdditions} + ${Part.IncChargeableUs11_4}`;
