/*
 * Holds the rules for sales of land and buildings and the checks that look at a sale as a whole.
 * Functions for dates, deductions and buyers each return a list of rules, and saleRules joins them
 * for one table. The default export applies it to both tables and adds what concerns one of them:
 * indexation and improvements for long-term sales, the permitted sections for short-term ones. The
 * holding period is worked out from the two dates, and a sale that lies in the wrong table is
 * reported. The sums of the buyers' shares and amounts are exported separately as checks per
 * table.
 */
import { days, limits, portions, terms } from '../../../law/year';
import {
  all,
  any,
  atLeast,
  atMost,
  check,
  checks,
  compute,
  en,
  equal,
  fails,
  formula,
  greater,
  hi,
  higherOf,
  ifElse,
  indexedCost,
  isEmpty,
  isFilled,
  less,
  matches,
  monthsAfter,
  notBelowZero,
  notEqual,
  required,
  rounded,
  rules,
  rupees,
  sum,
  warn,
  warns,
  type Test,
  type Text,
} from '../../define';
import {
  byYearsEnd,
  isPanOfAnother,
  isPercentage,
  needsCost,
  stateOfCountry,
  warnsOfDuplicate,
} from '../../common-rules';
import { FilingStatus } from '../../general/fields';
import { reinvestedRules } from './sales';
import { LandHeldLong, LandHeldBriefly } from './land-fields';
import { COUNTRY } from '../../options/countries';

/**
 * Functions with this parameter can read only the fields that both tables have. Rules for indexed
 * costs and improvements therefore stand in the default export, where the table is known.
 */
type Sale = typeof LandHeldBriefly | typeof LandHeldLong;

/** Whether the asset is long-term by its two dates (section 2(42A)). This decides in which table the sale is stored. */
export const isHeldLong = ({ DateOfPurchase, DateOfSale }: Sale) =>
  all(
    isFilled(DateOfPurchase),
    greater(DateOfSale, monthsAfter(terms.monthsHeld.landAndUnlisted, DateOfPurchase)),
  );
/**
 * Not the plain opposite of isHeldLong: without a purchase date, or with a sale before the
 * purchase, both are false, so such a sale isn't also reported as being in the wrong table. The
 * last day still counts as short. If the limit is 24 months, a property bought on 10 May 2021 and
 * sold on 10 May 2023 is short-term, and sold a day later it is long-term.
 */
export const isHeldShort = ({ DateOfPurchase, DateOfSale }: Sale) =>
  all(
    isFilled(DateOfPurchase),
    atLeast(DateOfSale, DateOfPurchase),
    formula`${DateOfSale} <= ${monthsAfter(terms.monthsHeld.landAndUnlisted, DateOfPurchase)}`,
  );

/**
 * Returns the consideration that counts: the stamp duty value, if it is higher than the price by more than the allowed
 * margin (section 50C(1)).
 */
const consideration = ({ FullConsideration, PropertyValuation }: Sale) =>
  ifElse(
    atMost(formula`100 * ${PropertyValuation}`, formula`${100 + portions.abovePrice} * ${FullConsideration}`),
    FullConsideration,
    PropertyValuation,
  );

/**
 * A sale before the purchase is an error, whereas a sale before the year only brings a warning,
 * because a property taken over by law may be paid for later. Both tests wait until the date of
 * sale is filled in, so an empty date is reported as required and not as too early.
 */
const dateRules = (sale: Sale) => [
  required(sale.DateOfPurchase),
  required(sale.DateOfSale),
  byYearsEnd(sale.DateOfSale),
  check(sale.Temp_DOM, {
    when: isFilled(sale.DateOfSale),
    brokenWhen: less(sale.DateOfSale, sale.DateOfPurchase),
    says: [
      'The date of sale is before the date of purchase or acquisition. Correct one of the two dates.',
      'विक्रय की तारीख क्रय या अर्जन की तारीख से पहले की है। दोनों में से एक तारीख सुधारें।',
    ],
  }),
  warn(sale.DateOfSale, {
    when: isFilled(sale.DateOfSale),
    brokenWhen: less(sale.DateOfSale, days.yearBegins),
    says: [
      `This sale for ${rupees(sale.FullConsideration)} was before ${en(days.yearBegins)}: its gain belongs in an earlier return. Correct the date, or delete the sale. Was the property taken over by law or destroyed, and paid for late, or turned into business stock?`,
      `${rupees(sale.FullConsideration)} का यह विक्रय ${hi(days.yearBegins)} से पहले का है: अभिलाभ पिछली विवरणी में आता है। तारीख सुधारें, या विक्रय हटाएँ। क्या संपत्ति विधि के अधीन अधिगृहीत या नष्ट हुई और राशि देर से मिली, या कारबार का स्टॉक बनी?`,
    ],
  }),
];

/**
 * Takes the nested table out of the sale under a short name and leaves the other fields in sale.
 * The deductions are summed before they are compared with the gain: 200,000 and 150,000 exceed a
 * balance of 300,000 and are reported. For a balance of -50,000 the limit is 0, so any deduction
 * is too much.
 */
const deductionRules = ({ ExemptionOrDednUs54Dtls: deduction, ...sale }: Sale) => [
  ...reinvestedRules(deduction),
  compute(sale.ExemptionGrandTotal, sum(deduction.ExemptionAmount)),
  check(sale.ExemptionGrandTotal, {
    brokenWhen: greater(sale.ExemptionGrandTotal, notBelowZero(sale.Balance)),
    says: [
      'The deduction exceeds the gain on this sale. Reduce the amounts for the new assets.',
      'कटौती इस विक्रय के अभिलाभ से अधिक है। नई आस्तियों की राशियाँ घटाएँ।',
    ],
  }),
];

/**
 * Each buyer's amount is proposed from the price and his share: 40% of 1,000,000 gives 400,000. It
 * is based on the price and not on the value under section 50C, because amountsAddUp compares the
 * sum with the price. The warning about the PAN uses the higher of price and stamp duty value. At
 * the end, flat() lets a helper return either one rule or a list of them.
 */
const buyerRules = ({ TrnsfImmblPrprtyDtls: buyer, ...sale }: Sale) => {
  // Used for the warning about the PAN and for the PIN code, so both follow the country of the
  // same buyer row.
  const inIndia = equal(buyer.CountryCode, COUNTRY.india);
  return [
    required(buyer.NameOfBuyer),
    isPanOfAnother(buyer.PANofBuyer),
    warn(buyer.PANofBuyer, {
      brokenWhen: all(
        isEmpty(buyer.PANofBuyer),
        isEmpty(buyer.AadhaarOfBuyer),
        notEqual(FilingStatus.ResidentialStatus, 'NRI'),
        inIndia,
        // If the land was acquired by law, the stamp duty value is nil, and no PAN of a buyer is needed.
        greater(sale.PropertyValuation, 0),
        formula`${higherOf(sale.FullConsideration, sale.PropertyValuation)} >= ${limits.propertyWithTaxDeducted}`,
      ),
      says: [
        `The buyer of a property for ${en(limits.propertyWithTaxDeducted)} or more deducts tax, and his PAN or Aadhaar number belongs here. Look into the sale deed and his Form 16B. Do both leave it out?`,
        `${hi(limits.propertyWithTaxDeducted)} या अधिक की संपत्ति का क्रेता कर काटता है, और उसका पैन या आधार संख्या यहाँ आती है। विक्रय विलेख और उसका प्रपत्र 16ख देखें। क्या वह दोनों में छोड़ दी गई है?`,
      ],
    }),
    required(buyer.PercentageShare),
    isPercentage(buyer.PercentageShare),
    compute(buyer.Amount, rounded(formula`${sale.FullConsideration} * ${buyer.PercentageShare} / 100`), {
      proposes: true,
    }),
    required(buyer.Amount),
    compute(sale.ofAllBuyers, sum(buyer.Amount)),
    required(buyer.AddressOfProperty),
    required(buyer.CountryCode),
    required(buyer.PinCode, { when: inIndia }),
    stateOfCountry(buyer.New_StateCode, buyer.CountryCode),
  ].flat();
};

/**
 * With a margin of 10 and a price of 1,000,000, a stamp duty value of 1,100,000 still leaves the
 * price as the full value, since 100 * 1,100,000 equals 110 * 1,000,000. At 1,100,001 the stamp
 * duty value counts, and all of it, not just the part above the margin. A sale is compared with
 * others by five fields, so two sales at the same price with different dates don't bring the
 * warning about duplicates.
 */
const saleRules = (sale: Sale) =>
  rules(
    dateRules(sale),
    required(sale.FullConsideration),
    required(sale.PropertyValuation),
    compute(sale.FullConsideration50C, consideration(sale)),
    required(sale.AquisitCost, { says: needsCost }),
    warnsOfDuplicate(
      sale,
      sale.FullConsideration,
      sale.DateOfPurchase,
      sale.DateOfSale,
      sale.PropertyValuation,
      sale.AquisitCost,
    ),
    deductionRules(sale),
    buyerRules(sale),
  );

/**
 * Each row has its own cost and date, but takes the dates of purchase and sale from the sale to
 * which it belongs.
 */
const improvement = LandHeldLong.CostOfImprovementsDtls;

/**
 * The message stands at the gain and not at a date, because both dates may be right: it is the
 * table that doesn't fit them.
 */
const standsWrongly = (sale: Sale, isElsewhere: Test, says: Text) =>
  check(sale.CapgainonAssets, { brokenWhen: isElsewhere, says });

/**
 * Costs are indexed step by step. The acquisition runs from the date of purchase to the date of
 * sale, and each improvement from its own date, so they can't be added up first and indexed
 * together. Indexed improvements of 120,000 and 80,000 then give an ImproveCost of 200,000. An
 * improvement is compared with the period of holding only if the sale isn't before the purchase;
 * otherwise one wrong date would bring a second, misleading message.
 */
export default rules(
  saleRules(LandHeldBriefly),
  saleRules(LandHeldLong),
  // When a sale is saved, the page moves it to the table for its holding period. An imported return may have it in the
  // wrong table.
  standsWrongly(LandHeldBriefly, isHeldLong(LandHeldBriefly), [
    `This property was held for more than ${terms.monthsHeld.landAndUnlisted} months. Open the sale and save it: it then counts as long-term.`,
    `यह संपत्ति ${terms.monthsHeld.landAndUnlisted} महीने से अधिक धारित थी। इस विक्रय को खोलकर सहेजें: तब यह दीर्घकालिक गिना जाएगा।`,
  ]),
  standsWrongly(LandHeldLong, isHeldShort(LandHeldLong), [
    `This property was held for at most ${terms.monthsHeld.landAndUnlisted} months. Open the sale and save it: it then counts as short-term.`,
    `यह संपत्ति अधिकतम ${terms.monthsHeld.landAndUnlisted} महीने धारित थी। इस विक्रय को खोलकर सहेजें: तब यह अल्पकालिक गिना जाएगा।`,
  ]),
  matches(LandHeldBriefly.ExemptionOrDednUs54Dtls.ExemptionSecCode, '54(D|G|GA)', {
    says: [
      'Section 54EC exempts long-term gains only. Choose another section, or delete the line.',
      'धारा 54ङग केवल दीर्घकालिक अभिलाभ पर लागू है। दूसरी धारा चुनें या पंक्ति हटाएँ।',
    ],
  }),
  compute(
    LandHeldLong.AquisitCostIndex,
    rounded(indexedCost(LandHeldLong.AquisitCost, LandHeldLong.DateOfPurchase, LandHeldLong.DateOfSale)),
  ),
  required(improvement.ImproveCost),
  required(improvement.ImproveDate),
  check(improvement.ImproveDate, {
    when: all(
      isFilled(improvement.ImproveDate),
      atLeast(LandHeldLong.DateOfSale, LandHeldLong.DateOfPurchase),
    ),
    brokenWhen: any(
      less(improvement.ImproveDate, LandHeldLong.DateOfPurchase),
      greater(improvement.ImproveDate, LandHeldLong.DateOfSale),
    ),
    says: [
      'The property was not held then. Correct a wrong date or, if you bought it so improved, delete the line.',
      'तब संपत्ति धारित नहीं थी। गलत तारीख सुधारें या, यदि संपत्ति इस सुधार के साथ खरीदी गई, तो पंक्ति हटाएँ।',
    ],
  }),
  check(improvement.ImproveDate, {
    when: isFilled(improvement.ImproveDate),
    brokenWhen: less(improvement.ImproveDate, days.oldAssetsValued),
    says: [
      `An improvement before ${en(days.oldAssetsValued)} counts only in the market value of that day. If that is higher than the cost, enter it as the cost of acquisition. Delete this line.`,
      `${hi(days.oldAssetsValued)} से पहले का सुधार केवल उस दिन के बाज़ार मूल्य में गिना जाता है। यदि वह मूल्य लागत से अधिक है, तो उसे अर्जन की लागत में भरें। यह पंक्ति हटाएँ।`,
    ],
  }),
  compute(
    improvement.CostOfImpIndex,
    rounded(indexedCost(improvement.ImproveCost, improvement.ImproveDate, LandHeldLong.DateOfSale)),
  ),
  compute(LandHeldLong.ImproveCost, sum(improvement.CostOfImpIndex)),
  check(LandHeldLong.ExemptionOrDednUs54Dtls.ExemptionAmount, {
    when: equal(LandHeldLong.ExemptionOrDednUs54Dtls.ExemptionSecCode, '54EC'),
    brokenWhen: greater(LandHeldLong.ExemptionOrDednUs54Dtls.ExemptionAmount, limits.bonds54EC),
    says: [
      `Section 54EC exempts at most ${en(limits.bonds54EC)}, for all sales of the year together. Reduce the amount.`,
      `धारा 54ङग के अधीन वर्ष के सभी विक्रयों पर मिलाकर अधिकतम ${hi(limits.bonds54EC)} की कटौती मिलती है। राशि घटाएँ।`,
    ],
  }),
);

/**
 * Kept apart from sharesAddUp, which uses the same words for both tables.
 */
const sharesSay: Text = [
  'Enter every buyer: together their shares must come to 100%.',
  'हर क्रेता भरें: उनके हिस्सों का योग 100 % होना चाहिए।',
];
/**
 * Compares in hundredths of a per cent, so small errors of decimal fractions in the sum don't
 * matter. Shares of 33.33, 33.33 and 33.34 give 10000 and pass; three times 33.33 gives 9999 and
 * fails. One of the three buyers must therefore carry the remainder.
 */
const sharesAddUp = ({ TrnsfImmblPrprtyDtls: buyer }: Sale) =>
  fails(formula`Math.round(100 * ${sum(buyer.PercentageShare)}) != 10000`, sharesSay);
/**
 * Only warns, and stays silent while the buyers' amounts come to 0. Rounding alone can cause a
 * difference: two halves of 1,001 are 500.5 each, and rounded to whole rupees they can't come to
 * 1,001, so one of the two amounts has to be adjusted by hand.
 */
const amountsAddUp = ({ FullConsideration, ofAllBuyers }: Sale) =>
  warns(
    notEqual(ofAllBuyers, FullConsideration),
    [
      `The buyers' amounts come to ${rupees(ofAllBuyers)}, but the consideration is ${rupees(FullConsideration)}. Correct the amounts, or add the missing buyer, until both agree.`,
      `क्रेताओं की राशियों का योग ${rupees(ofAllBuyers)} है, पर प्रतिफल ${rupees(FullConsideration)}। राशियाँ सुधारें या छूटा हुआ क्रेता जोड़ें, ताकि दोनों बराबर हों।`,
    ],
    { when: greater(ofAllBuyers, 0) },
  );

/**
 * The keys name the single checks and differ between the tables, while the functions behind them
 * are the same. The last argument must be the table that the functions were given.
 */
export const shortTermChecks = checks(
  {
    VF_CG_TempFields_Percentage_ST: sharesAddUp(LandHeldBriefly),
    CG_Preview_Temp_STCGshare: amountsAddUp(LandHeldBriefly),
  },
  LandHeldBriefly,
);
/**
 * The counterpart for long-term sales; a new check on whole sales has to be entered in both
 * objects if it is to apply to both tables.
 */
export const longTermChecks = checks(
  {
    VF_CG_TempFields_Percentage_LT: sharesAddUp(LandHeldLong),
    CG_Preview_Temp_LTCGshare: amountsAddUp(LandHeldLong),
  },
  LandHeldLong,
);
