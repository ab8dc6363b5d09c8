/*
 * Offers the TDS certificates in five tables, each reduced to the fields its kind needs. The
 * answer in Kinds.TDSCreditName selects between the three tables for own credit and the two for
 * another person's, and tables that already have rows are shown as well. The table Deductors needs
 * special care, as it also holds certificates of other kinds: it is filtered here to own credit of
 * the current year.
 */
import { previousYear } from '../../../law/year';
import {
  all,
  any,
  anyRow,
  equal,
  hasRows,
  notEqual,
  page,
  rowsInEditor,
  shownWhen,
  type Elements,
  type Entity,
  type Field,
  type Text,
} from '../../define';
import { columnsOf, receiptOf, type Claimed } from './certificate';
import { oneRowIsEnough } from './equal-certificates';
import { Kinds } from './fields';
import {
  Deductors,
  TDSOthThanSalaryDtls2 as OwnEarlier,
  TDSOthThanSalaryDtls3 as GivenAway,
  TDSOthThanSalaryDtls4 as OfOthers,
  TDSOthThanSalaryDtls5 as EarlierOfOthers,
} from './tds-fields';
import { deductorChecks } from './tds-rules';
import { CREDIT } from '../../options/tax-credits';

/**
 * These two conditions are opposites, so the answer asks for either the own tables or those of
 * others, not both.
 */
const isOfOthers = equal(Kinds.TDSCreditName, CREDIT.ofAnother);
const isOwn = notEqual(Kinds.TDSCreditName, CREDIT.ofAnother);

/**
 * Whether a certificate is for own credit of this year. The table also has certificates of the other kinds, but those
 * are edited in the main list of taxes paid.
 */
const isOfFirstKind = all(
  notEqual(Deductors.TDSCreditName, CREDIT.ofAnother),
  ...[Deductors.BroughtFwdTDSAmt, Deductors.TaxDeductedTDS, Deductors.TaxClaimedTDS].map((tax) =>
    equal(tax, 0),
  ),
);

/**
 * Shows the certificates of a kind if the answers ask for them. Existing rows stay visible whatever is answered,
 * because they count.
 */
const kind = (asked: typeof isOwn, title: Text, table: Entity, columns: Field[], ...elements: Elements) => {
  // Only Deductors mixes several kinds, so only it gets a filter. A row there with 500 in
  // BroughtFwdTDSAmt fails isOfFirstKind and is not listed here.
  const only = table === Deductors ? isOfFirstKind : undefined;
  // The filter is used twice and must be the same in both places. If hasRows decided for Deductors
  // too, a row of another kind would open a table in which that row is not listed.
  return shownWhen(
    any(asked, only ? anyRow(table, only) : hasRows(table)),
    rowsInEditor(title, table, { popUp: true, columns, elements, only }),
  );
};

/**
 * The last fields of four of the five kinds: the claim, the receipt that opens once the claim is
 * above 0, and what is carried forward. The table of credit given to another person has no claim
 * in own hands and lists its fields itself.
 */
const claimOf = (row: Claimed) => [row.TaxClaimedOwnHands, receiptOf(row, 'showa4'), row.AmtCarriedFwd];

/**
 * The tables stand in the order own, then another person's. Those for earlier years ask for the
 * year of deduction and the amount brought forward in place of the tax deducted now. Those for
 * another person begin with that person's PAN and Aadhaar. Own credit given away uses
 * TaxClaimedIncome and TaxClaimedTDS instead of TaxClaimedOwnHands, which is why its columns are
 * written out rather than taken from columnsOf.
 */
export default page('taxes_paid_itr7/New_TDS1_Addpage_ITR7', {
  title: ['TDS certificates by kind', 'प्रकार के अनुसार टीडीएस प्रमाणपत्र'],
  help: [
    'Each table asks only what its kind of certificate needs. In the return all of them are one schedule, with those in the list of taxes paid.',
    'हर तालिका में केवल वही पूछा जाता है जो उस प्रकार के प्रमाणपत्र के लिए आवश्यक है। विवरणी में वे सब, भुगतान किए गए करों की सूची के प्रमाणपत्रों सहित, एक ही अनुसूची हैं।',
  ],
  body: [
    ...oneRowIsEnough,
    Kinds.TDSCreditName,
    kind(
      isOwn,
      [`Own, deducted in ${previousYear}`, `स्वयं का, ${previousYear} में काटा गया`],
      Deductors,
      columnsOf(Deductors.TANOfDeductor, Deductors),
      Deductors.TANOfDeductor,
      Deductors.TaxDeductedOwnHands,
      ...claimOf(Deductors),
      deductorChecks.TDSOthThanSalaryDtls_Temp_SelfClaimedTDS2,
    ),
    kind(
      isOwn,
      ['Own, brought forward from earlier years', 'स्वयं का, पिछले वर्षों से आगे लाया गया'],
      OwnEarlier,
      columnsOf(OwnEarlier.TANOfDeductor, OwnEarlier),
      OwnEarlier.TANOfDeductor,
      OwnEarlier.DeductedYr,
      OwnEarlier.BroughtFwdTDSAmt,
      ...claimOf(OwnEarlier),
    ),
    kind(
      isOwn,
      ['Own, credited to another person', 'स्वयं का, जिसका क्रेडिट अन्य व्यक्ति को'],
      GivenAway,
      [GivenAway.TANOfDeductor, GivenAway.TaxClaimedTDS, GivenAway.AmtCarriedFwd],
      GivenAway.TANOfDeductor,
      GivenAway.TaxDeductedOwnHands,
      GivenAway.TaxClaimedIncome,
      GivenAway.TaxClaimedTDS,
      GivenAway.TaxClaimedSpouseOthPrsnPAN,
      GivenAway.TaxClaimedSpouseOthPrsnAadhaar,
      GivenAway.AmtCarriedFwd,
    ),
    kind(
      isOfOthers,
      [`Another person's, deducted in ${previousYear}`, `अन्य व्यक्ति का, ${previousYear} में काटा गया`],
      OfOthers,
      columnsOf(OfOthers.TANOfDeductor, OfOthers),
      OfOthers.PANofOtherPerson,
      OfOthers.AadhaarOfOtherPerson,
      OfOthers.TANOfDeductor,
      OfOthers.TaxDeductedIncome,
      OfOthers.TaxDeductedTDS,
      ...claimOf(OfOthers),
    ),
    kind(
      isOfOthers,
      ["Another person's, brought forward from earlier years", 'अन्य व्यक्ति का, पिछले वर्षों से आगे लाया गया'],
      EarlierOfOthers,
      columnsOf(EarlierOfOthers.TANOfDeductor, EarlierOfOthers),
      EarlierOfOthers.PANofOtherPerson,
      EarlierOfOthers.AadhaarOfOtherPerson,
      EarlierOfOthers.TANOfDeductor,
      EarlierOfOthers.DeductedYr,
      EarlierOfOthers.BroughtFwdTDSAmt,
      ...claimOf(EarlierOfOthers),
    ),
  ],
});
