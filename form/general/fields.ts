/*
 * Declares the fields and check lines behind the general page of ITR-7: each entity pairs a key
 * with a place under the form's path, or with false, and each field carries its label in English
 * and Hindi with its format, options and help. The page in organisation.ts puts these objects on
 * the screen and tests the answers through them, so a field has one definition for layout,
 * conditions and messages. Some fields name a sibling by its key as a string, and two pairs of
 * entities share one path. Dates and amounts in the help come from the law of the year, so no text
 * here repeats a number from there.
 */
import { dueDates, limits, previousYear } from '../../law/year';
import { checkLine, choice, countedEntity, date, en, entity, hi, oneOf, shown, text, yesNo } from '../define';
import { AADHAAR, LEI, NOTICE_NUMBER, PAN, RECEIPT } from '../formats';
import { CAPACITIES, RESIDENTIAL_STATUSES, STATUSES_ITR7, SUB_STATUSES } from '../options/assessee';
import { EXEMPTIONS, FILED_UNDER, FURNISHED_UNDER } from '../options/sections';

/**
 * Root of the paths of six entities below, so a change here moves all of them together. The part
 * after it need not match the entity's own key: OrgFirmInfo and AssesseeName both lie at
 * ITRForm7.PartAGen1.OrgFirmInfo, and FilingQuestions and FilingStatus share
 * ITRForm7.PartAGen1.FilingStatus.
 */
export const GENERAL = 'ITRForm7.PartAGen1';

/**
 * The sub-status depends on the status: partOf names StatusOrCompanyType as a string, so a renamed
 * key must be changed there too. The page opens the sub-status for associations and companies
 * alone, which is why the help tells the others to choose none. The PAN is fixed because a return
 * stays tied to one PAN for its whole life. The two Temp check lines concern the date of formation
 * but stand in the list of closing checks at the end of the page.
 */
export const OrgFirmInfo = entity('OrgFirmInfo', `${GENERAL}.OrgFirmInfo`, {
  StatusOrCompanyType: choice('Status', 'प्रास्थिति', STATUSES_ITR7),
  SubStatus: choice('Sub-status', 'उप-प्रास्थिति', SUB_STATUSES, {
    partOf: 'StatusOrCompanyType',
    judgedInReview: true,
    help: [
      'Local authorities and artificial juridical persons choose none.',
      'स्थानीय प्राधिकारी और कृत्रिम विधिक व्यक्ति कोई उप-प्रास्थिति नहीं चुनते।',
    ],
  }),
  PAN: text('PAN', 'पैन', {
    format: PAN,
    fixed: true,
    help: [
      'A return keeps its PAN. If it is wrong, begin a new return with the right one.',
      'विवरणी का पैन नहीं बदलता। यदि यह गलत हो, तो सही पैन से नई विवरणी शुरू करें।',
    ],
  }),
  DateOFFormOrIncorp: date('Date of formation or incorporation', 'गठन या निगमन की तारीख'),
  Temp_DateOFFormOrIncorp: checkLine(),
  Temp_DateOFFormOrIncorp_AY: checkLine(),
});

/**
 * Kept apart from OrgFirmInfo because its key begins differently although its path is the same.
 * The json option names the value Name, not SurNameOrOrgName, so OrgFirmInfo must not get a field
 * called Name: both would claim the same place in the return.
 */
export const AssesseeName = entity('AssesseeName', `${GENERAL}.OrgFirmInfo`, {
  SurNameOrOrgName: text('Name of the organisation', 'संगठन का नाम', { json: 'Name', length: 125 }),
});

/**
 * The first return decides whether the return of the year was late, so its date is asked even if this return revises a
 * later one.
 */
export const FIRST_FILED_ON = [
  'Date on which the first return of the year was filed',
  'वर्ष की पहली विवरणी दाखिल करने की तारीख',
] as const;

/** Questions of the page whose keys have no entity prefix. */
export const FilingQuestions = entity('', `${GENERAL}.FilingStatus`, {
  ReturnFurnishedSec: oneOf(
    'Under which provision does the organisation furnish its return?',
    'संगठन किस उपबंध के अधीन विवरणी प्रस्तुत करता है?',
    FURNISHED_UNDER,
  ),
  ProjectOrInstDtlsFlg: yesNo(
    'Does the organisation run projects or institutions?',
    'क्या संगठन परियोजनाएँ या संस्थाएँ चलाता है?',
    { judgedInReview: false },
  ),
  IncomeTaxSec: oneOf(
    'Under which section is this return filed?',
    'यह विवरणी किस धारा के अधीन दाखिल की जा रही है?',
    FILED_UNDER,
    {
      help: [
        'In time or late follows from the due date. Choose another section only to revise or update a return, after a notice, or once a delay was condoned.',
        'समय पर या विलंब से: यह नियत तारीख से निकलता है। दूसरी धारा केवल विवरणी को संशोधित या अद्यतन करने, नोटिस का उत्तर देने या विलंब की माफी मिलने पर चुनें।',
      ],
    },
  ),
  ClaimUS9090A91Flg: yesNo(
    'Is relief claimed under section 90, 90A or 91?',
    'क्या धारा 90, 90क या 91 के अधीन राहत का दावा है?',
    {
      help: [
        'Relief for tax paid abroad, by a tax treaty or without one.',
        'विदेश में चुकाए गए कर के लिए राहत, कर संधि के अनुसार या उसके बिना।',
      ],
    },
  ),
  AsseseeRepFlg: yesNo(
    'Is the return furnished by a representative assessee?',
    'क्या विवरणी प्रतिनिधि निर्धारिती द्वारा प्रस्तुत की जा रही है?',
  ),
  PartnerInFirmFlg: yesNo('Is the organisation a partner in a firm?', 'क्या संगठन किसी फर्म में भागीदार है?'),
  HeldUnlistedEqShrPrYrFlg: yesNo(
    `Did the organisation hold unlisted equity shares at any time in ${previousYear}?`,
    `क्या ${previousYear} में किसी भी समय संगठन के पास असूचीबद्ध इक्विटी शेयर थे?`,
  ),
});

/**
 * Shares its path with FilingQuestions, so no field name may occur in both. The two Disp fields
 * refer to their date by its key as a string and stand just before it on the page. FIRST_FILED_ON
 * is spread into the English and the Hindi label, which TypeScript accepts because "as const"
 * makes it a tuple of exactly two. The receipt number and the first filing date are asked for
 * notices and for revised, defective and condoned returns; the notice number and its date for the
 * same ones except revised. The check lines at the end appear among the closing checks of the
 * page.
 */
export const FilingStatus = entity('FilingStatus', `${GENERAL}.FilingStatus`, {
  SecExemptionClaimed: choice(
    'Section under which exemption is claimed',
    'वह धारा जिसके अधीन छूट का दावा है',
    EXEMPTIONS,
  ),
  ReceiptNo: text('Acknowledgement number of the first return', 'पहली विवरणी की पावती संख्या', {
    format: RECEIPT,
  }),
  DispOrigRetFiledDate: shown('OrigRetFiledDate'),
  OrigRetFiledDate: date(...FIRST_FILED_ON),
  UniqueNumNoticeUs: text('Number of the notice or order', 'नोटिस या आदेश की संख्या', {
    format: NOTICE_NUMBER,
  }),
  DispNoticeDateUnderSec: shown('NoticeDateUnderSec'),
  NoticeDateUnderSec: date('Date of the notice or order', 'नोटिस या आदेश की तारीख'),
  ResidentialStatus: choice('Residential status', 'आवासीय प्रास्थिति', RESIDENTIAL_STATUSES),
  Temp_SecReg: checkLine(),
  TempArraysSectionRegisteredVI: checkLine(),
  TempArraysSectionRegisteredII: checkLine(),
  TempArraysSectionRegisteredIV: checkLine(),
  TempArraysSectionRegisteredV: checkLine(),
  Temp_SecExeClaimed: checkLine(),
  Temp1_RegSecExmpClaimed: checkLine(),
  Temp2_RegSecExmpClaimed: checkLine(),
});

/** The acknowledgement data of the first return of the year, once it was filed from this program. */
export const FirstReturn = entity('FirstReturn', false, {
  Number: text('Acknowledgement number of the first return', 'पहली विवरणी की पावती संख्या'),
  FiledOn: date('Date on which the first return was filed', 'पहली विवरणी दाखिल करने की तारीख'),
  IsVerified: yesNo('Is the first return verified?', 'क्या पहली विवरणी सत्यापित है?'),
});

/** A copy of the filing section under the key that the engine reads, and the checks of the registrations. */
export const ReturnFileSec = entity('ReturnFileSec', false, {
  IncomeTaxSec: text('Filing section', 'दाखिल करने की धारा'),
  Temp_RegSecMismatchVI: checkLine(),
  Temp_RegSecMismatchI: checkLine(),
  Temp_RegSecMismatchII: checkLine(),
  Temp_RegSecMismatchIII: checkLine(),
  Temp_RegSecMismatchIV: checkLine(),
  Temp_RegSecMismatchV: checkLine(),
  Temp_RegSecMismatchVIII: checkLine(),
  Temp_RegSecMismatchIX: checkLine(),
  Temp_SectionRegistered_I: checkLine(),
  Temp_SectionRegistered_II: checkLine(),
  Temp_SectionRegistered_III: checkLine(),
  Temp_SectionRegistered_IV: checkLine(),
  Temp_SectionRegistered_V: checkLine(),
  Temp_SectionRegistered_VI: checkLine(),
  Temp_SectionRegistered_VIII: checkLine(),
  Temp_SectionRegistered_IX: checkLine(),
});

/** Dates that the choice of the filing section depends on. */
export const Verification = countedEntity('verification', {
  Fillingsectionfirst: date('Due date of this return', 'इस विवरणी की नियत तारीख', {
    help: [
      `${en(dueDates.withoutAudit)} without an audit, ${en(dueDates.audited)} with one under any Act, ${en(dueDates.transferPricing)} with a report under section 92E.`,
      `लेखापरीक्षा न हो तो ${hi(dueDates.withoutAudit)}, किसी भी अधिनियम के अधीन हो तो ${hi(dueDates.audited)}, धारा 92ङ की रिपोर्ट हो तो ${hi(dueDates.transferPricing)}।`,
    ],
  }),
  Fillingsectionsecond: date('Last day for a return under this section', 'इस धारा के अधीन विवरणी का अंतिम दिन'),
});

/**
 * Asked only after Yes to AsseseeRepFlg in FilingQuestions; with any other answer the page hides
 * all five fields. The PAN and the Aadhaar number have a format each, and nothing in these
 * declarations makes one of them depend on the other.
 */
export const AssesseeRep = entity('AssesseeRep', `${GENERAL}.AssesseeRep`, {
  RepName: text('Name of the representative', 'प्रतिनिधि का नाम', { length: 125 }),
  RepCapacity: choice('Capacity', 'हैसियत', CAPACITIES),
  RepAddress: text('Address of the representative', 'प्रतिनिधि का पता', { length: 250 }),
  RepPAN: text('PAN of the representative', 'प्रतिनिधि का पैन', { format: PAN }),
  RepAadhaar: text('Aadhaar number of the representative', 'प्रतिनिधि की आधार संख्या', { format: AADHAAR }),
});

/**
 * The help builds its amount from limits.refundWithLEI in both languages, so a new limit changes
 * both sentences at once. The text only informs: nothing here makes the number required above that
 * limit, and the page shows both fields without a condition.
 */
export const LEIDtls = entity('LEIDtls', `${GENERAL}.LEIDtls`, {
  LEINumber: text('Legal Entity Identifier (LEI)', 'विधिक इकाई पहचानकर्ता (एलईआई)', {
    format: LEI,
    help: [
      `Needed for a refund of ${en(limits.refundWithLEI)} or more.`,
      `${hi(limits.refundWithLEI)} या उससे अधिक के प्रतिदाय के लिए आवश्यक।`,
    ],
  }),
  ValidUptoDate: date('LEI valid up to', 'एलईआई की मान्यता की अंतिम तारीख'),
});

/**
 * Both lines belong to the question on unlisted shares but stand in different places:
 * Temp_Check_UES directly after the table of companies, Temp_UES in the closing checks. Neither is
 * tied to a path of the form, as the entity has false there.
 */
export const UnlistedEquityChecks = entity('Temp_Unlisted_Equity_Shares', false, {
  Temp_Check_UES: checkLine(),
  /** Never fails: after the answer No the shares are hidden, so none can be missing. */
  Temp_UES: checkLine({ silent: true }),
});

/**
 * The page spreads these checks over two places. The first three follow the tables of bank
 * accounts, RefundAccount comes after them through countedLast, and BankDetailsCheck stands at the
 * very end of the closing checks. Whoever adds a line here must also place it on the page, since
 * the declaration alone does not show it.
 */
export const BankChecks = entity('BankExtrafields', false, {
  Bankvalidationfield: checkLine(),
  Banktemp1: checkLine(),
  Banktemp2: checkLine(),
  RefundAccount: checkLine(),
  BankDetailsCheck: checkLine(),
});

/** A check of the whole page, not of a table row, although its key begins with the name of a table. */
export const OtherLawChecks = entity('', false, {
  RegApprUnderOthITADtls_TempEffectiveDate: checkLine(),
});
