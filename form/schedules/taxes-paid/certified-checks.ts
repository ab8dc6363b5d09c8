/** Income from which tax was deducted has to be in the return if the tax is claimed (section 198). */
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
import { ScheduleAI } from '../aggregate-income/fields';
import { LandHeldLong } from '../capital-gains/land-fields';
import { Houses } from '../house-property/fields';
import { OtherSources } from '../other-sources/fields';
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

/** Receipts that the certificates show, compared with the schedules of the heads. */
export const Certified = entity('Certified', false, {
  house,
  gains: amount('Sales by the certificates', 'प्रमाणपत्रों के अनुसार विक्रय'),
  other,
  byFunds: amount('Deducted by funds, by Schedule PTI', 'अनुसूची पीटीआई के अनुसार निधियों ने काटा'),
  prizes: amount('Prizes by the certificates', 'प्रमाणपत्रों के अनुसार जीत'),
});
/** Receipts that the certificates show, compared with Schedule AI, which has nearly all receipts of a trust. */
export const CertifiedToTrust = entity('CertifiedToTrust', false, {
  house,
  other,
  fees: amount('Fees by the certificates', 'प्रमाणपत्रों के अनुसार शुल्क'),
  interest: amount(
    'Interest and other receipts from which 10% or more was deducted, by the certificates',
    'ब्याज और अन्य प्राप्तियाँ, जिनसे प्रमाणपत्रों के अनुसार 10 % या अधिक कर काटा गया',
  ),
});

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

/** The missing amount, the field where it is usually entered, and other possible explanations of the certificate. */
interface Compared {
  missing: Field;
  at: Field;
  instead: Text;
}
const RENT_OR_FEES: Text = [
  'Rent (house property) or fees (business or profession)',
  'किराया (गृह संपत्ति) या शुल्क (कारबार या वृत्ति)',
];
const EXEMPT_OR_OTHER: Text = ['Exempt, or of another head', 'छूट प्राप्त या किसी अन्य शीर्ष की'];
const compared = new Map<Field, Compared>([
  [Certified.house, { missing: Lacking.house, at: Houses.AnnualLetableValue, instead: EXEMPT_OR_OTHER }],
  [Certified.gains, { missing: Lacking.gains, at: LandHeldLong.FullConsideration, instead: EXEMPT_OR_OTHER }],
  [
    Certified.other,
    {
      missing: Lacking.other,
      at: OtherSources.InterestDeposits,
      instead: ['Rent, fees, or exempt', 'किराया, शुल्क या छूट प्राप्त'],
    },
  ],
  [
    CertifiedToTrust.house,
    {
      missing: LackingInAI.house,
      at: ScheduleAI.Rent,
      instead: ['Fees (business or profession)', 'शुल्क (कारबार या वृत्ति)'],
    },
  ],
  [
    CertifiedToTrust.other,
    { missing: LackingInAI.other, at: ScheduleAI.InterestIncome, instead: RENT_OR_FEES },
  ],
  [
    CertifiedToTrust.interest,
    { missing: LackingInAI.interest, at: ScheduleAI.InterestIncome, instead: RENT_OR_FEES },
  ],
]);

type Heads = ('HP' | 'BP' | 'CG' | 'OS' | 'EI')[];

/**
 * Whether the tax is 30%, as only on prizes (sections 194B, 194BA and 194BB): no other receipt of a resident has that
 * rate.
 */
const atRateOfPrizes = (tax: Field, receipt: Field) =>
  all(greater(tax, 0), atLeast(formula`${tax} * 100`, formula`${receipt} * 29`));

/**
 * Whether about 10% was deducted, as on interest (section 194A); 1/11 leaves room for rounding. On grants it is at most
 * 2%.
 */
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
/**
 * Subtracts the certificates that seem to be entered twice, until the user confirms in the warning that both are right.
 */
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

/** Says when to claim the tax if the income is taxed in another year (rule 37BA(3) and section 155(20)). */
export const TAXED_IN_ANOTHER_YEAR: Text = [
  'Income of a later year: claim its tax then; of an earlier return: by Form 71',
  'बाद के किसी वर्ष की आय: क्रेडिट तब लें; पिछली विवरणी की: प्रपत्र 71 से',
];

/** The difference that is tolerated, because certificates are in whole rupees and the books are not. */
export const ROUNDING = 100;

const tooMuch = (certified: Field): Text =>
  certified === Certified.gains
    ? [
        'did a buyer certify too much, such as the stamp duty value or a co-owner’s share',
        'किसी क्रेता ने प्रमाणपत्र में अधिक राशि दिखाई, जैसे स्टाम्प शुल्क मूल्य या सह-स्वामी का हिस्सा',
      ]
    : ['did a payer certify too much, such as GST', 'किसी भुगतानकर्ता ने प्रमाणपत्र में अधिक राशि दिखाई, जैसे जीएसटी'];

/**
 * Returns a warning about receipts that are missing in a schedule according to the certificates, with a list of
 * receipts that belong elsewhere.
 */
function comparedWith(certified: Field, entered: Formula, when: Test, [than, hindi]: Text) {
  const { missing, at, instead } = compared.get(certified)!;
  const isMore = all(when, greater(missing, ROUNDING));
  const isRent = [Certified.house, CertifiedToTrust.house].includes(certified);
  const counted = certified === Certified.gains ? certified : once(certified, isRent ? Rent : Interest);
  const [question, inHindi] = tooMuch(certified);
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
          `This is ${rupees(missing)} more than ${than}. Find out below what is missing, and mend it. Or ${question}?`,
          `यह ${hindi} से ${rupees(missing)} अधिक है। नीचे देखें कि क्या छूटा है, और उसे सुधारें। क्या ${inHindi}?`,
        ],
        causes: [
          [
            [
              'Missing here, or entered without the tax deducted: enter the whole amount',
              'यहाँ छूट गई या कटा हुआ कर घटाकर भरी गई: पूरी राशि भरें',
            ],
            at,
          ],
          [
            [
              `${instead[0]}: choose that head under “Taxes paid”`,
              `${instead[1]}: "भुगतान किए गए कर" में वही शीर्ष चुनें`,
            ],
            Deductors.HeadOfIncome,
          ],
          [TAXED_IN_ANOTHER_YEAR, Deductors.TaxClaimedOwnHands],
        ],
      }),
    ),
  };
}

/** Compares the certificates with the income entered under a head, even if none is entered. */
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
  );

export const comparedWithAI = (
  certified: Field,
  entered: Formula,
  than: Text,
  when: Test = mustApplyIncome,
) => comparedWith(certified, entered, when, than);
