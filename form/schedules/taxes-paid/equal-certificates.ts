/** Form 26AS has a line for each quarter, and rent and interest are the same in each: only what exceeds the income is in doubt. */
import {
  all,
  atMost,
  compute,
  equal,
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
const repeatedUnder = (head: 'HP' | 'OS', income: Formula) => {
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
  return ifElse(not(areKnown), receiptsEnteredTwice(certificates, income), 0);
};

export const areEqualInDoubt = greater(Equal.Repeated, 0);

export const oneRowIsEnough = note(
  'One row for each deductor and head of income is enough: its total in Form 26AS, less tax on income of earlier returns.',
  'हर कटौतीकर्ता और आय के शीर्ष के लिए एक पंक्ति पर्याप्त है: प्रपत्र 26AS का योग, पिछली विवरणियों की आय का कर घटाकर।',
);

export default rules(
  compute(Equal.Rent, repeatedUnder('HP', allRent)),
  compute(Equal.Interest, repeatedUnder('OS', allInterest)),
  compute(Equal.Repeated, total(Equal.Rent, Equal.Interest)),
  holdsForAmount(Equal.AreDifferent, Equal.Repeated),
  warn(Equal.AreDifferent, {
    brokenWhen: all(areEqualInDoubt, not(isYes(Equal.AreDifferent))),
    says: [
      `Some certificates are equal, and ${rupees(Equal.Repeated)} may be entered twice. Compare the total of their deductor with Form 26AS: if it is less there, delete the row that is too many; if not, answer Yes.`,
      `कुछ प्रमाणपत्र समान हैं, और ${rupees(Equal.Repeated)} की राशि संभवतः दो बार भरी गई है। उनके कटौतीकर्ता का योग प्रपत्र 26AS से मिलाएँ: वहाँ कम हो तो अतिरिक्त पंक्ति हटाएँ; नहीं तो "हाँ" चुनें।`,
    ],
  }),
);
