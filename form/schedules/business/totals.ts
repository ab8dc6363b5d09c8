import { any, ifElse, isEmpty, isOneOf } from '../../define';
import { FilingStatus } from '../../general/fields';
import { mustApplyIncome } from '../../ticks';
import { PartB_TI2 } from '../../total-income/taxed-fields';
import { ScheduleVC } from '../contributions/fields';

/**
 * Whether Part B-TI has a line for the contributions of Schedule VC. For other taxpayers, contributions are exempt or
 * part of the profit.
 */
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
