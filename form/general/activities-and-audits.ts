/*
 * Builds the page on status, activities, changes, audits and members, and decides which questions
 * are visible after which answers. Three sections are put together first as constants and then
 * placed in the page body. The conditions read the answers themselves, so visibility follows from
 * what is filled in and no state is kept here. The rules in activities-rules.ts require many of
 * the same fields, so a field that is required there has to be visible here under the same
 * answers. That module also supplies the reminders and the closing checks that are placed below.
 */
import { days } from '../../law/year';
import {
  all,
  any,
  countedLast,
  en,
  equal,
  greater,
  hi,
  isEmpty,
  isFilled,
  isOneOf,
  isNo,
  isYes,
  not,
  notEqual,
  note,
  notes,
  openWhen,
  page,
  rowsInEditor,
  rowsOnPages,
  section,
  shownWhen,
  wide,
} from '../define';
import { mustApplyIncome, ScheduleWizard } from '../ticks';
import { OrgFirmInfo } from './fields';
import { missing } from '../choice/fields';
import { Activities, AggAnnualRecptsofInst } from './activity-fields';
import { tradeChecks } from './trade-shared';
import {
  Audits as Audit,
  LiableAnyOthThnINTActDetails as OtherAudit,
  OtherDetailsFor7,
  AuditQuestions,
} from './audit-fields';
import { TotalA } from '../schedules/application/fields';
import { sharedChecks } from '../total-income/checks';
import { Members as Member } from './member-fields';
import { closingChecks, toldBefore } from './activities-rules';
import { formOfReport, isOfTrust, isReportedLate } from './audit-shared';
import { mayBeConverted } from './shared';
import { conversionIsTaxed } from './shared';
import { STATUS } from '../options/assessee';
import { AUDITED_ACT } from '../options/audits';

/**
 * Taken out by name because each is both shown as a question and read as a condition. The answer
 * to CharitablePurposeOfGeneralPublic opens the other two, and their answers open the percentages
 * and the table of receipts.
 */
const { ActivityNature2_15, ActivityRendering2_15, CharitablePurposeOfGeneralPublic } = Activities;

/**
 * Each percentage depends on its own question, but the table of receipts needs only one Yes. With
 * No to ActivityNature2_15 and Yes to ActivityRendering2_15, the second percentage and the table
 * appear, and the first percentage stays hidden. The condition of the table equals isCommercial in
 * activities-rules.ts, which demands a row in it: change both together, or rows are demanded in a
 * table that nobody sees.
 */
const activities = section(
  'General public utility',
  'सामान्य लोक उपयोगिता',
  CharitablePurposeOfGeneralPublic,
  shownWhen(
    isYes(CharitablePurposeOfGeneralPublic),
    ActivityNature2_15,
    shownWhen(isYes(ActivityNature2_15), Activities.OtherDetailsUs2_15_PercntNatureOfTrade),
    ActivityRendering2_15,
    shownWhen(isYes(ActivityRendering2_15), Activities.OtherDetailsUs2_15_PercntAnyTrade),
    shownWhen(
      any(isYes(ActivityNature2_15), isYes(ActivityRendering2_15)),
      rowsInEditor(['Receipts from these activities', 'इन क्रियाकलापों से प्राप्तियाँ'], AggAnnualRecptsofInst, {
        popUp: true,
        totals: [AggAnnualRecptsofInst.AggregateAnnualReceipts],
      }),
      ...countedLast(tradeChecks),
    ),
  ),
);

/**
 * The note on conversion tests mustApplyIncome again, because the block around it also opens for
 * td115Flg alone. FirstReturnFlag stands outside the conditions, as its rule requires it of
 * everyone. The reminders show only while the question on broken conditions is empty: a Yes
 * replaces them with the four conditions, and after a No the warnings in activities-rules.ts take
 * over.
 */
const changes = section(
  'Changes and conditions',
  'परिवर्तन और शर्तें',
  // The date of the change is also needed for Schedule 115TD: an organisation that lost its registration because of new
  // objects claims no exemption any more, but has to fill in that schedule.
  shownWhen(
    any(mustApplyIncome, isYes(ScheduleWizard.td115Flg)),
    AuditQuestions.ChangeInActivitiesDuringYr,
    shownWhen(
      isYes(AuditQuestions.ChangeInActivitiesDuringYr),
      OtherDetailsFor7.DispDateOfChange,
      OtherDetailsFor7.DateOfChange,
      AuditQuestions.FreshRegSec12A,
      AuditQuestions.FreshRegGrantedUs12AA,
      shownWhen(all(mustApplyIncome, mayBeConverted), ...notes(conversionIsTaxed)),
      shownWhen(
        isYes(AuditQuestions.FreshRegGrantedUs12AA),
        OtherDetailsFor7.DispDateOfFreshReg,
        OtherDetailsFor7.DateOfFreshReg,
      ),
    ),
  ),
  AuditQuestions.FirstReturnFlag,
  shownWhen(
    mustApplyIncome,
    AuditQuestions.SecPrivisoSec10of23COr130f10Flag,
    shownWhen(
      isEmpty(AuditQuestions.SecPrivisoSec10of23COr130f10Flag),
      shownWhen(missing.return.when, ...notes(toldBefore.return)),
      shownWhen(missing.books.when, ...notes(toldBefore.books)),
      shownWhen(missing.report.when, ...notes(toldBefore.report)),
    ),
    shownWhen(
      isYes(AuditQuestions.SecPrivisoSec10of23COr130f10Flag),
      AuditQuestions.Clause15Sec2ProvisioFlag,
      AuditQuestions.SubClauseiSec12AViolateFlag,
      AuditQuestions.SubClauseiiSec12AViolateFlag,
      AuditQuestions.SubSec1Sec12AViolateFlag,
    ),
  ),
);

/**
 * The date of an audit is hidden only after a No to AuditFlag, so it can be entered before that
 * question is answered, whereas auditor, report and acknowledgement wait for a Yes. For a late
 * report the questions nest: isReportedLate asks whether the delay was condoned, and only a Yes
 * there, with revenue in Schedule A, brings the note on depreciation.
 */
const audits = section(
  'Audit',
  'लेखापरीक्षा',
  AuditQuestions.LiableSec44ABflg,
  shownWhen(
    isFilled(AuditQuestions.LiableSec44ABflg),
    ...countedLast(sharedChecks.PartB_TI_TempVal_AggregateIncomeUs1112),
  ),
  shownWhen(
    isYes(AuditQuestions.LiableSec44ABflg),
    rowsInEditor(['Audits under the Income-tax Act', 'आयकर अधिनियम के अधीन लेखापरीक्षाएँ'], Audit, {
      popUp: true,
      columns: [Audit.AuditedSection, Audit.AudFrmName, Audit.AuditDate, Audit.AckNumAudtRpt],
      elements: [
        Audit.AuditedSection,
        shownWhen(equal(Audit.AuditedSection, 'OTH'), Audit.OtherSectionDesc),
        shownWhen(not(isNo(Audit.AuditFlag)), Audit.DispDateOfAudit, Audit.DateOfAudit),
        shownWhen(isOfTrust, ...formOfReport),
        Audit.AuditFlag,
        shownWhen(
          isYes(Audit.AuditFlag),
          Audit.AuditorName,
          Audit.AuditorMemNo,
          Audit.AudFrmName,
          Audit.AudFrmPAN,
          Audit.AudFrmAadhaar,
          Audit.DispAuditDate,
          Audit.AuditDate,
          Audit.DispAuditReportFurnishDate,
          Audit.AuditReportFurnishDate,
          shownWhen(isOfTrust, Audit.FormOfReport),
          shownWhen(
            isReportedLate,
            Audit.IsDelayCondoned,
            shownWhen(
              all(isYes(Audit.IsDelayCondoned), greater(TotalA.Revenue, 0)),
              note(
                'If the exemption is kept after all, and you entered depreciation of this year’s assets in Schedule A, take it out again: now their price counts.',
                'यदि अब छूट मिलती है, और आपने इस वर्ष की आस्तियों का अवक्षयण अनुसूची ए में भरा था, तो उसे हटाएँ: अब उनकी लागत गिनी जाती है।',
              ),
            ),
          ),
          Audit.AckNumAudtRpt,
          Audit.UDIN,
        ),
      ],
    }),
  ),
  AuditQuestions.LiableAnyOthThnINTActflg,
  shownWhen(
    isYes(AuditQuestions.LiableAnyOthThnINTActflg),
    rowsInEditor(['Audits under other Acts', 'अन्य अधिनियमों के अधीन लेखापरीक्षाएँ'], OtherAudit, {
      popUp: true,
      elements: [
        OtherAudit.AuditedAct,
        OtherAudit.AuditedSection,
        OtherAudit.DispDateOfAudit,
        OtherAudit.DateOfAudit,
        shownWhen(equal(OtherAudit.AuditedAct, AUDITED_ACT.another), OtherAudit.AuditedActOther),
      ],
    }),
  ),
);

/**
 * The activities are hidden as a whole without mustApplyIncome, but changes sets its conditions
 * itself, since parts of it are needed even then. closingChecks stands after the table of members,
 * where its messages belong, and outside the condition on companies, so its check of the two dates
 * reaches companies too.
 */
export default page('general2_itr7/parta_general2_itr7', {
  title: ['Activities, changes and audits', 'क्रियाकलाप, परिवर्तन और लेखापरीक्षा'],
  body: [
    section(
      'Status',
      'प्रास्थिति',
      wide(OrgFirmInfo.StatusOrCompanyType),
      openWhen(
        isOneOf(OrgFirmInfo.StatusOrCompanyType, STATUS.association, STATUS.company),
        OrgFirmInfo.SubStatus,
      ),
    ),
    shownWhen(mustApplyIncome, activities),
    changes,
    audits,
    // A company has shareholders instead of members, so it has no list of members.
    shownWhen(
      notEqual(OrgFirmInfo.StatusOrCompanyType, STATUS.company),
      note(
        'Most organisations leave this list empty. It is for venture capital funds, and for associations whose members are all companies: their surcharge is lower.',
        'अधिकतर संगठन यह सूची खाली छोड़ते हैं। यह जोखिम पूंजी निधियों के लिए है, और उन संगमों के लिए जिनके सभी सदस्य कंपनियाँ हैं: उनका अधिभार कम होता है।',
      ),
      rowsOnPages([`Members on ${en(days.yearEnds)}`, `${hi(days.yearEnds)} को सदस्य`], Member, {
        add: 'add_memberinfo_itr7',
        edit: 'edit_memberinfo_itr7',
        columns: [Member.PartnerOrMemberName, Member.Status, Member.PAN, Member.SharePercentage],
        csv: true,
      }),
    ),
    closingChecks,
  ],
});
