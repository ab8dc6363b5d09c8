/*
 * Compares answers in the general part of the return with one another: bank accounts,
 * registrations, projects, the claimed exemption, the provision for the return and the date of
 * formation. Two lists that pair an exemption with its registration are expanded into families of
 * similar checks, whose messages take their section names from the option lists. Smaller tests, on
 * whether a registration is listed, fits the exemption, was renewed or predates the organisation,
 * are shared by several checks. The exported rules join the generated checks with those written
 * out singly.
 */
import { days, limits, previousYear } from '../../law/year';
import {
  all,
  any,
  anyRow,
  atLeast,
  atMost,
  byCode,
  check,
  en,
  equal,
  formula,
  greater,
  hasRows,
  hi,
  isFilled,
  isNoneOf,
  isOneOf,
  isYes,
  less,
  not,
  notEqual,
  repeated,
  rules,
  warn,
  type CodeOf,
  type Field,
  type OptionList,
  type Text,
} from '../define';
import { REGISTRATION, TRUST_REGISTRATIONS, EXEMPTIONS, REGISTRATIONS } from '../options/sections';
import { Applies, isSection11, mustApplyIncome } from '../ticks';
import { Refund } from '../tax/fields';
import {
  BankChecks,
  FilingStatus,
  OrgFirmInfo,
  OtherLawChecks,
  FilingQuestions,
  ReturnFileSec,
  UnlistedEquityChecks,
} from './fields';
import {
  AddtnlBankDetails,
  ForeignBankDetails,
  HeldUnlistedEqShrPrYrDtls,
  ProjectOrInstDtls,
  RegApprUnderITADtls,
  RegApprUnderOthITADtls,
} from './table-fields';
import { ACTIVITY } from '../options/activities';

/**
 * The claimed exemption, with codes such as 11, 13A or NONE, selects which of the registration and
 * activity checks below apply.
 */
const { SecExemptionClaimed } = FilingStatus;
/**
 * The provision under which the return is furnished: 4B, for example, stands for section 139(4B).
 * It is compared both with the listed registrations and with the claimed exemption.
 */
const { ReturnFurnishedSec } = FilingQuestions;

/** Exemptions that depend on a registration or approval, each with the section of that registration. */
const restsOn = [
  ['11', 'I'],
  ['23CIV', 'II'],
  ['23CV', 'III'],
  ['23CVI', 'IV'],
  ['23CVIA', 'V'],
  ['21', 'VI'],
  ['23AAA', 'VIII'],
  ['13B', 'IX'],
] as const;

/** Exemptions of funds and institutions that are neither religious nor professional nor political. */
const worldly = [
  ['23CIV', 'II'],
  ['23CVI', 'IV'],
  ['23CVIA', 'V'],
  ['21', 'VI'],
] as const;

/**
 * One matching row is enough, and its dates play no part: a registration that takes effect too
 * late still counts as listed here. The check on Temp1_RegSecExmpClaimed deals with that case, so
 * the user is told to add an earlier registration rather than that none is listed.
 */
const isListed = (section: CodeOf<typeof REGISTRATIONS>) =>
  anyRow(RegApprUnderITADtls, equal(RegApprUnderITADtls.SectionRegistered, section));

/**
 * Hint for schools and hospitals: they often claim an exemption that needs a registration, although small ones can
 * claim one without.
 */
const needsNone: Text = [
  `A school or hospital with receipts up to ${en(limits.receiptsOfSmallInstitutions)}, or substantially financed by the Government, needs none: choose section 10(23C)(iiiab) to (iiiae).`,
  `${hi(limits.receiptsOfSmallInstitutions)} तक की प्राप्तियों वाले, या सरकार द्वारा सारतः वित्तपोषित, विद्यालय या अस्पताल को यह आवश्यक नहीं है: धारा 10(23ग)(iiiकख) से (iiiकङ) में से चुनें।`,
];

/** Without the blank before a hint that is empty. */
const trimmed = ([english, hindi]: Text): Text => [english.trimEnd(), hindi.trimEnd()];

/** Returns the name of an exemption up to the colon: "Section 11" of "Section 11: charitable or religious trust …". */
const sectionOf = ({ options }: OptionList, code: string): Text => {
  // The code must be among the options. For an unknown code find returns undefined, and taking
  // that apart throws as soon as this module loads, because the checks below are built at that
  // time. A new pair in the lists above therefore needs its exemption and registration among the
  // options too.
  const [, english, hindi] = options.find(([own]) => own === code)!;
  // A label without a colon is kept whole, since split then returns it as its only part. Both
  // languages need the colon at the same point for the two messages to name the same thing.
  return [english.split(':')[0], hindi.split(':')[0]];
};

const registrationChecks = restsOn.flatMap(([exemption, registration]) => {
  const [claimed, claimedHindi] = sectionOf(EXEMPTIONS, exemption);
  const [registered, registeredHindi] = sectionOf(REGISTRATIONS, registration);
  // Exemptions other than these three get two empty strings. The message for exemption 21, for
  // instance, would then end in the blank that precedes the hint, which is why the whole text
  // passes through trimmed.
  const [orNone, orNoneHindi] = ['11', '23CVI', '23CVIA'].includes(exemption) ? needsNone : ['', ''];
  return [
    check(ReturnFileSec[`Temp_RegSecMismatch${registration}`], {
      when: any(equal(ReturnFurnishedSec, '4B'), equal(ReturnFurnishedSec, '4D')),
      brokenWhen: formula`${isListed(registration)} && (${ReturnFurnishedSec} == ${'4B'} || !${isListed(REGISTRATION.research)})`,
      says: [
        `${registered}: an organisation with this registration furnishes its return under another provision than the one at the top of the page. Change one of the two.`,
        `${registeredHindi}: इस प्रकार पंजीकृत संगठन पृष्ठ के आरंभ में चुने गए उपबंध के अधीन विवरणी प्रस्तुत नहीं करता। दोनों में से एक बदलें।`,
      ],
    }),
    check(ReturnFileSec[`Temp_SectionRegistered_${registration}`], {
      when: equal(SecExemptionClaimed, exemption),
      brokenWhen: not(isListed(registration)),
      says: trimmed([
        `${claimed}: this exemption rests on a registration or approval (${registered}), and none is listed. Add it; if there is none, choose another exemption or “None”. ${orNone}`,
        `${claimedHindi}: यह छूट पंजीकरण या अनुमोदन (${registeredHindi}) पर आधारित है, जो सूची में नहीं है। उसे जोड़ें; यदि वह मिला ही नहीं, तो दूसरी छूट या "कोई नहीं" चुनें। ${orNoneHindi}`,
      ]),
    }),
  ];
});

/**
 * These four exemptions are also in the longer list, so each of them is checked twice: there for
 * its registration, here for the nature of the projects. The registration code serves only to name
 * the field, as in TempArraysSectionRegisteredVI for exemption 21; whether that registration is
 * listed doesn't matter here.
 */
const activityChecks = worldly.map(([exemption, registration]) => {
  const [claimed, claimedHindi] = sectionOf(EXEMPTIONS, exemption);
  // A single project of one of the three kinds breaks the check, even if all others are
  // charitable. Without any projects there is no such row, so nothing is reported.
  return check(FilingStatus[`TempArraysSectionRegistered${registration}`], {
    when: equal(SecExemptionClaimed, exemption),
    brokenWhen: anyRow(
      ProjectOrInstDtls,
      isOneOf(
        ProjectOrInstDtls.ActivityNature,
        ACTIVITY.religious,
        ACTIVITY.professional,
        ACTIVITY.political,
      ),
    ),
    says: [
      `${claimed}: under this exemption the nature of a project is not religious, professional or political. If the approval covers the project, choose “Charitable” or “Research”; if not, correct the exemption.`,
      `${claimedHindi}: इस छूट में परियोजना की प्रकृति धार्मिक, वृत्तिक या राजनीतिक नहीं होती। यदि परियोजना अनुमोदन में आती है, तो "पूर्त" या "अनुसंधान" चुनें; यदि नहीं, तो छूट सुधारें।`,
    ],
  });
});

/**
 * Tests one row of the registrations, so it belongs inside anyRow or in a rule on a field of that
 * table. The pairs above serve as a map from exemption to registration: if 23CVI is claimed, rows
 * with IV match. Exemptions such as 13A and NONE have no entry in it, and 13A has a check of its
 * own against the registrations under other laws.
 */
const isOfExemption = equal(
  RegApprUnderITADtls.SectionRegistered,
  byCode(SecExemptionClaimed, Object.fromEntries(restsOn)),
);

/**
 * Whether a registration was renewed. The user may have entered the date of the order or the date from which it
 * applies, so either of them is enough.
 */
const isRenewed = any(
  atLeast(RegApprUnderITADtls.RegApprovalDate, days.registrationsRenewed),
  atLeast(RegApprUnderITADtls.EffectiveDate, days.registrationsRenewed),
);

/**
 * The comparison is strict, so an organisation formed on the last day of the year is still
 * accepted. The same test triggers the message about the date of formation and silences the
 * comparisons with other dates, so one wrong date doesn't cause several messages.
 */
const isFormedLater = greater(OrgFirmInfo.DateOFFormOrIncorp, days.yearEnds);
/**
 * Whether a date is before the formation of the organisation. An organisation that was formed after the year has a
 * message of its own, so its other dates are not questioned.
 */
const isBeforeFormation = (day: Field) =>
  all(isFilled(day), less(day, OrgFirmInfo.DateOFFormOrIncorp), not(isFormedLater));

/**
 * Several checks are arranged so that one gap gives one message. The refund check is silent
 * without an Indian account, and Temp1_RegSecExmpClaimed without any registration for the
 * exemption, as other checks cover these cases. Temp1_RegSecExmpClaimed is content if one matching
 * row takes effect by the day the assessment year begins, however late the others are.
 * Temp2_RegSecExmpClaimed spares codes that start with 23C: with a section 12AB registration in
 * effect, 23CIV passes, while 21 and 23AAA are reported. Duplicate accounts are recognised by both
 * values together, so two accounts at one branch are fine.
 */
export default rules(
  check(UnlistedEquityChecks.Temp_Check_UES, {
    when: isYes(FilingQuestions.HeldUnlistedEqShrPrYrFlg),
    brokenWhen: not(hasRows(HeldUnlistedEqShrPrYrDtls)),
    says: [
      'Add the unlisted shares. Answer No only if there were none.',
      'असूचीबद्ध शेयर जोड़ें। "नहीं" तभी चुनें, जब ऐसे शेयर न थे।',
    ],
  }),

  check(BankChecks.Bankvalidationfield, {
    brokenWhen: all(not(hasRows(AddtnlBankDetails)), not(hasRows(ForeignBankDetails))),
    says: ['Add at least one bank account.', 'कम से कम एक बैंक खाता जोड़ें।'],
  }),
  check(BankChecks.Banktemp1, {
    brokenWhen: repeated(AddtnlBankDetails, AddtnlBankDetails.IFSCCode, AddtnlBankDetails.BankAccountNo),
    says: [
      'An account in India is listed twice. Delete one of the two.',
      'भारत का एक खाता दो बार सूची में है। दोनों में से एक हटाएँ।',
    ],
  }),
  check(BankChecks.Banktemp2, {
    brokenWhen: repeated(ForeignBankDetails, ForeignBankDetails.SWIFTCode, ForeignBankDetails.IBAN),
    says: [
      'An account outside India is listed twice. Delete one of the two.',
      'भारत के बाहर का एक खाता दो बार सूची में है। दोनों में से एक हटाएँ।',
    ],
  }),
  check(BankChecks.RefundAccount, {
    when: all(greater(Refund.RefundDue, 0), not(isYes(Applies.updated))),
    brokenWhen: all(
      hasRows(AddtnlBankDetails),
      not(anyRow(AddtnlBankDetails, isYes(AddtnlBankDetails.UseForRefund))),
    ),
    says: [
      'A refund is due. Edit the account that is to receive it, and answer Yes there.',
      'प्रतिदाय देय है। जिस खाते में वह चाहिए, उसे संपादित करें और वहाँ "हाँ" चुनें।',
    ],
  }),
  check(BankChecks.BankDetailsCheck, {
    when: notEqual(FilingStatus.ResidentialStatus, 'NRI'),
    brokenWhen: all(hasRows(ForeignBankDetails), not(hasRows(AddtnlBankDetails))),
    says: [
      'A resident receives refunds in India only. Add an account with a bank in India.',
      'निवासी को प्रतिदाय केवल भारत में मिलता है। भारत के बैंक का एक खाता जोड़ें।',
    ],
  }),

  registrationChecks,
  check(FilingStatus.Temp_SecReg, {
    when: equal(SecExemptionClaimed, '13A'),
    brokenWhen: not(anyRow(RegApprUnderOthITADtls, equal(RegApprUnderOthITADtls.LawRegistered, 'RPA'))),
    says: [
      'Section 13A is for parties registered under the Representation of the People Act, 1951. Add that registration under other laws.',
      'धारा 13क लोक प्रतिनिधित्व अधिनियम, 1951 के अधीन पंजीकृत दलों के लिए है। वह पंजीकरण अन्य विधियों के अधीन जोड़ें।',
    ],
  }),
  activityChecks,
  check(FilingStatus.Temp_SecExeClaimed, {
    when: all(isFilled(SecExemptionClaimed), isFilled(ReturnFurnishedSec)),
    brokenWhen: any(
      all(equal(ReturnFurnishedSec, '4B'), isNoneOf(SecExemptionClaimed, '13A', 'NONE')),
      all(equal(SecExemptionClaimed, '13A'), notEqual(ReturnFurnishedSec, '4B')),
    ),
    says: [
      'Section 139(4B) and the exemption of section 13A go together: both are for political parties. Change one of the two.',
      'धारा 139(4ख) और धारा 13क की छूट साथ चलती हैं: दोनों राजनीतिक दलों के लिए हैं। दोनों में से एक बदलें।',
    ],
  }),
  check(FilingStatus.Temp_SecExeClaimed, {
    when: isSection11,
    brokenWhen: isOneOf(ReturnFurnishedSec, '4C', '4D', 'OT'),
    says: [
      'An organisation that claims section 11 furnishes its return under section 139(4A). Change one of the two.',
      'धारा 11 का दावा करने वाला संगठन धारा 139(4क) के अधीन विवरणी प्रस्तुत करता है। दोनों में से एक बदलें।',
    ],
  }),
  check(FilingStatus.Temp1_RegSecExmpClaimed, {
    brokenWhen: all(
      anyRow(RegApprUnderITADtls, isOfExemption),
      not(
        anyRow(
          RegApprUnderITADtls,
          all(isOfExemption, atMost(RegApprUnderITADtls.EffectiveDate, days.assessmentBegins)),
        ),
      ),
    ),
    says: [
      'The registration or approval for the exemption takes effect only after this year. Add the earlier one, also a provisional one, if it had not ended by then, or claim another exemption. Correct the date only if the order has another.',
      'छूट का पंजीकरण या अनुमोदन इस वर्ष के बाद ही प्रभावी होता है। पिछला पंजीकरण या अनुमोदन जोड़ें, चाहे वह अनंतिम हो, यदि वह तब तक समाप्त नहीं हुआ था, या दूसरी छूट का दावा करें। तारीख तभी सुधारें, जब आदेश में दूसरी हो।',
    ],
    // No link to the field is needed, because the date is in the list above the message.
    at: [],
  }),
  warn(RegApprUnderITADtls.RegApprovalDate, {
    when: all(mustApplyIncome, isOfExemption),
    brokenWhen: not(anyRow(RegApprUnderITADtls, all(isOfExemption, isRenewed))),
    says: [
      `A registration or approval from before ${en(days.registrationsRenewed)} has lapsed, and the exemption with it, unless it was renewed by an order in Form 10AC, whose dates belong here. Is that order still awaited?`,
      `${hi(days.registrationsRenewed)} से पहले का पंजीकरण या अनुमोदन अब मान्य नहीं है, और उसके साथ छूट भी नहीं, यदि प्रपत्र 10कग के आदेश से उसका नवीकरण नहीं हुआ। उस आदेश की तारीखें यहाँ आती हैं। क्या वह आदेश अभी आना बाकी है?`,
    ],
    causes: [
      [
        [
          'It was renewed: enter the dates of the new order (Form 10AC)',
          'नवीकरण हो चुका है: नए आदेश (प्रपत्र 10कग) की तारीखें भरें',
        ],
        RegApprUnderITADtls.RegApprovalDate,
      ],
      [
        [
          'Nobody applied, nor is a late application condoned (proviso to section 12A(1)(ac)): there is no exemption, choose “None”',
          'आवेदन नहीं हुआ, न विलंबित आवेदन की माफी मिली (धारा 12क(1)(कग) का परंतुक): छूट नहीं मिलती, "कोई नहीं" चुनें',
        ],
        SecExemptionClaimed,
      ],
      [
        [
          `But a school or hospital with receipts up to ${en(limits.receiptsOfSmallInstitutions)}, or substantially financed by the Government, needs none: choose section 10(23C)(iiiab) to (iiiae)`,
          `पर ${hi(limits.receiptsOfSmallInstitutions)} तक की प्राप्तियों वाले, या सरकार द्वारा सारतः वित्तपोषित, विद्यालय या अस्पताल को यह आवश्यक नहीं है: धारा 10(23ग)(iiiकख) से (iiiकङ) में से चुनें`,
        ],
        SecExemptionClaimed,
      ],
    ],
  }),
  warn(SecExemptionClaimed, {
    when: equal(SecExemptionClaimed, 'NONE'),
    brokenWhen: anyRow(
      RegApprUnderITADtls,
      all(
        isOneOf(RegApprUnderITADtls.SectionRegistered, ...TRUST_REGISTRATIONS),
        isRenewed,
        atMost(RegApprUnderITADtls.EffectiveDate, days.assessmentBegins),
      ),
    ),
    says: [
      'Without an exemption all income is taxed, but a listed registration or approval gives one, even if provisional. Was it cancelled, lost by unregistered new objects (section 115TD), or given for other assessment years? If not, choose its exemption.',
      'छूट के बिना सारी आय पर कर लगता है, जबकि सूची में ऐसा पंजीकरण या अनुमोदन है जिससे छूट मिलती है, अनंतिम होने पर भी। क्या वह रद्द हुआ, अपंजीकृत नए उद्देश्यों के कारण समाप्त हुआ (धारा 115नघ), या उसका आदेश अन्य निर्धारण वर्षों का है? यदि नहीं, तो उसकी छूट चुनें।',
    ],
  }),
  check(FilingStatus.Temp2_RegSecExmpClaimed, {
    when: all(
      isFilled(SecExemptionClaimed),
      isNoneOf(SecExemptionClaimed, '11', '13A', '13B', '23EC', '46', '46A', 'NONE'),
    ),
    brokenWhen: formula`${anyRow(
      RegApprUnderITADtls,
      all(
        equal(RegApprUnderITADtls.SectionRegistered, REGISTRATION.section12AB),
        atMost(RegApprUnderITADtls.EffectiveDate, days.assessmentBegins),
      ),
    )} && !String(${SecExemptionClaimed}).startsWith("23C")`,
    says: [
      `Section 11(7) bars this exemption while a registration under section 12A, 12AA or 12AB is in force. If it ended before ${previousYear}, or is older than ${en(days.registrationsRenewed)} and was not renewed, delete it; if not, choose section 11.`,
      `जब तक धारा 12क, 12कक या 12कख का पंजीकरण प्रवृत्त है, इस छूट का दावा नहीं हो सकता (धारा 11(7))। यदि वह ${previousYear} से पहले समाप्त हो गया, या ${hi(days.registrationsRenewed)} से पहले का है और उसका नवीकरण नहीं हुआ, तो उसे हटाएँ; यदि नहीं, तो धारा 11 चुनें।`,
    ],
  }),

  check(OtherLawChecks.RegApprUnderOthITADtls_TempEffectiveDate, {
    brokenWhen: anyRow(RegApprUnderOthITADtls, isBeforeFormation(RegApprUnderOthITADtls.EffectiveDate)),
    says: [
      'A registration under another law takes effect before the organisation was formed. Correct one of the dates.',
      'अन्य विधि के अधीन एक पंजीकरण संगठन के गठन से पहले प्रभावी होता है। किसी एक तारीख को सुधारें।',
    ],
  }),
  check(OrgFirmInfo.Temp_DateOFFormOrIncorp, {
    brokenWhen: anyRow(RegApprUnderITADtls, isBeforeFormation(RegApprUnderITADtls.RegApprovalDate)),
    says: [
      'A registration under the Income-tax Act is older than the organisation. Correct its date or the date of formation.',
      'आयकर अधिनियम के अधीन एक पंजीकरण संगठन से पुराना है। उसकी या गठन की तारीख सुधारें।',
    ],
  }),
  check(OrgFirmInfo.Temp_DateOFFormOrIncorp_AY, {
    brokenWhen: isFormedLater,
    says: [
      `The organisation was formed after ${en(days.yearEnds)}, so it has no income to return for this year. Correct the date of formation.`,
      `संगठन का गठन ${hi(days.yearEnds)} के बाद हुआ, अतः इस वर्ष की कोई आय विवरणी में नहीं दी जा सकती। गठन की तारीख सुधारें।`,
    ],
  }),
);
