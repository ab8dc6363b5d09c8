/** Deductions from gains for new assets, bonds and deposits (Chapter IV-E), as detailed in item D. */
import { limits, terms } from '../../../law/year';
import {
  all,
  any,
  anyRow,
  atMost,
  check,
  checks,
  compute,
  dayOf,
  dueDate,
  en,
  equal,
  formula,
  greater,
  hasRows,
  hi,
  ifElse,
  isFilled,
  isRepeated,
  less,
  monthsAfter,
  not,
  required,
  rules,
  rupees,
  sum,
  sumOfAlike,
  total,
  warn,
  warns,
  yearsAfter,
  type Field,
  type Text,
} from '../../define';
import { byYearsEnd } from '../../common-rules';
import { AddtnlBankDetails } from '../../general/table-fields';
import { LandHeldLong } from './land-fields';
import {
  DeducClaimDtlsUs54D as Land,
  DeducClaimDtlsUs54EC as Bonds,
  DeducClaimDtlsUs54G as OutOfTown,
  DeducClaimDtlsUs54GA as IntoZone,
  Deduction,
} from './deduction-fields';

/**
 * The keys do more than name the tables: they are the codes that sectionRules writes into a row as
 * its default section, and that the page compares with the chosen section to move a row. They must
 * match the codes of REINVESTMENTS.
 */
export const ofSections = { '54D': Land, '54EC': Bonds, '54G': OutOfTown, '54GA': IntoZone };

/** The section of a row defaults to that of its table. */
const sectionRules = Object.entries(ofSections).flatMap(([code, { ExemptionSecCode: chosen }]) => [
  required(chosen),
  compute(chosen, ifElse(isFilled(chosen), formula`${chosen}`, code), { answerable: true }),
]);

/**
 * Bonds are not included, as they have no purchase date, cost or deposit. The table for section
 * 54GA needs no mention, because it is built by the same function as the one for 54G.
 */
type NewAsset = typeof Land | typeof OutOfTown;
/**
 * ofSameAsset adds up over all three tables, so an asset claimed under two different sections is
 * found as well.
 */
const newAssets: NewAsset[] = [Land, OutOfTown, IntoZone];

/** Returns the sum of a column over all rows, of any section, whose new asset has the same date and price. */
const ofSameAsset = (asset: NewAsset, column: 'AmtDeducted' | 'AmtDeposited') =>
  total(
    ...newAssets.map((other) =>
      sumOfAlike(
        other[column],
        [other.DateofPurchase, asset.DateofPurchase],
        [other.CostofNewAsset, asset.CostofNewAsset],
      ),
    ),
  );

/**
 * Only section 54D gets the question about late compensation, since its gain comes from a
 * compulsory acquisition. The test compares the table object itself, so it must be passed the
 * table and not a copy.
 */
const boughtTooLate = (asset: NewAsset, sold: Field): Text =>
  asset === Land
    ? [
        `This is more than ${terms.yearsToReinvest} years after ${dayOf(sold)}, too late for the deduction of ${rupees(asset.AmtDeducted)}. Correct a wrong date, or take this asset out. Or did you buy within ${terms.yearsToReinvest} years after a late compensation came?`,
        `यह ${dayOf(sold)} के ${terms.yearsToReinvest} वर्ष से अधिक बाद का है, इसलिए ${rupees(asset.AmtDeducted)} की कटौती नहीं मिलती। गलत तारीख सुधारें, या यह आस्ति हटाएँ। क्या प्रतिकर देर से मिला, और क्रय उसके मिलने के ${terms.yearsToReinvest} वर्ष के भीतर हुआ?`,
      ]
    : [
        `This is more than ${terms.yearsToReinvest} years after ${dayOf(sold)}, too late for the deduction of ${rupees(asset.AmtDeducted)}. Correct the date that is wrong, or take this asset out.`,
        `यह ${dayOf(sold)} के ${terms.yearsToReinvest} वर्ष से अधिक बाद का है, इसलिए ${rupees(asset.AmtDeducted)} की कटौती नहीं मिलती। जो तारीख गलत है उसे सुधारें, या यह आस्ति हटाएँ।`,
      ];

/**
 * The day that starts the time limit is a parameter, because section 54D uses the date of
 * acquisition and the others the date of transfer. The last warning counts the cost once but all
 * deposits: two rows with the same day and a cost of 1,000,000, each deducting 600,000, claim
 * 1,200,000 and are questioned, while deposits of 200,000 between them would cover it. It stays
 * silent if the row alone exceeds its own cost and deposit, as the check before it reports that.
 */
const newAssetRules = (asset: NewAsset, sold: Field) => {
  // An empty or zero deposit asks for no date, account number or IFSC code, and the answer about
  // the bank accounts is not computed then.
  const isDeposited = greater(asset.AmtDeposited, 0);
  // The ceiling for the deduction of this row: a cost of 800,000 and a deposit of 200,000 allow
  // 1,000,000, and one rupee more fails.
  const spent = total(asset.CostofNewAsset, asset.AmtDeposited);
  return [
    required(sold),
    byYearsEnd(sold),
    required(asset.DateofPurchase, { when: greater(asset.CostofNewAsset, 0) }),
    warn(asset.DateofPurchase, {
      when: isFilled(asset.DateofPurchase),
      brokenWhen: greater(asset.DateofPurchase, yearsAfter(terms.yearsToReinvest, sold)),
      says: boughtTooLate(asset, sold),
    }),
    compute(
      asset.AddedToBankDetails,
      ifElse(anyRow(AddtnlBankDetails, equal(AddtnlBankDetails.BankAccountNo, asset.AccountNo)), 'Y', 'N'),
      { when: isDeposited },
    ),
    ...[asset.DepositDate, asset.AccountNo, asset.IFSC].map((field) =>
      required(field, { when: isDeposited }),
    ),
    check(asset.DepositDate, {
      brokenWhen: greater(asset.DepositDate, dueDate),
      says: [
        'Delete this deposit, unless its date is wrong: after the due date of the return it gives no deduction.',
        'यह जमा हटाएँ, या गलत तारीख सुधारें: विवरणी की नियत तारीख के बाद की जमा पर कटौती नहीं मिलती।',
      ],
    }),
    required(asset.AmtDeducted),
    check(asset.AmtDeducted, {
      brokenWhen: greater(asset.AmtDeducted, spent),
      says: [
        'Complete the cost and the deposit, or lower the deduction: it exceeds both together.',
        'लागत और जमा राशि पूरी भरें, या कटौती घटाएँ: वह दोनों के योग से अधिक है।',
      ],
    }),
    warn(asset.CostofNewAsset, {
      when: greater(asset.CostofNewAsset, 0),
      brokenWhen: all(
        atMost(asset.AmtDeducted, spent),
        greater(
          ofSameAsset(asset, 'AmtDeducted'),
          total(asset.CostofNewAsset, ofSameAsset(asset, 'AmtDeposited')),
        ),
      ),
      says: [
        `Another row has a new asset of the same day and cost. Is it another one? If not, both deductions together, ${rupees(asset.AmtDeducted)} of them here, exceed what it cost.`,
        `दूसरी पंक्ति में उसी तारीख और लागत की नई आस्ति है। क्या वह कोई अन्य आस्ति है? यदि नहीं, तो दोनों कटौतियों का योग, जिसमें यहाँ के ${rupees(asset.AmtDeducted)} शामिल हैं, उसकी लागत से अधिक है।`,
      ],
    }),
  ];
};

/**
 * Names no date, because the earliest day allowed depends on the section.
 */
const tooEarly: Text = [
  'This is too early to count as the new asset. Correct the date that is wrong, or take this asset out.',
  'नई आस्ति मानी जाने के लिए यह बहुत पहले है। जो तारीख गलत है उसे सुधारें, या यह आस्ति हटाएँ।',
];
/**
 * `first` is either a field or a computed day. The comparison is strict, so a purchase on that
 * very day passes; a row without a purchase date is not tested.
 */
const notBefore = ({ DateofPurchase }: NewAsset, first: Field | ReturnType<typeof monthsAfter>) =>
  check(DateofPurchase, {
    when: isFilled(DateofPurchase),
    brokenWhen: formula`${DateofPurchase} < ${first}`,
    says: tooEarly,
  });

/**
 * The date of sale is compared with the long-term land sales only if there are any; without them
 * this warning stays silent. Bonds bought on the day of the sale are in time, as are those bought
 * on the last day of the period. The limit applies to the sum of all rows, so a row can fail
 * through what the others contain. The deduction, in contrast, is compared with the investment of
 * its own row.
 */
const bondRules = [
  required(Bonds.DateofTransfer),
  byYearsEnd(Bonds.DateofTransfer),
  warn(Bonds.DateofTransfer, {
    when: isFilled(Bonds.DateofTransfer),
    brokenWhen: all(
      hasRows(LandHeldLong),
      not(anyRow(LandHeldLong, equal(LandHeldLong.DateOfSale, Bonds.DateofTransfer))),
    ),
    says: [
      `The deduction of ${rupees(Bonds.AmtDeducted)} needs a long-term sale of land or buildings, but none has this date. Did late compensation come on this day, or was land sold as business stock? If not, correct the date, or enter the sale.`,
      `${rupees(Bonds.AmtDeducted)} की कटौती के लिए भूमि या भवन का दीर्घकालिक विक्रय चाहिए, पर इस तारीख का कोई नहीं है। क्या इस दिन प्रतिकर देर से मिला, या भूमि कारबार के स्टॉक के रूप में बिकी? यदि नहीं, तो तारीख सुधारें या विक्रय भरें।`,
    ],
  }),
  required(Bonds.DateofInvestment),
  warn(Bonds.DateofInvestment, {
    when: isFilled(Bonds.DateofInvestment),
    brokenWhen: any(
      less(Bonds.DateofInvestment, Bonds.DateofTransfer),
      greater(Bonds.DateofInvestment, monthsAfter(terms.monthsToBuyBonds, Bonds.DateofTransfer)),
    ),
    says: [
      `These bonds were not bought within ${terms.monthsToBuyBonds} months after ${dayOf(Bonds.DateofTransfer)}: no deduction of ${rupees(Bonds.AmtDeducted)}. Correct the date, or delete the row. Were they bought from an advance, or within ${terms.monthsToBuyBonds} months after late compensation or selling land as business stock?`,
      `ये बंधपत्र ${dayOf(Bonds.DateofTransfer)} के बाद ${terms.monthsToBuyBonds} महीने में नहीं खरीदे गए: ${rupees(Bonds.AmtDeducted)} की कटौती नहीं मिलती। तारीख सुधारें, या पंक्ति हटाएँ। क्या ये अग्रिम से, या देर से मिले प्रतिकर या कारबार का स्टॉक बनी भूमि के विक्रय के बाद ${terms.monthsToBuyBonds} महीने में खरीदे गए?`,
    ],
  }),
  required(Bonds.AmtInvested),
  check(Bonds.AmtInvested, {
    brokenWhen: greater(sum(Bonds.AmtInvested), limits.bonds54EC),
    says: [
      `More than ${en(limits.bonds54EC)} are invested in all. Enter only what counts.`,
      `कुल विनिधान ${hi(limits.bonds54EC)} से अधिक है। केवल गिनी जाने वाली राशि भरें।`,
    ],
  }),
  required(Bonds.AmtDeducted),
  check(Bonds.AmtDeducted, {
    brokenWhen: greater(Bonds.AmtDeducted, Bonds.AmtInvested),
    says: [
      'The deduction exceeds what was invested. Correct the amount.',
      'कटौती विनिहित राशि से अधिक है। राशि सुधारें।',
    ],
  }),
];

/**
 * For section 54D, nothing bought before the acquisition counts. For 54G and 54GA the window opens
 * earlier, hence the negative number of months: if it were 12, a transfer on 10 June would allow
 * purchases from 10 June of the year before. Each total adds up one table, so a row that moves to
 * another section moves its deduction to that section's total.
 */
export const deductionRules = rules(
  sectionRules,
  newAssetRules(Land, Land.DateofAcquisition),
  notBefore(Land, Land.DateofAcquisition),
  bondRules,
  ...[OutOfTown, IntoZone].flatMap((asset) => [
    newAssetRules(asset, asset.DateofTransfer),
    notBefore(asset, monthsAfter(-terms.monthsToReinvestBefore, asset.DateofTransfer)),
  ]),
  compute(Deduction.CG_New_TotalDeduction54EC, sum(Bonds.AmtDeducted)),
  compute(Deduction.CG_New_TotalDeduction54D, sum(Land.AmtDeducted)),
  compute(Deduction.CG_New_TotalDeduction54GA, sum(IntoZone.AmtDeducted)),
  compute(Deduction.CG_New_TotalDeduction54G, sum(OutOfTown.AmtDeducted)),
);

/**
 * Account, date and amount must all agree for a deposit to count as repeated: 50,000 paid into one
 * account on two different days raises no question. The comparison stays within one table, unlike
 * that of ofSameAsset.
 */
const isNoOther = (asset: NewAsset) =>
  warns(isRepeated(asset, asset.AccountNo, asset.DepositDate, asset.AmtDeposited), [
    `Another row has this deposit of ${rupees(asset.AmtDeposited)}, too. Are these two deposits, or is one enough for both deductions? If not, lower the deductions.`,
    `${rupees(asset.AmtDeposited)} की यह जमा दूसरी पंक्ति में भी है। क्या ये दो अलग जमा हैं, या एक ही जमा दोनों कटौतियों के लिए पर्याप्त है? यदि नहीं, तो कटौतियाँ घटाएँ।`,
  ]);

/**
 * Each table has a set of its own, because the page places it among the fields of that section.
 */
export const landChecks = checks({ DeducClaimDtlsUs54D_unique: isNoOther(Land) }, Land);
export const outOfTownChecks = checks({ DeducClaimDtlsUs54G_unique: isNoOther(OutOfTown) }, OutOfTown);
export const intoZoneChecks = checks({ DeducClaimDtlsUs54GA_unique: isNoOther(IntoZone) }, IntoZone);
