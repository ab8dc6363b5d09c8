/** The audit report on which the exemption of a trust or institution rests (section 12A(1)(b), tenth proviso to 10(23C)). */
import { days, limits } from '../../law/year';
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
  not,
  note,
  shownWhen,
  total,
  type Test,
  type Text,
} from '../define';
import { mustApplyIncome } from '../ticks';
import { ApplicationOutSideIndia, ApplicationOutSideIndiaNotObtained } from '../schedules/application/fields';
import { Foreign } from '../schedules/contributions/fields';
import { incomeBeforeExemption } from '../whole-return';
import { Audits, withoutAudit } from './audit-fields';

/** Whether the exemption of a trust or institution depends on this audit. */
export const isOfTrust = isOneOf(Audits.AuditedSection, '12A1B', '23CIV', '23CV', '23CVI', '23CVIA');

// ---- When it is due

/**
 * Whether books and an audit are required. Section 12A(1)(b) and the tenth proviso to section 10(23C) require them even
 * if the exemption is lost.
 */
export const needsAudit = all(mustApplyIncome, greater(incomeBeforeExemption, withoutAudit));
export const lacksAudit = all(needsAudit, not(anyRow(Audits, isOfTrust)));

const lastDayOfReport = ifElse(
  anyRow(Audits, equal(Audits.AuditedSection, '92E')),
  days.auditReportsUs92E,
  days.auditReports,
);

/** Whether the due date of the report has passed. A missing report breaks the condition only then. */
export const isReportOverdue = greater(dateOfFiling, lastDayOfReport);

/** Who needs no audit report: the beginning of a sentence. */
export const ifSmallInstitution: Text = [
  `If nearly all income is that of a school or hospital with receipts up to ${en(limits.receiptsOfSmallInstitutions)}, or substantially financed by the Government,`,
  `यदि लगभग पूरी आय ऐसे विद्यालय या अस्पताल की है जिसकी प्राप्तियाँ ${hi(limits.receiptsOfSmallInstitutions)} तक हैं या जो सरकार द्वारा सारतः वित्तपोषित है,`,
];
/** Hint for an organisation without a report: it may be too small to need one. */
export const smallNeedNoReport: Text = [
  `${ifSmallInstitution[0]} no Form 10B or 10BB is needed: choose section 10(23C)(iiiab) to (iiiae) under “General information”, and say anew which audit was needed.`,
  `${ifSmallInstitution[1]} तो प्रपत्र 10ख या 10खख आवश्यक नहीं है: "सामान्य जानकारी" में धारा 10(23ग)(iiiकख) से (iiiकङ) में से चुनें, और फिर से बताएँ कि कौन सी लेखापरीक्षा आवश्यक थी।`,
];

export const isReportedLate = all(isOfTrust, greater(Audits.AuditReportFurnishDate, lastDayOfReport));
export const isReportInOrder = all(
  isOfTrust,
  isYes(Audits.AuditFlag),
  isFilled(Audits.AuditReportFurnishDate),
  any(atMost(Audits.AuditReportFurnishDate, lastDayOfReport), isYes(Audits.IsDelayCondoned)),
);

// ---- In which form

/** Reasons for which the report has to be in Form 10B (rules 16CC and 17B). */
const reasons: Record<'income' | 'fromAbroad' | 'spentAbroad', [Test, english: string, hindi: string]> = {
  income: [
    greater(incomeBeforeExemption, limits.incomeInForm10BB),
    `the income before the exemption exceeds ${en(limits.incomeInForm10BB)}`,
    `छूट से पहले की आय ${hi(limits.incomeInForm10BB)} से अधिक है`,
  ],
  fromAbroad: [
    greater(Foreign.ForeignContribution, 0),
    'foreign contributions were received',
    'विदेशी अंशदान मिले',
  ],
  spentAbroad: [
    greater(total(ApplicationOutSideIndia.Total, ApplicationOutSideIndiaNotObtained.Total), 0),
    'income was spent outside India',
    'आय भारत के बाहर खर्च हुई',
  ],
};
const tests = Object.values(reasons).map(([holds]) => holds);

export const isDueInForm10B = any(...tests);

const isIn10B = equal(Audits.FormOfReport, '10B');
const inForm10B = ([holds, english, hindi]: [Test, string, string], i = 0) =>
  shownWhen(
    // Only the first reason that applies is shown.
    all(needsAudit, holds, ...tests.slice(0, i).map(not)),
    note(
      `The audit report of the trust or institution is due in Form 10B, since ${english}. If it was furnished in Form 10BB, furnish it anew.`,
      `न्यास या संस्था की लेखापरीक्षा रिपोर्ट प्रपत्र 10ख में देनी है, क्योंकि ${hindi}। यदि वह प्रपत्र 10खख में दी गई है, तो उसे फिर से प्रस्तुत करें।`,
    ),
  );

/** While the schedules are empty, the form can't be determined, so all criteria are shown. */
export const formOfReport = [
  shownWhen(not(isIn10B), ...Object.values(reasons).map((reason, i) => inForm10B(reason, i))),
  shownWhen(
    not(isDueInForm10B),
    note(
      `The report is due in Form 10BB; in Form 10B if all income, corpus donations included, exceeds ${en(limits.incomeInForm10BB)}, if foreign contributions or interest on them were received, or if income was spent outside India.`,
      `रिपोर्ट प्रपत्र 10खख में देनी है; यदि कॉर्पस संदान सहित पूरी आय ${hi(limits.incomeInForm10BB)} से अधिक है, विदेशी अंशदान या उन पर ब्याज मिला, या आय भारत के बाहर खर्च हुई, तो प्रपत्र 10ख में।`,
    ),
  ),
];

/**
 * A note in a schedule whose entries require the audit report in Form 10B, shown if the audit was already entered with
 * another form.
 */
export const changesFormOfReport = (reason: keyof typeof reasons) =>
  shownWhen(anyRow(Audits, all(isOfTrust, not(isIn10B))), inForm10B(reasons[reason]));
