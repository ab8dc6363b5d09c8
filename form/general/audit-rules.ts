/*
 * Decides what a row about an audit must contain and which answers contradict each other or the
 * rest of the return. The tests isDone and isFurnished and the two helpers for dates are defined
 * first, and the exported list applies them to the fields of both tables. `check` is used for
 * dates that cannot be right, `warn` for answers that may be right after all, which is why most
 * warnings end in a question. Whether Form 10B or 10BB was due comes from audit-shared, so these
 * rules only compare the form chosen with that result.
 */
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
import { yearOf } from '../options/years';
import { isDueInForm10B, isOfTrust, needsAudit } from './audit-shared';
import { Audits, LiableAnyOthThnINTActDetails as OtherAudit, AuditQuestions } from './audit-fields';
import { AUDITED_ACT } from '../options/audits';
import { Foreign, whatIsForeign } from '../schedules/contributions/fields';

/**
 * Most demands on a row depend on this test: the auditor, his PAN or Aadhaar number, the dates,
 * the UDIN and the warnings about the form. A row for an audit that is still to come can thus be
 * entered with No and little else. The comparisons of dates do not use it; they look at whatever
 * dates are filled in.
 */
const isDone = isYes(Audits.AuditFlag);

/**
 * Whether the date and number of the furnished report are required. The report of a political party (section 13A) need
 * not be furnished, and that of a research association has no form. If the user answered that the condition on the
 * audit is broken, a missing report does not stop the filing.
 */
const isFurnished = all(
  isDone,
  isOneOf(Audits.AuditedSection, '44AB', '12A1B', '23CIV', '23CV', '23CVI', '23CVIA', '13B', '92E'),
  not(isYes(AuditQuestions.SubClauseiiSec12AViolateFlag)),
);

/**
 * Compares two dates only if both are filled, so a missing one is left to the `required` rules.
 * The same day is accepted: a report signed on Wednesday may be furnished on Wednesday, but not on
 * Tuesday. The message appears at the later of the two fields and names the other by its label.
 * The English label is put in lower case as a whole to fit into the sentence, so a label with an
 * abbreviation such as PAN would lose its capitals.
 */
const notBefore = (day: Field, earlier: Field) =>
  check(day, {
    when: all(isFilled(day), isFilled(earlier)),
    brokenWhen: less(day, earlier),
    says: [
      `This day is before the ${earlier.label[0].toLowerCase()}. Correct one of the two.`,
      `यह दिन ${earlier.label[1]} से पहले का है। दोनों में से एक सुधारें।`,
    ],
  });

/**
 * Warns of an audit before the end of the year. Its date may be right, since an organisation that ended earlier may
 * close its accounts sooner.
 */
const warnsBeforeYearEnd = (day: Field, when: Test = isFilled(day)) =>
  warn(day, {
    when,
    brokenWhen: less(day, days.assessmentBegins),
    says: [
      `An audit of ${previousYear} comes after ${en(days.yearEnds)}. Did the organisation end earlier, or is this an audit of the calendar year ${yearOf(days.yearBegins)}, such as a trade union's?`,
      `${previousYear} की लेखापरीक्षा ${hi(days.yearEnds)} के बाद होती है। क्या संगठन उससे पहले समाप्त हुआ, या यह कैलेंडर वर्ष ${yearOf(days.yearBegins)} की लेखापरीक्षा है, जैसे व्यवसाय संघ की?`,
    ],
  });

/**
 * The check and the warning on Audits.DateOfAudit share out the days: before yearBegins only the
 * check applies, from then until assessmentBegins only the warning, and later neither. Without the
 * atLeast condition an early date would get both messages. The two warnings on FormOfReport mirror
 * each other, and each cause pairs an explanation with the field to correct. For the other Acts,
 * the inner ifElse has no third value, so an Act that is neither of the two gets no proposed
 * section. A new date field also belongs in the list at the end, which applies notInFuture.
 */
export default rules(
  required(Audits.AuditedSection),
  warn(Audits.AuditedSection, {
    brokenWhen: isRepeated(Audits, Audits.AuditedSection),
    says: [
      'Another row has the same answer here. Are they two audits?',
      'एक अन्य पंक्ति में भी यहाँ यही उत्तर है। क्या ये दो अलग लेखापरीक्षाएँ हैं?',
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
    brokenWhen: all(needsAudit, isDueInForm10B),
    says: [
      `Form 10B was due (income above ${en(limits.incomeInForm10BB)} before the exemption, foreign contributions or spending outside India); Form 10BB does not replace it. Is the exemption given up, by answering Yes about section 13(10)?`,
      `प्रपत्र 10ख देना था (छूट से पहले ${hi(limits.incomeInForm10BB)} से अधिक आय, विदेशी अंशदान या भारत के बाहर खर्च); प्रपत्र 10खख उसके बदले नहीं चलता। क्या धारा 13(10) पर "हाँ" चुनकर छूट छोड़ी गई?`,
    ],
    causes: [
      [
        ['The acknowledgement names Form 10B: choose that', 'पावती पर प्रपत्र 10ख है: वही चुनें'],
        Audits.FormOfReport,
      ],
      [
        [
          `It names Form 10BB: furnish the report anew in Form 10B. After ${en(days.auditReports)} the delay has to be condoned (section 119(2)(b)), or the exemption of the year is lost`,
          `पावती पर प्रपत्र 10खख है: रिपोर्ट प्रपत्र 10ख में फिर से प्रस्तुत करें। ${hi(days.auditReports)} के बाद विलंब की माफी आवश्यक है (धारा 119(2)(ख)), नहीं तो वर्ष की छूट नहीं मिलती`,
        ],
        Audits.AuditReportFurnishDate,
      ],
    ],
  }),
  warn(Audits.FormOfReport, {
    when: all(isDone, isOfTrust, equal(Audits.FormOfReport, '10B')),
    // The form depends on the income. If the audit is entered first, the schedules are still empty, and `needsAudit`
    // prevents a wrong warning.
    brokenWhen: all(needsAudit, not(isDueInForm10B)),
    says: [
      `This report was due in Form 10BB: the return shows neither foreign contributions, nor income spent outside India, nor more than ${en(limits.incomeInForm10BB)} before the exemption. Does the auditor name another reason for Form 10B?`,
      `यह रिपोर्ट प्रपत्र 10खख में देनी थी: विवरणी में न विदेशी अंशदान हैं, न भारत के बाहर खर्च की गई आय, न छूट से पहले ${hi(limits.incomeInForm10BB)} से अधिक आय। क्या लेखापरीक्षक प्रपत्र 10ख का कोई अन्य कारण बताता है?`,
    ],
    causes: [
      [
        ['The acknowledgement names Form 10BB: choose that', 'पावती पर प्रपत्र 10खख है: वही चुनें'],
        Audits.FormOfReport,
      ],
      [whatIsForeign, Foreign.OtherThanCorpusFund],
      [
        [
          `It names Form 10B, and there was no other reason for it: furnish the report anew in Form 10BB. After ${en(days.auditReports)} ask for the delay to be condoned (section 119(2)(b))`,
          `पावती पर प्रपत्र 10ख है, और उसका कोई अन्य कारण नहीं था: रिपोर्ट प्रपत्र 10खख में फिर से प्रस्तुत करें। ${hi(days.auditReports)} के बाद विलंब की माफी माँगें (धारा 119(2)(ख))`,
        ],
        Audits.AuditReportFurnishDate,
      ],
    ],
  }),
  required(Audits.AckNumAudtRpt, { when: isFurnished }),
  warn(Audits.UDIN, {
    when: isDone,
    brokenWhen: isEmpty(Audits.UDIN),
    says: [
      'Every audit report of an accountant has a UDIN, 18 digits and letters beside his signature. Is that place empty on this one?',
      'चार्टर्ड अकाउंटेंट की हर लेखापरीक्षा रिपोर्ट पर उसके हस्ताक्षर के पास यूडीआईएन होता है, 18 अंक और अक्षर। क्या इस रिपोर्ट पर वह जगह खाली है?',
    ],
  }),

  required(OtherAudit.AuditedAct),
  required(OtherAudit.AuditedSection),
  // The default is the section on the auditor's report of a company, or on the annual return of a trade union.
  compute(
    OtherAudit.AuditedSection,
    ifElse(
      equal(OtherAudit.AuditedAct, AUDITED_ACT.companies),
      '143',
      ifElse(equal(OtherAudit.AuditedAct, AUDITED_ACT.tradeUnions), '28'),
    ),
    { proposes: true },
  ),
  required(OtherAudit.AuditedActOther, { when: equal(OtherAudit.AuditedAct, AUDITED_ACT.another) }),
  warnsBeforeYearEnd(OtherAudit.DateOfAudit),
  [Audits.DateOfAudit, Audits.AuditDate, Audits.AuditReportFurnishDate, OtherAudit.DateOfAudit].map(
    notInFuture,
  ),
);
