/** Which schedules belong to a return beside those that the user ticks in the schedule selection. */
import {
  all,
  any,
  compute,
  entity,
  hasRows,
  isEmpty,
  isNoneOf,
  isOneOf,
  isYes,
  not,
  rules,
  tick,
  equal,
  formula,
  type Field,
} from './define';
import { FilingStatus, FilingQuestions } from './general/fields';
import { AuditQuestions } from './general/audit-fields';
import {
  OtherCapitalExp_OthersIncDtls,
  ScheduleEC_OthersIncDtls,
} from './schedules/application/older-capital-fields';
import { PartB_TI2 } from './total-income/taxed-fields';
import type { Exemption } from './options/sections';

/** Ticks of the user: such income has a schedule of its own. */
export const Incomes = entity('Incomes', false, {
  house: tick('Schedule HP: house property', 'अनुसूची एचपी: गृह संपत्ति'),
  business: tick('Schedule BP: business', 'अनुसूची बीपी: कारबार'),
  gains: tick('Schedule CG: capital gains', 'अनुसूची सीजी: पूंजी अभिलाभ'),
  other: tick('Schedule OS: other sources', 'अनुसूची ओएस: अन्य स्रोत'),
  passThrough: tick('Schedule PTI: pass-through income', 'अनुसूची पीटीआई: पास-थ्रू आय'),
  foreign: tick('Schedule FSI: income from outside India', 'अनुसूची एफएसआई: भारत के बाहर से आय'),
});

/** Ticks that follow from other answers. */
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

/** Section 11 and section 10(23C)(iv) to (via): their income is exempt as far as it is applied to the objects. */
const TRUSTS = ['11', '23CIV', '23CV', '23CVI', '23CVIA'] as const;
export const mustApplyIncome = isOneOf(SecExemptionClaimed, ...TRUSTS);
/** Of trusts section 11 asks that they spend it in India; institutions of section 10(23C) need only spend it on their objects. */
export const mustSpendInIndia = equal(SecExemptionClaimed, '11');
/** Of these alone trade for general public utility takes the exemption (section 13(8), eighteenth proviso to section 10(23C)). */
const isBarredFromTrade = isOneOf(SecExemptionClaimed, '11', '23CIV', '23CV');
export const maybeBarredFromTrade = any(isEmpty(SecExemptionClaimed), isBarredFromTrade);

type HasOwnSchedules = (typeof TRUSTS)[number] | '13A' | '13B' | '23A' | '24' | `23CIII${string}`;
/** The form does not ask for their exempt income. */
// prettier-ignore
type HasNone = 'NONE' | '20' | '22B' | '23AA' | '23AAB' | '23BB' | '23BBA' | '23BBE' | '23CI' | '23EA' | '23EB' | '25' | '25A' | '26AAB' | '26B' | '42' | '44';

/** All other exempt income stands in Schedule IE-1, and by its clause in Part B2. */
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
export const inScheduleIE1 = Object.entries(linesOfIE1) as [keyof typeof linesOfIE1, Field][];

/** Section 13(10) or the twenty-second proviso to section 10(23C): a broken condition costs the exemption of the year. */
const lostForTheYear = isYes(AuditQuestions.SecPrivisoSec10of23COr130f10Flag);

/** What trade would cost them is not lost yet. */
export const canLoseByTrade = all(isYes(Applies.exemptIncome), isBarredFromTrade);

export default rules(
  compute(Applies.trust, mustApplyIncome),
  // Schedules J and I are asked of the same, but each can be forgotten while the other is filled: so each has a tick.
  [Applies.funds, Applies.accumulations].map((tick) =>
    compute(tick, isOneOf(SecExemptionClaimed, ...TRUSTS, '21')),
  ),
  // Every return has these two. By their ticks the check knows that they are still empty.
  [Applies.balanceSheet, Applies.persons].map((tick) => compute(tick, formula`true`)),
  compute(Applies.outright, isOneOf(SecExemptionClaimed, ...inScheduleIE1.map(([clause]) => clause))),
  compute(Applies.associations, isOneOf(SecExemptionClaimed, '23A', '24')),
  compute(Applies.stateFinanced, isOneOf(SecExemptionClaimed, '23CIIIAB', '23CIIIAC')),
  compute(Applies.smallInstitutions, isOneOf(SecExemptionClaimed, '23CIIIAD', '23CIIIAE')),
  // The form of this year has no such schedule; what an older return brought is only kept until it is deleted.
  compute(
    Applies.olderCapital,
    any(hasRows(OtherCapitalExp_OthersIncDtls), hasRows(ScheduleEC_OthersIncDtls)),
  ),
  compute(Applies.party, equal(SecExemptionClaimed, '13A')),
  compute(Applies.electoralTrust, equal(SecExemptionClaimed, '13B')),
  compute(Applies.exemptIncome, all(mustApplyIncome, not(lostForTheYear))),
  compute(Applies.lostExemption, all(mustApplyIncome, lostForTheYear)),
  compute(Applies.taxedIncome, isNoneOf(SecExemptionClaimed, ...TRUSTS)),
  compute(Applies.updated, equal(FilingQuestions.IncomeTaxSec, '21')),
);
