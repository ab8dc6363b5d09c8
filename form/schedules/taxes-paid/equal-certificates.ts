/**
 * Form 26AS has a line for each quarter, often with the same rent or interest. Equal certificates are therefore
 * questioned only if they exceed the income entered.
 */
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

/** Whether the total agrees with the pre-filled data of the portal, so that nothing was entered twice. */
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

/** Rows of tax collected have no amount of a receipt, so they are compared by their tax. */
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

export const oneRowIsEnough = [
  note(
    'One row for each deductor is enough, with its total from Form 26AS.',
    'हर कटौतीकर्ता के लिए एक पंक्ति पर्याप्त है, जिसमें प्रपत्र 26AS से उसका योग हो।',
  ),
  note(
    'If a deductor deducted tax from several things, such as rent, interest or cash withdrawals, enter one row for each.',
    'यदि एक कटौतीकर्ता ने किराए, ब्याज या नकद निकासी जैसी कई राशियों से कर काटा, तो हर एक के लिए अलग पंक्ति भरें।',
  ),
  note(
    'Leave out tax on income that the return of an earlier year already had. Form 71 is for that.',
    'जो आय किसी पिछले वर्ष की विवरणी में आ चुकी है, उसका कर यहाँ न भरें। उसके लिए प्रपत्र 71 है।',
  ),
];

const mayBeTwice = (amount: Field) =>
  warn(amount, {
    brokenWhen: greater(amount, 0),
    says: [
      `Some rows are equal, so that ${rupees(amount)} may be entered twice. Add up all rows of that deductor or collector: if Form 26AS has less, delete one row. Are the two totals the same?`,
      `कुछ पंक्तियाँ समान हैं: हो सकता है कि ${rupees(amount)} दो बार भरे गए हों। उस कटौतीकर्ता या संग्रहकर्ता की सभी पंक्तियाँ जोड़ें: प्रपत्र 26AS में योग कम हो, तो एक पंक्ति हटाएँ। क्या दोनों योग बराबर हैं?`,
    ],
  });
/**
 * Asks whether receipts were entered twice. Until the user answers, they do not count as missing in other schedules.
 */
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
