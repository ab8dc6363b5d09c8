/*
 * Checks the rows of the tables in `table-fields.ts` and computes what follows from them. Whether
 * a table needs rows at all is decided in `rules.ts`; here the rules concern what a row must
 * contain once it exists. Most conditions look at fields of the same row, while `hasRows` and
 * `countOf` look at a whole table, as the bank accounts need.
 */
import { days } from '../../law/year';
import {
  all,
  check,
  compute,
  countOf,
  en,
  equal,
  formula,
  greater,
  hasRows,
  hi,
  ifElse,
  isEmpty,
  isFilled,
  less,
  required,
  rules,
  type Text,
} from '../define';
import { belongsTo, inTheYear, isPanOf, notInFuture } from '../common-rules';
import {
  AddtnlBankDetails,
  BankQuestions,
  ForeignBankDetails,
  HeldUnlistedEqShrPrYrDtls as Unlisted,
  JurisdictionResPrevYrDtls,
  PartnerInFirmDtls,
  ProjectOrInstDtls,
  RegApprUnderITADtls,
  RegApprUnderOthITADtls,
} from './table-fields';
import { COMPANY_TYPE } from '../options/assessee';

/**
 * Asks for the date, the face value and one of the two prices. The price rule tests for empty
 * fields and not for 0, so a gift or bonus share with a price of 0 passes.
 */
const bought = greater(Unlisted.AcquiredShares, 0);
/**
 * Independent of `bought`, since a holding can be both increased and reduced in one year. Only the
 * sale consideration depends on it.
 */
const sold = greater(Unlisted.TransferredShares, 0);
/**
 * Shown where the opening or closing cost is missing. It tells the user to enter 0, because an
 * empty field would still count as missing.
 */
const costOfGifts: Text = [
  'In whole rupees. Gifts and bonus shares count with 0.',
  'पूरे रुपयों में। दान में मिले और बोनस शेयरों की लागत 0 गिनें।',
];

/**
 * The closing count is computed before its cost is asked for: 100 held and 100 transferred leave
 * 0, and no cost is needed, while 120 transferred give -20 and the message on the check line. The
 * PAN of a company is required only if it is domestic, but `isPanOf` stands without that
 * condition. `BankDtlsFlag` tests Indian accounts first, so one Indian and one foreign account
 * give Y, a foreign one alone gives N, and no account at all leaves it without an answer.
 */
export default rules(
  required(ProjectOrInstDtls.NameOfProjectOrInst),
  required(ProjectOrInstDtls.ActivityNature),
  required(ProjectOrInstDtls.ClassificationCode),
  belongsTo(ProjectOrInstDtls.ActivityNature, ProjectOrInstDtls.ClassificationCode, [
    'This class does not belong to the nature of activity. Change one of the two.',
    'यह वर्ग क्रियाकलाप की प्रकृति से मेल नहीं खाता। दोनों में से एक बदलें।',
  ]),

  required(RegApprUnderITADtls.SectionRegistered),
  required(RegApprUnderITADtls.RegApprovalDate),
  notInFuture(RegApprUnderITADtls.RegApprovalDate),
  check(RegApprUnderITADtls.RegApprovalDate, {
    when: isFilled(RegApprUnderITADtls.RegApprovalDate),
    brokenWhen: less(RegApprUnderITADtls.RegApprovalDate, days.actOf1922Begins),
    says: [
      `No registration or approval is older than the Income-tax Act of 1922, in force since ${en(days.actOf1922Begins)}. Correct the date.`,
      `कोई पंजीकरण या अनुमोदन 1922 के आयकर अधिनियम से पुराना नहीं है, जो ${hi(days.actOf1922Begins)} से लागू हुआ। तारीख सुधारें।`,
    ],
  }),
  required(RegApprUnderITADtls.EffectiveDate),

  required(RegApprUnderOthITADtls.LawRegistered),
  required(RegApprUnderOthITADtls.RegApprDate),
  notInFuture(RegApprUnderOthITADtls.RegApprDate),
  required(RegApprUnderOthITADtls.OtherLawDesc, { when: equal(RegApprUnderOthITADtls.LawRegistered, 'OTH') }),
  required(RegApprUnderOthITADtls.ApprovingAuthority),

  required(JurisdictionResPrevYrDtls.JurisdictionResidence),
  required(JurisdictionResPrevYrDtls.TIN),

  required(PartnerInFirmDtls.NameOfFirm),
  required(PartnerInFirmDtls.PAN),
  isPanOf('firm', PartnerInFirmDtls.PAN),

  required(Unlisted.NameOfCompany),
  required(Unlisted.CompanyType),
  required(Unlisted.PAN, { when: equal(Unlisted.CompanyType, COMPANY_TYPE.domestic) }),
  isPanOf('company', Unlisted.PAN),
  required(Unlisted.OpeningCost, { when: greater(Unlisted.OpeningShares, 0), mend: costOfGifts }),
  required(Unlisted.AcquiredOn, { when: bought }),
  inTheYear(Unlisted.AcquiredOn),
  required(Unlisted.FaceValue, { when: bought }),
  check(Unlisted.IssuePrice, {
    when: bought,
    brokenWhen: all(isEmpty(Unlisted.IssuePrice), isEmpty(Unlisted.PurchasePrice)),
    says: [
      'Enter the issue price of new shares or the purchase price of bought ones. Gifts and bonus shares have 0.',
      'नए शेयरों का निर्गम मूल्य या खरीदे गए शेयरों का क्रय मूल्य भरें। दान में मिले और बोनस शेयरों के लिए 0 भरें।',
    ],
  }),
  required(Unlisted.SaleConsideration, { when: sold }),
  compute(
    Unlisted.ClosingShares,
    formula`${Unlisted.OpeningShares} + ${Unlisted.AcquiredShares} - ${Unlisted.TransferredShares}`,
  ),
  required(Unlisted.ClosingCost, { when: greater(Unlisted.ClosingShares, 0), mend: costOfGifts }),
  check(Unlisted.Temp_NoOfShrClsngBal, {
    brokenWhen: less(Unlisted.ClosingShares, 0),
    says: [
      'More shares were transferred than were held and acquired. Correct one of the three numbers. Shares that came by a split or as a bonus count as acquired.',
      'धारित और अर्जित शेयरों से अधिक शेयर अंतरित हुए हैं। तीनों संख्याओं में से एक सुधारें। विभाजन या बोनस से मिले शेयर अर्जित गिने जाते हैं।',
    ],
  }),

  compute(
    BankQuestions.BankDtlsFlag,
    ifElse(hasRows(AddtnlBankDetails), 'Y', ifElse(hasRows(ForeignBankDetails), 'N')),
  ),
  required(AddtnlBankDetails.IFSCCode),
  required(AddtnlBankDetails.BankName),
  required(AddtnlBankDetails.BankAccountNo),
  required(AddtnlBankDetails.AccountType),
  // If there is only one account, it is selected for the refund, and it stays selected when others are added.
  compute(AddtnlBankDetails.UseForRefund, formula`${'Y'}`, {
    typedUnless: equal(countOf(AddtnlBankDetails), 1),
    keepsLastValue: true,
  }),
  required(ForeignBankDetails.SWIFTCode),
  required(ForeignBankDetails.BankName),
  required(ForeignBankDetails.CountryCode),
  required(ForeignBankDetails.IBAN),
);
