/*
 * Holds the rules for activities, changes and audits: they propose answers, require them, and
 * question those that contradict other parts of the return. Conditions such as isReportMissed are
 * defined first and combined in the default export, while closingChecks and toldBefore are
 * exported separately because the page places them itself. Answers from “Help me choose”, the rows
 * of audits and the date of the first filing meet at one question, whether a condition of the
 * exemption was broken. A Yes there leads on to the four conditions, whose answers are then copied
 * into OtherDetailsFor7. Dates and limits in the messages come from the constants that are
 * imported, so wording and comparisons change together.
 */
import { days, dueDates } from '../../law/year';
import {
  all,
  any,
  anyRow,
  atMost,
  check,
  checks,
  compute,
  en,
  equal,
  fails,
  firstFiled,
  formula,
  greater,
  hasRows,
  hi,
  ifElse,
  isFilled,
  isNo,
  isSaidRight,
  isYes,
  less,
  not,
  notEqual,
  required,
  rules,
  rupees,
  sum,
  warn,
  type Text,
} from '../define';
import { asksForRows, inTheYear, isPercentage, notInFuture } from '../common-rules';
import { Applies, mustApplyIncome } from '../ticks';
import { FilingStatus, OrgFirmInfo, FilingQuestions } from './fields';
import { isLateWithoutAudit } from './rules';
import { incomeBeforeExemption } from '../whole-return';
import { UpdatedQuestions } from '../updated-return/fields';
import { missing, Wizard } from '../choice/fields';
import { GeneralPublicUtility } from '../schedules/application/fields';
import { Activities, AggAnnualRecptsofInst } from './activity-fields';
import { canLoseByTrade, Received } from './trade-shared';
import {
  ifSmallInstitution,
  isOfTrust,
  isReportedLate,
  isReportOverdue,
  lacksAudit,
  needsAudit,
} from './audit-shared';
import { wasFormedAbroad } from './shared';
import {
  Audits,
  LiableAnyOthThnINTActDetails,
  OtherDetailsFor7,
  AuditQuestions,
  books,
  untilLastDay,
  withoutAudit,
} from './audit-fields';
import { Members } from './member-fields';
import { ProjectOrInstDtls } from './table-fields';
import { ACTIVITY_CLASS } from '../options/activities';
import { STATUS } from '../options/assessee';
import { EXEMPTION, FILING_SECTION } from '../options/sections';

/**
 * The three questions form a chain. A Yes to CharitablePurposeOfGeneralPublic makes the other two
 * required, and a Yes to one of those leads to its percentage and to the rows of receipts. The
 * rules below propose a Yes for the first two, but ActivityRendering2_15 is left to the user: the
 * answer in “Help me choose” tells that there is trade, not that services are rendered as well.
 * That question also carries the message about missing receipts, even if only ActivityNature2_15
 * was answered Yes.
 */
const { ActivityNature2_15, ActivityRendering2_15, CharitablePurposeOfGeneralPublic } = Activities;
/**
 * ofTrade belongs to ActivityNature2_15 and ofServices to ActivityRendering2_15; swapping them
 * would demand the percentage of a question that was answered No. Each is required only if its own
 * question has a Yes, Received.isComplete is Yes and Received.inAll is above zero. The last
 * condition matters because nothing can be a percentage of receipts of zero: with a Yes and
 * receipts of 0 the field may stay empty, with receipts of 1 it may not. isPercentage has no such
 * condition, so a figure that is entered anyway is still checked.
 */
const { OtherDetailsUs2_15_PercntNatureOfTrade: ofTrade, OtherDetailsUs2_15_PercntAnyTrade: ofServices } =
  Activities;
/**
 * These answers control what is asked next. ChangeInActivitiesDuringYr makes the date of the
 * change and both questions on the fresh registration required, and FreshRegGrantedUs12AA then
 * requires its date. SecPrivisoSec10of23COr130f10Flag works in both directions: after a Yes the
 * four conditions are required, after a No the answer is compared with the filing dates, the
 * audits and “Help me choose”. A Yes with four times No below it is broken, as no condition is
 * left that could have been the one. With three times No and one still empty, that check stays
 * quiet and the required rule asks for the fourth.
 */
const { ChangeInActivitiesDuringYr, FreshRegGrantedUs12AA, SecPrivisoSec10of23COr130f10Flag } =
  AuditQuestions;

/** The conditions of the exemption. The form has two fields for each answer, which are listed here together. */
const conditions = [
  [AuditQuestions.Clause15Sec2ProvisioFlag, OtherDetailsFor7.Clause15Sec2ProvisioFlag],
  [AuditQuestions.SubClauseiSec12AViolateFlag, OtherDetailsFor7.SubClauseiSec12AViolateFlag],
  [AuditQuestions.SubClauseiiSec12AViolateFlag, OtherDetailsFor7.SubClauseiiSec12AViolateFlag],
  [AuditQuestions.SubSec1Sec12AViolateFlag, OtherDetailsFor7.SubSec1Sec12AViolateFlag],
];

/**
 * One Yes is enough, whatever the other answer is: Yes and No, or Yes and still empty, both count.
 * It switches on the check that at least one row of receipts exists. The page opens the table of
 * these rows under the same condition, written out there a second time, so the two must stay
 * equal. The percentages don't use it, because each of them depends on its own question.
 */
const isCommercial = any(isYes(ActivityNature2_15), isYes(ActivityRendering2_15));

/**
 * Checks that the page places at its very end, after the members. An example for the shares: six
 * equal members hold 16.67% each, which adds up to 100.02. Less 0.005 for each that is 99.99, so
 * no message appears. Two members with 50.01% each come to 100.02 as well, but only 0.01 is
 * subtracted, and 100.01 is too much. Subtracting once from the sum instead would leave 100.015
 * for the six and reject them wrongly. The two dates are compared only after a Yes to the change,
 * so dates left over from an earlier answer raise no message; the same day for both is accepted.
 */
export const closingChecks = checks({
  // Not for a venture capital company, which has shareholders instead of members.
  PartA_GEN2_Temp_Section1023FB_first: fails(
    all(
      equal(FilingStatus.SecExemptionClaimed, EXEMPTION.ventureCapitalFund),
      notEqual(OrgFirmInfo.StatusOrCompanyType, STATUS.company),
      not(hasRows(Members)),
    ),
    [
      'A venture capital fund (section 10(23FB)) names its members; a fund that ended earlier names those of its last day. Add them.',
      'जोखिम पूंजी निधि (धारा 10(23चख)) अपने सदस्यों के नाम देती है; जो निधि पहले समाप्त हुई, वह अपने अंतिम दिन के सदस्यों के। उन्हें जोड़ें।',
    ],
    // Without `at` the message would be shown at the status. It belongs below the table of members.
    { at: [] },
  ),
  // Each share may have been rounded up by half a hundredth, so 0.005 is subtracted from each before they are added up.
  PartA_GEN2_Temp_Section1023FB_second: fails(
    greater(sum(formula`${Members.SharePercentage} - 0.005`), 100),
    [
      'The shares of the members come to more than 100%. Correct them.',
      'सदस्यों के हिस्सों का योग 100 % से अधिक है। उन्हें सुधारें।',
    ],
  ),
  OtherDetailsFor7_Temp_OtherDetailsFor7: fails(
    all(
      isFilled(OtherDetailsFor7.DateOfFreshReg),
      less(OtherDetailsFor7.DateOfFreshReg, OtherDetailsFor7.DateOfChange),
    ),
    [
      'The fresh registration is older than the change that it is for. Correct one of the dates.',
      'नया पंजीकरण उस परिवर्तन से पुराना है जिसके लिए वह है। किसी एक तारीख को सुधारें।',
    ],
    { when: isYes(ChangeInActivitiesDuringYr) },
  ),
});

/**
 * Puts what the user said into a sentence and adds what to do about it, in English at index 0 and
 * Hindi at index 1, the order that Text has throughout. The text in says is placed in the middle
 * of a sentence, after “you said that” and before a full stop, so it has to be a clause without a
 * capital or a stop of its own. The same holds for the Hindi one, which is closed with a danda
 * here. The advice comes in as whole sentences, because it differs from case to case.
 */
const saidBefore = ({ says }: { says: Text }, english: string, hindi: string): Text => [
  `In “Help me choose” you said that ${says[0]}. ${english}`,
  `"चुनने में मेरी सहायता करें" में आपने बताया कि ${says[1]}। ${hindi}`,
];
/**
 * Messages beside a question that remind the user of his answer in “Help me choose”. They first say how to correct that
 * answer, since a Yes here costs the exemption.
 */
export const toldBefore = {
  return: saidBefore(
    missing.return,
    'If that is wrong, correct it there; if not, answer Yes here.',
    'यदि यह गलत है, तो वह उत्तर वहाँ सुधारें; यदि सही है, तो यहाँ "हाँ" चुनें।',
  ),
  books: saidBefore(
    missing.books,
    `If they are, if they are still written up before the audit, or if the income before the exemption is at most ${en(withoutAudit)}, correct it there; if not, answer Yes here.`,
    `यदि वे हैं, लेखापरीक्षा से पहले अब भी लिखी जाएँगी, या छूट से पहले की आय ${hi(withoutAudit)} तक है, तो वह उत्तर वहाँ सुधारें; यदि नहीं, तो यहाँ "हाँ" चुनें।`,
  ),
  report: saidBefore(
    missing.report,
    `If that is wrong, or the income before the exemption is at most ${en(withoutAudit)}, correct it there; if not, answer Yes here.`,
    `यदि यह गलत है, या छूट से पहले की आय ${hi(withoutAudit)} तक है, तो वह उत्तर वहाँ सुधारें; यदि नहीं, तो यहाँ "हाँ" चुनें।`,
  ),
};

/** Whether an audit may be needed. While the schedules are empty, the income is unknown, so it may be. */
const mayNeedAudit = any(needsAudit, equal(incomeBeforeExemption, 0));

/** Whether the audit for the exemption is missing or not finished. */
const lacksReport = anyRow(Audits, all(isNo(Audits.AuditFlag), isOfTrust));
/**
 * Two ways to miss the report. Either a row for the exemption says that the audit was not done and
 * the time for the report is over, or a report was furnished late and the delay is not condoned.
 * not(isYes(...)) is used on purpose instead of isNo: while the question about the delay is empty,
 * a late report counts as missed, and only a Yes lifts that. lacksReport by itself isn't enough,
 * since before the last day the report can still come. For that case another warning below takes
 * lacksReport with not(isReportOverdue), so a lacking report gets the one message or the other by
 * date.
 */
const isReportMissed = any(
  all(lacksReport, isReportOverdue),
  anyRow(Audits, all(isReportedLate, not(isYes(Audits.IsDelayCondoned)))),
);

/**
 * A single project of this class is enough, however many others there are: with four schools and
 * one project for public utility it holds. It is used twice below, first to propose a Yes to the
 * question on general public utility, then to question a No. The second use also needs
 * canLoseByTrade, so without that a No may stand beside such a project. The amount in Schedule A
 * is tested separately, because its message names another place to correct.
 */
const hasProjectOfUtility = anyRow(
  ProjectOrInstDtls,
  equal(ProjectOrInstDtls.ClassificationCode, ACTIVITY_CLASS.publicUtility),
);

/**
 * The proposals have no value for the other case, so a No is never proposed. The two rules on the
 * last day for late returns meet without overlap. If the first return was filed on
 * days.lastForLateAndRevised itself, greater is false and a No to broken conditions stands after a
 * notice to file, while atMost is true and a Yes to SubSec1Sec12AViolateFlag is questioned. One
 * day later both turn round. For LiableSec44ABflg, the warning about a late return and the one for
 * parties exclude each other through Applies.party, so a party reads only the advice that fits it.
 */
export default rules(
  compute(
    CharitablePurposeOfGeneralPublic,
    ifElse(
      any(isYes(Wizard.gpu_receipt_flg), hasProjectOfUtility, greater(GeneralPublicUtility.Total, 0)),
      'Y',
    ),
    { when: mustApplyIncome, proposes: true },
  ),
  // The user said that more than the allowed share of the receipts comes from trade, so there is trade, and Yes is
  // proposed.
  compute(ActivityNature2_15, ifElse(isYes(Wizard.gpu_receipt_flg), 'Y'), {
    when: isYes(CharitablePurposeOfGeneralPublic),
    proposes: true,
  }),
  required(CharitablePurposeOfGeneralPublic, { when: mustApplyIncome }),
  // After the answer No, the questions about trade are hidden, although the exemption may depend on them. So a No that
  // contradicts the projects is questioned.
  warn(CharitablePurposeOfGeneralPublic, {
    when: canLoseByTrade,
    brokenWhen: all(isNo(CharitablePurposeOfGeneralPublic), hasProjectOfUtility),
    says: [
      '“General information” has a project for general public utility. Answer Yes here; if its class there is wrong, correct that.',
      '"सामान्य जानकारी" में सामान्य लोक उपयोगिता की एक परियोजना है। यहाँ "हाँ" चुनें; यदि वहाँ उसका वर्ग गलत है, तो वर्ग सुधारें।',
    ],
  }),
  warn(CharitablePurposeOfGeneralPublic, {
    when: canLoseByTrade,
    brokenWhen: all(isNo(CharitablePurposeOfGeneralPublic), greater(GeneralPublicUtility.Total, 0)),
    says: [
      `Line A 9 of Schedule A has ${rupees(GeneralPublicUtility.Total)} for general public utility. Answer Yes here; if that was spent on another object, such as education, enter it there in the line of its own object.`,
      `अनुसूची ए की पंक्ति A 9 में सामान्य लोक उपयोगिता के लिए ${rupees(GeneralPublicUtility.Total)} हैं। यहाँ "हाँ" चुनें; यदि वे शिक्षा जैसे किसी अन्य उद्देश्य पर खर्च हुए, तो उन्हें वहाँ उसी उद्देश्य की पंक्ति में भरें।`,
    ],
  }),
  [ActivityNature2_15, ActivityRendering2_15].map((question) =>
    required(question, { when: isYes(CharitablePurposeOfGeneralPublic) }),
  ),
  required(ofTrade, {
    when: all(isYes(ActivityNature2_15), isYes(Received.isComplete), greater(Received.inAll, 0)),
  }),
  isPercentage(ofTrade),
  required(ofServices, {
    when: all(isYes(ActivityRendering2_15), isYes(Received.isComplete), greater(Received.inAll, 0)),
  }),
  isPercentage(ofServices),
  check(ActivityRendering2_15, {
    when: isCommercial,
    brokenWhen: not(hasRows(AggAnnualRecptsofInst)),
    asksForMore: true,
    says: [
      'Add the receipts of each project or institution from these activities.',
      'इन क्रियाकलापों से हर परियोजना या संस्था की प्राप्तियाँ जोड़ें।',
    ],
  }),
  required(AggAnnualRecptsofInst.NameOfTheInstitution),
  required(AggAnnualRecptsofInst.AggregateAnnualReceipts),

  required(ChangeInActivitiesDuringYr, { when: mustApplyIncome }),
  [OtherDetailsFor7.DateOfChange, AuditQuestions.FreshRegSec12A, FreshRegGrantedUs12AA].map((field) =>
    required(field, { when: isYes(ChangeInActivitiesDuringYr) }),
  ),
  inTheYear(OtherDetailsFor7.DateOfChange),
  required(OtherDetailsFor7.DateOfFreshReg, { when: isYes(FreshRegGrantedUs12AA) }),
  notInFuture(OtherDetailsFor7.DateOfFreshReg),

  required(AuditQuestions.FirstReturnFlag),

  required(SecPrivisoSec10of23COr130f10Flag, { when: mustApplyIncome }),
  check(SecPrivisoSec10of23COr130f10Flag, {
    when: isYes(SecPrivisoSec10of23COr130f10Flag),
    brokenWhen: all(...conditions.map(([asked]) => isNo(asked))),
    asksForMore: true,
    says: [
      'Say which condition was broken. Answer No here only if none was.',
      'बताएँ कि कौन सी शर्त टूटी। यहाँ "नहीं" तभी चुनें, जब कोई न टूटी हो।',
    ],
  }),
  check(SecPrivisoSec10of23COr130f10Flag, {
    when: isNo(SecPrivisoSec10of23COr130f10Flag),
    brokenWhen: any(
      all(
        equal(FilingQuestions.IncomeTaxSec, FILING_SECTION.updated),
        isNo(UpdatedQuestions.PreviouslyFiledForThisAY),
      ),
      all(
        equal(FilingQuestions.IncomeTaxSec, FILING_SECTION.noticeToFile),
        greater(firstFiled, days.lastForLateAndRevised),
      ),
    ),
    says: [
      'Without a return in time the exemption is lost for the year: answer Yes. If one was filed in time, give its date instead, under “General information” or “Updated return”. If the delay was condoned, choose section 119(2)(b) under “General information”.',
      'समय पर विवरणी के बिना इस वर्ष छूट नहीं मिलती: "हाँ" चुनें। यदि कोई समय पर दाखिल हुई थी, तो इसके बजाय "सामान्य जानकारी" या "अद्यतन विवरणी" में उसकी तारीख भरें। यदि विलंब की माफी मिली है, तो "सामान्य जानकारी" में धारा 119(2)(ख) चुनें।',
    ],
  }),
  warn(SecPrivisoSec10of23COr130f10Flag, {
    when: isNo(SecPrivisoSec10of23COr130f10Flag),
    brokenWhen: all(mayNeedAudit, lacksReport, not(isReportOverdue)),
    says: [
      `If the income before the exemption exceeds ${en(withoutAudit)}, an audit report is due ${untilLastDay[0]}. Have it furnished, enter it below, and file only then; without it the exemption is lost.`,
      `यदि छूट से पहले की आय ${hi(withoutAudit)} से अधिक है, तो लेखापरीक्षा रिपोर्ट ${untilLastDay[1]} देय है। उसे प्रस्तुत कराएँ, नीचे भरें, और विवरणी उसके बाद ही दाखिल करें; रिपोर्ट के बिना छूट नहीं मिलती।`,
    ],
  }),
  warn(SecPrivisoSec10of23COr130f10Flag, {
    when: isNo(SecPrivisoSec10of23COr130f10Flag),
    brokenWhen: all(mayNeedAudit, isReportMissed),
    says: [
      `The audit report is late or missing. If one was furnished in time or the delay condoned, say so below its date. If not, and the income before the exemption exceeds ${en(withoutAudit)}, the year's exemption is lost: answer Yes.`,
      `लेखापरीक्षा रिपोर्ट देर से प्रस्तुत हुई, या हुई ही नहीं। यदि कोई रिपोर्ट समय पर प्रस्तुत हुई थी, या विलंब की माफी मिली, तो यह उसकी तारीख के नीचे बताएँ। यदि नहीं, और छूट से पहले की आय ${hi(withoutAudit)} से अधिक है, तो इस वर्ष छूट नहीं मिलती: "हाँ" चुनें।`,
    ],
    causes: [
      [
        [
          `${ifSmallInstitution[0]} no such report is needed: claim section 10(23C)(iiiab) to (iiiae)`,
          `${ifSmallInstitution[1]} तो यह रिपोर्ट आवश्यक नहीं है: धारा 10(23ग)(iiiकख) से (iiiकङ) में से किसी का दावा करें`,
        ],
        FilingStatus.SecExemptionClaimed,
      ],
      [
        [
          'It is lost: answer Yes, and Yes about the report below',
          'छूट नहीं मिलती: "हाँ" चुनें, और नीचे रिपोर्ट के बारे में भी "हाँ"',
        ],
        SecPrivisoSec10of23COr130f10Flag,
      ],
      [
        [
          'The delay is condoned, which can be asked for (section 119(2)(b)): say so below the date of the report',
          'विलंब की माफी मिली, जो माँगी जा सकती है (धारा 119(2)(ख)): उसे रिपोर्ट की तारीख के नीचे बताएँ',
        ],
        Audits.IsDelayCondoned,
      ],
    ],
  }),
  warn(SecPrivisoSec10of23COr130f10Flag, {
    when: isNo(SecPrivisoSec10of23COr130f10Flag),
    brokenWhen: missing.return.when,
    says: [
      `By “Help me choose” no return was filed by ${en(days.lastForLateAndRevised)} and verified, nor the delay condoned, which costs the exemption. If that is wrong, correct that answer; if not, answer Yes here.`,
      `"चुनने में मेरी सहायता करें" के अनुसार इस वर्ष की कोई विवरणी ${hi(days.lastForLateAndRevised)} तक दाखिल होकर सत्यापित नहीं हुई, न विलंब की माफी मिली। इससे छूट नहीं मिलती। यदि यह गलत है, तो वह उत्तर सुधारें; यदि सही है, तो यहाँ "हाँ" चुनें।`,
    ],
    elsewhere: [Wizard.gpu_13914_flg],
  }),
  warn(SecPrivisoSec10of23COr130f10Flag, {
    when: isNo(SecPrivisoSec10of23COr130f10Flag),
    brokenWhen: all(missing.books.when, needsAudit),
    says: [
      'In “Help me choose” you said that the books of rule 17AA are not kept, which costs the exemption. If they are, or are still written up before the audit, correct that answer; if not, answer Yes here.',
      '"चुनने में मेरी सहायता करें" में आपने बताया कि नियम 17कक की लेखा बहियाँ नहीं रखी जातीं। इससे छूट नहीं मिलती। यदि वे रखी जाती हैं, या लेखापरीक्षा से पहले लिख ली जाएँगी, तो वह उत्तर सुधारें; यदि नहीं, तो यहाँ "हाँ" चुनें।',
    ],
    causes: [
      [
        [
          `They are kept, or are written up before the audit: ${books[0]}`,
          `वे रखी जाती हैं, या लेखापरीक्षा से पहले लिख ली जाएँगी: ${books[1]}`,
        ],
        Wizard.gpu_17aa_flg,
      ],
      [
        [
          'They are not: answer Yes here, and Yes about the books below',
          'वे नहीं हैं: यहाँ "हाँ" चुनें, और नीचे लेखा बहियों के बारे में भी "हाँ"',
        ],
        SecPrivisoSec10of23COr130f10Flag,
      ],
    ],
  }),
  conditions
    .map(([asked, copy]) => [
      required(asked, { when: all(mustApplyIncome, isYes(SecPrivisoSec10of23COr130f10Flag)) }),
      compute(copy, formula`${asked}`),
    ])
    .flat(),
  check(AuditQuestions.Clause15Sec2ProvisioFlag, {
    when: isYes(AuditQuestions.Clause15Sec2ProvisioFlag),
    brokenWhen: isNo(CharitablePurposeOfGeneralPublic),
    says: [
      'The proviso is about general public utility. If you pursue that, answer Yes above; if not, No here.',
      'यह परंतुक सामान्य लोक उपयोगिता के बारे में है। यदि संगठन उसके लिए काम करता है, तो ऊपर "हाँ" चुनें; यदि नहीं, तो यहाँ "नहीं"।',
    ],
  }),

  warn(AuditQuestions.SubClauseiiSec12AViolateFlag, {
    when: isYes(AuditQuestions.SubClauseiiSec12AViolateFlag),
    brokenWhen: not(isReportOverdue),
    says: [
      `The audit report can still be furnished ${untilLastDay[0]}, and then costs no exemption. Is the exemption of the year given up? If not, answer No here.`,
      `लेखापरीक्षा रिपोर्ट अभी ${untilLastDay[1]} प्रस्तुत हो सकती है, और तब छूट बनी रहती है। क्या संगठन इस वर्ष की छूट छोड़ रहा है? यदि नहीं, तो यहाँ "नहीं" चुनें।`,
    ],
  }),
  warn(AuditQuestions.SubSec1Sec12AViolateFlag, {
    when: isYes(AuditQuestions.SubSec1Sec12AViolateFlag),
    brokenWhen: atMost(firstFiled, days.lastForLateAndRevised),
    says: [
      `A return filed by ${en(days.lastForLateAndRevised)} keeps the exemption, even after its due date. Answer No here; if the first return of the year was filed later than that, correct its date.`,
      `${hi(days.lastForLateAndRevised)} तक दाखिल विवरणी से छूट बनी रहती है, नियत तारीख के बाद भी। यहाँ "नहीं" चुनें; यदि इस वर्ष की पहली विवरणी उसके बाद दाखिल हुई, तो उसकी तारीख सुधारें।`,
    ],
  }),

  // The due date of the return depends on this answer, and so does the interest. So it must agree with the answer about
  // the audit report.
  warn(AuditQuestions.LiableSec44ABflg, {
    when: isYes(AuditQuestions.SubClauseiiSec12AViolateFlag),
    brokenWhen: all(isNo(AuditQuestions.LiableSec44ABflg), isReportOverdue, not(lacksAudit)),
    says: [
      `Above you say that an audit report was due, and here that no audit is. If the income before the exemption exceeds ${en(withoutAudit)}, answer Yes here, too; if not, answer No there.`,
      `ऊपर आपने बताया कि लेखापरीक्षा रिपोर्ट आवश्यक थी, और यहाँ, कि लेखापरीक्षा आवश्यक नहीं है। यदि छूट से पहले की आय ${hi(withoutAudit)} से अधिक है, तो यहाँ भी "हाँ" चुनें; यदि नहीं, तो वहाँ "नहीं" चुनें।`,
    ],
  }),
  warn(AuditQuestions.LiableSec44ABflg, {
    when: not(isYes(Applies.party)),
    brokenWhen: all(isLateWithoutAudit, not(lacksAudit)),
    says: [
      `Without an audit the return was due by ${en(dueDates.withoutAudit)}, and is late now. Does a later date hold for it, as for a partner in an audited firm?`,
      `लेखापरीक्षा के बिना विवरणी ${hi(dueDates.withoutAudit)} तक देय थी, और अब विलंबित है। क्या उसके लिए बाद की नियत तारीख है, जैसे लेखापरीक्षित फर्म के भागीदार के लिए?`,
    ],
    causes: [
      [['It is late: choose section 139(4)', 'विलंबित है: धारा 139(4) चुनें'], FilingQuestions.IncomeTaxSec],
      [
        [
          `This Act asks for an audit: answer Yes, and the return is due by ${en(dueDates.audited)}`,
          `इस अधिनियम के अधीन लेखापरीक्षा आवश्यक है: "हाँ" चुनें, और विवरणी ${hi(dueDates.audited)} तक देय है`,
        ],
        AuditQuestions.LiableSec44ABflg,
      ],
      [
        [
          'Another Act asks for one: answer Yes to the question on that, with the same due date',
          'किसी अन्य अधिनियम के अधीन आवश्यक है: उसके प्रश्न में "हाँ" चुनें, नियत तारीख वही है',
        ],
        AuditQuestions.LiableAnyOthThnINTActflg,
      ],
    ],
  }),
  // Without an audit a party loses its exemption, and its return is due earlier, so a No is questioned.
  warn(AuditQuestions.LiableSec44ABflg, {
    when: isYes(Applies.party),
    brokenWhen: isNo(AuditQuestions.LiableSec44ABflg),
    says: [
      `The exemption of a party needs an audit (section 13A), and with it the return is due by ${en(dueDates.audited)}. Answer Yes.`,
      `दल की छूट के लिए लेखापरीक्षा आवश्यक है (धारा 13क), और उसके साथ विवरणी ${hi(dueDates.audited)} तक देय है। "हाँ" चुनें।`,
    ],
  }),
  warn(AuditQuestions.LiableAnyOthThnINTActflg, {
    when: all(equal(OrgFirmInfo.StatusOrCompanyType, STATUS.company), not(isSaidRight(wasFormedAbroad))),
    brokenWhen: all(isNo(AuditQuestions.LiableSec44ABflg), isNo(AuditQuestions.LiableAnyOthThnINTActflg)),
    says: [
      `The Companies Act asks every Indian company for an audit of each year. Was this one formed abroad, or only after ${en(days.lastFormedForAccounts)}? If not, answer Yes, and add the audit.`,
      `कंपनी अधिनियम के अधीन हर भारतीय कंपनी की हर वर्ष लेखापरीक्षा आवश्यक है। क्या यह कंपनी विदेश में बनी, या ${hi(days.lastFormedForAccounts)} के बाद? यदि नहीं, तो "हाँ" चुनें, और लेखापरीक्षा जोड़ें।`,
    ],
  }),
  asksForRows(AuditQuestions.LiableSec44ABflg, Audits, [
    'Add the audits, also one that is still to come or was not done, or answer No if none is due.',
    'लेखापरीक्षाएँ जोड़ें, वह भी जो अभी बाकी है या नहीं हुई, या यदि कोई आवश्यक नहीं है, तो "नहीं" चुनें।',
  ]),
  asksForRows(AuditQuestions.LiableAnyOthThnINTActflg, LiableAnyOthThnINTActDetails, [
    'Add the audits, also one that is still to come or was not done. Answer No only if no other Act asks for one.',
    'लेखापरीक्षाएँ जोड़ें, वह भी जो अभी बाकी है या नहीं हुई। "नहीं" तभी चुनें, जब किसी अन्य अधिनियम के अधीन कोई आवश्यक न हो।',
  ]),
);
