/*
 * Declares the tables for tax deducted at source and two totals of the tax claimed on gains. Small
 * groups of fields are defined once and spread into the tables, so the same key means the same
 * thing in each of them and the rules can treat the tables alike. Deductors holds the full set of
 * groups, and four narrower tables take the groups of one kind of certificate and join it. Payers
 * stands apart, because its rows identify the payer by PAN or Aadhaar number instead of TAN. The
 * totals read the claim and the head of income from the rows.
 */
import { previousYear } from '../../../law/year';
import { amount, choice, equal, oneOf, sum, table, text, total, type Field, type Text } from '../../define';
import { AADHAAR, PAN, TAN } from '../../formats';
import { CREDIT, HEADS_OF_INCOME, HEADS_OR_NONE, WHOSE_CREDIT } from '../../options/tax-credits';
import { YEARS_OF_TAX } from '../../options/years';

/**
 * Common prefix of the table locations; each table appends its own name.
 */
const PLACE = 'ITRForm7.ScheduleTDS';

/** The question has the same key everywhere, but each row has its own answer. */
const whose = {
  TDSCreditName: oneOf('In whose name was the tax deducted?', 'काटा गया कर किसके नाम का है?', WHOSE_CREDIT, {
    key: 'TDSCreditName',
    sharesKey: true,
    initial: CREDIT.own,
    countedLast: true,
  }),
};
/**
 * Spread into the general tables and into the two kinds for another person's credit. The kinds for
 * own credit leave it out, so their rules cannot refer to these fields.
 */
const otherPerson = {
  PANofOtherPerson: text('PAN of the other person', 'अन्य व्यक्ति का पैन', { format: PAN }),
  AadhaarOfOtherPerson: text('Aadhaar number of the other person', 'अन्य व्यक्ति की आधार संख्या', {
    format: AADHAAR,
  }),
};
/**
 * Payers does not take this group, which is why the rule requiring a TAN is written per table and
 * not in the rules that both general tables share.
 */
const deductor = { TANOfDeductor: text('TAN of the deductor', 'कटौतीकर्ता का टैन', { format: TAN }) };
/**
 * The year belongs to the amount: the general tables require it once the amount is above zero,
 * while the tables for earlier years require both.
 */
const broughtForward = {
  DeductedYr: choice('Year of the tax brought forward', 'आगे लाए गए कर का वर्ष', YEARS_OF_TAX),
  BroughtFwdTDSAmt: amount('Tax brought forward', 'आगे लाया गया कर'),
};
/**
 * Tax of this year in the organisation's own name. It counts towards the credit when TDSCreditName
 * is own; the counterpart for another person's name is the next group.
 */
const deducted = {
  TaxDeductedOwnHands: amount(
    `Deducted in ${previousYear} in own hands`,
    `${previousYear} में संगठन के नाम से काटा गया`,
  ),
};
/**
 * The tax has to stay below the income it was deducted from, so the two amounts are checked as a
 * pair.
 */
const deductedElsewhere = {
  TaxDeductedIncome: amount("Deducted in the other person's hands: income", 'अन्य व्यक्ति के नाम से काटा गया: आय'),
  TaxDeductedTDS: amount("Deducted in the other person's hands: tax", 'अन्य व्यक्ति के नाम से काटा गया: कर'),
};
/**
 * Builds the claim field with a help text of its own, since Deductors also mentions cash
 * withdrawals. The rest parameter has the type Text, so the English and the Hindi wording are
 * passed as two arguments, in that order.
 */
const claimedWith = (...help: Text) => ({
  TaxClaimedOwnHands: amount('Claimed in own hands', 'संगठन के नाम से दावा', { help }),
});
/**
 * The usual wording of the help, shared by Payers and the kinds in which the organisation claims
 * for itself.
 */
const claimed = claimedWith(
  `Claim only tax on income of ${previousYear}, taxed or exempt. For older income there is Form 71.`,
  `केवल ${previousYear} की कर योग्य या छूट प्राप्त आय के कर का दावा करें। पुरानी आय के लिए प्रपत्र 71 है।`,
);
/**
 * The part of the credit that somebody else claims. It reduces the claim proposed for the
 * organisation and what is carried forward, so it must not be entered in TaxClaimedOwnHands as
 * well.
 */
const claimedElsewhere = {
  TaxClaimedIncome: amount("Claimed in another person's hands: income", 'अन्य व्यक्ति के नाम से दावा: आय'),
  TaxClaimedTDS: amount("Claimed in another person's hands: tax", 'अन्य व्यक्ति के नाम से दावा: कर'),
};
/**
 * Identifies who claims the amount in TaxClaimedTDS. One of the two numbers is needed as soon as
 * that amount is above zero.
 */
const claimant = {
  TaxClaimedSpouseOthPrsnPAN: text("Claimed in another person's hands: PAN", 'अन्य व्यक्ति के नाम से दावा: पैन', {
    format: PAN,
  }),
  TaxClaimedSpouseOthPrsnAadhaar: text(
    "Claimed in another person's hands: Aadhaar number",
    'अन्य व्यक्ति के नाम से दावा: आधार संख्या',
    { format: AADHAAR },
  ),
};
/**
 * Kept apart from the field because Deductors declares HeadOfIncome again with another list of
 * options but the same help.
 */
const whichHead: Text = [
  'Rent is house property, interest other sources, fees business, also in Schedule AI. Choose exempt income for exempt receipts outside all these, like interest of trade unions or small schools.',
  'किराए के लिए गृह संपत्ति, ब्याज के लिए अन्य स्रोत और शुल्क के लिए कारबार चुनें, अनुसूची एआई में भरी प्राप्ति के लिए भी। इन सबसे बाहर की छूट प्राप्त राशि के लिए, जैसे व्यवसाय संघ या छोटे विद्यालय का ब्याज, छूट प्राप्त आय चुनें।',
];
/**
 * Deductors spreads this group and then declares HeadOfIncome anew with HEADS_OR_NONE. The later
 * property wins in an object literal, so moving the spread below that declaration would bring back
 * HEADS_OF_INCOME and lose the extra choice.
 */
const receipt = {
  GrossAmount: amount('Gross receipt', 'सकल प्राप्ति', {
    help: [
      'Enter the receipt before tax was deducted. This is asked once tax is claimed.',
      'कर काटे जाने से पहले की प्राप्ति भरें। यह कर का दावा भरने पर पूछी जाती है।',
    ],
  }),
  HeadOfIncome: choice('Head of income', 'आय का शीर्ष', HEADS_OF_INCOME, { help: whichHead }),
};
/**
 * A computed remainder, not an entry: the rules set it to the credit less the claims, and to zero
 * if the claims are higher.
 */
const carriedForward = { AmtCarriedFwd: amount('Carried forward', 'आगे ले जाया गया कर') };

/** Tax deducted by those who have a TAN (Form 16A). */
export const Deductors = table('TDSOthThanSalaryDtls', `${PLACE}.TDSOthThanSalaryDtls`, {
  ...whose,
  ...otherPerson,
  ...deductor,
  ...broughtForward,
  ...deducted,
  ...deductedElsewhere,
  ...claimedWith(
    `Claim only tax on income of ${previousYear}, taxed or exempt, or on cash withdrawn (section 194N). For older income there is Form 71.`,
    `केवल ${previousYear} की कर योग्य या छूट प्राप्त आय या नकद निकासी (धारा 194ढ) के कर का दावा करें। पुरानी आय के लिए प्रपत्र 71 है।`,
  ),
  ...claimedElsewhere,
  ...claimant,
  ...receipt,
  HeadOfIncome: choice('Head of income', 'आय का शीर्ष', HEADS_OR_NONE, { help: whichHead }),
  ...carriedForward,
});

/** Tables for certificates of a certain kind, each with only the fields of that kind. They are filed as one table. */
const kind = <S extends Parameters<typeof table>[2]>(name: string, fields: S) =>
  table(name, `${PLACE}.${name}`, { ...whose, ...fields, ...carriedForward }, { joins: Deductors });

/** Certificates for own credit of an earlier year. */
export const TDSOthThanSalaryDtls2 = kind('TDSOthThanSalaryDtls2', {
  ...deductor,
  ...broughtForward,
  ...claimed,
  ...receipt,
});
/** Certificates for own tax of this year that is credited to another person. */
export const TDSOthThanSalaryDtls3 = kind('TDSOthThanSalaryDtls3', {
  ...deductor,
  ...deducted,
  ...claimedElsewhere,
  ...claimant,
});
/** Certificates for another person's credit of this year. */
export const TDSOthThanSalaryDtls4 = kind('TDSOthThanSalaryDtls4', {
  ...otherPerson,
  ...deductor,
  ...deductedElsewhere,
  ...claimed,
  ...receipt,
});
/** Certificates for another person's credit of an earlier year. */
export const TDSOthThanSalaryDtls5 = kind('TDSOthThanSalaryDtls5', {
  ...otherPerson,
  ...deductor,
  ...broughtForward,
  ...claimed,
  ...receipt,
});

/** Tax deducted by a buyer of property, a tenant or another payer without a TAN (Forms 16B, 16C, 16D and 16E). */
export const Payers = table('TDS3onOthThanSalDtls', `${PLACE}.TDS3onOthThanSalDtls`, {
  ...whose,
  ...otherPerson,
  PANOfBuyerTenant: text('PAN of the buyer, tenant or payer', 'क्रेता, किराएदार या भुगतानकर्ता का पैन', {
    format: PAN,
    ofOtherTable: {
      pattern: TAN.pattern,
      says: [
        'This is a TAN. A Form 16A belongs in its own list under “Taxes paid”. For Form 16B, 16C, 16D or 16E, enter the PAN that it shows.',
        'यह टैन है। प्रपत्र 16क "भुगतान किए गए कर" में उसकी अपनी सूची में भरें। प्रपत्र 16ख, 16ग, 16घ या 16ङ के लिए उस पर दिया गया पैन भरें।',
      ],
    },
    help: [
      'This is the PAN on Form 16B, 16C, 16D or 16E. A buyer of land gives Form 16B even if it is a company with a TAN. Form 16A has its own list.',
      'यह प्रपत्र 16ख, 16ग, 16घ या 16ङ पर दिया गया पैन है। भूमि का क्रेता प्रपत्र 16ख देता है, चाहे वह टैन वाली कंपनी हो। प्रपत्र 16क उसकी अपनी सूची में भरें।',
    ],
  }),
  AadhaarOfBuyerTenant: text(
    'Aadhaar number of the buyer, tenant or payer',
    'क्रेता, किराएदार या भुगतानकर्ता की आधार संख्या',
    { format: AADHAAR },
  ),
  ...broughtForward,
  ...deducted,
  ...deductedElsewhere,
  ...claimed,
  ...claimedElsewhere,
  ...claimant,
  ...receipt,
  ...carriedForward,
});

/** Returns the tax on gains that the organisation claims itself. */
const fromGains = ({
  TaxClaimedOwnHands,
  HeadOfIncome,
}: Record<'TaxClaimedOwnHands' | 'HeadOfIncome', Field>) =>
  sum(TaxClaimedOwnHands, equal(HeadOfIncome, 'CG'));
/**
 * Adds the tax claimed, not the tax deducted, from rows whose head is CG. A claim of 700 under CG
 * in one table and 300 in another give 1000, while a row under OS adds nothing.
 * TDSOthThanSalaryDtls3 is left out because it has neither an own claim nor a head of income, and
 * Payers is summed separately below.
 */
export const deductedFromGains = total(
  ...[Deductors, TDSOthThanSalaryDtls2, TDSOthThanSalaryDtls4, TDSOthThanSalaryDtls5].map(fromGains),
);
/** Tax on gains deducted by payers without a TAN, mostly from the price of land (section 194-IA). */
export const deductedByBuyers = fromGains(Payers);
