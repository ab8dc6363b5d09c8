/** The audit report on which the exemption of a trust or institution rests (section 12A(1)(b), tenth proviso to 10(23C)). */
import { days } from '../../law/year';
import {
  all,
  any,
  anyRow,
  atMost,
  dateOfFiling,
  en,
  equal,
  greater,
  hi,
  ifElse,
  isFilled,
  isOneOf,
  isYes,
  type Text,
} from '../define';
import { Audits } from './audit-fields';

/** An audit that the exemption of a trust or institution rests on. */
export const isOfTrust = isOneOf(Audits.AuditedSection, '12A1B', '23CIV', '23CV', '23CVI', '23CVIA');

const lastDayOfReport = ifElse(
  anyRow(Audits, equal(Audits.AuditedSection, '92E')),
  days.auditReportsUs92E,
  days.auditReports,
);
export const untilLastDay: Text = [
  `by ${en(days.auditReports)} (${en(days.auditReportsUs92E)} where section 92E applies)`,
  `${hi(days.auditReports)} तक (धारा 92ङ लागू हो तो ${hi(days.auditReportsUs92E)} तक)`,
];

/** Until its last day is over, a report that is missing breaks no condition, whatever is answered. */
export const isReportOverdue = greater(dateOfFiling, lastDayOfReport);

export const isReportedLate = all(isOfTrust, greater(Audits.AuditReportFurnishDate, lastDayOfReport));
export const isReportInOrder = all(
  isOfTrust,
  isYes(Audits.AuditFlag),
  isFilled(Audits.AuditReportFurnishDate),
  any(atMost(Audits.AuditReportFurnishDate, lastDayOfReport), isYes(Audits.IsDelayCondoned)),
);
