/** Tables E to G: accounts with signing authority, trusts under foreign law, and other income from abroad. */
import { calendarYear } from '../../../law/year';
import {
  amount,
  check,
  checks,
  forRowsOf,
  isYes,
  less,
  requiredAll,
  rules,
  section,
  shown,
  shownWhen,
  table,
  yesNo,
  type Condition,
  type Entity,
  type Field,
} from '../../define';
import {
  complete,
  country,
  heldInYear,
  longText,
  needsItsPlace,
  offeredAmount,
  offeredAt,
  offeredIn,
  offersNoMore,
  PLACE,
  since,
  whereOffered,
  words,
  zipCode,
  type Offered,
} from './abroad';

/**
 * The same three shared fields as in assets.ts, but under other keys, which is why this module
 * needs its own mapping to the common names. There is no column here for the nature of the income.
 */
const taxed = { IncOfferedAmt: offeredAmount, IncOfferedSch: offeredIn, IncOfferedSchNo: offeredAt };

/**
 * This table holds no date, so no rule tests when the account was held. The answer in
 * IncAccuredTaxFlag governs the income columns: the form opens them on yes, and the rules below
 * require the income and the offered amount on the same answer.
 */
export const DetailsOfAccntsHvngSigningAuth = table(
  'DetailsOfAccntsHvngSigningAuth',
  `${PLACE}.DetailsOfAccntsHvngSigningAuth`,
  {
    CountryCode: country,
    NameOfInstitution: words('Name of the bank or institution', 'बैंक या संस्था का नाम'),
    AddressOfInstitution: longText('Address of the institution', 'संस्था का पता'),
    ZipCode: zipCode,
    NameMentionedInAccnt: words('Name of the account holder', 'खाताधारक का नाम'),
    InstitutionAccountNumber: words('Account number', 'खाता संख्या'),
    PeakBalanceOrInvestment: amount(
      `Peak balance or investment in ${calendarYear}`,
      `${calendarYear} में अधिकतम शेष या विनिधान`,
    ),
    IncAccuredTaxFlag: yesNo(
      'Is income from this account taxable as income of the organisation?',
      'क्या इस खाते की आय संगठन की आय के रूप में कर योग्य है?',
      { key: 'IncAccuredTaxFlag' },
    ),
    IncAccuredInAcc: amount(
      `Income accrued in the account in ${calendarYear}`,
      `${calendarYear} में खाते में प्रोद्भूत आय`,
    ),
    ...taxed,
  },
);

/**
 * DispDateHeld refers to DateHeld by its key, so the two have to be renamed together. As with the
 * accounts above, the income columns depend on the answer to the question before them.
 */
export const DetailsOfTrustOutIndiaTrustee = table(
  'DetailsOfTrustOutIndiaTrustee',
  `${PLACE}.DetailsOfTrustOutIndiaTrustee`,
  {
    CountryCode: country,
    ZipCode: zipCode,
    NameOfTrust: words('Name of the trust', 'न्यास का नाम'),
    AddressOfTrust: longText('Address of the trust', 'न्यास का पता'),
    NameOfOtherTrustees: longText('Names of the trustees', 'न्यासियों के नाम'),
    AddressOfOtherTrustees: longText('Addresses of the trustees', 'न्यासियों के पते'),
    NameOfSettlor: words('Name of the settlor', 'न्यास को संपत्ति देने वाले (व्यवस्थापक) का नाम'),
    AddressOfSettlor: longText('Address of the settlor', 'न्यास को संपत्ति देने वाले (व्यवस्थापक) का पता'),
    NameOfBeneficiaries: longText('Names of the beneficiaries', 'हिताधिकारियों के नाम'),
    AddressOfBeneficiaries: longText('Addresses of the beneficiaries', 'हिताधिकारियों के पते'),
    DispDateHeld: shown('DateHeld'),
    DateHeld: since('Position held since', 'पद कब से धारित'),
    IncDrvTaxFlag: yesNo(
      'Is income from this trust taxable as income of the organisation?',
      'क्या इस न्यास की आय संगठन की आय के रूप में कर योग्य है?',
      { key: 'IncDrvTaxFlag' },
    ),
    IncDrvFromTrust: amount(
      `Income derived from the trust in ${calendarYear}`,
      `${calendarYear} में न्यास से व्युत्पन्न आय`,
    ),
    ...taxed,
  },
);

/**
 * Here the income is the reason for the row, so the form shows IncDerived whatever the answer to
 * the tax question. That answer opens just the columns on where the income is offered.
 */
export const DetailsOfOthSourcesIncOutsideIndia = table(
  'DetailsOfOthSourcesIncOutsideIndia',
  `${PLACE}.DetailsOfOthSourcesIncOutsideIndia`,
  {
    CountryCode: country,
    NameOfPerson: words('Name of the payer', 'भुगतान करने वाले का नाम'),
    AddressOfPerson: longText('Address of the payer', 'भुगतान करने वाले का पता'),
    ZipCode: zipCode,
    IncDerived: amount(`Income derived in ${calendarYear}`, `${calendarYear} में व्युत्पन्न आय`),
    NatureOfInc: words('Nature of the income', 'आय की प्रकृति'),
    New_IncDrvTaxFlag: yesNo(
      'Is it taxable as income of the organisation?',
      'क्या यह संगठन की आय के रूप में कर योग्य है?',
      { key: 'New_IncDrvTaxFlag' },
    ),
    ...taxed,
  },
);

const Signed = DetailsOfAccntsHvngSigningAuth;
const Trust = DetailsOfTrustOutIndiaTrustee;
const Source = DetailsOfOthSourcesIncOutsideIndia;

/**
 * Brings the columns of a row under the four names used by abroad.ts. The income is a separate
 * argument because its key differs in each table, while the three offered columns come from the
 * spread above and are the same in all.
 */
const offered = (row: Record<keyof typeof taxed, Field>, income: Field): Offered => ({
  income,
  amount: row.IncOfferedAmt,
  schedule: row.IncOfferedSch,
  item: row.IncOfferedSchNo,
});
/**
 * Each mapping is built once and then used three times, by the check, the rules and the form of
 * its table, so they cannot drift apart. These constants must stand above the checks, which read
 * them while the module loads.
 */
const ofAccount = offered(Signed, Signed.IncAccuredInAcc);
const ofTrust = offered(Trust, Trust.IncDrvFromTrust);
const ofSource = offered(Source, Source.IncDerived);

export const accountCheck = checks(
  { DetailsOfAccntsHvngSigningAuth_Temp_for_Accnts_having_signing_auth: offersNoMore(ofAccount) },
  Signed,
);
export const trustCheck = checks(
  { DetailsOfTrustOutIndiaTrustee_Temp_for_Trust_OutIndia_Trustee: offersNoMore(ofTrust) },
  Trust,
);
export const sourceCheck = checks(
  { DetailsOfOthSourcesIncOutsideIndia_Temp_Details_of_oth_sources: offersNoMore(ofSource) },
  Source,
);

/**
 * Object.values passes the income, amount, schedule and item to complete, so that these four
 * follow the conditions below. On yes, requiredAll asks for the income and the amount; on no, it
 * asks for neither. The schedule and item are left to needsItsPlace. The parameter offered hides
 * the function of that name, so inside this body it is the finished mapping.
 */
const rulesOf = (row: Entity & Record<'ZipCode', Field>, isTaxed: Condition, offered: Offered) => [
  complete(row, ...Object.values(offered)),
  requiredAll([offered.income, offered.amount], isTaxed),
  needsItsPlace(offered),
];

/**
 * Of these tables the trust alone has a date, so it alone gets heldInYear. The last rule covers
 * other income whatever the answer to the tax question, since rulesOf asks for the income just on
 * yes: an income of 0 breaks it, an income of 1 passes. Without it a row marked as not taxable
 * could be kept with no income in it.
 */
export const otherRules = rules(
  ...rulesOf(Signed, isYes(Signed.IncAccuredTaxFlag), ofAccount),
  ...rulesOf(Trust, isYes(Trust.IncDrvTaxFlag), ofTrust),
  heldInYear(Trust.DateHeld),
  ...rulesOf(Source, isYes(Source.New_IncDrvTaxFlag), ofSource),
  check(Source.IncDerived, {
    brokenWhen: less(Source.IncDerived, 1),
    says: [
      'Enter the income. Without any this row is not needed.',
      'आय भरें। आय न हो तो इस पंक्ति की आवश्यकता नहीं।',
    ],
  }),
);

/**
 * The third table is absent because the add page and the edit page each append it through
 * sourceOfIncome. The condition in shownWhen is the one given to rulesOf for the same table; if
 * they differed, a hidden income could be required, or a shown one left empty without a message.
 */
export const others = [
  forRowsOf(
    Signed,
    section(
      'Account',
      'खाता',
      Signed.CountryCode,
      Signed.NameOfInstitution,
      Signed.AddressOfInstitution,
      Signed.ZipCode,
      Signed.NameMentionedInAccnt,
      Signed.InstitutionAccountNumber,
      Signed.PeakBalanceOrInvestment,
    ),
    section(
      'Income',
      'आय',
      Signed.IncAccuredTaxFlag,
      shownWhen(isYes(Signed.IncAccuredTaxFlag), Signed.IncAccuredInAcc, ...whereOffered(ofAccount)),
    ),
  ),
  forRowsOf(
    Trust,
    section(
      'Trust',
      'न्यास',
      Trust.CountryCode,
      Trust.ZipCode,
      Trust.NameOfTrust,
      Trust.AddressOfTrust,
      Trust.NameOfOtherTrustees,
      Trust.AddressOfOtherTrustees,
      Trust.NameOfSettlor,
      Trust.AddressOfSettlor,
      Trust.NameOfBeneficiaries,
      Trust.AddressOfBeneficiaries,
      Trust.DispDateHeld,
      Trust.DateHeld,
    ),
    section(
      'Income',
      'आय',
      Trust.IncDrvTaxFlag,
      shownWhen(isYes(Trust.IncDrvTaxFlag), Trust.IncDrvFromTrust, ...whereOffered(ofTrust)),
    ),
  ),
];

/**
 * The add page and the edit page have the ZIP code at different places, so each passes the fields of the payer in its
 * own order.
 */
export const sourceOfIncome = (...payer: Field[]) =>
  forRowsOf(
    Source,
    section(
      'Income',
      'आय',
      Source.CountryCode,
      ...payer,
      Source.IncDerived,
      Source.NatureOfInc,
      Source.New_IncDrvTaxFlag,
      shownWhen(isYes(Source.New_IncDrvTaxFlag), ...whereOffered(ofSource)),
    ),
  );
