/*
 * Asks for the conditions of section 13B and decides whether the contributions of the year are
 * exempt. Each answer becomes a state in Section13B, and the amounts entered on the details page
 * add the condition of distribution. The exemption needs all of them at once, and the statement
 * shows the states, the shortfall and what is left to be taxed. The details page uses the same
 * questions and the same test of distribution, so its warnings agree with the result here.
 */
import { portions } from '../../../law/year';
import {
  all,
  atLeast,
  uncounted,
  compute,
  equal,
  formula,
  ifElse,
  inWords,
  isEmpty,
  isFilled,
  isYes,
  line,
  links,
  minus,
  notBelowZero,
  page,
  percentOf,
  rules,
  section,
  shownWhen,
  statement,
  type Field,
} from '../../define';
import { Applies } from '../../ticks';
import { isStillDue, stateOf } from '../party/condition-checks';
import {
  ElectoralTrustConditions,
  ScheduleET,
  Section13B,
  VoluntaryContributionDtls as Contributions,
} from './fields';
import { PartyConditions as Shared } from '../party/fields';

export const isElectoralTrust = isYes(Applies.electoralTrust);

/** The conditions of rule 17CA, in the order of the form. */
export const questions = {
  Books: Shared.BooksOfAccMaintained,
  Contributors: inWords(
    Shared.VoluntaryContribution,
    'Is there a record of each contribution, with the contributor’s name, address and PAN, or the passport number of a citizen who is not resident?',
    'क्या प्रत्येक अंशदान का, अंशदाता के नाम, पते और पैन, या अनिवासी नागरिक की पासपोर्ट संख्या सहित, अभिलेख है?',
  ),
  Parties: ElectoralTrustConditions.RecordsMaintainedWithPAN,
  Audit: Shared.AccountsAudited,
  Report: ElectoralTrustConditions.ReportAsPerRule17CA,
};

/** Conditions that can still be met after the end of the year, until the due date. */
const canFollow = [questions.Audit, questions.Report];

const { DistributedToParties: distributed, TotalAvailable: available } = Contributions;
/**
 * Both sides are multiplied instead of divided, so nothing breaks if no money was available: 0 is
 * at least 0, and the condition holds. If the portion is 95, then 94 out of 100 fail, because 9400
 * is less than 9500.
 */
export const isDistributed = atLeast(
  formula`100 * ${distributed}`,
  formula`${portions.passedOnToParties} * ${available}`,
);
/**
 * Object.entries gives plain strings as keys, so the cast restores the names that are needed to
 * look up Section13B.
 */
const answered = Object.entries(questions) as [keyof typeof questions, Field][];

/**
 * An answer that is still open, or a report that is merely still due, doesn't count as yes, so the
 * exempt amount stays 0 until then. With 90 received and one condition unmet, all 90 are taxed.
 * Distribution gets its own test for nothing available, since 0 of 0 would otherwise pass as met.
 */
export const exemptionRules13B = rules(
  answered.map(([condition, question]) =>
    stateOf(
      Section13B[condition],
      isYes(question),
      isEmpty(question),
      canFollow.includes(question) ? isStillDue(question) : undefined,
    ),
  ),
  stateOf(Section13B.Distributed, isDistributed, equal(available, 0)),
  compute(
    Section13B.ToDistribute,
    notBelowZero(formula`${percentOf(portions.passedOnToParties, available)} - ${distributed}`),
  ),
  // Section 13B exempts either all contributions of the year or none.
  compute(
    Contributions.TotAmtExeUndSec13B,
    ifElse(
      all(isDistributed, ...answered.map(([, question]) => isYes(question))),
      Contributions.ReceivedDuringYr,
      0,
    ),
  ),
);

const conditions = statement(
  'Exemption under section 13B',
  'धारा 13ख के अधीन छूट',
  uncounted('1', Section13B.Books),
  uncounted('2', Section13B.Contributors),
  uncounted('3', Section13B.Parties),
  uncounted('4', Section13B.Audit),
  uncounted('5', Section13B.Report),
  uncounted('6', Section13B.Distributed),
  uncounted('', Section13B.ToDistribute),
  line(
    '',
    Section13B.Taxed,
    line('', Contributions.ReceivedDuringYr),
    minus('', Contributions.TotAmtExeUndSec13B),
  ),
);

/**
 * The link to the details depends on the audit date, which is itself entered on the details page.
 */
export default page('la_et_sh_itr7/schedule_et_itr7', {
  title: ['Conditions of the exemption', 'छूट की शर्तें'],
  help: [
    'One broken condition costs an electoral trust the exemption of all contributions of the year.',
    'एक भी शर्त टूटने पर निर्वाचन न्यास को वर्ष के किसी अंशदान पर छूट नहीं मिलती।',
  ],
  errorsFirst: true,
  body: [
    shownWhen(isElectoralTrust, section('Questions', 'प्रश्न', ...Object.values(questions))),
    conditions,
    shownWhen(
      isFilled(ScheduleET.AuditReportDate),
      section(
        'Details',
        'ब्यौरे',
        links({ page: 'edit_schedule_et_itr7', shows: Contributions.ClosingBalance }),
      ),
    ),
  ],
});
