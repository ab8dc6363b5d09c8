import { any, ifElse, isEmpty, isOneOf } from '../../define';
import { FilingStatus } from '../../general/fields';
import { mustApplyIncome } from '../../ticks';
import { PartB_TI2 } from '../../total-income/taxed-fields';
import { ScheduleVC } from '../contributions/fields';

/** Part B-TI counts the contributions of Schedule VC as income of its own; elsewhere they are exempt or stay in the profit. */
export const countsContributions = any(
  mustApplyIncome,
  isOneOf(FilingStatus.SecExemptionClaimed, '13A', '13B', 'NONE'),
  isEmpty(FilingStatus.SecExemptionClaimed),
);

export const contributions = ifElse(
  mustApplyIncome,
  ScheduleVC.TotalContribution,
  PartB_TI2.VoluntaryContributions,
);
