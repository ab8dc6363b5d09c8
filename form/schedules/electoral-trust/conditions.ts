import { days, limits, portions } from '../../../law/year';
import {
  all,
  atLeast,
  atLeastNil,
  beside,
  check,
  checks,
  compute,
  en,
  formula,
  greater,
  hi,
  ifElse,
  isFilled,
  isNo,
  isYes,
  less,
  line,
  lowerOf,
  minus,
  not,
  page,
  percentOf,
  required,
  rules,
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
import { correctIfWrong, isMissed, toBeDone } from '../party/condition-checks';
import { ScheduleET, VoluntaryContributionDtls as Contributions } from './fields';
import { canFollow, isDistributed, isElectoralTrust, questions } from './page';

export const distributionChecks = checks({
  VoluntaryContributionDtls_Temp_Total: warns(greater(Contributions.Total, Contributions.TotalAvailable), [
    'More was distributed and spent than there was. Check whether the rest came out of other income, such as interest.',
    'उपलब्ध राशि से अधिक वितरित और खर्च हुई। देखें कि शेष राशि ब्याज जैसी अन्य आय से आई या नहीं।',
  ]),
});

const { Audit, ...besideAudit } = questions;

export const electoralTrustRules = rules(
  required(Audit, { when: isElectoralTrust }),
  Object.values(besideAudit).flatMap((question) => [
    required(question, { when: isElectoralTrust }),
    warn(question, {
      when: isElectoralTrust,
      brokenWhen: canFollow.includes(question) ? isMissed(question) : isNo(question),
      says: [
        'This is a condition. The trust loses the exemption of all contributions of the year (section 13B).',
        'यह एक शर्त है। न्यास को वर्ष के किसी अंशदान पर छूट नहीं मिलेगी (धारा 13ख)।',
      ],
      mend: correctIfWrong,
    }),
  ]),
  toBeDone(questions.Report, isElectoralTrust, ['Furnish the audit report', 'लेखापरीक्षा रिपोर्ट प्रस्तुत करें']),
  required(ScheduleET.AuditReportDate, { when: all(isElectoralTrust, isYes(questions.Audit)) }),
  notInFuture(ScheduleET.AuditReportDate),
  check(ScheduleET.AuditReportDate, {
    when: isFilled(ScheduleET.AuditReportDate),
    brokenWhen: less(ScheduleET.AuditReportDate, days.assessmentBegins),
    says: [
      `This is before the end of the year, ${en(days.yearEnds)}. Correct the date.`,
      `यह वर्ष के अंत, ${hi(days.yearEnds)}, से पहले है। तारीख सुधारें।`,
    ],
  }),
  compute(Contributions.ReceivedDuringYr, formula`${ScheduleVC.TotalContribution}`),
  warn(Contributions.DistributedToParties, {
    when: isElectoralTrust,
    brokenWhen: not(isDistributed),
    says: [
      `Less than ${portions.passedOnToParties}% of what was available went to parties, so all contributions of the year are taxed (section 13B). Check the amount.`,
      `उपलब्ध राशि के ${portions.passedOnToParties} % से कम दलों को वितरित हुई, इसलिए वर्ष के सभी अंशदानों पर कर लगेगा (धारा 13ख)। राशि देखें।`,
    ],
  }),
  // Rule 17CA.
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
      `A trust may spend ${portions.affairsOfElectoralTrust}% of its contributions on its affairs, up to ${en(limits.affairsOfElectoralTrust)} (${en(limits.affairsOfNewElectoralTrust)} in its first year). Check the amount.`,
      `न्यास अपने प्रबंध पर अंशदानों का ${portions.affairsOfElectoralTrust} %, अधिकतम ${hi(limits.affairsOfElectoralTrust)} (पहले वर्ष में ${hi(limits.affairsOfNewElectoralTrust)}) खर्च कर सकता है। राशि देखें।`,
    ],
  }),
);

/** Changing the schedule leaves out what only entering it warns of. */
export const electoralTrust = (...warnings: Field[]): Elements => [
  shownWhen(
    isElectoralTrust,
    section(
      'Books and audit',
      'लेखा बहियाँ और लेखापरीक्षा',
      questions.Books,
      questions.Contributors,
      questions.Parties,
      questions.Audit,
      shownWhen(isYes(questions.Audit), ScheduleET),
      questions.Report,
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
        beside('vii', Contributions.TotAmtExeUndSec13B),
        ...warnings,
      ),
    ),
  ),
];

export default page('la_et_sh_itr7/add_schedule_et_itr7', {
  title: ['Contributions and audit report', 'अंशदान और लेखापरीक्षा रिपोर्ट'],
  review: 'preview_screens_1_itr7/preview_schedule_et_itr7',
  body: electoralTrust(distributionChecks.VoluntaryContributionDtls_Temp_Total),
});
