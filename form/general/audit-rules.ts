import { days, limits, previousYear } from '../../law/year';
import {
  all,
  atLeast,
  check,
  compute,
  en,
  equal,
  hi,
  ifElse,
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
import { isDueInForm10B, isOfTrust, needsAudit } from './audit-shared';
import { Audits, LiableAnyOthThnINTActDetails as OtherAudit, AuditQuestions } from './audit-fields';

const isDone = isYes(Audits.AuditFlag);

/** Only once there is income: where the audit is entered first, its schedules are still empty. */
export const isIn10BWithoutReason = all(
  isOfTrust,
  equal(Audits.FormOfReport, '10B'),
  needsAudit,
  not(isDueInForm10B),
);

/**
 * Section 13A prescribes no report to be furnished, and that of a research association has no form. Who did not furnish
 * it in time says so among the broken conditions, and can file all the same.
 */
const isFurnished = all(
  isDone,
  isOneOf(Audits.AuditedSection, '44AB', '12A1B', '23CIV', '23CV', '23CVI', '23CVIA', '13B', '92E'),
  not(isYes(AuditQuestions.SubClauseiiSec12AViolateFlag)),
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
  required(Audits.AuditedSection),
  warn(Audits.AuditedSection, {
    brokenWhen: isRepeated(Audits, Audits.AuditedSection),
    says: [
      'Another row has the same section. Check that no audit is entered twice.',
      'एक अन्य पंक्ति में भी यही धारा है। देखें कि कोई लेखापरीक्षा दो बार तो नहीं भरी गई।',
    ],
  }),
  required(Audits.OtherSectionDesc, { when: equal(Audits.AuditedSection, 'OTH') }),
  required(Audits.AuditFlag),
  requiredAll(
    [Audits.DateOfAudit, Audits.AuditorName, Audits.AuditorMemNo, Audits.AudFrmName, Audits.AuditDate],
    isDone,
  ),
  check(Audits.DateOfAudit, {
    when: isFilled(Audits.DateOfAudit),
    brokenWhen: less(Audits.DateOfAudit, days.yearBegins),
    says: [
      `The accounts of ${previousYear} were not audited before ${en(days.yearBegins)}. Correct the date.`,
      `${previousYear} के लेखाओं की लेखापरीक्षा ${hi(days.yearBegins)} से पहले नहीं हुई होगी। तारीख सुधारें।`,
    ],
  }),
  warnsBeforeYearEnd(Audits.DateOfAudit, atLeast(Audits.DateOfAudit, days.yearBegins)),
  panOrAadhaar(Audits.AudFrmPAN, Audits.AudFrmAadhaar, ['the auditor', 'लेखापरीक्षक'], isDone),
  isPanOfAnother(Audits.AudFrmPAN),
  notBefore(Audits.AuditDate, Audits.DateOfAudit),
  required(Audits.AuditReportFurnishDate, { when: isFurnished }),
  notBefore(Audits.AuditReportFurnishDate, Audits.AuditDate),
  warn(Audits.FormOfReport, {
    when: all(isDone, isOfTrust, equal(Audits.FormOfReport, '10BB')),
    brokenWhen: isDueInForm10B,
    says: [
      `This report was due in Form 10B: the income before the exemption exceeds ${en(limits.incomeInForm10BB)}, foreign contributions were received, or income was spent outside India. See on its acknowledgement which form it was. If it was 10B, correct the answer here; if 10BB, furnish it anew in Form 10B. After ${en(days.auditReports)} its delay has to be condoned (section 119(2)(b)), or the exemption of the year is lost.`,
      `यह रिपोर्ट प्रपत्र 10ख में देनी थी: छूट से पहले की आय ${hi(limits.incomeInForm10BB)} से अधिक है, विदेशी अंशदान मिले, या आय भारत के बाहर खर्च हुई। उसकी पावती पर देखें कि वह किस प्रपत्र में थी। यदि 10ख में, तो यहाँ उत्तर सुधारें; यदि 10खख में, तो उसे प्रपत्र 10ख में फिर से प्रस्तुत करें। ${hi(days.auditReports)} के बाद उसके विलंब की माफी आवश्यक है (धारा 119(2)(ख)), नहीं तो वर्ष की छूट नहीं मिलती।`,
    ],
  }),
  warn(Audits.FormOfReport, {
    when: isDone,
    brokenWhen: all(isIn10BWithoutReason, not(isYes(Audits.IsForm10BRight))),
    says: [
      `This report was due in Form 10BB: the income before the exemption does not exceed ${en(limits.incomeInForm10BB)}, and the return shows neither foreign contributions nor income spent outside India. See on its acknowledgement which form it was. If it was 10BB, correct the answer here; if 10B, furnish it anew in 10BB; after ${en(days.auditReports)} ask for its delay to be condoned (section 119(2)(b)). If Form 10B was due all the same, answer Yes below.`,
      `यह रिपोर्ट प्रपत्र 10खख में देनी थी: छूट से पहले की आय ${hi(limits.incomeInForm10BB)} से अधिक नहीं है, और विवरणी में न विदेशी अंशदान हैं, न भारत के बाहर खर्च की गई आय। उसकी पावती पर देखें कि वह किस प्रपत्र में थी। यदि 10खख में, तो यहाँ उत्तर सुधारें; यदि 10ख में, तो उसे 10खख में फिर से प्रस्तुत करें; ${hi(days.auditReports)} के बाद उसके विलंब की माफी माँगें (धारा 119(2)(ख))। यदि प्रपत्र 10ख फिर भी देय था, तो नीचे "हाँ" चुनें।`,
    ],
  }),
  required(Audits.AckNumAudtRpt, { when: isFurnished }),
  warn(Audits.UDIN, {
    when: isDone,
    brokenWhen: isEmpty(Audits.UDIN),
    says: [
      'An accountant gives every audit report a UDIN. Look for it on the report.',
      'चार्टर्ड अकाउंटेंट हर लेखापरीक्षा रिपोर्ट को यूडीआईएन देता है। उसे रिपोर्ट पर देखें।',
    ],
  }),

  required(OtherAudit.AuditedAct),
  required(OtherAudit.AuditedSection),
  // The auditor's report on a company, and the yearly return of a trade union.
  compute(
    OtherAudit.AuditedSection,
    ifElse(equal(OtherAudit.AuditedAct, '1'), '143', ifElse(equal(OtherAudit.AuditedAct, '8'), '28')),
    { proposes: true },
  ),
  required(OtherAudit.AuditedActOther, { when: equal(OtherAudit.AuditedAct, '9') }),
  warnsBeforeYearEnd(OtherAudit.DateOfAudit),
  [Audits.DateOfAudit, Audits.AuditDate, Audits.AuditReportFurnishDate, OtherAudit.DateOfAudit].map(
    notInFuture,
  ),
);
