/** Answers that Schedule LA or ET asks for as well as Part A or Schedule VC. */
import { limits } from '../../law/year';
import {
  all,
  any,
  anyRow,
  check,
  compute,
  atMost,
  en,
  equal,
  fact,
  firstOf,
  formula,
  greater,
  hi,
  ifElse,
  isFilled,
  isNo,
  isYes,
  not,
  rules,
  rupees,
  warn,
  type Field,
  type Formula,
  type Test,
} from '../define';
import { Audits } from '../general/audit-fields';
import { Applies } from '../ticks';
import { ScheduleVC } from '../schedules/contributions/fields';
import { ElectoralTrustConditions, ScheduleET } from '../schedules/electoral-trust/fields';
import { canBeDone } from '../schedules/party/condition-checks';
import { AuditDetailsSchLA as Audit, PartyConditions, ScheduleLA as Party } from '../schedules/party/fields';

const { AccountsAudited } = PartyConditions;

/** Whether a row of audits in Part A is for the same audit as Schedule LA or ET. */
const isSame = any(
  all(isYes(Applies.party), equal(Audits.AuditedSection, '13A')),
  all(isYes(Applies.electoralTrust), equal(Audits.AuditedSection, '13B')),
);
const isDone = all(isSame, isYes(Audits.AuditFlag));

const asInPartA = (field: Field, inPartA: Field) =>
  compute(field, firstOf(inPartA, isDone), { when: isYes(AccountsAudited), proposes: true });
const asInSchedule = (inPartA: Field, answer: Formula, after: Field[], when: Test = isDone) =>
  compute(inPartA, answer, { when, proposes: true, after });

/** Warns of the answer No while the accounts can still be audited, since the exemption needs an audit. */
const canBeAudited = (question: Field, when: Test) =>
  canBeDone(question, when, ['The accounts can still be audited', 'लेखाओं की लेखापरीक्षा अभी हो सकती है']);

export default rules(
  /** Whether the accounts were audited: the answer in one place is proposed in the other, and the two must agree. */
  compute(AccountsAudited, firstOf(Audits.AuditFlag, isSame), { proposes: true }),
  asInSchedule(Audits.AuditFlag, formula`${AccountsAudited}`, [AccountsAudited], isSame),
  (
    ['DateOfAudit', 'AuditorName', 'AuditorMemNo', 'AudFrmName', 'AudFrmPAN', 'AudFrmAadhaar'] as const
  ).flatMap((name) => [
    asInPartA(Audit[name], Audits[name]),
    asInSchedule(Audits[name], formula`${Audit[name]}`, [Audit[name]]),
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

  // An audit can't be undone, so if only one of the two answers is Yes, the No is out of date and has to be corrected.
  fact(
    [Audits.AuditFlag, AccountsAudited],
    check(Audits.AuditFlag, {
      when: all(isSame, isNo(Audits.AuditFlag)),
      brokenWhen: isYes(AccountsAudited),
      says: [
        '“Conditions of the exemption” says that these accounts have been audited. Answer Yes here, too, or correct that answer first.',
        '"छूट की शर्तें" के अनुसार इन लेखाओं की लेखापरीक्षा हो चुकी है। यहाँ भी "हाँ" चुनें, या पहले वहाँ का उत्तर सुधारें।',
      ],
    }),
    warn(AccountsAudited, {
      when: isNo(AccountsAudited),
      brokenWhen: anyRow(Audits, isDone),
      says: [
        'By “Activities, changes and audits” the accounts have been audited, but this No costs the exemption of the whole year. Answer Yes here, too; if they were not audited, correct the answer there.',
        '"क्रियाकलाप, परिवर्तन और लेखापरीक्षा" के अनुसार लेखाओं की लेखापरीक्षा हो चुकी है, पर इस "नहीं" से पूरे वर्ष की छूट नहीं मिलती। यहाँ भी "हाँ" चुनें; यदि लेखापरीक्षा नहीं हुई, तो वहाँ का उत्तर सुधारें।',
      ],
    }),
  ),
  canBeAudited(Audits.AuditFlag, all(isSame, not(isYes(AccountsAudited)))),
  canBeAudited(
    AccountsAudited,
    all(any(isYes(Applies.party), isYes(Applies.electoralTrust)), not(anyRow(Audits, isSame))),
  ),

  /** If the user says that there were contributions above ₹ 20,000, the amounts must leave enough for at least one. */
  fact(
    [Party.AggregateVCUpto20000, PartyConditions.VoluntaryContribution, ScheduleVC.TotalContribution],
    check(Party.AggregateVCUpto20000, {
      when: all(
        isYes(PartyConditions.VoluntaryContribution),
        greater(Party.TotVCReceived, 0),
        atMost(Party.AggregateVCUpto20000, Party.TotVCReceived),
      ),
      brokenWhen: atMost(Party.AggregateVCMoreThan20000, limits.recordedContribution),
      says: [
        `Above you say that somebody gave more than ${en(limits.recordedContribution)}, but of the ${rupees(Party.TotVCReceived)} in Schedule VC these leave only ${rupees(Party.AggregateVCMoreThan20000)}. Correct this amount or Schedule VC, and the answer only if nobody gave so much.`,
        `ऊपर के उत्तर के अनुसार किसी ने ${hi(limits.recordedContribution)} से अधिक दिया, पर अनुसूची वीसी के ${rupees(Party.TotVCReceived)} में से इनके बाद केवल ${rupees(Party.AggregateVCMoreThan20000)} बचते हैं। यह राशि या अनुसूची वीसी सुधारें, और वह उत्तर तभी, जब किसी ने इतना न दिया हो।`,
      ],
    }),
  ),
);
