/*
 * Turns the party's answers into a state for each condition of section 13A and shows what they
 * leave of the exemption. The tests for a kept condition come from conditionsUs13A; this module
 * adds when a question is still open and when a missing step can still be done. The states go into
 * Section13A, from which the notes on both party pages and isExemptionDue read them.
 */
import {
  all,
  any,
  uncounted,
  compute,
  dueDate,
  isEmpty,
  isFilled,
  isYes,
  line,
  links,
  minus,
  page,
  rules,
  section,
  shownWhen,
  statement,
  type Test,
} from '../../define';
import { Applies } from '../../ticks';
import { conditionsUs13A } from '../../whole-return';
import { PartB_TI } from '../../total-income/exempt-fields';
import { PartB_TI2 } from '../../total-income/taxed-fields';
import { isStillDue, stateOf } from './condition-checks';
import { AuditDetailsSchLA as Audit, PartyConditions, ScheduleLA, Section13A } from './fields';
import { partyIsLate } from './shared';

const isParty = isYes(Applies.party);

/**
 * One key picks both the field that receives the state and the test that decides it, so a
 * condition needs the same name in Section13A and conditionsUs13A.
 */
const state = (condition: keyof typeof conditionsUs13A, isOpen?: Test, isDue?: Test) =>
  stateOf(Section13A[condition], conditionsUs13A[condition], isOpen, isDue);

/**
 * Open is tested first, so an unanswered question never counts as broken. The record is open only
 * if large contributions are unanswered, or confirmed without an answer on the record. A Yes to
 * the report stays open until its date is given. On the due date itself, a No to the audit is
 * still DUE, but a No to the report is no longer so. The return has neither test and is either
 * kept or broken.
 */
export const exemptionRules = rules(
  state('Registration', isEmpty(PartyConditions.RegisterUS29A)),
  state('Books', isEmpty(PartyConditions.BooksOfAccMaintained)),
  state(
    'Record',
    any(
      isEmpty(PartyConditions.VoluntaryContribution),
      all(
        isYes(PartyConditions.VoluntaryContribution),
        isEmpty(PartyConditions.VoluntaryContributionElecBond),
      ),
    ),
  ),
  state('Audit', isEmpty(PartyConditions.AccountsAudited), isStillDue(PartyConditions.AccountsAudited)),
  state('Cash', isEmpty(PartyConditions.DonExceElectoralBond)),
  state(
    'Report',
    any(
      isEmpty(PartyConditions.ReportUs29),
      all(isYes(PartyConditions.ReportUs29), isEmpty(ScheduleLA.SubmissionDate)),
    ),
    isStillDue(PartyConditions.ReportUs29, 'before'),
  ),
  state('Return'),
  compute(Section13A.DueDate, dueDate),
);

/**
 * Only the last line calculates: if 900,000 could be exempt and the answers exempt 0, Taxed is
 * 900,000. isExemptionDue relies on this amount being above 0.
 */
const conditions = statement(
  'Exemption under section 13A',
  'धारा 13क के अधीन छूट',
  uncounted('', Section13A.Registration),
  uncounted('(a)', Section13A.Books),
  uncounted('(b)', Section13A.Record),
  uncounted('(c)', Section13A.Audit),
  uncounted('(d)', Section13A.Cash),
  uncounted('', Section13A.Report),
  uncounted('', Section13A.Return),
  uncounted('', Section13A.DueDate),
  line(
    '',
    Section13A.Taxed,
    line('', PartB_TI.TempMaxExemptionUs13_A, [
      'Income that the section exempts when all are kept',
      'सभी शर्तें पूरी होने पर छूट पाने वाली आय',
    ]),
    minus('', PartB_TI2.ExemptionUs13_A, ['Exempt by these answers', 'उत्तरों के अनुसार छूट प्राप्त']),
  ),
);

export default page('la_et_sh_itr7/schedule_la_itr7', {
  title: ['Conditions of the exemption', 'छूट की शर्तें'],
  help: [
    'One broken condition costs a party the exemption of the whole year.',
    'एक भी शर्त टूटने पर दल को पूरे वर्ष की छूट नहीं मिलती।',
  ],
  body: [
    shownWhen(
      isParty,
      section(
        'Questions',
        'प्रश्न',
        PartyConditions.BooksOfAccMaintained,
        PartyConditions.VoluntaryContribution,
        shownWhen(
          isYes(PartyConditions.VoluntaryContribution),
          PartyConditions.VoluntaryContributionElecBond,
        ),
        PartyConditions.AccountsAudited,
        PartyConditions.DonExceElectoralBond,
        PartyConditions.ReportUs29,
        shownWhen(isYes(PartyConditions.AccountsAudited), Audit.DateOfAudit, Audit.AuditDate),
        shownWhen(isYes(PartyConditions.ReportUs29), ScheduleLA.SubmissionDate),
      ),
    ),
    conditions,
    partyIsLate,
    shownWhen(
      isFilled(ScheduleLA.RegisterNum),
      section('Details', 'ब्यौरे', links({ page: 'edit_schedule_la', shows: ScheduleLA.TotVCReceived })),
    ),
  ],
});
