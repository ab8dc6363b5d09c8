import { chapter, not, under, type Chapter, type Entity } from './define';
import { YrOfAccumDtls } from './schedules/deemed-application/taxed-fields';
import { YrOfAccDtls } from './schedules/accumulated-income/taxed-fields';
import * as Applied from './schedules/application/fields';
import { Schedule115BBI } from './schedules/specified-income/fields';
import { hasCorpus } from './schedules/corpus/corpus';
import * as Reconciled from './schedules/corpus/fields';
import * as PartB3 from './total-income/lost-exemption-fields';
import * as ElectoralTrust from './schedules/electoral-trust/fields';
import * as Party from './schedules/party/fields';
import * as Shareholders from './schedules/shareholders/fields';
import { ScheduleIE_I, ScheduleIE_II } from './schedules/institutions/ie-1-2';
import { ScheduleIEIIIDtls } from './schedules/institutions/ie-3';
import { ScheduleIE_IV, ScheduleIEIVDtls } from './schedules/institutions/ie-4';
import * as NatureOfBusiness from './schedules/business/nature';
import { SplCodeRateTax } from './schedules/special-rates/fields';
import { AnonymousDonations, Foreign, Local, ScheduleVC } from './schedules/contributions/fields';
import { ScheduleAI, ScheduleAI_OthersIncDtls } from './schedules/aggregate-income/fields';
import {
  OtherCapitalExp_OthersIncDtls,
  ScheduleEC_OthersIncDtls,
} from './schedules/application/older-capital';
import { ITRScheduleI, ScheduleI } from './schedules/accumulated-income/fields';
import * as Losses from './schedules/losses/fields';
import * as Funds from './schedules/funds/fields';
import * as Persons from './schedules/connected-persons/fields';
import * as VirtualAssets from './schedules/virtual-assets/fields';
import * as Relief from './schedules/foreign-income/relief';
import { ITRScheduleD, ScheduleD } from './schedules/deemed-application/fields';
import * as Accreted from './schedules/accreted-income/fields';
import { Schedule112A, Schedule112ADtls } from './schedules/shares-and-units/fields';
import * as Land from './schedules/capital-gains/land';
import * as GainsSetOff from './schedules/capital-gains/set-off';
import * as Securities from './schedules/capital-gains/securities';
import * as OfNonResidents from './schedules/capital-gains/non-residents';
import * as OtherAssets from './schedules/capital-gains/other-assets';
import * as GainsByPeriod from './schedules/capital-gains/by-period';
import * as DeemedGains from './schedules/capital-gains/deemed-pass-through';
import * as Reinvested from './schedules/capital-gains/deductions';
import * as GainsUnderTreaties from './schedules/capital-gains/treaty';
import * as Business from './schedules/business/fields';
import * as SpecialBusiness from './schedules/business/speculative-specified';
import { PropertyDetails, ScheduleHP } from './schedules/house-property/fields';
import * as AdditionalTax from './updated-return/tax-fields';
import * as Updated from './updated-return/fields';
import foreignAsset from './schedules/foreign-assets/asset';
import { ScheduleFSIDtls } from './schedules/foreign-income/fields';
import * as BalanceSheet from './schedules/balance-sheet/fields';
import { PassedThrough } from './schedules/pass-through/passed-through';
import { Sec23FBB } from './schedules/pass-through/fields';
import * as ByPeriod from './schedules/other-sources/by-period';
import { OthersIncDtlOS } from './schedules/other-sources/normal-rates';
import * as OtherSources from './schedules/other-sources/fields';
import * as AtSpecialRates from './schedules/other-sources/special-rates';
import { Declaration } from './finish/verification';
import { ScheduleWizard } from './choice/fields';
import { choices, isPossible } from './choice/groups';
import { ScheduleTDS3, TaxesPaid, TaxPayment } from './schedules/taxes-paid/fields';
import { TCSSalaryDtls } from './schedules/taxes-paid/tcs';
import {
  TDS3onOthThanSalDtls,
  TDSOthThanSalaryDtls,
  TDSOthThanSalaryDtls2,
  TDSOthThanSalaryDtls3,
  TDSOthThanSalaryDtls4,
  TDSOthThanSalaryDtls5,
} from './schedules/taxes-paid/tds';
import * as PartB1 from './total-income/exempt-fields';
import * as PartB2 from './total-income/taxed-fields';
import * as PartBTTI from './tax/fields';
import { Applies, Incomes } from './schedules';

/** Without the two whose names begin those of other parts: they would take them along. Their formulas say when. */
const ofTotalIncome = (part: Record<string, Entity>) =>
  Object.values(part).filter((entity) => entity !== PartB1.ProfBusGain && entity !== PartB3.ShortTerm3);

const schedules = [
  chapter('Accumulated income', 'संचित आय', {
    code: ['Schedule I', 'अनुसूची "आई"'],
    pages: ['schedule_i_itr7'],
    flag: Applies.accumulations.key,
    entities: [ScheduleI, ITRScheduleI],
  }),
  chapter('Accumulated income taxed earlier', 'संचित आय जिस पर पहले कर लगा', {
    code: ['Schedule IA', 'अनुसूची आईए'],
    pages: ['Schedule_IA_itr7'],
    flag: ScheduleWizard.iaFlg.key,
    entities: [YrOfAccDtls],
  }),
  chapter('Deemed application', 'उपयोजित मानी गई आय', {
    code: ['Schedule D', 'अनुसूची डी'],
    pages: ['schedule_d_itr7'],
    flag: ScheduleWizard.dFlg.key,
    entities: [ScheduleD, ITRScheduleD],
  }),
  chapter('Deemed application taxed earlier', 'उपयोजित मानी गई आय जिस पर पहले कर लगा', {
    code: ['Schedule DA', 'अनुसूची डीए'],
    pages: ['Schedule_DA_itr7'],
    flag: ScheduleWizard.daFlg.key,
    entities: [YrOfAccumDtls],
  }),
  chapter('Funds and investments', 'निधियाँ और विनिधान', {
    code: ['Schedule J', 'अनुसूची जे'],
    pages: ['schedule_j_itr7'],
    flag: Applies.funds.key,
    entities: Object.values(Funds),
  }),
  chapter('Balance sheet', 'तुलनपत्र', {
    code: ['Part A-BS', 'भाग क-बीएस'],
    pages: ['Sources_of_Funds_BS_ITR7', 'Application_of_Funds_BS_ITR7', 'PartA_BS_itr7'],
    flag: Applies.balanceSheet.key,
    entities: Object.values(BalanceSheet),
  }),
  chapter('Reconciliation of the corpus', 'कॉर्पस का मिलान', {
    code: ['Schedule R', 'अनुसूची आर'],
    pages: ['schedule_R_ITR7'],
    flag: ScheduleWizard.rFlg.key,
    follows: true,
    passedWhile: not(hasCorpus),
    entities: Object.values(Reconciled),
  }),
  chapter('Connected persons', 'जुड़े व्यक्ति', {
    code: ['Schedule K', 'अनुसूची "के"'],
    pages: ['schedule_k_itr7'],
    flag: Applies.persons.key,
    entities: Object.values(Persons),
  }),
  chapter('Political party', 'राजनीतिक दल', {
    code: ['Schedule LA', 'अनुसूची एलए'],
    pages: ['schedule_la_itr7', 'add_schedule_la_itr7'],
    flag: Applies.party.key,
    entities: [Party.ScheduleLA, Party.AuditDetailsSchLA, Party.Section13A],
  }),
  chapter('Electoral trust', 'निर्वाचन न्यास', {
    code: ['Schedule ET', 'अनुसूची ईटी'],
    pages: ['schedule_et_itr7', 'add_schedule_et_itr7'],
    flag: Applies.electoralTrust.key,
    entities: [
      ElectoralTrust.ScheduleET,
      ElectoralTrust.VoluntaryContributionDtls,
      ElectoralTrust.Section13B,
    ],
  }),
  chapter('Voluntary contributions', 'स्वैच्छिक अंशदान', {
    code: ['Schedule VC', 'अनुसूची वीसी'],
    pages: ['schedule_vc_itr7'],
    flag: ScheduleWizard.vcFlg.key,
    entities: [Local, Foreign, ScheduleVC, AnonymousDonations],
  }),
  chapter('Aggregate income', 'समग्र आय', {
    code: ['Schedule AI', 'अनुसूची एआई'],
    pages: ['schedule_ai_itr7'],
    flag: ScheduleWizard.aiFlg.key,
    entities: [ScheduleAI, ScheduleAI_OthersIncDtls],
  }),
  chapter('Capital expenditure', 'पूंजीगत व्यय', {
    code: ['Schedule EC', 'अनुसूची ईसी'],
    pages: ['schedule_ec_itr7'],
    flag: Applies.olderCapital.key,
    entities: [OtherCapitalExp_OthersIncDtls, ScheduleEC_OthersIncDtls],
  }),
  chapter('Application of income', 'आय का उपयोजन', {
    code: ['Schedule A', 'अनुसूची ए'],
    pages: ['schedule_A_itr7'],
    flag: ScheduleWizard.AFlg.key,
    entities: Object.values(Applied),
  }),
  chapter('Income and expenditure', 'आय और व्यय', {
    code: ['Schedule IE-1', 'अनुसूची आईई-1'],
    pages: ['schedule_ie_1_itr7'],
    flag: Applies.outright.key,
    entities: [ScheduleIE_I],
  }),
  chapter('Income and expenditure', 'आय और व्यय', {
    code: ['Schedule IE-2', 'अनुसूची आईई-2'],
    pages: ['schedule_ie_2_itr7'],
    flag: Applies.associations.key,
    entities: [ScheduleIE_II],
  }),
  chapter('Income and expenditure', 'आय और व्यय', {
    code: ['Schedule IE-3', 'अनुसूची आईई-3'],
    pages: ['schedule_ie_3_itr7'],
    flag: Applies.stateFinanced.key,
    entities: [ScheduleIEIIIDtls],
  }),
  chapter('Income and expenditure', 'आय और व्यय', {
    code: ['Schedule IE-4', 'अनुसूची आईई-4'],
    pages: ['schedule_ie_4_itr7'],
    flag: Applies.smallInstitutions.key,
    entities: [ScheduleIEIVDtls, ScheduleIE_IV],
  }),
  chapter('Income from house property', 'गृह संपत्ति से आय', {
    code: ['Schedule HP', 'अनुसूची एचपी'],
    pages: ['Schedule_House_Property_ITR7'],
    flag: Incomes.house.key,
    entities: [PropertyDetails, ScheduleHP],
  }),
  chapter('Capital gains', 'पूंजी अभिलाभ', {
    code: ['Schedule CG', 'अनुसूची सीजी'],
    pages: ['Schedule_CG_Home_Screen_itr7', 'capital_assets_sold_itr7'],
    flag: Incomes.gains.key,
    entities: [
      ...Object.values(Land),
      ...Object.values(Securities).filter((entity) => entity !== Securities.EquityMFonSTTTotal),
      ...Object.values(OtherAssets),
      ...Object.values(OfNonResidents),
      ...Object.values(DeemedGains),
      ...Object.values(GainsUnderTreaties),
      ...Object.values(Reinvested),
      ...Object.values(GainsSetOff),
      ...Object.values(GainsByPeriod),
    ],
  }),
  chapter('Long-term gains on shares and units', 'शेयरों और यूनिटों पर दीर्घकालिक अभिलाभ', {
    code: ['Schedule 112A', 'अनुसूची 112क'],
    pages: ['schedule_112A_itr7'],
    flag: Incomes.gains.key,
    entities: [Schedule112ADtls, Schedule112A],
  }),
  chapter('Virtual digital assets', 'आभासी डिजिटल आस्तियाँ', {
    code: ['Schedule VDA', 'अनुसूची वीडीए'],
    pages: ['Schedule_VDA_ITR7'],
    flag: ScheduleWizard.VDAFlg.key,
    entities: Object.values(VirtualAssets),
  }),
  chapter('Income from other sources', 'अन्य स्रोतों से आय', {
    code: ['Schedule OS', 'अनुसूची ओएस'],
    pages: ['Schedule_OS_ITR7'],
    flag: Incomes.other.key,
    entities: [
      ...Object.values(OtherSources),
      ...Object.values(AtSpecialRates),
      ...Object.values(ByPeriod),
      OthersIncDtlOS,
    ],
  }),
  chapter('Nature of business', 'कारबार की प्रकृति', {
    code: ['Schedule OA', 'अनुसूची ओए'],
    pages: ['Schedule_OA_itr7'],
    flag: ScheduleWizard.oaFlg.key,
    entities: Object.values(NatureOfBusiness),
  }),
  chapter('Business or profession', 'कारबार या वृत्ति', {
    code: ['Schedule BP', 'अनुसूची बीपी'],
    pages: [
      'Schedule_BP_PageOne_ITR7',
      'Schedule_BP_PageTwo_ITR7',
      'Schedule_BP_PageThree_ITR7',
      'schedule_BP_itr7',
    ],
    flag: Incomes.business.key,
    entities: [...Object.values(Business), ...Object.values(SpecialBusiness)],
  }),
  chapter('Losses of the year', 'वर्ष की हानियाँ', {
    code: ['Schedule CYLA', 'अनुसूची सीवाईएलए'],
    pages: ['Schedule_CYLA_itr7'],
    flag: ScheduleWizard.cylaFlg.key,
    follows: true,
    entities: Object.values(Losses),
  }),
  chapter('Pass-through income', 'पास-थ्रू आय', {
    code: ['Schedule PTI', 'अनुसूची पीटीआई'],
    pages: ['Schedule_PTI_itr7'],
    flag: Incomes.passThrough.key,
    entities: [Sec23FBB, PassedThrough],
  }),
  chapter('Special rates', 'विशेष दरें', {
    code: ['Schedule SI', 'अनुसूची एसआई'],
    pages: ['schedule_si_itr7'],
    flag: ScheduleWizard.siFlg.key,
    follows: true,
    entities: [SplCodeRateTax],
  }),
  chapter('Taxes paid', 'भुगतान किए गए कर', {
    code: ['Schedules IT, TDS and TCS', 'अनुसूची आईटी, टीडीएस और टीसीएस'],
    pages: ['taxes_paid_itr7'],
    flag: ScheduleWizard.tdsFlg.key,
    entities: [
      TDSOthThanSalaryDtls,
      TDSOthThanSalaryDtls2,
      TDSOthThanSalaryDtls3,
      TDSOthThanSalaryDtls4,
      TDSOthThanSalaryDtls5,
      TDS3onOthThanSalDtls,
      ScheduleTDS3,
      TCSSalaryDtls,
      TaxPayment,
    ],
  }),
  chapter('Income of a converted, merged or dissolved trust', 'संपरिवर्तित, विलीन या विघटित न्यास की आय', {
    code: ['Schedule 115TD', 'अनुसूची 115नघ'],
    pages: ['schedule_115td_itr7'],
    flag: ScheduleWizard.td115Flg.key,
    entities: Object.values(Accreted),
  }),
  chapter('Specified income', 'विनिर्दिष्ट आय', {
    code: ['Schedule 115BBI', 'अनुसूची 115खखझ'],
    pages: ['Schedule_115BBI_itr7'],
    flag: ScheduleWizard.bbiFlg.key,
    entities: [Schedule115BBI],
  }),
  chapter('Income from outside India', 'भारत के बाहर से आय', {
    code: ['Schedule FSI', 'अनुसूची एफएसआई'],
    pages: ['schedule_FSI_itr7'],
    flag: Incomes.foreign.key,
    entities: [ScheduleFSIDtls],
  }),
  chapter('Relief for tax paid abroad', 'विदेश में चुकाए गए कर की राहत', {
    code: ['Schedule TR', 'अनुसूची टीआर'],
    pages: ['schedule_TR_itr7'],
    flag: Incomes.foreign.key,
    entities: Object.values(Relief),
  }),
  chapter('Foreign assets', 'विदेशी आस्तियाँ', {
    code: ['Schedule FA', 'अनुसूची एफए'],
    pages: ['Schedule_FA_itr7'],
    flag: ScheduleWizard.faFlg.key,
    entities: foreignAsset.rowOf,
  }),
  chapter('Shareholders', 'शेयरधारक', {
    code: ['Schedule SH', 'अनुसूची एसएच'],
    pages: ['schedule_sh_itr7'],
    flag: ScheduleWizard.shFlg.key,
    entities: Object.values(Shareholders),
  }),
];

const incomeAndTax = [
  chapter('Total income', 'कुल आय', {
    code: ['Part B1', 'भाग ख1'],
    pages: ['partb_ti_itr7'],
    flag: Applies.exemptIncome.key,
    follows: true,
    entities: ofTotalIncome(PartB1),
  }),
  chapter('Total income', 'कुल आय', {
    code: ['Part B2', 'भाग ख2'],
    pages: ['partb_ti_B2_itr7'],
    flag: Applies.taxedIncome.key,
    follows: true,
    entities: ofTotalIncome(PartB2),
  }),
  chapter('Total income', 'कुल आय', {
    code: ['Part B3', 'भाग ख3'],
    pages: ['partb_ti_B3_itr7'],
    flag: Applies.lostExemption.key,
    follows: true,
    entities: ofTotalIncome(PartB3),
  }),
  chapter('Tax on total income', 'कुल आय पर कर', {
    code: ['Part B-TTI', 'भाग ख-टीटीआई'],
    pages: ['partb_tti_itr7'],
    entities: [TaxesPaid, ...Object.values(PartBTTI)],
  }),
  chapter('Tax on the updated return', 'अद्यतन विवरणी पर कर', {
    code: ['Part B-ATI', 'भाग ख-एटीआई'],
    pages: ['Schedule_ATI_ITR7'],
    flag: Applies.updated.key,
    entities: Object.values(AdditionalTax),
  }),
];

const asOffered = (schedule: Chapter): Chapter => {
  const choice = choices.find(({ flag }) => flag.key === schedule.flag);
  return choice ? { ...schedule, offeredWhen: isPossible(choice) } : schedule;
};

/**
 * The return in the order of the form: for the side list, the check, the preview and the PDF. A chapter without
 * a flag belongs to every return; the entities of the others leave it when their schedule is unticked.
 */
export const contents = [
  chapter('Start', 'आरंभ', { pages: ['select_schedule_7'] }),
  chapter('Part A: general', 'भाग क: सामान्य', {
    pages: ['part_a_general1_itr7', 'edit_contact_ITR7', 'parta_general2_itr7', 'PartA_Membrs_info_part2_7'],
  }),
  chapter('Updated return', 'अद्यतन विवरणी', {
    code: ['Part A 139(8A)', 'भाग क 139(8क)'],
    pages: ['personal_info_139_8a_itr7'],
    flag: Applies.updated.key,
    entities: [
      Updated.Applicable_139_8A,
      Updated.PartA_139_8A,
      Updated.UpdatingInc,
      Updated.UnabsorbedDepreciationYearDtls,
    ],
  }),
  ...under('Schedules', 'अनुसूचियाँ', schedules.map(asOffered)),
  ...under('Part B: income and tax', 'भाग ख: आय और कर', incomeAndTax),
  chapter('Finish', 'समापन', {
    inPrint: ['Verification', 'सत्यापन'],
    pages: ['Return_Summary_ITR7', 'preview_itr7', 'error_list_itr7'],
    entities: [Declaration],
  }),
];

/** Pages outside the way through the return: they are opened by their names or addresses. */
export const entrances = [
  'select_status',
  'pick_an_itr_form',
  'know_qualifying_for_itr',
  'wizard_main_page',
  // Once the portal has the return.
  'complete_ur_verification_ITR7',
  'everify_now_confirm_itr7',
  'verify_later_itr7',
  'Verify_via_ITRV_ITR7',
  'verified_your_return_itr7',
];
