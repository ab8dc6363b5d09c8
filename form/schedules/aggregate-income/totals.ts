import { notBelowZero, total } from '../../define';
import { Local } from '../contributions/fields';
import { rents } from '../house-property/totals';
import { receipts } from '../other-sources/totals';
import { leftOutOfScheduleAI } from '../specified-income/totals';
import { ScheduleAI } from './fields';

/** Income that can be either rent or interest. */
export const ofEitherKind = total(
  notBelowZero(ScheduleAI.PassThroughIncome),
  ScheduleAI.OtherIncome,
  leftOutOfScheduleAI,
);
/** All rent, in the schedules of trusts as well as in those of other bodies. */
export const allRent = total(ScheduleAI.Rent, ofEitherKind, rents);
/** All interest and other income from other sources, without Government grants, which would hide missing interest. */
export const allInterest = total(
  ScheduleAI.Commission,
  ScheduleAI.DividendIncome,
  ScheduleAI.InterestIncome,
  ofEitherKind,
  Local.GrantsReceivedFromCompanie,
  Local.OtherSpecificGrants,
  receipts,
);
