/** Form 26AS has a line for each quarter, and rent and interest are the same in each: of these only what exceeds the income is in doubt. */
import {
  all,
  atMost,
  compute,
  equal,
  formula,
  greater,
  ifElse,
  not,
  note,
  receiptsEnteredTwice,
  rowsWith,
  rules,
  rupees,
  section,
  shownWhen,
  total,
  warn,
  type Field,
  type Formula,
} from '../../define';
import { Prefilled } from '../../tables/prefill';
import { allInterest, allRent } from '../aggregate-income/totals';
import { EqualCertificates as Equal } from './fields';
import { Collectors } from './tcs-fields';
import {
  Deductors,
  Payers,
  TDSOthThanSalaryDtls2 as Earlier,
  TDSOthThanSalaryDtls4 as OfOthers,
  TDSOthThanSalaryDtls5 as EarlierOfOthers,
} from './tds-fields';
import { collected, deducted } from './totals';

/** What the portal has in all stands here once. */
const areKnown = all(
  greater(Prefilled.Deducted, 0),
  atMost(total(deducted, collected), total(Prefilled.Deducted, Prefilled.Collected)),
);

type Claimed = Record<'TaxClaimedOwnHands' | 'GrossAmount' | 'HeadOfIncome', Field>;
const repeatedUnder = (head: 'HP' | 'OS' | 'BP', ...income: [Formula?]) => {
  const claimed = (row: Claimed, deducted: Record<string, Field | Formula>) =>
    rowsWith({
      ...deducted,
      receipt: ifElse(
        all(greater(row.TaxClaimedOwnHands, 0), equal(row.HeadOfIncome, head)),
        row.GrossAmount,
        0,
      ),
    });
  const ofAnyKind = (row: typeof Deductors | typeof Payers, from: Field | Formula) =>
    claimed(row, {
      from,
      year: row.DeductedYr,
      tax: total(row.BroughtFwdTDSAmt, row.TaxDeductedOwnHands, row.TaxDeductedTDS),
    });
  const certificates = [
    ofAnyKind(Deductors, Deductors.TANOfDeductor),
    ofAnyKind(Payers, formula`${Payers.PANOfBuyerTenant} || ${Payers.AadhaarOfBuyerTenant}`),
    ...[Earlier, EarlierOfOthers].map((row) =>
      claimed(row, { from: row.TANOfDeductor, year: row.DeductedYr, tax: row.BroughtFwdTDSAmt }),
    ),
    claimed(OfOthers, { from: OfOthers.TANOfDeductor, tax: OfOthers.TaxDeductedTDS }),
  ];
  return ifElse(not(areKnown), receiptsEnteredTwice(certificates, ...income), 0);
};

/** Of tax collected there is no receipt. */
const tax = total(
  Collectors.BroughtFwdTCSAmt,
  Collectors.TaxCollectedOwnHands,
  Collectors.TaxCollectedOwnHandsSec5A,
);
const taxCollected = rowsWith({
  from: Collectors.TANOfDeductor,
  year: Collectors.DeductedYr,
  tax,
  receipt: tax,
});

export const oneRowIsEnough = note(
  'One row for each deductor and head is enough: the total of Form 26AS, less tax on income of earlier returns (Form 71).',
  'हर कटौतीकर्ता और शीर्ष की एक पंक्ति पर्याप्त है: प्रपत्र 26AS का योग, पिछली विवरणियों का कर (प्रपत्र 71) घटाकर।',
);

const mayBeTwice = (amount: Field) =>
  warn(amount, {
    brokenWhen: greater(amount, 0),
    says: [
      `${rupees(amount)} may be entered twice. Does Form 26AS have as much from their deductor or collector as all rows here together? If not, one row is too many.`,
      `हो सकता है कि ${rupees(amount)} दो बार भरे गए हों। क्या प्रपत्र 26AS में उनके कटौतीकर्ता या संग्रहकर्ता का योग यहाँ की सभी पंक्तियों के बराबर है? यदि नहीं, तो एक पंक्ति अतिरिक्त है।`,
    ],
  });
/** What is deleted here is not missing elsewhere. */
export const receiptsMayBeTwice = mayBeTwice(Equal.Repeated);

const inDoubt = [Equal.Repeated, Equal.Collected];
export const equalRows = shownWhen(
  greater(total(...inDoubt), 0),
  section('Equal rows', 'समान पंक्तियाँ', ...inDoubt.map((amount) => shownWhen(greater(amount, 0), amount))),
);

export default rules(
  compute(Equal.Rent, repeatedUnder('HP', allRent)),
  compute(Equal.Interest, repeatedUnder('OS', allInterest)),
  compute(Equal.Fees, repeatedUnder('BP')),
  compute(Equal.Repeated, total(Equal.Rent, Equal.Interest, Equal.Fees)),
  compute(Equal.Collected, ifElse(not(areKnown), receiptsEnteredTwice([taxCollected]), 0)),
  receiptsMayBeTwice,
  mayBeTwice(Equal.Collected),
);
