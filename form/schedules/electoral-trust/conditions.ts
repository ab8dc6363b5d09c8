/*
 * Collects the audit details and the contributions of an electoral trust, and calculates what was
 * available, what was used and what is left. The questions and the test of distribution come from
 * page.ts, which also derives the exempt amount shown here. The contributions of the year are
 * copied from Schedule VC, and the available amount, the limits and the exemption build on them.
 * One function returns the body for both the add page and the edit page, and its arguments are the
 * warnings that only one of them shows.
 */
import { days, limits, portions } from '../../../law/year';
import {
  all,
  atLeast,
  atLeastNil,
  uncounted,
  checks,
  compute,
  en,
  formula,
  greater,
  hi,
  ifElse,
  isYes,
  line,
  lowerOf,
  minus,
  not,
  page,
  percentOf,
  required,
  requiredAll,
  rules,
  rupees,
  section,
  shownWhen,
  statement,
  warn,
  warns,
  type Elements,
  type Field,
} from '../../define';
import { notInFuture } from '../../common-rules';
import { OrgFirmInfo } from '../../general/fields';
import { ScheduleVC } from '../contributions/fields';
import { canBeDone, costOf, warnsBeforeYearEnd } from '../party/condition-checks';
import { ScheduleET, Section13B, VoluntaryContributionDtls as Contributions } from './fields';
import { isDistributed, isElectoralTrust, questions } from './page';

/**
 * The closing balance is kept from falling below nil, so it can't show overspending. With 10
 * brought forward and 90 received, 100 are available; if 98 are distributed and 5 spent, the total
 * is 103 and the balance nil, and only this warning tells of the missing 3. It asks rather than
 * forbids, because the rest may have come out of other money.
 */
export const distributionChecks = checks({
  VoluntaryContributionDtls_Temp_Total: warns(greater(Contributions.Total, Contributions.TotalAvailable), [
    `${rupees(Contributions.Total)} were distributed and spent, more than was available. Did the rest come out of other money, such as interest or share capital?`,
    `${rupees(Contributions.Total)} वितरित और खर्च हुए, जो उपलब्ध राशि से अधिक है। क्या बाकी राशि अन्य धन से आई, जैसे ब्याज या शेयर पूंजी से?`,
  ]),
});

/**
 * The questions are required as a group, so one that is added to the object in page.ts is required
 * here, too. The date of the audit report is required only if the audit is answered with yes,
 * which is also when it is shown. Spending on affairs is measured against the contributions of the
 * year alone, whereas distribution is measured against everything available, including the opening
 * balance. The limit is the lower of a percentage and a fixed amount, and the fixed amount depends
 * on whether the trust was formed on or after the first day of the year.
 */
export const electoralTrustRules = rules(
  requiredAll(Object.values(questions), isElectoralTrust),
  canBeDone(questions.Report, isElectoralTrust, [
    'The audit report can still be furnished',
    'लेखापरीक्षा रिपोर्ट अभी प्रस्तुत की जा सकती है',
  ]),
  required(ScheduleET.AuditReportDate, { when: all(isElectoralTrust, isYes(questions.Audit)) }),
  notInFuture(ScheduleET.AuditReportDate),
  warnsBeforeYearEnd(ScheduleET.AuditReportDate),
  compute(Contributions.ReceivedDuringYr, formula`${ScheduleVC.TotalContribution}`),
  warn(Contributions.DistributedToParties, {
    when: isElectoralTrust,
    brokenWhen: not(isDistributed),
    says: [
      `Of ${rupees(Contributions.TotalAvailable)} less than ${portions.passedOnToParties}% went to parties, so all contributions of the year are taxed (section 13B). Is this amount complete?`,
      `${rupees(Contributions.TotalAvailable)} में से ${portions.passedOnToParties} % से कम दलों को वितरित हुए, इसलिए वर्ष के सभी अंशदानों पर कर लगेगा (धारा 13ख)। क्या यह राशि पूरी है?`,
    ],
  }),
  // Rule 17CA limits what an electoral trust may spend on its own affairs.
  warn(Contributions.SpentOnAffairs, {
    brokenWhen: greater(
      Contributions.SpentOnAffairs,
      lowerOf(
        percentOf(portions.affairsOfElectoralTrust, Contributions.ReceivedDuringYr),
        ifElse(
          atLeast(OrgFirmInfo.DateOFFormOrIncorp, days.yearBegins),
          limits.affairsOfNewElectoralTrust,
          limits.affairsOfElectoralTrust,
        ),
      ),
    ),
    says: [
      `A trust may spend only ${portions.affairsOfElectoralTrust}% of its contributions on its affairs, up to ${en(limits.affairsOfElectoralTrust)} (${en(limits.affairsOfNewElectoralTrust)} in its first year), or it loses its exemption. Did the rest come out of other money, such as interest or share capital?`,
      `न्यास अपने प्रबंध पर अंशदानों का केवल ${portions.affairsOfElectoralTrust} %, अधिकतम ${hi(limits.affairsOfElectoralTrust)} (पहले वर्ष में ${hi(limits.affairsOfNewElectoralTrust)}) खर्च कर सकता है, नहीं तो छूट नहीं मिलती। क्या बाकी राशि अन्य धन से आई, जैसे ब्याज या शेयर पूंजी से?`,
    ],
  }),
);

/** The edit page omits the warnings that are meant for a new entry. */
export const electoralTrust = (...warnings: Field[]): Elements => [
  shownWhen(
    isElectoralTrust,
    section(
      'Books and audit',
      'लेखा बहियाँ और लेखापरीक्षा',
      questions.Books,
      costOf(Section13B.Books),
      questions.Contributors,
      costOf(Section13B.Contributors),
      questions.Parties,
      costOf(Section13B.Parties),
      questions.Audit,
      costOf(Section13B.Audit),
      shownWhen(isYes(questions.Audit), ScheduleET),
      questions.Report,
      costOf(Section13B.Report),
    ),
  ),
  statement(
    'Contributions',
    'अंशदान',
    atLeastNil(
      line(
        'viii',
        Contributions.ClosingBalance,
        line(
          'iii',
          Contributions.TotalAvailable,
          line('i', Contributions.OpeningBalance),
          line('ii', Contributions.ReceivedDuringYr),
        ),
        minus(
          'vi',
          Contributions.Total,
          line('iv', Contributions.DistributedToParties),
          line('v', Contributions.SpentOnAffairs),
        ),
        uncounted('vii', Contributions.TotAmtExeUndSec13B),
        ...warnings,
      ),
    ),
  ),
];

/**
 * This page passes the warning about overspending into the shared body, where it follows the
 * exempt amount. The review is built from this definition, too, so a change of the body reaches
 * all three.
 */
export default page('la_et_sh_itr7/add_schedule_et_itr7', {
  title: ['Contributions and audit report', 'अंशदान और लेखापरीक्षा रिपोर्ट'],
  review: 'preview_screens_1_itr7/preview_schedule_et_itr7',
  body: electoralTrust(distributionChecks.VoluntaryContributionDtls_Temp_Total),
});
