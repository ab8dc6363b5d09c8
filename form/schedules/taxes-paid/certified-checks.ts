/** Tax that is claimed was deducted from income, which stands in the return too (section 198). */
import {
  all,
  any,
  amount,
  atLeast,
  compute,
  entity,
  equal,
  formula,
  greater,
  hasEntriesIn,
  ifElse,
  isSaidRight,
  links,
  notBelowZero,
  rules,
  rupees,
  section,
  shownWhen,
  sum,
  total,
  warn,
  type Field,
  type Formula,
  type Part,
  type Test,
  type Text,
} from '../../define';
import { isTaxed, type Head } from '../../exempt-heads';
import { Incomes, mustApplyIncome } from '../../ticks';
import { PassThroughFunds as Fund } from '../pass-through/fields';
import { receiptsMayBeTwice } from './equal-certificates';
import { EqualCertificates } from './fields';
import {
  Payers,
  Deductors,
  TDSOthThanSalaryDtls2,
  TDSOthThanSalaryDtls4,
  TDSOthThanSalaryDtls5,
} from './tds-fields';

const house = amount('Rent by the certificates', 'प्रमाणपत्रों के अनुसार किराया');
const other = amount(
  'Interest and other receipts by the certificates',
  'प्रमाणपत्रों के अनुसार ब्याज और अन्य प्राप्तियाँ',
);

/** What the schedules of the heads are compared with. */
export const Certified = entity('Certified', false, {
  house,
  gains: amount('Sales by the certificates', 'प्रमाणपत्रों के अनुसार विक्रय'),
  other,
  byFunds: amount('Deducted by funds, by Schedule PTI', 'अनुसूची पीटीआई के अनुसार निधियों ने काटा'),
  prizes: amount('Prizes by the certificates', 'प्रमाणपत्रों के अनुसार जीत'),
});
/** What Schedule AI is compared with, where a trust has nearly all that it receives. */
export const CertifiedToTrust = entity('CertifiedToTrust', false, {
  house,
  other,
  fees: amount('Fees by the certificates', 'प्रमाणपत्रों के अनुसार शुल्क'),
  interest: amount(
    'Interest and other receipts from which 10% or more was deducted, by the certificates',
    'ब्याज और अन्य प्राप्तियाँ, जिनसे प्रमाणपत्रों के अनुसार 10 % या अधिक कर काटा गया',
  ),
});

/** What of them the schedules lack, which compare them. */
const lacking = amount('Missing by the certificates', 'प्रमाणपत्रों के अनुसार छूटी राशि');
export const Lacking = entity('LackingByCertificates', false, {
  house: lacking,
  gains: lacking,
  other: lacking,
});
export const LackingInAI = entity('LackingInAI', false, {
  house: lacking,
  other: lacking,
  interest: lacking,
});
const lacks = new Map<Field, Field>([
  [Certified.house, Lacking.house],
  [Certified.gains, Lacking.gains],
  [Certified.other, Lacking.other],
  [CertifiedToTrust.house, LackingInAI.house],
  [CertifiedToTrust.other, LackingInAI.other],
  [CertifiedToTrust.interest, LackingInAI.interest],
]);

type Heads = ('HP' | 'BP' | 'CG' | 'OS' | 'EI')[];

/** Sections 194B, 194BA and 194BB take 30% of prizes, as nothing else does from residents. */
const atRateOfPrizes = (tax: Field, receipt: Field) =>
  all(greater(tax, 0), atLeast(formula`${tax} * 100`, formula`${receipt} * 29`));

/** Section 194A takes 10% of interest; of a grant 1 or 2% are taken, if any. */
const atRateOfInterest = (tax: Field, receipt: Field) => greater(formula`${tax} * 11`, receipt);

const receivedWith = (isCounted: (tax: Field, receipt: Field) => Test, ...heads: Heads) =>
  total(
    ...[Deductors, TDSOthThanSalaryDtls2, TDSOthThanSalaryDtls4, TDSOthThanSalaryDtls5, Payers].flatMap(
      ({ GrossAmount, HeadOfIncome, TaxClaimedOwnHands }) =>
        heads.map((head) =>
          sum(GrossAmount, all(equal(HeadOfIncome, head), isCounted(TaxClaimedOwnHands, GrossAmount))),
        ),
    ),
  );
const received = (...heads: Heads) => receivedWith((tax) => greater(tax, 0), ...heads);
export const exemptByCertificates = received('EI');

const { IncOthSrcDiv115O, IncOthSrcOth, HousepropertyPTI } = Fund;
const { ShortTermCG111A, ShortTermCGOth, LongTermCG112A, LongTermCGOth } = Fund;
const gains = [ShortTermCG111A, ShortTermCGOth, LongTermCG112A, LongTermCGOth];

const { Rent, Interest, Fees } = EqualCertificates;
/** What may be there twice is not missing elsewhere, until its user says that it is right. */
const once = (certified: Field | Formula, repeated: Field) =>
  formula`${certified} - (${ifElse(isSaidRight(receiptsMayBeTwice), 0, repeated)})`;

export default rules(
  compute(
    Certified.byFunds,
    sum(
      total(
        ...[IncOthSrcDiv115O, IncOthSrcOth, HousepropertyPTI, ...gains].map(({ TDSAmount }) => TDSAmount),
      ),
    ),
  ),
  compute(Certified.house, received('HP')),
  compute(Certified.gains, received('CG')),
  compute(Certified.other, received('OS')),
  compute(Certified.prizes, receivedWith(atRateOfPrizes, 'OS')),
  compute(CertifiedToTrust.house, received('HP')),
  compute(CertifiedToTrust.other, received('OS', 'EI')),
  compute(CertifiedToTrust.fees, once(received('BP'), Fees)),
  compute(CertifiedToTrust.interest, receivedWith(atRateOfInterest, 'OS')),
);

/** Each certificate is in whole rupees, and the books are not. */
export const ROUNDING = 100;

/** Tenants' certificates are often taken for those of interest. */
const RENT: Text = ['rent (head: house property), ', 'किराया (गृह संपत्ति), '];

/** Tells in a schedule what it lacks by the certificates, and what of them does not belong there. */
function comparedWith(
  certified: Field,
  entered: Formula,
  when: Test,
  [than, hindi]: Text,
  [others, inHindi]: Text,
) {
  const missing = lacks.get(certified)!;
  const isMore = all(when, greater(missing, ROUNDING));
  const isRent = [Certified.house, CertifiedToTrust.house].includes(certified);
  const mayHoldRent = !isRent && certified !== Certified.gains;
  const [rent, inRent] = mayHoldRent ? RENT : ['', ''];
  const counted = certified === Certified.gains ? certified : once(certified, isRent ? Rent : Interest);
  return {
    isMore,
    shown: shownWhen(
      isMore,
      section(
        'Certificates of tax deducted',
        'काटे गए कर के प्रमाणपत्र',
        certified,
        links({ page: 'taxes_paid_itr7' }),
      ),
    ),
    rules: rules(
      compute(missing, notBelowZero(formula`${counted} - (${entered})`)),
      warn(certified, {
        brokenWhen: isMore,
        says: [
          `This is ${rupees(missing)} more than ${than}. What of it is ${rent}${others}, is corrected under “Taxes paid”. Is all other income entered here, before its tax?`,
          `यह ${hindi} से ${rupees(missing)} अधिक है। इसमें ${inRent}${inHindi} हो, तो उसे "भुगतान किए गए कर" में सुधारें। क्या बाकी पूरी आय यहाँ कर घटाए बिना भरी है?`,
        ],
      }),
    ),
  };
}

/** Where a head has no entry at all, its certificate tells so. */
export const comparedWithHead = (
  head: Head & keyof typeof Certified,
  entered: Formula,
  than: Text,
  elsewhere: Part = 0,
) =>
  comparedWith(
    Certified[head],
    total(entered, elsewhere),
    all(isTaxed(head, 'any'), any(hasEntriesIn(Incomes[head]), greater(entered, 0))),
    than,
    ['exempt, or of another year or head', 'छूट प्राप्त या अन्य वर्ष या शीर्ष की आय'],
  );

export const comparedWithAI = (
  certified: Field,
  entered: Formula,
  than: Text,
  when: Test = mustApplyIncome,
) =>
  comparedWith(certified, entered, when, than, [
    'fees (business or profession), or of another year',
    'शुल्क (कारबार या वृत्ति) या अन्य वर्ष की आय',
  ]);
