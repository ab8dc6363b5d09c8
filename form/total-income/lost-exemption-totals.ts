import { notBelowZero, formula, higherOf, lowerOf, total } from '../define';
import { AnonymousDonations } from '../schedules/contributions/fields';
import { PartB_TI3 as Part, Disallowed, Additions } from './lost-exemption-fields';
import {
  ApplicationOutSideIndia,
  ApplicationOutSideIndiaNotObtained,
  AppliedBeyondObject,
  BorrowedFund,
  Corpus,
  DonationNotSameObject,
  DonationOtherThanTrust,
  DonationsOthCorpus_us_23C,
  DonationToAnyPerson,
  OtherThanCorpus,
  TotalA,
} from '../schedules/application/fields';
import { capitalPart } from './application-totals';

/**
 * Expenditure that section 13(10) allows. A deficit of the trust is not a loss that can be set off (section 13(11)).
 */
export const allowedExpenditure = notBelowZero(
  formula`${Part.TotExpIncrdInInd} - ${Disallowed.TotExpToBeDisallowed}`,
);

/** Income of lines 1 to 5. Anonymous donations that section 115BBC taxes are never reduced by expenditure. */
export const trustIncome = formula`${higherOf(
  AnonymousDonations.AnonymousDonations115BBC,
  formula`${Part.TotIncomeForPY} - ${allowedExpenditure}`,
)} + ${Additions.TotAdditions} + ${Part.IncChargeableUs11_4}`;

/** Returns what was spent in India on the objects, by Schedule A. */
const spentInIndia = (column: 'Capital' | 'Total') =>
  formula`${TotalA[column]} - ${ApplicationOutSideIndia[column]} - ${ApplicationOutSideIndiaNotObtained[column]} - ${AppliedBeyondObject[column]}`;

/**
 * Two figures for spending in India: as entered, without depreciation on assets whose cost was application, and by
 * Schedule A.
 */
export const expenditureInIndia = [
  formula`${Part.TotExpIncrdInInd} - ${Disallowed.ApplicationOfInc}`,
  spentInIndia('Total'),
] as const;

/**
 * Donations by Schedule A. Those in its line B 3 are also in A 1, so only the higher of the two counts. Scholarships
 * and other help to persons have no line of their own, so they are not included.
 */
export const donated = (column: 'Capital' | 'Total') =>
  total(
    higherOf(
      total(OtherThanCorpus[column], DonationsOthCorpus_us_23C[column]),
      DonationNotSameObject[column],
    ),
    DonationOtherThanTrust[column],
    DonationToAnyPerson[column],
  );

/** Capital expenditure that section 13(10) does not deduct, other than in lines 3 i, 3 ii and 3 iv. */
export const otherCapitalExpenditure = notBelowZero(
  formula`${spentInIndia('Capital')} - ${lowerOf(Disallowed.ExpFromCorpus, capitalPart(Corpus))} - ${capitalPart(BorrowedFund)} - ${donated('Capital')}`,
);
