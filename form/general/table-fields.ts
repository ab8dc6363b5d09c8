/*
 * Defines the tables whose rows the general part of the return collects, from projects and
 * registrations to shares and bank accounts. A table joins its key and its path under `GENERAL` to
 * fields with English and Hindi labels. `table-rules.ts` attaches the rules to these fields, and
 * `rules.ts` asks for rows where an answer calls for them. `review.ts` recognises tables by
 * identity, so it must get these very objects and not copies.
 */
import { days } from '../../law/year';
import {
  amount,
  checkLine,
  choice,
  count,
  date,
  en,
  entity,
  hi,
  oneOf,
  shown,
  table,
  text,
  yesNo,
} from '../define';
import { ACCOUNT_NUMBER, BIC, IBAN, IFSC, PAN } from '../formats';
import { ACTIVITIES, ACTIVITY_CLASSES, LAWS } from '../options/activities';
import { COMPANY_TYPES } from '../options/assessee';
import { ACCOUNT_TYPES } from '../options/bank-accounts';
import { COUNTRIES_ABROAD } from '../options/countries';
import { REGISTRATIONS } from '../options/sections';
import { GENERAL } from './fields';

/**
 * Used for registrations under other laws. `RegApprUnderITADtls` has the same label but its own
 * help about assessment years, so a change here does not reach it.
 */
const effectiveFrom = date('Effective from', 'प्रभावी होने की तारीख', {
  help: ['The first day that the order covers.', 'वह पहला दिन जिससे आदेश लागू है।'],
});

/**
 * `partOf` names the neighbouring field by its key, so the two must be renamed together. A class
 * left over from another nature of activity is reported by `belongsTo` in `table-rules.ts`.
 */
export const ProjectOrInstDtls = table('ProjectOrInstDtls', `${GENERAL}.ProjectOrInstDtls`, {
  NameOfProjectOrInst: text('Name of the project or institution', 'परियोजना या संस्था का नाम', { length: 125 }),
  ActivityNature: choice('Nature of its activity', 'उसके क्रियाकलाप की प्रकृति', ACTIVITIES),
  ClassificationCode: choice('Class of activity', 'क्रियाकलाप का वर्ग', ACTIVITY_CLASSES, {
    partOf: 'ActivityNature',
  }),
});

/**
 * The two dates are independent: an order of September 2021 can hold from 1 April 2021. Only the
 * date of approval is checked against today and the Act of 1922; the effective date just has to be
 * filled.
 */
export const RegApprUnderITADtls = table('RegApprUnderITADtls', `${GENERAL}.RegApprUnderITADtls`, {
  SectionRegistered: choice('Section of registration or approval', 'पंजीकरण या अनुमोदन की धारा', REGISTRATIONS),
  RegApprovalDate: date('Date of registration or approval', 'पंजीकरण या अनुमोदन की तारीख'),
  EffectiveDate: date('Effective from', 'प्रभावी होने की तारीख', {
    help: [
      'The day from which the order holds, such as 1 April 2021. If it names only assessment years, of which 2022-23 is the first, enter 1 April 2022.',
      'वह तारीख जिससे आदेश मान्य है, जैसे 1 अप्रैल 2021। यदि उसमें केवल निर्धारण वर्ष हैं, जिनमें पहला 2022-23 है, तो 1 अप्रैल 2022 भरें।',
    ],
  }),
});

/**
 * The key and the last part of the path differ here, so neither can be derived from the other. The
 * `shown` fields refer to the dates by key and must follow if those are renamed.
 */
export const RegApprUnderOthITADtls = table('RegApprUnderOthITADtls', `${GENERAL}.RegApprUnderOthLawDtls`, {
  LawRegistered: choice('Law under which registered', 'वह विधि जिसके अधीन पंजीकृत', LAWS),
  DispRegApprDate: shown('RegApprDate'),
  RegApprDate: date('Date of registration or approval', 'पंजीकरण या अनुमोदन की तारीख'),
  OtherLawDesc: text('Name of the other law', 'अन्य विधि का नाम', { length: 125 }),
  Disp_EffectiveDate: shown('EffectiveDate'),
  EffectiveDate: effectiveFrom,
  ApprovingAuthority: text('Authority that registered or approved', 'पंजीकरण या अनुमोदन करने वाला प्राधिकारी', {
    length: 125,
  }),
});

/**
 * A non-resident organisation needs at least one row, which `rules.ts` checks at the residential
 * status. Both fields are then required in each row.
 */
export const JurisdictionResPrevYrDtls = table(
  'JurisdictionResPrevYrDtls',
  `${GENERAL}.JurisdictionResPrevYrDtls`,
  {
    JurisdictionResidence: choice('Country of residence', 'निवास का देश', COUNTRIES_ABROAD),
    TIN: text('Taxpayer identification number there', 'वहाँ की करदाता पहचान संख्या', { length: 30 }),
  },
);

/**
 * Rows are asked for by `PartnerInFirmFlg`. The format covers the form of the PAN; `isPanOf` in
 * `table-rules.ts` also tests it as that of a firm.
 */
export const PartnerInFirmDtls = table('PartnerInFirmDtls', `${GENERAL}.PartnerInFirmDtls`, {
  NameOfFirm: text('Name of the firm', 'फर्म का नाम', { length: 125 }),
  PAN: text('PAN of the firm', 'फर्म का पैन', { format: PAN }),
});

/**
 * A row follows one holding through the year. `ClosingShares` is computed from the other three
 * counts: 100 held, 50 acquired and 30 transferred leave 120. `Temp_NoOfShrClsngBal` is a line for
 * the message that appears if the result is below 0. Prices of a single share take two decimals,
 * while total costs are entered in whole rupees.
 */
export const HeldUnlistedEqShrPrYrDtls = table(
  'HeldUnlistedEqShrPrYrDtls',
  `${GENERAL}.HeldUnlistedEqShrPrYrDtls`,
  {
    NameOfCompany: text('Name of the company', 'कंपनी का नाम', { length: 125 }),
    CompanyType: oneOf('Type of company', 'कंपनी का प्रकार', COMPANY_TYPES, { key: 'CompanyType' }),
    PAN: text('PAN of the company', 'कंपनी का पैन', { format: PAN }),
    OpeningShares: count(`Shares held on ${en(days.yearBegins)}`, `${hi(days.yearBegins)} को धारित शेयर`),
    OpeningCost: amount('Their cost of acquisition', 'उनके अर्जन की लागत'),
    AcquiredShares: count('Shares acquired in the year', 'वर्ष में अर्जित शेयर'),
    AcquiredOn: date('Date of subscription or purchase', 'अभिदाय या क्रय की तारीख'),
    FaceValue: amount('Face value of a share', 'प्रति शेयर अंकित मूल्य', { decimals: 2 }),
    IssuePrice: amount('Issue price of a share, if newly issued', 'प्रति शेयर निर्गम मूल्य, यदि नया निर्गम हो', {
      decimals: 2,
    }),
    PurchasePrice: amount('Purchase price of a share, if bought', 'प्रति शेयर क्रय मूल्य, यदि खरीदा गया हो', {
      decimals: 2,
    }),
    TransferredShares: count('Shares transferred in the year', 'वर्ष में अंतरित शेयर'),
    SaleConsideration: amount('Sale consideration', 'विक्रय प्रतिफल'),
    ClosingShares: count(`Shares held on ${en(days.yearEnds)}`, `${hi(days.yearEnds)} को धारित शेयर`),
    ClosingCost: amount('Cost of the shares held then', 'तब धारित शेयरों की लागत'),
    Temp_NoOfShrClsngBal: checkLine(),
  },
);

/**
 * One row here is enough to set `BankDtlsFlag` to Y, whether or not there are foreign accounts.
 * `review.ts` leaves this table and the next out of its list.
 */
export const AddtnlBankDetails = table('AddtnlBankDetails', `${GENERAL}.BankAccountDtls.AddtnlBankDetails`, {
  IFSCCode: text('IFSC code of the branch', 'शाखा का आईएफएससी कोड', { format: IFSC }),
  BankName: text('Name of the bank', 'बैंक का नाम', { length: 125 }),
  BankAccountNo: text('Account number', 'खाता संख्या', { format: ACCOUNT_NUMBER }),
  AccountType: choice('Type of account', 'खाते का प्रकार', ACCOUNT_TYPES),
  UseForRefund: yesNo('Refund to this account?', 'क्या प्रतिदाय इस खाते में चाहिए?', { countedLast: true }),
});

/**
 * With rows here and none in `AddtnlBankDetails`, `BankDtlsFlag` becomes N. All four fields are
 * required in a row.
 */
export const ForeignBankDetails = table(
  'ForeignBankDetails',
  `${GENERAL}.BankAccountDtls.ForeignBankDetails`,
  {
    SWIFTCode: text('SWIFT code', 'स्विफ़्ट कोड', { format: BIC }),
    BankName: text('Name of the bank', 'बैंक का नाम', { length: 125 }),
    CountryCode: choice('Country of the bank', 'बैंक का देश', COUNTRIES_ABROAD),
    IBAN: text('IBAN or account number', 'आईबीएएन या खाता संख्या', { format: IBAN }),
  },
);

/** The answer is computed from the bank accounts, and shown in the review of the tax. */
export const BankQuestions = entity('', false, {
  BankDtlsFlag: yesNo('Is there a bank account in India?', 'क्या भारत में कोई बैंक खाता है?'),
});
