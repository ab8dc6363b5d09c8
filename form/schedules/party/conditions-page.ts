/*
 * Collects the party's answers on registration, audit, reports and contributions, and checks them
 * against each other and against other schedules. The rules propose the registration from the
 * general table and take the total of contributions from Schedule VC; the statement then splits
 * that total by size. Answers belong to PartyConditions, details to ScheduleLA and the audit part.
 * Section13A is only read here: its states, computed by exemptionRules in page.ts, decide which
 * notes on a lost exemption appear below the questions. The edit page and the preview are built
 * from the default export, so they depend on its body.
 */
import { days, limits } from '../../../law/year';
import {
  all,
  anyRow,
  atLeastNil,
  uncounted,
  check,
  compute,
  en,
  equal,
  firstOf,
  formula,
  greater,
  hi,
  ifElse,
  isFilled,
  isNo,
  isYes,
  less,
  line,
  minus,
  page,
  required,
  requiredAll,
  rules,
  rupees,
  section,
  shownWhen,
  statement,
  total,
  warn,
} from '../../define';
import { isPanOfAnother, notInFuture, panOrAadhaar } from '../../common-rules';
import { Applies } from '../../ticks';
import { RegApprUnderOthITADtls as Registered } from '../../general/table-fields';
import { ScheduleVC } from '../contributions/fields';
import { canBeDone, costOf, warnsBeforeYearEnd } from './condition-checks';
import { AuditDetailsSchLA as Audit, PartyConditions, ScheduleLA as Party, Section13A } from './fields';

const isParty = isYes(Applies.party);
/**
 * Needs the tick as well as the answer. With the answer alone, a Yes that stays behind after the
 * tick is taken away would go on demanding the auditor's details.
 */
const isAudited = all(isParty, isYes(PartyConditions.AccountsAudited));

/**
 * A row with the law RPA in the general table proposes Yes and its date of registration. The
 * report takes the term 'before', as its state in page.ts does; the two must agree, or the warning
 * and the state would differ on the due date itself. If nobody gave more than the limit, two
 * checks together leave one valid amount: with 300,000 in Schedule VC, 250,000 breaks the first
 * and 310,000 the second. The second is skipped while Schedule VC is at 0, where a warning takes
 * its place. The two smallest classes are compared by their sum, so 15,000 and 10,000 break a
 * limit of 20,000.
 */
export const partyRules = rules(
  [
    PartyConditions.RegisterUS29A,
    PartyConditions.ECIRecognizedFlag,
    PartyConditions.BooksOfAccMaintained,
    PartyConditions.AccountsAudited,
    PartyConditions.ReportUs29,
    PartyConditions.VoluntaryContribution,
    PartyConditions.DonExceElectoralBond,
  ].map((question) => required(question, { when: isParty })),
  required(PartyConditions.VoluntaryContributionElecBond, {
    when: all(isParty, isYes(PartyConditions.VoluntaryContribution)),
  }),
  canBeDone(
    PartyConditions.ReportUs29,
    isParty,
    [
      'The report can still be submitted to the Election Commission',
      'निर्वाचन आयोग को रिपोर्ट अभी दी जा सकती है',
    ],
    'before',
  ),

  compute(
    PartyConditions.RegisterUS29A,
    ifElse(anyRow(Registered, equal(Registered.LawRegistered, 'RPA')), 'Y'),
    {
      when: isParty,
      proposes: true,
    },
  ),
  requiredAll([Party.RegisterNum, Party.DateRegisterUS29A], isYes(PartyConditions.RegisterUS29A)),
  compute(Party.DateRegisterUS29A, firstOf(Registered.RegApprDate, equal(Registered.LawRegistered, 'RPA')), {
    when: isYes(PartyConditions.RegisterUS29A),
    proposes: true,
  }),
  check(Party.DateRegisterUS29A, {
    when: isFilled(Party.DateRegisterUS29A),
    brokenWhen: greater(Party.DateRegisterUS29A, days.yearEnds),
    says: [
      `A party registered after ${en(days.yearEnds)} was not registered in this year. Correct the date, or answer No above.`,
      `${hi(days.yearEnds)} के बाद पंजीकृत दल इस वर्ष पंजीकृत नहीं था। तारीख सुधारें, या ऊपर "नहीं" चुनें।`,
    ],
  }),
  required(Party.RecognizedDate, { when: isYes(PartyConditions.ECIRecognizedFlag) }),

  requiredAll(
    [Audit.DateOfAudit, Audit.AuditorName, Audit.AuditorMemNo, Audit.AudFrmName, Audit.AuditDate],
    isAudited,
  ),
  panOrAadhaar(Audit.AudFrmPAN, Audit.AudFrmAadhaar, ['the auditor', 'लेखापरीक्षक'], isAudited),
  isPanOfAnother(Audit.AudFrmPAN),
  check(Audit.AuditDate, {
    when: all(isFilled(Audit.AuditDate), isFilled(Audit.DateOfAudit)),
    brokenWhen: less(Audit.AuditDate, Audit.DateOfAudit),
    says: [
      'The report is dated before the audit. Correct one of the two.',
      'रिपोर्ट की तारीख लेखापरीक्षा से पहले की है। दोनों में से एक सुधारें।',
    ],
  }),
  required(Party.SubmissionDate, { when: all(isParty, isYes(PartyConditions.ReportUs29)) }),
  [Party.RecognizedDate, Party.SubmissionDate, Audit.DateOfAudit, Audit.AuditDate].map(notInFuture),
  [Party.SubmissionDate, Audit.DateOfAudit, Audit.AuditDate].map(warnsBeforeYearEnd),

  compute(Party.TotVCReceived, formula`${ScheduleVC.TotalContribution}`),
  compute(
    Party.AggregateVCUpto20000,
    ifElse(isNo(PartyConditions.VoluntaryContribution), Party.TotVCReceived),
    {
      proposes: true,
    },
  ),
  // Without this answer all contributions would count as large ones.
  required(Party.AggregateVCUpto20000, {
    when: all(isParty, isYes(PartyConditions.VoluntaryContribution), greater(Party.TotVCReceived, 0)),
    says: [
      `Enter what came from persons who gave no more than ${en(limits.recordedContribution)} in the year, and from collection boxes and meetings, or 0: the rest is filed as contributions above that.`,
      `उन व्यक्तियों के कुल अंशदान भरें जिन्होंने वर्ष में ${hi(limits.recordedContribution)} से अधिक नहीं दिया, दानपेटियों और सभाओं की राशि सहित, या 0: शेष राशि उससे अधिक के अंशदानों में दाखिल होती है।`,
    ],
  }),
  check(Party.AggregateVCUpto20000, {
    when: isNo(PartyConditions.VoluntaryContribution),
    brokenWhen: less(Party.AggregateVCUpto20000, Party.TotVCReceived),
    says: [
      `Nobody gave more than ${en(limits.recordedContribution)}, so these are all contributions in Schedule VC. Correct this amount or the answer.`,
      `किसी ने ${hi(limits.recordedContribution)} से अधिक नहीं दिया, इसलिए ये अनुसूची वीसी के कुल अंशदान हैं। यह राशि या वह उत्तर सुधारें।`,
    ],
  }),
  check(Party.AggregateVCUpto20000, {
    when: greater(Party.TotVCReceived, 0),
    brokenWhen: greater(Party.AggregateVCUpto20000, Party.TotVCReceived),
    says: [
      'This is more than all contributions in Schedule VC. Correct one of the two.',
      'यह अनुसूची वीसी के कुल अंशदानों से अधिक है। दोनों में से एक सुधारें।',
    ],
  }),
  warn(Party.AggregateVCUpto20000, {
    brokenWhen: all(greater(Party.AggregateVCUpto20000, 0), equal(Party.TotVCReceived, 0)),
    says: [
      `${rupees(Party.AggregateVCUpto20000)} of contributions are entered here, but none in Schedule VC, where they belong, too. Fill in Schedule VC.`,
      `यहाँ ${rupees(Party.AggregateVCUpto20000)} के अंशदान हैं, पर अनुसूची वीसी में कोई नहीं, जबकि वे वहाँ भी आते हैं। अनुसूची वीसी भरें।`,
    ],
  }),
  [Party.AggregateVC2000Cash, Party.AggregateVC2000OtherThanCash].map((part) =>
    check(part, {
      when: greater(part, 0),
      brokenWhen: greater(
        total(Party.AggregateVC2000Cash, Party.AggregateVC2000OtherThanCash),
        Party.AggregateVCUpto20000,
      ),
      says: [
        `The contributions of up to ${en(limits.donationInCash)} are more than those of up to ${en(limits.recordedContribution)}, which include them. Correct the amounts.`,
        `${hi(limits.donationInCash)} तक के अंशदान ${hi(limits.recordedContribution)} तक के अंशदानों से अधिक हैं, जिनमें वे शामिल हैं। राशियाँ सुधारें।`,
      ],
    }),
  ),
);

/**
 * Large contributions are not asked for but are what remains: of 500,000 in all, with 120,000
 * entered as small, 380,000 are left. The two amounts marked uncounted are already part of the
 * 120,000, so subtracting them would take them off twice. If the small ones exceed the total, the
 * difference would be negative; it is held at nil here, and the check in partyRules asks for a
 * correction.
 */
const contributions = statement(
  'Contributions by size',
  'आकार के अनुसार अंशदान',
  atLeastNil(
    line(
      '',
      Party.AggregateVCMoreThan20000,
      line('', Party.TotVCReceived),
      minus('', Party.AggregateVCUpto20000),
      uncounted('', Party.AggregateVC2000Cash),
      uncounted('', Party.AggregateVC2000OtherThanCash),
    ),
  ),
);

/**
 * Each costOf stands directly below the answers that decide its condition, and shows nothing
 * unless the state is BROKEN. A No to the audit while it can still be done in time gives DUE, so
 * no loss is announced yet. The note on the record is nested under the Yes to large contributions,
 * because only then is there a record to ask about. The paths for review and edit are the ones
 * under which review.ts and conditions-edit.ts register their pages, so they have to be changed
 * together.
 */
export default page('la_et_sh_itr7/add_schedule_la_itr7', {
  title: ['Registration, audit and contributions', 'पंजीकरण, लेखापरीक्षा और अंशदान'],
  review: 'preview_screens_1_itr7/preview_schedule_la_itr7',
  edit: 'la_et_sh_itr7/edit_schedule_la',
  body: [
    shownWhen(
      isParty,
      section(
        'Registration',
        'पंजीकरण',
        PartyConditions.RegisterUS29A,
        shownWhen(
          isYes(PartyConditions.RegisterUS29A),
          Party.RegisterNum,
          Party.Disp_DateRegisterUS29A,
          Party.DateRegisterUS29A,
        ),
        costOf(Section13A.Registration),
        PartyConditions.ECIRecognizedFlag,
        shownWhen(isYes(PartyConditions.ECIRecognizedFlag), Party.DispRecognizedDate, Party.RecognizedDate),
      ),
      section(
        'Books and audit',
        'लेखा बहियाँ और लेखापरीक्षा',
        PartyConditions.BooksOfAccMaintained,
        costOf(Section13A.Books),
        PartyConditions.AccountsAudited,
        costOf(Section13A.Audit),
        shownWhen(isYes(PartyConditions.AccountsAudited), Audit),
      ),
      section(
        'Reports and records',
        'रिपोर्ट और अभिलेख',
        PartyConditions.ReportUs29,
        shownWhen(isYes(PartyConditions.ReportUs29), Party.Disp_SubmissionDate, Party.SubmissionDate),
        costOf(Section13A.Report),
        PartyConditions.VoluntaryContribution,
        shownWhen(
          isYes(PartyConditions.VoluntaryContribution),
          PartyConditions.VoluntaryContributionElecBond,
          costOf(Section13A.Record),
        ),
        PartyConditions.DonExceElectoralBond,
        costOf(Section13A.Cash),
      ),
    ),
    contributions,
  ],
});
