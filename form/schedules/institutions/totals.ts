import { limits, portions } from '../../../law/year';
import { all, atMost, formula, greater, percentOf, total } from '../../define';
import { Local, ScheduleVC } from '../contributions/fields';
import { ScheduleIEIIIDtls, substantialGrants } from './ie-3-fields';
import { ScheduleIE_IV } from './ie-4-fields';

const { TotRcptVoluntaryContr, GovtGrants } = ScheduleIEIIIDtls;

export const donations = formula`(${ScheduleVC.TotalContribution} - ${Local.GrantsReceivedFormGovt})`;

/**
 * Whether an institution of Schedule IE-3 is exempt only if the receipts entered there already include the donations of
 * Schedule VC.
 */
export const needsDonationsInside = all(
  greater(GovtGrants, substantialGrants),
  atMost(GovtGrants, percentOf(portions.governmentGrants, total(TotRcptVoluntaryContr, donations))),
);

/**
 * Whether the institutions of Schedule IE-4 are exempt only if the receipts entered there already include the donations
 * of Schedule VC.
 */
export const needContributionsInside = all(
  atMost(ScheduleIE_IV.SumGrossAnnualReceipts, limits.receiptsOfSmallInstitutions),
  greater(
    total(ScheduleIE_IV.SumGrossAnnualReceipts, ScheduleVC.TotalContribution),
    limits.receiptsOfSmallInstitutions,
  ),
);
