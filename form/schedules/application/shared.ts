import { all, any, equal, greater, type Field } from '../../define';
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
  Yoga,
} from './fields';

/** The objects on which income is spent: lines A 2 to A 10 of Schedule A. */
export const objects = [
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

export const isAmong = (amount: Field, places: Field[]) =>
  all(greater(amount, 0), any(...places.map((place) => equal(amount, place))));

export const isAlsoInA = (amount: Field, column: 'Revenue' | 'Capital') =>
  isAmong(
    amount,
    objects.map((spent) => spent[column]),
  );

/** Whether a line of part A, including those for donations, has exactly this amount. */
export const isInA = (amount: Field) =>
  isAmong(
    amount,
    [OtherThanCorpus, DonationsOthCorpus_us_23C, ...objects].map(({ Total }) => Total),
  );
