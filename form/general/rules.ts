/*
 * Checks and fills in the answers to the general questions: who files, under which section, by
 * which day, and after which earlier return or notice. The conditions declared first take fields,
 * not their values, and serve the rules further down. The main chain starts at the status and the
 * audit answers: they decide whether the due date can be computed, the due date and the day of the
 * return propose the filing section, and the section gives the last day that the warnings compare
 * with. The section also decides whether an earlier return or a notice is asked for.
 */
import { assessmentYear, days, dueDates, lastExempt, limits, yearSpan } from '../../law/year';
import {
  all,
  any,
  anyRow,
  atLeast,
  atMost,
  byCode,
  check,
  compute,
  dateOfFiling,
  dueDate,
  en,
  equal,
  firstFiled,
  formula,
  greater,
  hasRows,
  hi,
  ifElse,
  isFilled,
  isNo,
  isNoneOf,
  isOneOf,
  isYes,
  less,
  matches,
  not,
  notEqual,
  offer,
  required,
  rules,
  today,
  warn,
} from '../define';
import { asksForRows, belongsTo, notInFuture, panOrAadhaar } from '../common-rules';
import { Applies } from '../ticks';
import { AuditQuestions } from './audit-fields';
import { Applicable_139_8A, UpdatedQuestions } from '../updated-return/fields';
import {
  AssesseeName,
  AssesseeRep,
  FilingStatus,
  FirstReturn,
  LEIDtls,
  OrgFirmInfo,
  FilingQuestions,
  ReturnFileSec,
  Verification,
} from './fields';
import { Declaration } from '../finish/declaration-fields';
import {
  JurisdictionResPrevYrDtls,
  PartnerInFirmDtls,
  ProjectOrInstDtls,
  RegApprUnderOthITADtls,
} from './table-fields';
import { needsAuditByItsSection } from './shared';
import { STATUS, SUB_STATUS } from '../options/assessee';
import { FILING_SECTION, NOTICE_SECTIONS, EXEMPTION } from '../options/sections';

/**
 * `IncomeTaxSec` here is the answer that the user gives or accepts; `ReturnFileSec.IncomeTaxSec`
 * is a second field of the same name that a rule below fills with a copy, so a new rule should
 * test this one. The last day for filing follows from its code: 11 takes the due date, 12 and 17
 * share the last day for late and revised returns, and 21 has its own. Those codes are written out
 * in the proposal and in `byCode`, while the conditions use `FILING_SECTION`, so a changed code
 * has to be changed in both places. Other codes have no entry there.
 */
const { IncomeTaxSec, AsseseeRepFlg } = FilingQuestions;

/** The fourth letter of a PAN by the status of its holder. */
const panLetters = [
  ['4', 'LG'],
  ['5', 'ABTK'],
  ['6', 'JG'],
  ['7', 'C'],
] as const;

/**
 * Under this section the program may know the first return itself, so the rules propose its number
 * from `FirstReturn.Number` and warn if the user's number differs. Both numbers must be filled
 * before they are compared: with 123 known and 124 entered the warning appears, with nothing known
 * it does not. The `ifElse` of the proposal has no second value, so under another section no
 * number is proposed. The check that the first return was filed by the last day for revising
 * repeats this comparison instead of using the constant, and has to follow a change made here.
 */
const isRevised = equal(IncomeTaxSec, FILING_SECTION.revised);
/**
 * A revised return and one that answers a notice of defects both stand in place of an earlier one,
 * so its number and date are required. The date is also required under any other section once a
 * number is entered, but there a date alone asks for no number. It may not lie in the future or
 * before the assessment year begins, and for a revised return not after the last day for late and
 * revised returns. That day itself passes: if it is 31 December, a filing on 31 December can be
 * revised, one on 1 January cannot.
 */
const replacesAnother = isOneOf(IncomeTaxSec, FILING_SECTION.revised, FILING_SECTION.defective);
/**
 * Under these sections the number and the date of the document behind the return are required. The
 * notice of defects is also in `replacesAnother`, so a return under it needs both the earlier
 * return and the notice, and the notice may not be older than that return; the same day passes.
 * `NOTICE_SECTIONS` is spread into the list, so a section added to it is asked for its notice
 * here, takes part in the warning about the lost exemption below, and is left out of
 * `isPastLastDay` in `shared.ts`. The date may not lie in the future or before the assessment year
 * begins.
 */
const answersNotice = isOneOf(
  IncomeTaxSec,
  ...NOTICE_SECTIONS,
  FILING_SECTION.defective,
  FILING_SECTION.condoned,
);
/**
 * False only if an earlier return was filed whose date is still missing. That can happen in an updated return, where
 * the date is entered in another part.
 */
const isEarlierKnown = any(
  notEqual(IncomeTaxSec, FILING_SECTION.updated),
  isNo(UpdatedQuestions.PreviouslyFiledForThisAY),
  isFilled(Applicable_139_8A.OrigRetFiledDate),
);
/** Whether the time for late and revised returns is over, so that only an updated return can still be filed. */
const isOnlyUpdated = greater(today, days.lastForLateAndRevised);
/**
 * The answer itself is required, and only Yes asks for the details: name, capacity and address are
 * required one by one, while PAN and Aadhaar go together to `panOrAadhaar`, which takes the
 * condition as its last argument instead of under `when`. An empty answer is not Yes, so the
 * details are not asked for before the user has answered. After a change from Yes to No they are
 * no longer required, but no rule here clears what was entered. A further detail of the
 * representative needs this condition as well, or organisations that file for themselves would be
 * asked for it.
 */
const isRepresented = isYes(AsseseeRepFlg);
/**
 * The first answer is proposed as Yes when the exemption is claimed under 13A or 13B, and the user
 * can change it. Until enough is known about audits, the due date is not computed and, as the
 * proposal of the filing section needs that date, no section is proposed either; `IncomeTaxSec` is
 * then still required, with a message that points to these questions. For example, No to the first
 * and nothing to the second is not enough, since a Yes could still move the due date. No to both
 * is enough, and so is a single Yes. A company needs neither answer.
 */
const { LiableSec44ABflg: byThisAct, LiableAnyOthThnINTActflg: byAnother } = AuditQuestions;
/**
 * Whether the answers about audits are enough to determine the due date. One Yes is enough, and a company always has
 * the later date.
 */
const isAuditTold = any(
  equal(OrgFirmInfo.StatusOrCompanyType, STATUS.company),
  isYes(byThisAct),
  isYes(byAnother),
  all(isFilled(byThisAct), isFilled(byAnother)),
);

/** The filing date is that of the declaration, or today while there is none. */
const dayOfReturn = ifElse(isFilled(Declaration.Date), Declaration.Date, today);

/**
 * Whether the return is late only because the user answered that no audit was required; with an audit it would be due
 * later.
 */
export const isLateWithoutAudit = all(
  equal(IncomeTaxSec, FILING_SECTION.inTime),
  less(Verification.Fillingsectionfirst, firstFiled),
  atMost(today, dueDates.audited),
);

/**
 * The status is proposed from the fourth letter of the PAN: in one that begins with AAAT, index 3
 * is T, which gives 5. G gives nothing, as statuses 4 and 6 both accept it, nor does an empty PAN.
 * The filing section is proposed by two comparisons that include their last day. Suppose the
 * return is due on 31 October and late ones are taken until 31 December: 31 October gives 11, 1
 * November gives 12, and 1 January gives no proposal. The LEI date is compared only if it is
 * filled, so an empty one is not reported.
 */
export default rules(
  required(OrgFirmInfo.StatusOrCompanyType),
  check(OrgFirmInfo.StatusOrCompanyType, {
    when: isFilled(OrgFirmInfo.StatusOrCompanyType),
    brokenWhen: isNoneOf(
      OrgFirmInfo.StatusOrCompanyType,
      STATUS.localAuthority,
      STATUS.association,
      STATUS.artificialPerson,
      STATUS.company,
    ),
    says: [
      'Form ITR-7 is not for this status. Choose another status, or use ITR-1 to ITR-5.',
      'प्रपत्र आईटीआर-7 इस प्रास्थिति के लिए नहीं है। दूसरी प्रास्थिति चुनें, या आईटीआर-1 से आईटीआर-5 का उपयोग करें।',
    ],
  }),
  required(OrgFirmInfo.SubStatus, {
    when: isOneOf(OrgFirmInfo.StatusOrCompanyType, STATUS.association, STATUS.company),
  }),
  belongsTo(OrgFirmInfo.StatusOrCompanyType, OrgFirmInfo.SubStatus, [
    'This sub-status does not belong to the status. Change one of the two.',
    'यह उप-प्रास्थिति प्रास्थिति से मेल नहीं खाती। दोनों में से एक बदलें।',
  ]),
  warn(OrgFirmInfo.SubStatus, {
    when: equal(OrgFirmInfo.SubStatus, SUB_STATUS.sharesUnknown),
    brokenWhen: anyRow(RegApprUnderOthITADtls, equal(RegApprUnderOthITADtls.LawRegistered, 'SOC')),
    says: [
      'By its registrations this is a registered society, and such a society does not pay the maximum marginal rate (section 167B). Choose “Trust, society or institution”.',
      'पंजीकरणों के अनुसार यह पंजीकृत सोसाइटी है, और ऐसी सोसाइटी पर अधिकतम सीमांत दर नहीं लगती (धारा 167ख)। "न्यास, सोसाइटी या संस्था" चुनें।',
    ],
  }),
  required(AssesseeName.SurNameOrOrgName),
  required(OrgFirmInfo.PAN),
  compute(
    OrgFirmInfo.StatusOrCompanyType,
    formula`({ A: '5', B: '5', K: '5', T: '5', J: '6', L: '4', C: '7' })[String(${OrgFirmInfo.PAN})[3]]`,
    { proposes: true },
  ),
  panLetters.map(([status, letters]) =>
    matches(OrgFirmInfo.PAN, `.{3}[${letters}].*`, {
      when: equal(OrgFirmInfo.StatusOrCompanyType, status),
      says: [
        'The fourth letter of the PAN does not fit the status: A, B or T is a trust, society or party, J or G an artificial juridical person, L or G a local authority, C a company. Choose the status that fits.',
        'पैन का चौथा अक्षर प्रास्थिति से मेल नहीं खाता: A, B या T न्यास, सोसाइटी या दल है, J या G कृत्रिम विधिक व्यक्ति, L या G स्थानीय प्राधिकारी, C कंपनी। मेल खाती प्रास्थिति चुनें।',
      ],
    }),
  ),
  required(OrgFirmInfo.DateOFFormOrIncorp),

  required(FilingQuestions.ReturnFurnishedSec),
  required(FilingStatus.SecExemptionClaimed),
  warn(FilingStatus.SecExemptionClaimed, {
    when: equal(FilingQuestions.ReturnFurnishedSec, 'OT'),
    brokenWhen: equal(FilingStatus.SecExemptionClaimed, 'NONE'),
    says: [
      'Without an exemption, ITR-7 is only for returns under section 139(4A) to (4D). Choose yours in the question above, such as (4C) for a school or hospital that outgrew its exemption; if none fits, a company files ITR-6, others ITR-5.',
      'छूट के बिना आईटीआर-7 केवल धारा 139(4क) से (4घ) की विवरणियों के लिए है। ऊपर के प्रश्न में जो लागू हो वह चुनें, जैसे अधिक प्राप्तियों के कारण छूट खो चुके विद्यालय या अस्पताल के लिए (4ग)। कोई लागू न हो, तो कंपनी आईटीआर-6 दाखिल करती है, अन्य संगठन आईटीआर-5।',
    ],
  }),
  offer(
    FilingStatus.SecExemptionClaimed,
    isNoneOf(FilingStatus.SecExemptionClaimed, EXEMPTION.newsAgency, EXEMPTION.creditGuaranteeFund),
  ),
  check(FilingStatus.SecExemptionClaimed, {
    brokenWhen: equal(FilingStatus.SecExemptionClaimed, EXEMPTION.newsAgency),
    says: [
      `The exemption of news agencies ended with assessment year ${yearSpan(lastExempt.newsAgencies)} (section 10(22B)). Choose another section.`,
      `समाचार एजेंसियों की छूट निर्धारण वर्ष ${yearSpan(lastExempt.newsAgencies)} के साथ समाप्त हो गई (धारा 10(22ख))। दूसरी धारा चुनें।`,
    ],
  }),
  check(FilingStatus.SecExemptionClaimed, {
    brokenWhen: equal(FilingStatus.SecExemptionClaimed, EXEMPTION.creditGuaranteeFund),
    says: [
      `This exemption ended with assessment year ${yearSpan(lastExempt.creditGuaranteeFund)} (section 10(23EB)). Choose another section.`,
      `यह छूट निर्धारण वर्ष ${yearSpan(lastExempt.creditGuaranteeFund)} के साथ समाप्त हो गई (धारा 10(23ङख))। दूसरी धारा चुनें।`,
    ],
  }),
  asksForRows(FilingQuestions.ProjectOrInstDtlsFlg, ProjectOrInstDtls, [
    'Add the projects or institutions, or answer No.',
    'परियोजनाएँ या संस्थाएँ जोड़ें, या "नहीं" चुनें।',
  ]),

  compute(byThisAct, ifElse(needsAuditByItsSection, 'Y'), { proposes: true }),
  compute(Verification.Fillingsectionfirst, dueDate, { when: isAuditTold }),
  required(IncomeTaxSec, { when: isAuditTold }),
  required(IncomeTaxSec, {
    when: not(isAuditTold),
    says: [
      'First say above whether any Act asks for an audit: the section follows from that.',
      'पहले ऊपर बताएँ कि क्या किसी अधिनियम के अधीन लेखापरीक्षा आवश्यक है: धारा उसी से तय होती है।',
    ],
  }),
  // By default, the filing section depends on today's date until the return is signed. The user can choose another.
  compute(
    IncomeTaxSec,
    ifElse(
      all(isFilled(Verification.Fillingsectionfirst), atMost(dayOfReturn, days.lastForLateAndRevised)),
      ifElse(atMost(dayOfReturn, Verification.Fillingsectionfirst), '11', '12'),
    ),
    { proposes: true },
  ),
  warn(IncomeTaxSec, {
    when: all(equal(IncomeTaxSec, FILING_SECTION.late), isFilled(Verification.Fillingsectionfirst)),
    brokenWhen: atLeast(Verification.Fillingsectionfirst, today),
    says: [
      'The due date of this return has not passed, and under section 139(4) it counts as late. Choose section 139(1).',
      'इस विवरणी की नियत तारीख अभी नहीं बीती है, और धारा 139(4) में वह विलंबित मानी जाती है। धारा 139(1) चुनें।',
    ],
  }),
  compute(ReturnFileSec.IncomeTaxSec, formula`${IncomeTaxSec}`),
  warn(IncomeTaxSec, {
    brokenWhen: equal(IncomeTaxSec, FILING_SECTION.searched),
    says: [
      `Section 153A is for searches until ${en(days.lastSearchUs153A)}, and no notice for this year comes under it alone. Look at the notice, and choose the section that it names; if it names section 153C, too, choose that.`,
      `धारा 153क ${hi(days.lastSearchUs153A)} तक की तलाशियों के लिए है, और इस वर्ष का कोई नोटिस केवल उसके अधीन नहीं आता। नोटिस देखें, और उसमें दी गई धारा चुनें; यदि उसमें धारा 153ग भी है, तो वही चुनें।`,
    ],
  }),
  [
    { earlier: FilingStatus.OrigRetFiledDate, isAsked: isOneOf(IncomeTaxSec, ...NOTICE_SECTIONS) },
    { earlier: Applicable_139_8A.OrigRetFiledDate, isAsked: equal(IncomeTaxSec, FILING_SECTION.updated) },
  ].map(({ earlier, isAsked }) =>
    warn(IncomeTaxSec, {
      when: all(isYes(Applies.exemptIncome), isAsked, isEarlierKnown),
      brokenWhen: greater(firstFiled, days.lastForLateAndRevised),
      says: [
        `By these answers no return was filed by ${en(days.lastForLateAndRevised)}, which costs the exemption of the year. Was the delay condoned (section 119(2)(b))?`,
        `इन उत्तरों के अनुसार ${hi(days.lastForLateAndRevised)} तक कोई विवरणी दाखिल नहीं हुई, जिससे इस वर्ष छूट नहीं मिलती। क्या विलंब की माफी मिली है (धारा 119(2)(ख))?`,
      ],
      causes: [
        [['A return was filed in time: give its date', 'विवरणी समय पर दाखिल हुई: उसकी तारीख भरें'], earlier],
        [
          [
            'The exemption is lost: answer Yes about section 13(10)',
            'छूट नहीं मिलती: धारा 13(10) के प्रश्न में "हाँ" चुनें',
          ],
          AuditQuestions.SecPrivisoSec10of23COr130f10Flag,
        ],
      ],
    }),
  ),
  compute(
    Verification.Fillingsectionsecond,
    byCode(IncomeTaxSec, {
      '11': Verification.Fillingsectionfirst,
      '12': days.lastForLateAndRevised,
      '17': days.lastForLateAndRevised,
      '21': days.lastForUpdated,
    }),
  ),
  warn(Verification.Fillingsectionsecond, {
    when: not(any(isOnlyUpdated, isLateWithoutAudit)),
    brokenWhen: less(Verification.Fillingsectionsecond, firstFiled),
    says: [
      'This day has passed, so the return cannot come under this section. If a return for this year was already filed, choose section 139(5); if not, this one is late: choose section 139(4).',
      'यह दिन बीत चुका है, इसलिए विवरणी इस धारा में नहीं आ सकती। यदि इस वर्ष की कोई विवरणी पहले ही दाखिल हो चुकी है, तो धारा 139(5) चुनें; यदि नहीं, तो यह विलंबित है: धारा 139(4) चुनें।',
    ],
  }),
  warn(Verification.Fillingsectionsecond, {
    when: all(isOnlyUpdated, notEqual(IncomeTaxSec, FILING_SECTION.updated)),
    // Compares the date of this return, since a revised return can be late although the first return was in time.
    brokenWhen: less(Verification.Fillingsectionsecond, dateOfFiling),
    says: [
      'This day has passed, and no such return is taken any more. Choose section 139(8A), or that of a notice or condoned delay. A refund, or an exemption that the delay costs, needs the delay condoned first.',
      'यह दिन बीत चुका है, और ऐसी विवरणी अब नहीं ली जाती। धारा 139(8क) चुनें, या नोटिस या विलंब की माफी की धारा। प्रतिदाय के लिए, या यदि विलंब के कारण छूट न मिलती हो, तो पहले विलंब की माफी आवश्यक है।',
    ],
  }),
  warn(Verification.Fillingsectionsecond, {
    when: equal(IncomeTaxSec, FILING_SECTION.updated),
    brokenWhen: less(Verification.Fillingsectionsecond, today),
    says: [
      'This day has passed, and no updated return for this year is taken any more. If the return answers a notice, or its delay was condoned, choose the section of that; if not, it can no longer be filed.',
      'यह दिन बीत चुका है, और इस वर्ष की अद्यतन विवरणी अब नहीं ली जाती। यदि विवरणी किसी नोटिस के उत्तर में है, या विलंब की माफी मिली है, तो उसकी धारा चुनें; यदि नहीं, तो विवरणी अब दाखिल नहीं हो सकती।',
    ],
  }),

  warn(IncomeTaxSec, {
    when: isRevised,
    brokenWhen: isNo(FirstReturn.IsVerified),
    says: [
      'As far as this program knows, the first return is still to be verified. Has that been done since? Until then there is nothing to revise.',
      'इस प्रोग्राम की जानकारी में पहली विवरणी का सत्यापन बाकी है। क्या वह इस बीच सत्यापित हुई? तब तक संशोधित करने को कुछ नहीं है।',
    ],
  }),
  compute(FilingStatus.ReceiptNo, ifElse(isRevised, FirstReturn.Number), { proposes: true }),
  warn(FilingStatus.ReceiptNo, {
    when: all(isRevised, isFilled(FirstReturn.Number), isFilled(FilingStatus.ReceiptNo)),
    brokenWhen: notEqual(FilingStatus.ReceiptNo, FirstReturn.Number),
    says: [
      'This program has filed the first return under another number. Does this one stand on its acknowledgement?',
      'इस प्रोग्राम से पहली विवरणी दूसरी संख्या से दाखिल हुई थी। क्या उसकी पावती पर यही संख्या है?',
    ],
  }),
  required(FilingStatus.ReceiptNo, { when: replacesAnother }),
  required(FilingStatus.OrigRetFiledDate, { when: any(replacesAnother, isFilled(FilingStatus.ReceiptNo)) }),
  notInFuture(FilingStatus.OrigRetFiledDate),
  check(FilingStatus.OrigRetFiledDate, {
    when: isFilled(FilingStatus.OrigRetFiledDate),
    brokenWhen: less(FilingStatus.OrigRetFiledDate, days.assessmentBegins),
    says: [
      `Returns for assessment year ${assessmentYear} are filed from ${en(days.assessmentBegins)}. Correct the date.`,
      `निर्धारण वर्ष ${assessmentYear} की विवरणियाँ ${hi(days.assessmentBegins)} से दाखिल होती हैं। तारीख सुधारें।`,
    ],
  }),
  check(FilingStatus.OrigRetFiledDate, {
    when: equal(IncomeTaxSec, FILING_SECTION.revised),
    brokenWhen: greater(FilingStatus.OrigRetFiledDate, days.lastForLateAndRevised),
    says: [
      `A return filed after ${en(days.lastForLateAndRevised)} cannot be revised. Correct the date or choose another section.`,
      `${hi(days.lastForLateAndRevised)} के बाद दाखिल विवरणी संशोधित नहीं की जा सकती। तारीख सुधारें या दूसरी धारा चुनें।`,
    ],
  }),
  warn(FilingStatus.OrigRetFiledDate, {
    when: all(equal(IncomeTaxSec, FILING_SECTION.noticeToFile), isFilled(FilingStatus.OrigRetFiledDate)),
    brokenWhen: atMost(FilingStatus.OrigRetFiledDate, days.lastForLateAndRevised),
    says: [
      'A notice under section 142(1) asks for a return where none was filed, but by this date one was. Was that one verified, and is it such a notice?',
      'धारा 142(1) का नोटिस वहाँ विवरणी माँगता है जहाँ कोई दाखिल नहीं हुई, पर इस तारीख के अनुसार एक दाखिल हुई थी। क्या वह सत्यापित हुई थी, और क्या यह ऐसा ही नोटिस है?',
    ],
    causes: [
      [
        [
          'It was never verified, and counts as none: clear its number and its date',
          'वह कभी सत्यापित नहीं हुई, और दाखिल नहीं मानी जाती: उसकी संख्या और तारीख हटाएँ',
        ],
        FilingStatus.ReceiptNo,
      ],
      [
        [
          `The department only told you of income that it left out: choose section 139(5) or, after ${en(days.lastForLateAndRevised)}, section 139(8A)`,
          `विभाग ने केवल ऐसी आय के बारे में बताया जो उसमें नहीं है: धारा 139(5) या, ${hi(days.lastForLateAndRevised)} के बाद, धारा 139(8क) चुनें`,
        ],
        IncomeTaxSec,
      ],
    ],
  }),
  required(FilingStatus.UniqueNumNoticeUs, { when: answersNotice }),
  required(FilingStatus.NoticeDateUnderSec, { when: answersNotice }),
  notInFuture(FilingStatus.NoticeDateUnderSec),
  check(FilingStatus.NoticeDateUnderSec, {
    when: isFilled(FilingStatus.NoticeDateUnderSec),
    brokenWhen: less(FilingStatus.NoticeDateUnderSec, days.assessmentBegins),
    says: [
      `A notice for assessment year ${assessmentYear} is not older than ${en(days.assessmentBegins)}. Correct the date.`,
      `निर्धारण वर्ष ${assessmentYear} का नोटिस ${hi(days.assessmentBegins)} से पुराना नहीं होता। तारीख सुधारें।`,
    ],
  }),
  check(FilingStatus.NoticeDateUnderSec, {
    when: all(equal(IncomeTaxSec, FILING_SECTION.defective), isFilled(FilingStatus.NoticeDateUnderSec)),
    brokenWhen: less(FilingStatus.NoticeDateUnderSec, FilingStatus.OrigRetFiledDate),
    says: [
      'A notice of defects is not older than the return that it is about. Correct its date, or that of the first return.',
      'त्रुटि का नोटिस उस विवरणी से पुराना नहीं होता जिसके बारे में वह है। उसकी या पहली विवरणी की तारीख सुधारें।',
    ],
  }),

  required(FilingStatus.ResidentialStatus),
  offer(FilingStatus.ResidentialStatus, notEqual(FilingStatus.ResidentialStatus, 'NOR')),
  check(FilingStatus.ResidentialStatus, {
    brokenWhen: equal(FilingStatus.ResidentialStatus, 'NOR'),
    says: [
      'Only an individual or a Hindu undivided family can be "not ordinarily resident" (section 6(6)).',
      'केवल व्यष्टि या हिंदू अविभक्त कुटुंब "मामूली तौर पर निवासी नहीं" हो सकता है (धारा 6(6))।',
    ],
    mend: ['Choose resident or non-resident.', 'निवासी या अनिवासी चुनें।'],
  }),
  check(FilingStatus.ResidentialStatus, {
    when: equal(FilingStatus.ResidentialStatus, 'NRI'),
    brokenWhen: not(hasRows(JurisdictionResPrevYrDtls)),
    says: ['Add the country in which the organisation was resident.', 'वह देश जोड़ें जहाँ संगठन निवासी था।'],
  }),
  required(FilingQuestions.ClaimUS9090A91Flg),

  required(AsseseeRepFlg),
  required(AssesseeRep.RepName, { when: isRepresented }),
  required(AssesseeRep.RepCapacity, { when: isRepresented }),
  required(AssesseeRep.RepAddress, { when: isRepresented }),
  panOrAadhaar(AssesseeRep.RepPAN, AssesseeRep.RepAadhaar, ['the representative', 'प्रतिनिधि'], isRepresented),

  asksForRows(FilingQuestions.PartnerInFirmFlg, PartnerInFirmDtls, [
    'Add the firms. Answer No only if there is none.',
    'फर्में जोड़ें। "नहीं" तभी चुनें, जब कोई न हो।',
  ]),

  required(LEIDtls.LEINumber, { when: isFilled(LEIDtls.ValidUptoDate) }),
  required(LEIDtls.ValidUptoDate, { when: isFilled(LEIDtls.LEINumber) }),
  check(LEIDtls.ValidUptoDate, {
    brokenWhen: formula`${LEIDtls.ValidUptoDate} && ${LEIDtls.ValidUptoDate} < ${today}`,
    says: [
      `This LEI has expired. Renew it, or leave it out if no refund of ${en(limits.refundWithLEI)} is due.`,
      `इस एलईआई की मान्यता समाप्त हो चुकी है। इसका नवीकरण कराएँ, या ${hi(limits.refundWithLEI)} का प्रतिदाय न हो तो इसे न भरें।`,
    ],
  }),

  required(FilingQuestions.HeldUnlistedEqShrPrYrFlg),
);
