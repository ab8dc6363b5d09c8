import { all, any, equal, greater, ifElse, less, total, type Field } from '../../define';
import { TIDeductions } from '../../total-income/exempt-fields';
import {
  ApplicationUnder1to9Above,
  DonationsOthCorpus_us_23C,
  Educational,
  GeneralPublicUtility,
  MedicalRelief,
  OtherThanCorpus,
  PreservationOfEnvrmnt,
  PreservationOfMonuments,
  ReliefOfPoor,
  Religious,
  ReplacedAsset,
  Yoga,
} from './fields';

/** A 2 to A 10 */
const objects = [
  Religious,
  ReliefOfPoor,
  Educational,
  Yoga,
  MedicalRelief,
  PreservationOfEnvrmnt,
  PreservationOfMonuments,
  GeneralPublicUtility,
  ApplicationUnder1to9Above,
];

/** Whether one of these places has the same amount, to the rupee. */
export const isAmong = (amount: Field, places: Field[]) =>
  all(greater(amount, 0), any(...places.map((place) => equal(amount, place))));

export const isAlsoInA = (amount: Field, column: 'Revenue' | 'Capital') =>
  isAmong(
    amount,
    objects.map((spent) => spent[column]),
  );

/** Whether a line of part A, also for donations, has just this amount. */
export const isInA = (amount: Field) =>
  isAmong(
    amount,
    [OtherThanCorpus, DonationsOthCorpus_us_23C, ...objects].map(({ Total }) => Total),
  );

/** What counts elsewhere, and seems to stand in A 2 to A 10 again. */
export const mayHold = {
  repaidLoan: isAlsoInA(TIDeductions.AmtAppForCharitablePurposeRepayment, 'Capital'),
  corpusPutBack: isAlsoInA(TIDeductions.AmtAppliedSpecifiedMode, 'Capital'),
  newAsset: all(
    less(ReplacedAsset.AmongObjects, ReplacedAsset.NewPrice),
    isAlsoInA(ReplacedAsset.NewPrice, 'Capital'),
  ),
};
export const countedElsewhere = total(
  ifElse(mayHold.repaidLoan, TIDeductions.AmtAppForCharitablePurposeRepayment, 0),
  ifElse(mayHold.corpusPutBack, TIDeductions.AmtAppliedSpecifiedMode, 0),
  ifElse(mayHold.newAsset, ReplacedAsset.NewPrice, 0),
);
