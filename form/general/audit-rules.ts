import { days, previousYear } from '../../law/year';
import {
  all,
  atLeast,
  check,
  en,
  equal,
  greater,
  hi,
  isEmpty,
  isFilled,
  isOneOf,
  isRepeated,
  isYes,
  less,
  not,
  required,
  requiredAll,
  rules,
  warn,
  type Field,
  type Test,
} from '../define';
import { notInFuture, panOrAadhaar, isPanOfAnother } from '../common-rules';
import { AuditDetails as Audit, LiableAnyOthThnINTActDetails as OtherAudit, Questions } from './audit-fields';
import { isOfTrust, lastDayOfReport } from './totals';

const isDone = isYes(Audit.AuditFlag);

/**
 * Section 13A prescribes no report to be furnished, and that of a research association has no form. Who did not furnish
 * it in time says so among the broken conditions, and can file all the same.
 */
const isFurnished = all(
  isDone,
  isOneOf(Audit.AuditedSection, '44AB', '12A1B', '23CIV', '23CV', '23CVI', '23CVIA', '13B', '92E'),
  not(isYes(Questions.SubClauseiiSec12AViolateFlag)),
);

const notBefore = (day: Field, earlier: Field) =>
  check(day, {
    when: all(isFilled(day), isFilled(earlier)),
    brokenWhen: less(day, earlier),
    says: [
      `This day is before the ${earlier.label[0].toLowerCase()}. Correct one of the two.`,
      `यह दिन ${earlier.label[1]} से पहले का है। दोनों में से एक सुधारें।`,
    ],
  });

/** The accounts of a year are audited after it; those of an organisation that ended earlier may be closed sooner. */
const warnsBeforeYearEnd = (day: Field, when: Test = isFilled(day)) =>
  warn(day, {
    when,
    brokenWhen: less(day, days.assessmentBegins),
    says: [
      `This is before the end of the year, ${en(days.yearEnds)}. Check the date, unless the organisation ended earlier.`,
      `यह वर्ष के अंत, ${hi(days.yearEnds)}, से पहले है। यदि संगठन उससे पहले समाप्त न हुआ हो, तो तारीख देखें।`,
    ],
  });

export default rules(
  required(Audit.AuditedSection),
  warn(Audit.AuditedSection, {
    brokenWhen: isRepeated(Audit, Audit.AuditedSection),
    says: [
      'Another row has the same section. Check that no audit is entered twice.',
      'एक अन्य पंक्ति में भी यही धारा है। देखें कि कोई लेखापरीक्षा दो बार तो नहीं भरी गई।',
    ],
  }),
  required(Audit.OtherSectionDesc, { when: equal(Audit.AuditedSection, 'OTH') }),
  required(Audit.AuditFlag),
  requiredAll(
    [Audit.DateOfAudit, Audit.AuditorName, Audit.AuditorMemNo, Audit.AudFrmName, Audit.AuditDate],
    isDone,
  ),
  check(Audit.DateOfAudit, {
    when: isFilled(Audit.DateOfAudit),
    brokenWhen: less(Audit.DateOfAudit, days.yearBegins),
    says: [
      `The accounts of ${previousYear} were not audited before ${en(days.yearBegins)}. Correct the date.`,
      `${previousYear} के लेखाओं की लेखापरीक्षा ${hi(days.yearBegins)} से पहले नहीं हुई होगी। तारीख सुधारें।`,
    ],
  }),
  warnsBeforeYearEnd(Audit.DateOfAudit, atLeast(Audit.DateOfAudit, days.yearBegins)),
  panOrAadhaar(Audit.AudFrmPAN, Audit.AudFrmAadhaar, ['the auditor', 'लेखापरीक्षक'], isDone),
  isPanOfAnother(Audit.AudFrmPAN),
  notBefore(Audit.AuditDate, Audit.DateOfAudit),
  required(Audit.AuditReportFurnishDate, { when: isFurnished }),
  notBefore(Audit.AuditReportFurnishDate, Audit.AuditDate),
  // The report decides on the exemption of the year, unless its delay was condoned (section 119(2)(b)).
  warn(Audit.AuditReportFurnishDate, {
    when: all(isDone, isOfTrust, not(isYes(Questions.SecPrivisoSec10of23COr130f10Flag))),
    brokenWhen: greater(Audit.AuditReportFurnishDate, lastDayOfReport),
    says: [
      `The audit report had to be furnished by ${en(days.auditReports)} (${en(days.auditReportsUs92E)} where section 92E applies), or the exemption is lost for the year. Check the date, or whether the delay has been condoned. A report that only corrects one furnished in time does not cost the exemption.`,
      `लेखापरीक्षा रिपोर्ट ${hi(days.auditReports)} तक (धारा 92ङ लागू हो तो ${hi(days.auditReportsUs92E)} तक) प्रस्तुत करनी थी, अन्यथा इस वर्ष छूट नहीं मिलती। तारीख देखें, या यह कि विलंब की माफी मिली है या नहीं। जो रिपोर्ट समय पर प्रस्तुत रिपोर्ट को केवल सुधारती है, उससे छूट नहीं जाती।`,
    ],
  }),
  required(Audit.AckNumAudtRpt, { when: isFurnished }),
  warn(Audit.UDIN, {
    when: isDone,
    brokenWhen: isEmpty(Audit.UDIN),
    says: [
      'An accountant gives every audit report a UDIN. Look for it on the report.',
      'चार्टर्ड अकाउंटेंट हर लेखापरीक्षा रिपोर्ट को यूडीआईएन देता है। उसे रिपोर्ट पर देखें।',
    ],
  }),

  required(OtherAudit.AuditedAct),
  required(OtherAudit.AuditedSection),
  required(OtherAudit.AuditedActOther, { when: equal(OtherAudit.AuditedAct, '9') }),
  warnsBeforeYearEnd(OtherAudit.DateOfAudit),
  [Audit.DateOfAudit, Audit.AuditDate, Audit.AuditReportFurnishDate, OtherAudit.DateOfAudit].map(notInFuture),
);
