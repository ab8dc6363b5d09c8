/*
 * Lays out the page with the general information of the return: organisation, registrations,
 * filing section, residence and holdings, and bank accounts, followed by the remaining checks. It
 * declares no fields and computes no values; it arranges objects from other modules and attaches
 * conditions that show a field, table or note only for certain answers. The answer to IncomeTaxSec
 * steers most of the filing section, where one choice can open dates, receipt, notice and notes
 * together. Check lines stand beside their table where one exists, and the others are gathered in
 * closingChecks, whose order is that of the form.
 */
import { days, previousYear, terms } from '../../law/year';
import {
  all,
  any,
  countedLast,
  daysAfter,
  en,
  equal,
  greater,
  hi,
  isFilled,
  isNo,
  isOneOf,
  isYes,
  not,
  note,
  openWhen,
  ownRow,
  page,
  rowsInEditor,
  rowsInList,
  rowsOnPages,
  section,
  shownWhen,
  today,
  messagesHere,
  wide,
} from '../define';
import { partyIsLate } from '../schedules/party/shared';
import { lastPeriod } from '../updated-return/fields';
import { AbroadQuestions } from '../tax/fields';
import { AuditQuestions, DueDate } from './audit-fields';
import {
  AssesseeName,
  AssesseeRep,
  BankChecks,
  FilingStatus,
  LEIDtls,
  OrgFirmInfo,
  OtherLawChecks,
  FilingQuestions,
  ReturnFileSec,
  UnlistedEquityChecks,
  Verification,
} from './fields';
import {
  AddtnlBankDetails,
  ForeignBankDetails,
  HeldUnlistedEqShrPrYrDtls,
  JurisdictionResPrevYrDtls,
  PartnerInFirmDtls,
  ProjectOrInstDtls,
  RegApprUnderITADtls,
  RegApprUnderOthITADtls,
} from './table-fields';
import { isAlwaysAudited, isPastLastDay } from './shared';
import { FILING_SECTION, NOTICE_SECTIONS } from '../options/sections';
import { STATUS } from '../options/assessee';

/** Checks in the order of the form. Those on the date of formation are shown beside that date. */
const closingChecks = [
  ...messagesHere(
    ReturnFileSec,
    UnlistedEquityChecks.Temp_UES,
    FilingStatus.Temp_SecReg,
    FilingStatus.TempArraysSectionRegisteredVI,
    FilingStatus.TempArraysSectionRegisteredII,
    FilingStatus.TempArraysSectionRegisteredIV,
    FilingStatus.TempArraysSectionRegisteredV,
    FilingStatus.Temp_SecExeClaimed,
    FilingStatus.Temp1_RegSecExmpClaimed,
    FilingStatus.Temp2_RegSecExmpClaimed,
  ),
  OtherLawChecks.RegApprUnderOthITADtls_TempEffectiveDate,
  OrgFirmInfo.Temp_DateOFFormOrIncorp,
  OrgFirmInfo.Temp_DateOFFormOrIncorp_AY,
  ...messagesHere(BankChecks.BankDetailsCheck),
];

/**
 * Accounts in India and abroad are added and edited on the same two pages, so a new path here
 * affects both tables.
 */
const bankPages = { add: 'add_bank_account_itr7', edit: 'edit_bank_account_itr7' };

/**
 * A revised return is asked for the first receipt and date but not for a notice; a defective or
 * condoned one for both. For a return in time the last day appears only once the due date is
 * known, while late, revised and updated returns show it regardless. The note on defects uses a
 * strict comparison: with a term of 15 days and a notice of 1 June, the last day is 16 June and
 * the note appears from 17 June. The question on foreign assets is spread into a new object, so
 * its flags for this page leave the shared field unchanged.
 */
export default page('general1_itr7/part_a_general1_itr7', {
  title: ['General information', 'सामान्य जानकारी'],
  body: [
    section(
      'Organisation',
      'संगठन',
      wide(OrgFirmInfo.StatusOrCompanyType),
      openWhen(
        isOneOf(OrgFirmInfo.StatusOrCompanyType, STATUS.association, STATUS.company),
        OrgFirmInfo.SubStatus,
      ),
      AssesseeName.SurNameOrOrgName,
      OrgFirmInfo.PAN,
      OrgFirmInfo.DateOFFormOrIncorp,
      ownRow(FilingQuestions.ReturnFurnishedSec),
      wide(FilingStatus.SecExemptionClaimed),
      FilingQuestions.ProjectOrInstDtlsFlg,
      shownWhen(
        isYes(FilingQuestions.ProjectOrInstDtlsFlg),
        rowsInEditor(['Projects or institutions run', 'चलाई जाने वाली परियोजनाएँ या संस्थाएँ'], ProjectOrInstDtls),
      ),
    ),
    section(
      'Registrations',
      'पंजीकरण',
      rowsOnPages(
        ['Registrations and approvals under the Income-tax Act', 'आयकर अधिनियम के अधीन पंजीकरण और अनुमोदन'],
        RegApprUnderITADtls,
        { add: 'approval_income_tax_act_PI', edit: 'approval_income_tax_act_PI' },
      ),
      rowsInEditor(['Registrations under other laws', 'अन्य विधियों के अधीन पंजीकरण'], RegApprUnderOthITADtls, {
        elements: [
          RegApprUnderOthITADtls.LawRegistered,
          RegApprUnderOthITADtls.DispRegApprDate,
          RegApprUnderOthITADtls.RegApprDate,
          shownWhen(equal(RegApprUnderOthITADtls.LawRegistered, 'OTH'), RegApprUnderOthITADtls.OtherLawDesc),
          RegApprUnderOthITADtls.Disp_EffectiveDate,
          RegApprUnderOthITADtls.EffectiveDate,
          RegApprUnderOthITADtls.ApprovingAuthority,
        ],
      }),
    ),
    section(
      'Filing section',
      'दाखिल करने की धारा',
      shownWhen(
        not(isAlwaysAudited),
        DueDate.IsAudited,
        shownWhen(isNo(AuditQuestions.LiableSec44ABflg), DueDate.IsAuditedElsewhere),
      ),
      Verification.Fillingsectionfirst,
      ownRow(FilingQuestions.IncomeTaxSec),
      shownWhen(
        any(
          isOneOf(
            FilingQuestions.IncomeTaxSec,
            FILING_SECTION.late,
            FILING_SECTION.revised,
            FILING_SECTION.updated,
          ),
          all(
            equal(FilingQuestions.IncomeTaxSec, FILING_SECTION.inTime),
            isFilled(Verification.Fillingsectionfirst),
          ),
        ),
        Verification.Fillingsectionsecond,
      ),
      partyIsLate,
      shownWhen(
        isPastLastDay,
        note(
          `After ${en(days.lastForLateAndRevised)} neither a late nor a revised return can be filed. Choose section 139(8A), unless the return answers a notice or its delay was condoned. If a refund is due, or the delay costs the exemption, have the delay condoned first.`,
          `${hi(days.lastForLateAndRevised)} के बाद न विलंबित विवरणी दाखिल हो सकती है, न संशोधित। धारा 139(8क) चुनें, जब तक कि विवरणी किसी नोटिस के उत्तर में या विलंब की माफी के बाद न हो। प्रतिदाय के लिए, या यदि विलंब के कारण छूट न मिलती हो, तो पहले विलंब की माफी लें।`,
        ),
      ),
      shownWhen(
        equal(FilingQuestions.IncomeTaxSec, FILING_SECTION.updated),
        note(
          'An updated return holds the whole year: all income and all taxes, also what an earlier return had. A refund on that one has lines of its own in Part B-ATI.',
          'अद्यतन विवरणी में पूरा वर्ष होता है: सारी आय और सभी कर, वे भी जो पिछली विवरणी में थे। उस पर मिले प्रतिदाय की अपनी पंक्तियाँ भाग ख-एटीआई में हैं।',
        ),
        note(
          `The last day by law is ${en(days.lastForUpdated)}. This program prepares updated returns that are filed by ${en(lastPeriod.until)}: later ones need the form that is valid then.`,
          `विधि के अनुसार अंतिम दिन ${hi(days.lastForUpdated)} है। यह प्रोग्राम ${hi(lastPeriod.until)} तक दाखिल होने वाली अद्यतन विवरणियाँ तैयार करता है: उसके बाद तब लागू प्रपत्र का उपयोग करें।`,
        ),
      ),
      shownWhen(
        isOneOf(FilingQuestions.IncomeTaxSec, ...NOTICE_SECTIONS),
        note(
          'If a return of this year was filed and verified before, give its date.',
          'यदि इस वर्ष की कोई विवरणी पहले दाखिल और सत्यापित हुई थी, तो उसकी तारीख भरें।',
        ),
      ),
      shownWhen(
        isOneOf(
          FilingQuestions.IncomeTaxSec,
          ...NOTICE_SECTIONS,
          FILING_SECTION.revised,
          FILING_SECTION.defective,
          FILING_SECTION.condoned,
        ),
        FilingStatus.ReceiptNo,
        FilingStatus.DispOrigRetFiledDate,
        FilingStatus.OrigRetFiledDate,
      ),
      shownWhen(
        isOneOf(
          FilingQuestions.IncomeTaxSec,
          ...NOTICE_SECTIONS,
          FILING_SECTION.defective,
          FILING_SECTION.condoned,
        ),
        FilingStatus.UniqueNumNoticeUs,
        FilingStatus.DispNoticeDateUnderSec,
        FilingStatus.NoticeDateUnderSec,
      ),
      shownWhen(
        all(
          equal(FilingQuestions.IncomeTaxSec, FILING_SECTION.defective),
          isFilled(FilingStatus.NoticeDateUnderSec),
          greater(today, daysAfter(terms.daysToRemedyDefects, FilingStatus.NoticeDateUnderSec)),
        ),
        note(
          `The ${terms.daysToRemedyDefects} days for this answer are over. Unless the Assessing Officer has allowed more, ask for that first: without it the defective return counts as never filed.`,
          `इस उत्तर के ${terms.daysToRemedyDefects} दिन बीत चुके हैं। यदि निर्धारण अधिकारी ने अधिक समय नहीं दिया है, तो पहले उसकी माँग करें: उसके बिना त्रुटिपूर्ण विवरणी कभी दाखिल नहीं हुई मानी जाती है।`,
        ),
      ),
    ),
    section(
      'Residence, relief and holdings',
      'निवास, राहत और धारण',
      FilingStatus.ResidentialStatus,
      shownWhen(
        equal(FilingStatus.ResidentialStatus, 'NRI'),
        rowsInList(
          [`Countries of residence in ${previousYear}`, `${previousYear} में निवास के देश`],
          JurisdictionResPrevYrDtls,
        ),
      ),
      FilingQuestions.ClaimUS9090A91Flg,
      FilingQuestions.AsseseeRepFlg,
      shownWhen(
        isYes(FilingQuestions.AsseseeRepFlg),
        AssesseeRep.RepName,
        AssesseeRep.RepCapacity,
        AssesseeRep.RepAddress,
        AssesseeRep.RepPAN,
        AssesseeRep.RepAadhaar,
      ),
      FilingQuestions.PartnerInFirmFlg,
      shownWhen(isYes(FilingQuestions.PartnerInFirmFlg), rowsInEditor(['Firms', 'फर्में'], PartnerInFirmDtls)),
      LEIDtls.LEINumber,
      LEIDtls.ValidUptoDate,
      FilingQuestions.HeldUnlistedEqShrPrYrFlg,
      shownWhen(
        isYes(FilingQuestions.HeldUnlistedEqShrPrYrFlg),
        rowsOnPages(
          ['Companies whose shares were held', 'कंपनियाँ जिनके शेयर धारित थे'],
          HeldUnlistedEqShrPrYrDtls,
          {
            add: 'add_unlisted_equity_itr7',
            edit: 'edit_unlisted_equity_itr7',
            columns: [
              HeldUnlistedEqShrPrYrDtls.NameOfCompany,
              HeldUnlistedEqShrPrYrDtls.CompanyType,
              HeldUnlistedEqShrPrYrDtls.PAN,
              HeldUnlistedEqShrPrYrDtls.ClosingShares,
              HeldUnlistedEqShrPrYrDtls.ClosingCost,
            ],
          },
        ),
      ),
      UnlistedEquityChecks.Temp_Check_UES,
      // The form has this question in Part B-TTI. It is asked here, because a return without income has nothing else to
      // enter there.
      { ...AbroadQuestions.AssetOutsideIndiaFlg, forFilling: true, countedLast: true },
    ),
    section(
      'Bank accounts',
      'बैंक खाते',
      rowsOnPages(['Bank accounts in India', 'भारत में बैंक खाते'], AddtnlBankDetails, bankPages),
      rowsOnPages(['Bank accounts outside India', 'भारत के बाहर बैंक खाते'], ForeignBankDetails, bankPages),
      BankChecks.Bankvalidationfield,
      BankChecks.Banktemp1,
      BankChecks.Banktemp2,
      ...countedLast(BankChecks.RefundAccount),
    ),
    ...closingChecks,
  ],
});
