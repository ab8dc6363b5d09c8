/**
 * The audit of a party or an electoral trust is asked about in its schedule and, among all audits, in Part A. Whoever has
 * answered in one place needs to do so no more in the other.
 */
import {
  all,
  any,
  anyRow,
  check,
  compute,
  equal,
  firstOf,
  formula,
  ifElse,
  isFilled,
  isNo,
  isYes,
  not,
  rules,
  warn,
  type Field,
  type Formula,
  type Test,
} from '../../define';
import { Audits } from '../../general/audit-fields';
import { Applies } from '../../schedules';
import { ElectoralTrustConditions, ScheduleET } from '../electoral-trust/fields';
import { correctIfWrong, isMissed, toBeDone } from './condition-checks';
import { AuditDetailsSchLA as Audit, PartyConditions } from './fields';

/**
 * One answer serves both a party and an electoral trust, although it is a field of
 * `PartyConditions`.
 */
const { AccountsAudited } = PartyConditions;

/** The row of Part A that is about the same audit. */
const isSame = any(
  all(isYes(Applies.party), equal(Audits.AuditedSection, '13A')),
  all(isYes(Applies.electoralTrust), equal(Audits.AuditedSection, '13B')),
);
/**
 * Tested on a row of `Audits`: the section has to fit the schedule that applies and the answer has
 * to be Yes. If only the party schedule applies, a 13B row answered Yes does not count.
 */
const isDone = all(isSame, isYes(Audits.AuditFlag));

/**
 * Proposes a schedule field from the first matching Part A row answered Yes. Rows about other
 * audits are passed over, and nothing is proposed until the schedule says the accounts were
 * audited.
 */
const asInPartA = (field: Field, inPartA: Field) =>
  compute(field, firstOf(inPartA, isDone), { when: isYes(AccountsAudited), proposes: true });
/**
 * The opposite direction, writing into the matching row. `AuditFlag` has to pass `isSame` as
 * `when`: the default `isDone` already requires its Yes, so the flag could never be proposed from
 * the schedule.
 */
const asInSchedule = (inPartA: Field, answer: Formula, after: Field[], when: Test = isDone) =>
  compute(inPartA, answer, { when, proposes: true, after });

/** Without an audit there is no exemption. */
const mustBeDone = (question: Field, when: Test) => [
  toBeDone(question, when, ['Have the accounts audited', 'लेखाओं की लेखापरीक्षा कराएँ']),
  warn(question, {
    when,
    brokenWhen: isMissed(question),
    says: [
      'The audit is a condition. Without it the exemption of the whole year is lost (sections 13A, 13B).',
      'लेखापरीक्षा एक शर्त है। इसके बिना पूरे वर्ष की छूट नहीं मिलती (धारा 13क, 13ख)।',
    ],
    mend: correctIfWrong,
  }),
];

/**
 * Facts are copied both ways as proposals, because fixed computations would define each field by
 * the other. For a party, a 13A row answered Yes proposes `AccountsAudited`, and that answer in
 * turn lets the auditor's name and the dates through. Answers that already differ are left to the
 * check and the warning, one for each side. The last two entries divide the demand for an audit: a
 * matching row in Part A carries it unless the schedule says Yes, and `AccountsAudited` carries it
 * when there is no such row.
 */
export const auditRules = rules(
  compute(AccountsAudited, firstOf(Audits.AuditFlag, isSame), { proposes: true }),
  asInSchedule(Audits.AuditFlag, formula`${AccountsAudited}`, [AccountsAudited], isSame),
  (
    ['DateOfAudit', 'AuditorName', 'AuditorMemNo', 'AudFrmName', 'AudFrmPAN', 'AudFrmAadhaar'] as const
  ).flatMap((fact) => [
    asInPartA(Audit[fact], Audits[fact]),
    asInSchedule(Audits[fact], formula`${Audit[fact]}`, [Audit[fact]]),
  ]),
  asInPartA(Audit.AuditDate, Audits.AuditDate),
  asInPartA(ScheduleET.AuditReportDate, Audits.AuditDate),
  asInSchedule(Audits.AuditDate, formula`${Audit.AuditDate} || ${ScheduleET.AuditReportDate}`, [
    Audit.AuditDate,
    ScheduleET.AuditReportDate,
  ]),
  compute(
    ElectoralTrustConditions.ReportAsPerRule17CA,
    ifElse(anyRow(Audits, all(isDone, isFilled(Audits.AuditReportFurnishDate))), 'Y'),
    { when: isYes(Applies.electoralTrust), proposes: true },
  ),

  // No audit is undone: of two answers that part, the No is the older one.
  check(Audits.AuditFlag, {
    when: all(isSame, isNo(Audits.AuditFlag)),
    brokenWhen: isYes(AccountsAudited),
    says: [
      '“Conditions of the exemption” says that these accounts have been audited. Answer Yes here, too, or correct that answer.',
      '"छूट की शर्तें" के अनुसार इन लेखाओं की लेखापरीक्षा हो चुकी है। यहाँ भी "हाँ" चुनें, या वहाँ का उत्तर सुधारें।',
    ],
  }),
  warn(AccountsAudited, {
    when: isNo(AccountsAudited),
    brokenWhen: anyRow(Audits, isDone),
    says: [
      '“Activities, changes and audits” says that the accounts have been audited. Answer Yes here, too, or correct that answer: without the audit the exemption of the whole year is lost.',
      '"क्रियाकलाप, परिवर्तन और लेखापरीक्षा" के अनुसार लेखापरीक्षा हो चुकी है। यहाँ भी "हाँ" चुनें, या वहाँ का उत्तर सुधारें: लेखापरीक्षा के बिना पूरे वर्ष की छूट नहीं मिलती।',
    ],
  }),
  mustBeDone(Audits.AuditFlag, all(isSame, not(isYes(AccountsAudited)))),
  mustBeDone(
    AccountsAudited,
    all(any(isYes(Applies.party), isYes(Applies.electoralTrust)), not(anyRow(Audits, isSame))),
  ),
);
