/** Form 26AS has a line for each quarter, and rent and interest are the same in each: only what exceeds the income is in doubt. */
import {
  all,
  atMost,
  compute,
  formula,
  greater,
  ifElse,
  isYes,
  not,
  note,
  receiptsEnteredTwice,
  rowsWith,
  rules,
  rupees,
  total,
  warn,
  type Field,
  type Formula,
} from '../../define';
import { holdsForAmount } from '../../common-rules';
import { Prefilled } from '../../tables/prefill';
import { allInterest, allRent } from '../aggregate-income/totals';
import { EqualCertificates as Equal } from './fields';
import { Collectors } from './tcs-fields';
import {
  Deductors,
  Payers,
  TDSOthThanSalaryDtls2 as Earlier,
  TDSOthThanSalaryDtls3 as GivenAway,
  TDSOthThanSalaryDtls4 as OfOthers,
  TDSOthThanSalaryDtls5 as EarlierOfOthers,
} from './tds-fields';
import { collected, deducted } from './totals';

const taxCollected = total(
  Collectors.BroughtFwdTCSAmt,
  Collectors.TaxCollectedOwnHands,
  Collectors.TaxCollectedOwnHandsSec5A,
);

type Claimed = Record<'TaxClaimedOwnHands' | 'GrossAmount' | 'HeadOfIncome', Field>;
const claimed = (row: Claimed, deducted: Record<string, Field | Formula>) =>
  rowsWith({
    ...deducted,
    receipt: ifElse(greater(row.TaxClaimedOwnHands, 0), row.GrossAmount, 0),
    head: row.HeadOfIncome,
  });
const ofAnyKind = (row: typeof Deductors | typeof Payers, from: Field | Formula) =>
  claimed(row, {
    from,
    year: row.DeductedYr,
    tax: total(row.BroughtFwdTDSAmt, row.TaxDeductedOwnHands, row.TaxDeductedTDS),
  });

const repeated = receiptsEnteredTwice(
  [
    ofAnyKind(Deductors, Deductors.TANOfDeductor),
    ofAnyKind(Payers, formula`${Payers.PANOfBuyerTenant} || ${Payers.AadhaarOfBuyerTenant}`),
    ...[Earlier, EarlierOfOthers].map((row) =>
      claimed(row, { from: row.TANOfDeductor, year: row.DeductedYr, tax: row.BroughtFwdTDSAmt }),
    ),
    claimed(OfOthers, { from: OfOthers.TANOfDeductor, tax: OfOthers.TaxDeductedTDS }),
    rowsWith({
      from: GivenAway.TANOfDeductor,
      tax: GivenAway.TaxDeductedOwnHands,
      receipt: GivenAway.TaxClaimedIncome,
    }),
    // Of tax collected there is no receipt.
    rowsWith({
      from: Collectors.TANOfDeductor,
      year: Collectors.DeductedYr,
      tax: taxCollected,
      receipt: taxCollected,
    }),
  ],
  { HP: allRent, OS: allInterest },
);

/** What the portal has in all stands here once. */
const areKnown = all(
  greater(Prefilled.Deducted, 0),
  atMost(total(deducted, collected), total(Prefilled.Deducted, Prefilled.Collected)),
);

export const areEqualInDoubt = greater(Equal.Repeated, 0);

export const oneRowIsEnough = note(
  'Form 26AS has a line for each quarter. One row for each deductor and head of income is enough, with the total of the year.',
  'प्रपत्र 26AS में हर तिमाही की अलग पंक्ति होती है। यहाँ हर कटौतीकर्ता और आय के शीर्ष के लिए वर्ष के योग की एक पंक्ति पर्याप्त है।',
);

export default rules(
  compute(Equal.Repeated, ifElse(not(areKnown), repeated, 0)),
  holdsForAmount(Equal.AreDifferent, Equal.Repeated),
  warn(Equal.AreDifferent, {
    brokenWhen: all(areEqualInDoubt, not(isYes(Equal.AreDifferent))),
    says: [
      `Some certificates are equal in deductor and amounts, and ${rupees(Equal.Repeated)} may be entered twice. Delete a row whose certificate stands there already. If each is a receipt of its own, answer Yes.`,
      `कुछ प्रमाणपत्रों में कटौतीकर्ता और राशियाँ समान हैं, और ${rupees(Equal.Repeated)} की राशि संभवतः दो बार भरी गई है। जो प्रमाणपत्र दोबारा भरा गया है, उसकी पंक्ति हटाएँ। यदि हर पंक्ति अलग प्राप्ति की है, तो "हाँ" चुनें।`,
    ],
  }),
);
