/** The ticks that decide which schedules are part of a return. */
import {
  all,
  any,
  compute,
  countedEntity,
  entity,
  hasRows,
  isNoneOf,
  isOneOf,
  isYes,
  not,
  rules,
  tick,
  equal,
  formula,
  type Field,
  count,
  type Text,
} from './define';
import { FilingStatus, FilingQuestions } from './general/fields';
import { AuditQuestions } from './general/audit-fields';
import {
  OtherCapitalExp_OthersIncDtls,
  ScheduleEC_OthersIncDtls,
} from './schedules/application/older-capital-fields';
import { PartB_TI2 } from './total-income/taxed-fields';
import type { Exemption } from './options/sections';
import { terms } from '../law/year';
import { EXEMPTION, FILING_SECTION } from './options/sections';

const wholeGroup = () => tick('All of this group', 'इस समूह की सभी');

/** Help text of schedules that contain only figures of other schedules. */
const ticksItself: Text = [
  'You need not tick this, because it is ticked for you when other schedules need it.',
  'इस पर निशान आपको नहीं लगाना है: अन्य अनुसूचियों को आवश्यकता होने पर वह अपने-आप लगता है।',
];

/** The tick boxes with which the user adds and removes schedules. */
export const ScheduleWizard = countedEntity('itr7_schedule_wizard', {
  all_general: wholeGroup(),
  gen1Flg: tick('Part A, general information', 'भाग क, सामान्य जानकारी'),
  gen2Flg: tick('Part A, other details', 'भाग क, अन्य ब्यौरे'),

  all_income: wholeGroup(),
  vcFlg: tick('Schedule VC: voluntary contributions', 'अनुसूची वीसी: स्वैच्छिक अंशदान'),
  aiFlg: tick('Schedule AI: income except donations', 'अनुसूची एआई: संदान को छोड़कर अन्य आय'),
  VDAFlg: tick('Schedule VDA: virtual digital assets', 'अनुसूची वीडीए: आभासी डिजिटल आस्तियाँ'),
  siFlg: tick('Schedule SI: income at special rates', 'अनुसूची एसआई: विशेष दरों पर कर योग्य आय', {
    help: ticksItself,
  }),
  td115Flg: tick('Schedule 115TD: accreted income', 'अनुसूची 115नघ: अनुवृद्ध आय', {
    help: [
      `Tick this only if your organisation, registered or approved under section 12A, 12AA, 12AB or 10(23C)(iv) to (via), was closed, merged or converted, lost its registration, or has new objects that do not fit it. After a closure it is not needed if bodies so registered or approved get all that is left once the debts are paid, within ${terms.monthsAfterDissolution} months from the end of that month. Nor is it needed after a merger with such a body of similar objects, or if the organisation only became a company under section 8 of the Companies Act.`,
      `यह निशान तभी लगाएँ जब धारा 12क, 12कक, 12कख या 10(23ग)(iv) से (viक) के अधीन पंजीकृत या अनुमोदित संगठन बंद, विलीन या संपरिवर्तित हुआ, उसका पंजीकरण समाप्त हुआ, या उसके नए उद्देश्य पंजीकरण के अनुरूप नहीं हैं। बंद होने पर यदि उस मास के अंत से ${terms.monthsAfterDissolution} मास के भीतर ऋण चुकाकर बची सभी आस्तियाँ ऐसे पंजीकृत या अनुमोदित निकायों को मिल जाएँ, तो इसकी आवश्यकता नहीं है। समान उद्देश्यों वाले ऐसे निकाय में विलय होने पर भी नहीं, और तब भी नहीं, जब संगठन केवल कंपनी अधिनियम की धारा 8 की कंपनी बना।`,
    ],
  }),
  bbiFlg: tick('Schedule 115BBI: specified income', 'अनुसूची 115खखझ: विनिर्दिष्ट आय', {
    help: [
      'Tick this also if trustees or their relatives got a benefit without a fair return, or money lies in investments that section 11(5) does not allow. Such a benefit is money or a cheap rent, for example. Founders, office bearers, large donors and the firms of all these count like trustees. Shares are such investments, except those of public sector companies.',
      'यह निशान तब भी लगाएँ जब न्यासियों या उनके नातेदारों को उचित प्रतिफल के बिना लाभ मिला, या राशि ऐसे विनिधानों में लगी है जिनकी धारा 11(5) अनुमति नहीं देती। ऐसा लाभ राशि या सस्ता किराया हो सकता है। संस्थापक, पदाधिकारी, बड़े संदाता और इन सबकी फर्में भी न्यासियों की तरह गिने जाते हैं। शेयर ऐसे विनिधान हैं, पब्लिक सेक्टर कंपनियों के शेयरों को छोड़कर।',
    ],
  }),
  cylaFlg: tick('Schedule CYLA: losses of the year', 'अनुसूची सीवाईएलए: वर्ष की हानियाँ', { help: ticksItself }),

  all_exemption: wholeGroup(),
  iaFlg: tick('Schedule IA: accumulations taxed earlier', 'अनुसूची आईए: संचित आय जिस पर पहले कर लगा'),
  dFlg: tick('Schedule D: deemed application', 'अनुसूची डी: उपयोजित मानी गई आय'),
  daFlg: tick(
    'Schedule DA: deemed application taxed earlier',
    'अनुसूची डीए: उपयोजित मानी गई आय जिस पर पहले कर लगा',
  ),
  AFlg: tick('Schedule A: application of income', 'अनुसूची ए: आय का उपयोजन'),

  all_tax: wholeGroup(),
  ttiFlg: tick('Part B-TTI: tax on total income', 'भाग ख-टीटीआई: कुल आय पर कर', { help: ticksItself }),
  tdsFlg: tick('Schedule IT, TDS and TCS: taxes paid', 'अनुसूची आईटी, टीडीएस और टीसीएस: भुगतान किए गए कर'),

  all_others: wholeGroup(),
  rFlg: tick('Schedule R: reconciliation of the corpus', 'अनुसूची आर: कॉर्पस का मिलान'),
  oaFlg: tick('Schedule OA: details of the business in Schedule BP', 'अनुसूची ओए: अनुसूची बीपी के कारबार के ब्यौरे'),
  faFlg: tick('Schedule FA: foreign assets', 'अनुसूची एफए: विदेशी आस्तियाँ'),
  shFlg: tick('Schedule SH: shareholding of an unlisted company', 'अनुसूची एसएच: असूचीबद्ध कंपनी की शेयरधारिता'),

  SchCountFlg: count('Schedules ticked so far', 'अब तक चुनी गई अनुसूचियाँ'),
});

/** More tick boxes with which the user adds and removes schedules. */
export const Incomes = entity('Incomes', false, {
  house: tick('Schedule HP: house property', 'अनुसूची एचपी: गृह संपत्ति'),
  business: tick('Schedule BP: business', 'अनुसूची बीपी: कारबार'),
  gains: tick('Schedule CG: capital gains', 'अनुसूची सीजी: पूंजी अभिलाभ'),
  other: tick('Schedule OS: other sources', 'अनुसूची ओएस: अन्य स्रोत'),
  passThrough: tick('Schedule PTI: pass-through income', 'अनुसूची पीटीआई: पास-थ्रू आय'),
  foreign: tick('Schedule FSI: income from outside India', 'अनुसूची एफएसआई: भारत के बाहर से आय'),
});

/** Ticks that are computed from other answers. */
export const Applies = entity('Applies', false, {
  trust: tick('For those whose income must be applied', 'जिनकी आय का उपयोजन आवश्यक है'),
  funds: tick('For those who keep a corpus', 'जो कॉर्पस रखते हैं'),
  accumulations: tick('For those who may accumulate income', 'जो आय का संचय कर सकते हैं'),
  balanceSheet: tick('Balance sheet', 'तुलनपत्र'),
  persons: tick('Schedule K', 'अनुसूची "के"'),
  outright: tick('Schedule IE-1', 'अनुसूची आईई-1'),
  associations: tick('Schedule IE-2', 'अनुसूची आईई-2'),
  stateFinanced: tick('Schedule IE-3', 'अनुसूची आईई-3'),
  smallInstitutions: tick('Schedule IE-4', 'अनुसूची आईई-4'),
  olderCapital: tick('Schedule EC, from an older form', 'अनुसूची ईसी, पुराने प्रपत्र से'),
  party: tick('Schedule LA: political party', 'अनुसूची एलए: राजनीतिक दल'),
  electoralTrust: tick('Schedule ET: electoral trust', 'अनुसूची ईटी: निर्वाचन न्यास'),
  exemptIncome: tick('Part B1', 'भाग ख1'),
  taxedIncome: tick('Part B2', 'भाग ख2'),
  lostExemption: tick('Part B3', 'भाग ख3'),
  updated: tick('Updated return', 'अद्यतन विवरणी'),
});

const { SecExemptionClaimed } = FilingStatus;

/**
 * Exemptions under section 11 and section 10(23C)(iv) to (via), where income is exempt as far as it is applied to the
 * objects.
 */
const TRUSTS = ['11', '23CIV', '23CV', '23CVI', '23CVIA'] as const;
export const mustApplyIncome = isOneOf(SecExemptionClaimed, ...TRUSTS);
/** Trusts under section 11 must spend their income in India. Institutions under section 10(23C) need not. */
export const isSection11 = equal(SecExemptionClaimed, '11');

type HasOwnSchedules = (typeof TRUSTS)[number] | '13A' | '13B' | '23A' | '24' | `23CIII${string}`;
/** Exemptions for which the form does not ask for the exempt income. */
// prettier-ignore
type HasNone = 'NONE' | '20' | '22B' | '23AA' | '23AAB' | '23BB' | '23BBA' | '23BBE' | '23CI' | '23EA' | '23EB' | '25' | '25A' | '26AAB' | '26B' | '42' | '44';

/** The lines of Part B2 for exemptions whose income is entered in Schedule IE-1. */
const linesOfIE1: Record<Exclude<Exemption, HasOwnSchedules | HasNone>, Field> = {
  '21': PartB_TI2.ExemptionUs1021,
  '23AAA': PartB_TI2.ExemptionUs10_23AAA,
  '23B': PartB_TI2.ExemptionUs10_23B,
  '23D': PartB_TI2.ExemptionUs10_23D,
  '23DA': PartB_TI2.ExemptionUs10_23DA,
  '23EC': PartB_TI2.ExemptionUs10_23EC,
  '23ED': PartB_TI2.ExemptionUs10_23ED,
  '23EE': PartB_TI2.ExemptionUs10_23EE,
  '23FB': PartB_TI2.ExemptionUs10_23FB,
  '29A': PartB_TI2.ExemptionUs10_29A,
  '46': PartB_TI2.ExemptionUs10_46,
  '46A': PartB_TI2.ExemptionUs10_46A,
  '46B': PartB_TI2.ExemptionUs10_46B,
  '47': PartB_TI2.ExemptionUs10_47,
};
/** Sorted by clause, because JavaScript puts keys that are numbers first: 46 before 23AAA. */
export const inScheduleIE1 = (Object.entries(linesOfIE1) as [keyof typeof linesOfIE1, Field][]).sort(
  ([one], [other]) => one.localeCompare(other),
);

/**
 * Whether the exemption is lost for the year because a condition was broken (section 13(10), twenty-second proviso to
 * section 10(23C)).
 */
const lostForTheYear = isYes(AuditQuestions.SecPrivisoSec10of23COr130f10Flag);

export default rules(
  compute(Applies.trust, mustApplyIncome),
  // Schedules J and I apply to the same taxpayers. They have separate ticks, so that the check notices if only one is
  // filled in.
  [Applies.funds, Applies.accumulations].map((tick) =>
    compute(tick, isOneOf(SecExemptionClaimed, ...TRUSTS, EXEMPTION.researchAssociation)),
  ),
  // The balance sheet and the connected persons are part of every return. They have ticks so that the check notices if
  // they are empty.
  [Applies.balanceSheet, Applies.persons].map((tick) => compute(tick, formula`true`)),
  compute(Applies.outright, isOneOf(SecExemptionClaimed, ...inScheduleIE1.map(([clause]) => clause))),
  compute(
    Applies.associations,
    isOneOf(SecExemptionClaimed, EXEMPTION.professionalAssociation, EXEMPTION.tradeUnion),
  ),
  compute(Applies.stateFinanced, isOneOf(SecExemptionClaimed, '23CIIIAB', '23CIIIAC')),
  compute(Applies.smallInstitutions, isOneOf(SecExemptionClaimed, '23CIIIAD', '23CIIIAE')),
  // This schedule no longer exists in this year's form. Rows from an older return are kept until the user deletes them.
  compute(
    Applies.olderCapital,
    any(hasRows(OtherCapitalExp_OthersIncDtls), hasRows(ScheduleEC_OthersIncDtls)),
  ),
  compute(Applies.party, equal(SecExemptionClaimed, '13A')),
  compute(Applies.electoralTrust, equal(SecExemptionClaimed, '13B')),
  compute(Applies.exemptIncome, all(mustApplyIncome, not(lostForTheYear))),
  compute(Applies.lostExemption, all(mustApplyIncome, lostForTheYear)),
  compute(Applies.taxedIncome, isNoneOf(SecExemptionClaimed, ...TRUSTS)),
  compute(Applies.updated, equal(FilingQuestions.IncomeTaxSec, FILING_SECTION.updated)),
);
