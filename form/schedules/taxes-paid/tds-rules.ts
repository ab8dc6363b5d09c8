/*
 * Holds the rules for certificates of deducted tax, and helpers that the rules for collected tax
 * reuse. Each set of rules follows a row the same way: whose credit it is, how much credit there
 * is, how much is claimed and by whom, and what remains to carry forward. The general tables let
 * the user answer whose credit it is, so their limits depend on that answer; the tables for one
 * kind of certificate fix it and need fewer conditions. Where the organisation claims for itself,
 * the claim also brings in the gross receipt and its head of income, which are compared with the
 * rest of the return. Computed remainders feed the warnings about unclaimed tax.
 */
import {
  all,
  any,
  atLeast,
  atMost,
  check,
  checks,
  compute,
  equal,
  fails,
  formula,
  greater,
  ifElse,
  isFilled,
  isYes,
  not,
  notBelowZero,
  notEqual,
  required,
  rules,
  rupees,
  total,
  warn,
  type Field,
  type Part,
  type Test,
  type Text,
} from '../../define';
import { isPanOfAnother, panOrAadhaar } from '../../common-rules';
import { Applies, Incomes } from '../../ticks';
import { grants, Local } from '../contributions/fields';
import { isMissingHead } from '../../total-income/head-totals';
import { Certified, TAXED_IN_ANOTHER_YEAR } from './certified-checks';
import {
  Payers,
  Deductors,
  TDSOthThanSalaryDtls2 as Earlier,
  TDSOthThanSalaryDtls3 as GivenAway,
  TDSOthThanSalaryDtls4 as OfOthers,
  TDSOthThanSalaryDtls5 as EarlierOfOthers,
} from './tds-fields';
import { CREDIT } from '../../options/tax-credits';

/**
 * Shared by isCovered, by the check on Payers and, as the default, by claimsMore. It speaks of
 * deducted tax, so a caller for another kind of tax has to pass its own text.
 */
const MORE_THAN_THERE_IS: Text = [
  'More tax is claimed than was deducted and brought forward. Correct the amount that differs from the certificate.',
  'काटे गए और आगे लाए गए कर से अधिक का दावा है। जो राशि प्रमाणपत्र से नहीं मिलती, उसे सुधारें।',
];
/**
 * Asks why a part of the tax is not claimed. This is right for tax on an advance (rule 37BA(3)), and for tax that was
 * deducted only after the return with the income was filed (section 155(20)).
 */
const notAllIsClaimed = (rest: Field): Text => [
  `${rupees(rest)} of this tax is not claimed. Is it on income of a later year, of an earlier return (Form 71), or of another person who holds the certificate? If not, it is lost unless claimed here.`,
  `इस कर में से ${rupees(rest)} का दावा नहीं है। क्या यह बाद के किसी वर्ष की आय पर है, पिछली विवरणी की आय पर (प्रपत्र 71), या उस अन्य व्यक्ति की अपनी आय पर जिसके नाम प्रमाणपत्र है? यदि नहीं, तो यहाँ दावे के बिना इसका क्रेडिट नहीं मिलता।`,
];

/**
 * Requires the PAN or Aadhaar number of another person on whose income the organisation claims the tax (rule 37BA(2)).
 */
const isOfOther = (row: Record<'PANofOtherPerson' | 'AadhaarOfOtherPerson', Field>, when?: Test) => [
  panOrAadhaar(row.PANofOtherPerson, row.AadhaarOfOtherPerson, ['the other person', 'अन्य व्यक्ति'], when),
  isPanOfAnother(row.PANofOtherPerson),
];

/** Requires the PAN or Aadhaar number of the person who claims the tax, because the credit would be lost otherwise. */
const isClaimedBy = (
  row: Record<'TaxClaimedTDS' | 'TaxClaimedSpouseOthPrsnPAN' | 'TaxClaimedSpouseOthPrsnAadhaar', Field>,
) => [
  panOrAadhaar(
    row.TaxClaimedSpouseOthPrsnPAN,
    row.TaxClaimedSpouseOthPrsnAadhaar,
    ['the person who claims the tax', 'कर का दावा करने वाले व्यक्ति'],
    greater(row.TaxClaimedTDS, 0),
  ),
  isPanOfAnother(row.TaxClaimedSpouseOthPrsnPAN),
];

/**
 * Tax must be strictly less than its income: 100 of tax on 1000 passes, but 1000 on 1000 is
 * reported. A tax of zero is not compared at all, so rows without such tax stay quiet. The message
 * appears at the tax, and a missing income is left to the separate required rules.
 */
const isWithin = (income: Field, tax: Field) =>
  check(tax, {
    when: greater(tax, 0),
    brokenWhen: atLeast(tax, income),
    says: [
      'The tax is not less than the income. Correct one of the two.',
      'कर आय से कम नहीं है। दोनों में से एक राशि सुधारें।',
    ],
  });

/**
 * Whether the receipts under a head can be grants. A grant from which tax was deducted has the head of other sources,
 * but is entered in Schedule VC.
 */
const areGrants = (head: Field) => all(equal(head, 'OS'), atMost(Certified.other, grants));

/** Section 198: tax deducted is part of the income, so the full receipt has to be in the return. */
const receiptOf = (
  {
    TaxClaimedOwnHands: claimed,
    GrossAmount: gross,
    HeadOfIncome: head,
  }: Record<'TaxClaimedOwnHands' | 'GrossAmount' | 'HeadOfIncome', Field>,
  isOnIncome: Test = greater(claimed, 0),
) => [
  required(gross, { when: isOnIncome }),
  check(gross, {
    when: any(greater(gross, 0), all(isOnIncome, isFilled(gross))),
    brokenWhen: atMost(gross, claimed),
    says: [
      'The receipt is not more than the tax claimed. Correct the amount that differs from the certificate.',
      'प्राप्ति दावा किए गए कर से अधिक नहीं है। जो राशि प्रमाणपत्र से नहीं मिलती, उसे सुधारें।',
    ],
  }),
  required(head, { when: greater(claimed, 0) }),
  warn(head, {
    when: all(greater(claimed, 0), isYes(Applies.taxedIncome)),
    brokenWhen: all(isMissingHead(head), not(areGrants(head))),
    says: [
      `The return has no income under the head of these ${rupees(gross)}, and their tax is credited only together with them. See below what they are, and mend that.`,
      `विवरणी में इन ${rupees(gross)} के शीर्ष की कोई आय नहीं है, और उनके कर का क्रेडिट केवल उनके साथ मिलता है। नीचे देखें कि ये क्या हैं, और उसे सुधारें।`,
    ],
    causes: [
      [['Exempt, or of another head: choose that', 'छूट प्राप्त या किसी अन्य शीर्ष के हैं: वही चुनें'], head],
      [TAXED_IN_ANOTHER_YEAR, claimed],
      [
        [
          'Taxed, and not entered yet: tick the schedule of this head',
          'कर योग्य हैं, पर अभी भरे नहीं गए: इस शीर्ष की अनुसूची पर निशान लगाएँ',
        ],
        Incomes.house,
      ],
      [['A grant: Schedule VC, A ii a to c', 'अनुदान: अनुसूची वीसी, A ii a से c'], Local.GrantsReceivedFormGovt],
    ],
  }),
];

/**
 * Whose credit it is. An imported row may lack this answer: the default is then the other person, if the row names one.
 */
export const whoseCredit = (whose: Field, ...others: Field[]) => [
  required(whose),
  compute(
    whose,
    ifElse(
      isFilled(whose),
      formula`${whose}`,
      ifElse(any(...others.map((other) => isFilled(other))), 'O', 'S'),
    ),
    { answerable: true },
  ),
];

/** Checks that a certificate has any tax. Without tax it gives no credit, so the amount must have been forgotten. */
export const hasTax = (whose: Field, ofThisYear: Record<'S' | 'O', Field>, broughtForward: Field) =>
  (['S', 'O'] as const).map((owner) =>
    check(ofThisYear[owner], {
      when: equal(whose, owner),
      brokenWhen: not(greater(total(broughtForward, ofThisYear[owner]), 0)),
      says: [
        'Enter the tax that the certificate shows, here or as tax brought forward. If it shows none, delete the row.',
        'प्रमाणपत्र में दिखाया गया कर यहाँ या आगे लाए गए कर के रूप में भरें। यदि उसमें कोई कर नहीं है, तो पंक्ति हटाएँ।',
      ],
    }),
  );

/**
 * The simple limit for tables where one field holds the whole credit. A claim equal to the credit
 * passes: 500 against 500 is accepted, 501 is reported. A claim that is too low is no error here;
 * carriesForward turns the difference into a warning.
 */
const isCovered = (claimed: Field, credit: Field) =>
  check(claimed, { brokenWhen: greater(claimed, credit), says: MORE_THAN_THERE_IS });

/** Claims the full credit by default, because a forgotten claim would be lost. */
export const claimsAll = (claimed: Field, credit: Field[], ofAnother: Part = 0) =>
  compute(claimed, formula`${notBelowZero(formula`${total(...credit)} - ${ofAnother}`)} || null`, {
    proposes: true,
    onlyAfterChange: true,
  });

/** Rule 37BA(3): tax that is not claimed now can be claimed in the year in which its income is taxed. */
const carriesForward = (
  { AmtCarriedFwd: rest }: Record<'AmtCarriedFwd', Field>,
  credit: Field[],
  claimed: Field[],
  says = notAllIsClaimed(rest),
) => [
  compute(rest, notBelowZero(formula`${total(...credit)} - ${total(...claimed)}`)),
  warn(claimed[0], { brokenWhen: greater(rest, 0), says }),
];

/**
 * Adds up the credit without looking at TDSCreditName. The proposed claim and the remainder use
 * the same list, so a fully accepted proposal leaves nothing to carry forward. Limits that depend
 * on whose credit it is are set in deductorChecks instead.
 */
const creditOf = (table: typeof Deductors | typeof Payers) => [
  table.BroughtFwdTDSAmt,
  table.TaxDeductedOwnHands,
  table.TaxDeductedTDS,
];

/**
 * Rules for the fields that Deductors and Payers have in common; what identifies the deductor or
 * payer differs and is checked outside. An unanswered TDSCreditName becomes O if the other
 * person's PAN or Aadhaar number is filled, otherwise S, and O in turn makes one of these numbers
 * necessary. With 100 brought forward, 400 deducted in own hands and 50 claimed by somebody else,
 * the proposed claim is 450. If the user lowers it to 300, 150 is carried forward and the warning
 * appears at TaxClaimedOwnHands.
 */
const ofAnyKind = (table: typeof Deductors | typeof Payers) =>
  rules(
    whoseCredit(table.TDSCreditName, table.PANofOtherPerson, table.AadhaarOfOtherPerson),
    isOfOther(table, equal(table.TDSCreditName, CREDIT.ofAnother)),
    required(table.DeductedYr, { when: greater(table.BroughtFwdTDSAmt, 0) }),
    required(table.TaxDeductedIncome, { when: greater(table.TaxDeductedTDS, 0) }),
    isWithin(table.TaxDeductedIncome, table.TaxDeductedTDS),
    required(table.TaxClaimedIncome, { when: greater(table.TaxClaimedTDS, 0) }),
    isWithin(table.TaxClaimedIncome, table.TaxClaimedTDS),
    isClaimedBy(table),
    hasTax(
      table.TDSCreditName,
      { S: table.TaxDeductedOwnHands, O: table.TaxDeductedTDS },
      table.BroughtFwdTDSAmt,
    ),
    claimsAll(table.TaxClaimedOwnHands, creditOf(table), table.TaxClaimedTDS),
    carriesForward(table, creditOf(table), [table.TaxClaimedOwnHands, table.TaxClaimedTDS]),
  );

/**
 * Reports a claim that exceeds the credit. How much can be claimed depends on whose credit it is (sections 199 and
 * 206C(4)).
 */
export const claimsMore = (whose: Test, claimed: Field[], credit: Field[], says = MORE_THAN_THERE_IS) =>
  fails(all(whose, greater(total(...claimed), total(...credit))), says, { at: claimed });

/**
 * Sets the limit by owner, with opposite conditions so that a row meets one of the two checks. For
 * another person's credit, an own claim of 900 against 800 in TaxDeductedTDS and nothing brought
 * forward is reported, and TaxClaimedTDS is not counted. For own credit both claims count: 300 and
 * 250 against 500 in TaxDeductedOwnHands exceed it by 50. The narrower tables use isCovered
 * instead, and Payers has a check among its rules.
 */
export const deductorChecks = checks(
  {
    TDSOthThanSalaryDtls_Temp_OthersClaimedTDS2: claimsMore(
      equal(Deductors.TDSCreditName, CREDIT.ofAnother),
      [Deductors.TaxClaimedOwnHands],
      [Deductors.BroughtFwdTDSAmt, Deductors.TaxDeductedTDS],
    ),
    TDSOthThanSalaryDtls_Temp_SelfClaimedTDS2: claimsMore(
      notEqual(Deductors.TDSCreditName, CREDIT.ofAnother),
      [Deductors.TaxClaimedOwnHands, Deductors.TaxClaimedTDS],
      [Deductors.BroughtFwdTDSAmt, Deductors.TaxDeductedOwnHands],
    ),
  },
  Deductors,
);

/**
 * Named because receiptOf normally applies this very test by default; Deductors has to repeat it
 * in order to add the exception for NA.
 */
const isClaimed = greater(Deductors.TaxClaimedOwnHands, 0);

/**
 * The choice NA lifts the demand for a gross receipt, but the head itself is still required once
 * tax is claimed. A receipt that is entered anyway must exceed the claim: 10,000 against a claim
 * of 10,000 is reported. NA also excludes another person's credit, tax brought forward, a claim by
 * somebody else and any remainder, so claiming 300 of 500 under NA breaks the check through the
 * 200 carried forward. For Payers, both claims together are held against all three credit amounts,
 * whoever's credit it is.
 */
export default rules(
  ofAnyKind(Deductors),
  required(Deductors.TANOfDeductor),
  receiptOf(Deductors, all(isClaimed, notEqual(Deductors.HeadOfIncome, 'NA'))),
  check(Deductors.HeadOfIncome, {
    when: equal(Deductors.HeadOfIncome, 'NA'),
    brokenWhen: any(
      equal(Deductors.TDSCreditName, CREDIT.ofAnother),
      greater(Deductors.BroughtFwdTDSAmt, 0),
      greater(Deductors.TaxClaimedTDS, 0),
      greater(Deductors.AmtCarriedFwd, 0),
    ),
    says: [
      'Tax on cash withdrawn is credited to the account holder alone, in full and in the year of deduction (rule 37BA(3A)). Correct the amounts, or choose the head of income.',
      'नकद निकासी पर काटे गए कर का पूरा क्रेडिट केवल खाताधारक को और कटौती के वर्ष में ही मिलता है (नियम 37खक(3क))। राशियाँ सुधारें, या आय का शीर्ष चुनें।',
    ],
  }),

  ofAnyKind(Payers),
  panOrAadhaar(Payers.PANOfBuyerTenant, Payers.AadhaarOfBuyerTenant, [
    'the buyer, tenant or payer',
    'क्रेता, किराएदार या भुगतानकर्ता',
  ]),
  isPanOfAnother(Payers.PANOfBuyerTenant),
  check(Payers.TaxClaimedOwnHands, {
    brokenWhen: greater(
      total(Payers.TaxClaimedOwnHands, Payers.TaxClaimedTDS),
      total(Payers.BroughtFwdTDSAmt, Payers.TaxDeductedOwnHands, Payers.TaxDeductedTDS),
    ),
    says: MORE_THAN_THERE_IS,
  }),
  receiptOf(Payers),
);

/**
 * Sets the owner to a constant, since the choice of table already answers the question. Unlike
 * whoseCredit, it does not look at an answer that is already in the row.
 */
const isOf = (table: { TDSCreditName: Field }, whom: 'S' | 'O') =>
  compute(table.TDSCreditName, formula`${whom}`);
/**
 * The two kinds for earlier years differ in whose credit it is, which the caller settles; the rest
 * is the same. The amount brought forward is the whole credit here, so it serves as the limit, the
 * proposal and the basis of the remainder. With 600 brought forward and 450 claimed, 150 is
 * carried on and the user is asked why.
 */
const ofEarlierYear = (table: typeof Earlier | typeof EarlierOfOthers) => [
  required(table.DeductedYr),
  required(table.BroughtFwdTDSAmt),
  isCovered(table.TaxClaimedOwnHands, table.BroughtFwdTDSAmt),
  ...receiptOf(table),
  claimsAll(table.TaxClaimedOwnHands, [table.BroughtFwdTDSAmt]),
  ...carriesForward(table, [table.BroughtFwdTDSAmt], [table.TaxClaimedOwnHands]),
];

/**
 * Each block fixes the owner and then applies the rules for the fields that its table has.
 * GivenAway has no own claim, so there is no proposal and no receipt to check: what the other
 * person claims is required and may not exceed TaxDeductedOwnHands. Of 1000 deducted, a claim of
 * 700 leaves 300, and the warning has its own text because the usual one asks whether the tax is
 * on another person's income, which this table already covers. OfOthers measures the
 * organisation's claim against TaxDeductedTDS, and EarlierOfOthers against the amount brought
 * forward.
 */
export const rulesOfKinds = rules(
  [Earlier, GivenAway, OfOthers, EarlierOfOthers].map((table) => required(table.TANOfDeductor)),

  isOf(Earlier, CREDIT.own),
  ofEarlierYear(Earlier),

  isOf(GivenAway, CREDIT.own),
  required(GivenAway.TaxDeductedOwnHands),
  required(GivenAway.TaxClaimedIncome),
  required(GivenAway.TaxClaimedTDS),
  isWithin(GivenAway.TaxClaimedIncome, GivenAway.TaxClaimedTDS),
  isCovered(GivenAway.TaxClaimedTDS, GivenAway.TaxDeductedOwnHands),
  isClaimedBy(GivenAway),
  carriesForward(
    GivenAway,
    [GivenAway.TaxDeductedOwnHands],
    [GivenAway.TaxClaimedTDS],
    [
      `${rupees(GivenAway.AmtCarriedFwd)} of this tax is claimed for nobody here. Is it on income of a later year, or of an earlier return (Form 71)? If not, the other person’s part belongs here, yours in the first table instead.`,
      `इस कर में से ${rupees(GivenAway.AmtCarriedFwd)} का दावा यहाँ किसी के लिए नहीं है। क्या यह बाद के किसी वर्ष की आय पर है, या पिछली विवरणी की आय पर (प्रपत्र 71)? यदि नहीं, तो अन्य व्यक्ति का भाग यहाँ आता है, और आपका भाग इसके बदले पहली तालिका में।`,
    ],
  ),

  isOf(OfOthers, CREDIT.ofAnother),
  isOfOther(OfOthers),
  required(OfOthers.TaxDeductedIncome),
  required(OfOthers.TaxDeductedTDS),
  isWithin(OfOthers.TaxDeductedIncome, OfOthers.TaxDeductedTDS),
  isCovered(OfOthers.TaxClaimedOwnHands, OfOthers.TaxDeductedTDS),
  receiptOf(OfOthers),
  claimsAll(OfOthers.TaxClaimedOwnHands, [OfOthers.TaxDeductedTDS]),
  carriesForward(OfOthers, [OfOthers.TaxDeductedTDS], [OfOthers.TaxClaimedOwnHands]),

  isOf(EarlierOfOthers, CREDIT.ofAnother),
  isOfOther(EarlierOfOthers),
  ofEarlierYear(EarlierOfOthers),
);
