import { notBelowZero, total } from '../../define';
import { Local } from '../contributions/fields';
import { rents } from '../house-property/totals';
import { receipts } from '../other-sources/totals';
import { leftOutOfScheduleAI } from '../specified-income/totals';
import { ScheduleAI } from './fields';

/** What may be rent as well as interest. */
export const ofEitherKind = total(
  notBelowZero(ScheduleAI.PassThroughIncome),
  ScheduleAI.OtherIncome,
  leftOutOfScheduleAI,
);
/** Rent wherever it is entered, by trusts and by all others. */
export const allRent = total(ScheduleAI.Rent, ofEitherKind, rents);
/** The same of interest and of what else is income from other sources, without the grants of the Government: they would hide what is missing. */
export const allInterest = total(
  ScheduleAI.Commission,
  ScheduleAI.DividendIncome,
  ScheduleAI.InterestIncome,
  ofEitherKind,
  Local.GrantsReceivedFromCompanie,
  Local.OtherSpecificGrants,
  receipts,
);
